import { StorageKeys } from '../../core/config/StorageKeys';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { untilPhoneIsRead } from '../../core/lifecycle/phoneFacts';
import { LocationService } from '../../core/location/LocationService';
import { runBackgroundEvent } from '../../core/location/LocationTrackingService';
import { notificationChannel } from '../../core/notifications/localNotificationSchedule';
import type { Ports } from '../../core/ports';
import { storedFlag } from '../../core/settings/readStoredJson';
import { attempt } from '../../core/utils/attempt';
import { log } from '../../core/utils/log';
import { backgroundTasks } from '../../platform/device/backgroundTasks';
import { localNotifications } from '../../platform/messages/localNotifications';
import type { TappedNotification } from '../../platform/messages/localNotifications.types';
import { pushMessaging } from '../../platform/messages/pushMessaging';
import type { PushMessage } from '../../platform/messages/pushMessaging.types';
import { PushService, tellPhone } from '../shared/PushService';

const loadTapHandler = () => import('./handleNotificationTap');

/** The network may be gone when the person taps the notification. */
const prepareTap = (): void => void attempt('NOTIFICATION', loadTapHandler);

const onTap = async (notification: TappedNotification): Promise<void> => {
  await untilPhoneIsRead();
  const { handleNotificationTap } = await loadTapHandler();
  await handleNotificationTap(notification);
};

let lastTap: Promise<unknown> | undefined;

/** Prepares the phone's notifications; runs when the script starts. */
const initPushNotification = (): void => {
  void attempt('NOTIFICATION: channel', () => localNotifications.createChannel(notificationChannel));
  localNotifications.onTap((notification) => {
    lastTap = attempt('NOTIFICATION: tap', () => onTap(notification));
  });
};

/** What a tap that has started the application wants to see, so that the start can begin with it. */
const screenOfTap: Ports['screenOfTap'] = async () => {
  if (!lastTap) return undefined;
  await lastTap;
  const { takeWish } = await loadTapHandler();
  return takeWish();
};

/** The phone may start the script only to run one of these: no screen is there then. */
const initBackgroundHandler = (): void => {
  pushMessaging.setBackgroundHandler(async (message) => {
    prepareTap();
    const { handleBackgroundMessage } = await import('./onMessage');
    await handleBackgroundMessage(message);
  });
  backgroundTasks.registerHeadless(runBackgroundEvent);
};

const onForegroundMessage = async (message: PushMessage): Promise<void> => {
  prepareTap();
  const { onMessage } = await import('./onMessage');
  await onMessage(message);
};

let isGeofencing = false;

/** Watches over the alerts that wait for the person. Before the onboarding nobody is asked for a permission. */
const resumeGeofencing = async (): Promise<void> => {
  if (isGeofencing || !(await storedFlag.read(StorageKeys.LOCATION_ONBOARDING_DONE))) return;
  if (!(await LocationService.checkLocationPermission())) return;
  const { GeoFenceService } = await import('./GeoFenceService');
  await GeoFenceService.addGeoLocationListeners();
  isGeofencing = true;
};

/** Begun once a process. */
const subscribe = (): void => {
  pushMessaging.onTokenRefresh(
    (token) => void attempt('PUSH: new token', () => PushService.onFCMTokenRefresh(token)),
  );
  pushMessaging.onForegroundMessage(
    (message) => void attempt('PUSH: message', () => onForegroundMessage(message)),
  );
  pushMessaging.onRegistrationError(({ name }) => log('PUSH', 'not registered', name));
  // Now, and with each return: the person may have allowed the location meanwhile.
  for (const work of [resumeGeofencing, () => tellPhone()]) {
    appStateManager.addAppStateListener(work);
    void attempt('PUSH: start', work);
  }
};

/** Connects the application with the phone's notifications and its push messages. */
export const notificationManager = {
  initPushNotification,
  initBackgroundHandler,
  subscribe,
  screenOfTap,
};
