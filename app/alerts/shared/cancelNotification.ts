import { localNotifications } from '../../platform/localNotifications';

/** Takes back a notification that `localNotificationSchedule` has planned. */
export const cancelNotification = (id: string | number): Promise<void> =>
  localNotifications.cancel(String(id));
