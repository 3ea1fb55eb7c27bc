import { log } from '../../core/utils/log';
import { localNotifications } from '../../platform/localNotifications';
import { notificationChannel } from '../shared/notificationChannel';
import type { PushPayload } from '../types';
import { reportDelivery } from './reportDelivery';

/** Posts the notification of an alert, then reports the delivery. */
export const showLocalPush = async (payload: PushPayload): Promise<void> => {
  const { notificationId, expiration, alertType, isPushService } = payload;
  await localNotifications.post({
    channelId: notificationChannel.id,
    message: payload.message || payload.title || '',
    userInfo: { notificationId, expiration, alertType, isPushService },
  });
  await reportDelivery(payload).catch((error: unknown) =>
    log('PUSH', 'delivery not reported', String(error)),
  );
};
