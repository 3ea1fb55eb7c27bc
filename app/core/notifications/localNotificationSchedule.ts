import { localNotifications } from '../../platform/messages/localNotifications';
import type { ScheduledNotification } from '../../platform/messages/localNotifications.types';
import { isIOS } from '../config/AppConfig';
import { logFault } from '../utils/log';

/** The one channel of the application's notifications. */
export const notificationChannel = Object.freeze({
  id: 'halvern-push-channel',
  name: 'Halvern Push Channel',
  importance: 4,
  vibrate: true,
  playSound: false,
} as const);

type Options = Omit<ScheduledNotification, 'channelId'> & Partial<Pick<ScheduledNotification, 'channelId'>>;

/** Shows a notification at its `date`. */
export const localNotificationSchedule = (options: Options): Promise<void> =>
  localNotifications.schedule({ channelId: notificationChannel.id, ...options });

/** Takes back a notification that was planned, also when the phone shows it by now. */
export const cancelNotification = async (id: string | number): Promise<void> => {
  await localNotifications.cancel(String(id));
  await localNotifications.removeDelivered([String(id)]);
};

/** Takes all notifications out of the tray: the next person on the phone finds none of the last one. */
export const clearTray = async (): Promise<void> => {
  const delivered = await localNotifications.delivered();
  await localNotifications.removeDelivered(delivered.map(({ handle }) => handle));
};

/** The number on the application's icon. Android counts by itself. */
export const setBadgeCount = (count = 0): void => {
  if (!isIOS) return;
  localNotifications.setBadge(count).catch((error: unknown) => logFault('BADGE not set', error));
};
