/*
 * Provides the push token, the notification permission and incoming messages. One background task
 * receives the messages and hands them to the foreground listeners if the application is active
 * and has some, otherwise to the handler given to `setBackgroundHandler`. That call defines the
 * task and registers it; a failure is kept in `registrationError`, so that listeners who come
 * later still hear of it.
 */
import type { NotificationPermissionsStatus, NotificationTaskPayload } from 'expo-notifications';
import {
  addPushTokenListener,
  getDevicePushTokenAsync,
  getPermissionsAsync,
  registerTaskAsync,
  requestPermissionsAsync,
} from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState } from 'react-native';

import { keyValueStorage } from '../storage/keyValueStorage';
import type { PushMessage, PushMessaging, PushPermission } from './pushMessaging.types';

const taskName = 'push-messages';
const askedKey = '@NOTIFICATION_PERMISSION_ASKED';

const listeners = new Set<(message: PushMessage) => void>();
const errorListeners = new Set<(error: Error) => void>();
let registrationError: Error | undefined;

/** Before the first question Android already says "denied", so the phone remembers that it asked. */
const toPermission = async ({
  granted,
  canAskAgain,
}: NotificationPermissionsStatus): Promise<PushPermission> => {
  if (granted) return 'AUTHORIZED';
  const wasAsked = (await keyValueStorage.get(askedKey)) !== null;
  // The system may allow another question after a refusal. With the question remembered that reads
  // 'DENIED', so `askOnce` doesn't ask again.
  return canAskAgain && !wasAsked ? 'NOT_DETERMINED' : 'DENIED';
};

const permissionStatus = async (): Promise<PushPermission> => toPermission(await getPermissionsAsync());

const requestPermission = async (): Promise<PushPermission> => {
  const response = await requestPermissionsAsync();
  // Stored before the response is translated: otherwise a first refusal with `canAskAgain` still
  // true would come out as 'NOT_DETERMINED'.
  await keyValueStorage.set(askedKey, 'true');
  return toPermission(response);
};

/** A token is of no use to a phone that may show nothing: since Android 13 the person has to be asked. */
const askOnce = async (): Promise<void> => {
  if ((await permissionStatus()) === 'NOT_DETERMINED') await requestPermission();
};

const textOf = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

const toMessage = (payload: NotificationTaskPayload): PushMessage | undefined => {
  // With an `actionIdentifier` the payload is somebody's response to a notification, not a
  // message.
  if ('actionIdentifier' in payload || !payload.data) return undefined;
  const { alert, pushPayload } = payload.data as Record<string, unknown>;
  // Values that aren't texts become undefined, so a message can arrive with both fields empty.
  return { data: { alert: textOf(alert), pushPayload: textOf(pushPayload) } };
};

/** Every message comes through the task, also with the application in front: one way, so none comes twice. */
const setBackgroundHandler: PushMessaging['setBackgroundHandler'] = (handler) => {
  defineTask<NotificationTaskPayload>(taskName, async ({ data }) => {
    const message = toMessage(data);
    if (!message) return;
    // The handler is awaited, so the task lasts until its work is done; the listeners are called
    // without waiting for them.
    if (AppState.currentState === 'active' && listeners.size > 0)
      listeners.forEach((listener) => listener(message));
    else await handler(message);
  });
  // The task is defined first, then registered. A failure doesn't reach the caller, who gets no
  // promise, but goes to the error listeners.
  registerTaskAsync(taskName).catch((error: Error) => {
    registrationError = error;
    errorListeners.forEach((listener) => listener(error));
  });
};

export const pushMessaging: PushMessaging = {
  getToken: async () => {
    // Not awaited: the token doesn't wait for the person's answer, and a question that fails
    // doesn't fail the token.
    askOnce().catch(() => undefined);
    const { data } = await getDevicePushTokenAsync();
    return String(data);
  },
  permissionStatus,
  requestPermission,
  onTokenRefresh: (listener) => {
    const subscription = addPushTokenListener(({ data }) => listener(String(data)));
    return () => subscription.remove();
  },
  onForegroundMessage: (listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  onRegistrationError: (listener) => {
    errorListeners.add(listener);
    if (registrationError) listener(registrationError);
    return () => void errorListeners.delete(listener);
  },
  setBackgroundHandler,
};
