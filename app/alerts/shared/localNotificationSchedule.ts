import { localNotifications } from '../../platform/localNotifications';
import type { ScheduledNotification } from '../../platform/localNotifications.types';
import { notificationChannel } from './notificationChannel';

type Options = Omit<ScheduledNotification, 'channelId'> & Partial<Pick<ScheduledNotification, 'channelId'>>;

/** Shows a notification at its `date`. */
export const localNotificationSchedule = (options: Options): Promise<void> =>
  localNotifications.schedule({ channelId: notificationChannel.id, ...options });
