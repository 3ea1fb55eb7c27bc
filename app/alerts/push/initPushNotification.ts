import { StorageKeys } from '../../core/config/StorageKeys';
import { LocationService } from '../../core/managers/LocationService';
import { storedFlag } from '../../core/settings/readStoredJson';
import { log } from '../../core/utils/log';
import { backgroundTasks } from '../../platform/backgroundTasks';
import { localNotifications } from '../../platform/localNotifications';
import type { TappedNotification } from '../../platform/localNotifications.types';
import { pushMessaging } from '../../platform/pushMessaging';
import type { PushMessage } from '../../platform/pushMessaging.types';
import { notificationChannel } from '../shared/localNotificationSchedule';
import { PushService, resumeTokenReport } from '../shared/PushService';

const logFailure = (error: unknown): void => log('NOTIFICATION', 'failed', String(error));

const onTap = async (notification: TappedNotification): Promise<void> => {
  const { handleNotificationTap } = await import('./handleNotificationTap');
  await handleNotificationTap(notification);
};

/** Prepares the phone's notifications; runs when the script starts. */
export const initPushNotification = (): void => {
  localNotifications.createChannel(notificationChannel).catch(logFailure);
  localNotifications.onTap((notification) => void onTap(notification).catch(logFailure));
};

/** The phone may start the script only to run one of these: no screen is there then. */
export const initBackgroundHandler = (): void => {
  pushMessaging.setBackgroundHandler(async (message) => {
    const { handleBackgroundMessage } = await import('./onMessage');
    await handleBackgroundMessage(message);
  });
  backgroundTasks.registerHeadless(async (taskId) => {
    const { runHeadlessTask } = await import('./runHeadlessTask');
    await runHeadlessTask(taskId);
  });
};

let isListening = false;
let removeErrorListener: (() => void) | undefined;

const subscribeNotificationsLogFailure = (error: unknown): void => log('PUSH', 'failed', String(error));

const onForegroundMessage = async (message: PushMessage): Promise<void> => {
  const { onMessage } = await import('./onMessage');
  await onMessage(message);
};

/** Both stay for the life of the process: a screen that is built anew must not hear everything twice. */
const listen = (): void => {
  if (isListening) return;
  isListening = true;
  pushMessaging.onTokenRefresh(
    (token) => void PushService.onFCMTokenRefresh(token).catch(subscribeNotificationsLogFailure),
  );
  pushMessaging.onForegroundMessage(
    (message) => void onForegroundMessage(message).catch(subscribeNotificationsLogFailure),
  );
};

/** Waiting alerts are watched from every start on. Before the onboarding nobody is asked for a permission. */
const resumeGeofencing = async (): Promise<void> => {
  if (!(await storedFlag.read(StorageKeys.LOCATION_ONBOARDING_DONE))) return;
  if (!(await LocationService.checkLocationPermission())) return;
  const { GeoFenceService } = await import('../shared/GeoFenceService');
  await GeoFenceService.addGeoLocationListeners();
};

export const subscribeNotifications = (): void => {
  listen();
  removeErrorListener = pushMessaging.onRegistrationError(subscribeNotificationsLogFailure);
  resumeGeofencing().catch(subscribeNotificationsLogFailure);
  resumeTokenReport().catch(subscribeNotificationsLogFailure);
};

export const unSubscribeNotifications = (): void => removeErrorListener?.();
