import { authorizationManager } from '../../core/network/authorizationManager';
import { onPushEventPending } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';
import { log } from '../../core/utils/log';
import { localNotifications } from '../../platform/localNotifications';
import { NotificationApiService } from '../api/NotificationApiService';
import { refreshNewAlertsCount } from '../shared/loadNewAlerts';
import { notificationChannel } from '../shared/localNotificationSchedule';
import type { AlertId, PushPayload } from '../types';
import { geofenceStore } from './geofenceStore';

const unhide = async (id: AlertId): Promise<boolean> => {
  await geofenceStore.markShown(id);
  const isVisible = await NotificationApiService.unhideNotification([id]).catch((error: unknown) =>
    log('PUSH', 'still hidden in the inbox', String(error)),
  );
  if (isVisible) await geofenceStore.delete(id);
  return Boolean(isVisible);
};

/**
 * Has the screens load an alert that was shown. The service keeps a geofenced one out of the inbox until the phone
 * asks for it; when that fails, the phone keeps the alert and asks again with the next look at the areas.
 */
export const bringIntoInbox = async ({ isGeofence, notificationId }: PushPayload): Promise<void> => {
  if (isGeofence && notificationId !== undefined && !(await unhide(notificationId))) return;
  currentStore.dispatch(onPushEventPending(true));
  await currentStore.dispatch(refreshNewAlertsCount());
};

/** Puts the notification of an alert into the phone's tray. */
export const postAlert = (payload: PushPayload): Promise<void> => {
  const { notificationId, expiration, alertType, isPushService, message, title } = payload;
  return localNotifications.post({
    channelId: notificationChannel.id,
    message: message || title || '',
    userInfo: { notificationId, expiration, alertType, isPushService },
  });
};

const report = async (payload: PushPayload): Promise<void> => {
  const { notificationId = '', isPushService, deviceHistId, scriptUUID } = payload;
  await authorizationManager.restoreStorage();
  if (isPushService) await NotificationApiService.markDelieveredV2(notificationId, deviceHistId, scriptUUID);
  else await NotificationApiService.markDelievered([notificationId]);
};

/** Tells the service that sent an alert that it has reached the phone. Never fails: the alert is shown anyway. */
export const reportDelivery = (payload: PushPayload): Promise<void> =>
  report(payload).catch((error: unknown) => log('PUSH', 'delivery not reported', String(error)));

/** Shows an alert at once; the inbox has it soon after. */
export const announceAlert = async (payload: PushPayload): Promise<void> => {
  await postAlert(payload);
  await Promise.all([reportDelivery(payload), bringIntoInbox(payload)]);
};
