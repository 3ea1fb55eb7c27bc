/*
 * Plays push messaging in the browser, with token and messages from the push socket and the
 * permission from the phone's settings. A message goes to the foreground listeners if the
 * application is active and has some, otherwise to the handler, within a task whose failure is
 * dropped.
 */
import { duringTask } from '../browser/applicationTimers';
import { currentState } from '../browser/appStateSwitch';
import { createSignal } from '../browser/createSignal';
import { changeSettings, readSettings } from '../browser/phoneSettings';
import { connectPush, messageReceived, readToken, tokenRenewed } from '../browser/pushSocket';
import type { PushMessage, PushMessaging } from './pushMessaging.types';

const arrivedInFront = createSignal<PushMessage>();

const permissionStatus: PushMessaging['permissionStatus'] = () =>
  Promise.resolve(readSettings().notificationPermission);

export const pushMessaging: PushMessaging = {
  getToken: () => Promise.resolve(readToken()),
  permissionStatus,
  requestPermission: () => {
    // An open question is answered with yes at once; 'DENIED' stays as it is.
    if (readSettings().notificationPermission === 'NOT_DETERMINED') {
      changeSettings({ notificationPermission: 'AUTHORIZED' });
    }
    return permissionStatus();
  },
  onTokenRefresh: tokenRenewed.listen,
  onForegroundMessage: arrivedInFront.listen,
  onRegistrationError: () => () => undefined,
  setBackgroundHandler: (handler) => {
    messageReceived.listen((message) => {
      if (currentState() === 'active' && arrivedInFront.count() > 0) arrivedInFront.tell(message);
      else void duringTask(() => handler(message)).catch(() => undefined);
    });
    // Connects after the handler listens, so that a message that comes right away finds it.
    connectPush();
  },
};
