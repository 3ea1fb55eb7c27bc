import { authorizationManager } from '../../core/network/authorizationManager';
import { log } from '../../core/utils/log';
import { NotificationApiService } from '../api/NotificationApiService';
import type { PushPayload } from '../types';

const report = async (payload: PushPayload): Promise<void> => {
  const { notificationId = '', isPushService, deviceHistId, scriptUUID } = payload;
  await authorizationManager.restoreStorage();
  if (isPushService) await NotificationApiService.markDelieveredV2(notificationId, deviceHistId, scriptUUID);
  else await NotificationApiService.markDelievered([notificationId]);
};

/** Tells the service that sent an alert that it has reached the phone. Never fails: the alert is shown anyway. */
export const reportDelivery = (payload: PushPayload): Promise<void> =>
  report(payload).catch((error: unknown) => log('PUSH', 'delivery not reported', String(error)));
