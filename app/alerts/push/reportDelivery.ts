import { authorizationManager } from '../../core/network/authorizationManager';
import { NotificationApiService } from '../api/NotificationApiService';
import type { PushPayload } from '../types';

/** Tells the service that sent an alert that it has reached the phone. */
export const reportDelivery = async (payload: PushPayload): Promise<void> => {
  const { notificationId = '', isPushService, deviceHistId, scriptUUID } = payload;
  await authorizationManager.restoreStorage();
  if (isPushService) await NotificationApiService.markDelieveredV2(notificationId, deviceHistId, scriptUUID);
  else await NotificationApiService.markDelievered([notificationId]);
};
