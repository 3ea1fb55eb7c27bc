import { log } from '../../core/utils/log';
import { localNotifications } from '../../platform/localNotifications';
import type { TappedNotification } from '../../platform/localNotifications.types';
import { notificationChannel } from '../shared/notificationChannel';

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
