import { localNotifications } from '../../platform/localNotifications';
import { notificationChannel } from '../shared/notificationChannel';
import type { PushPayload } from '../types';

/** Puts the notification of an alert into the phone's tray. */
export const postAlert = (payload: PushPayload): Promise<void> => {
  const { notificationId, expiration, alertType, isPushService, message, title } = payload;
  return localNotifications.post({
    channelId: notificationChannel.id,
    message: message || title || '',
    userInfo: { notificationId, expiration, alertType, isPushService },
  });
};
