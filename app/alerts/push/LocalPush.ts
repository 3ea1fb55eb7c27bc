import { untilKnown } from '../../core/lifecycle/phoneFacts';
import { authorizationManager } from '../../core/network/authorizationManager';
import { onPushEventPending } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';
import { attempt } from '../../core/utils/attempt';
import { localNotifications } from '../../platform/messages/localNotifications';
import { pushMessaging } from '../../platform/messages/pushMessaging';
import { NotificationApiService } from '../api/NotificationApiService';
import { refreshNewAlertsCount } from '../shared/loadNewAlerts';
import { notificationChannel } from '../shared/localNotificationSchedule';
import { PushService } from '../shared/PushService';
import type { AlertId, PushPayload } from '../types';
import { geofenceStore } from './geofenceStore';

/**
 * Puts the notification of an alert into the phone's tray. One that is delivered twice lies there once. Fails where
 * the phone shows none: the sender must not believe that the person has seen it.
 */
const postAlert = async (payload: PushPayload): Promise<void> => {
  const { notificationId, expiration, alertType, isPushService, message, title } = payload;
  await localNotifications.post({
    id: notificationId === undefined ? undefined : `alert-${notificationId}`,
    channelId: notificationChannel.id,
    message: message || title || '',
    // The tap takes the notification away: the alert shows its text while the service is slow.
    userInfo: { notificationId, expiration, alertType, isPushService, title, text: message },
  });
  const isAllowed = PushService.isPushNotificationAllowed(await pushMessaging.permissionStatus());
  if (!isAllowed) throw new Error('The phone shows no notifications');
};

/** Tells the service that sent an alert that it has reached the phone. After a session has expired nobody can. */
const reportDelivery = async (payload: PushPayload): Promise<void> => {
  const { notificationId = '', isPushService, deviceHistId, scriptUUID } = payload;
  if (!authorizationManager.accessToken) return;
  if (isPushService) await NotificationApiService.markDelieveredV2(notificationId, deviceHistId, scriptUUID);
  else await NotificationApiService.markDelievered([notificationId]);
};

/** Returns whether the service has the alert in the inbox now. */
const unhide = async (id: AlertId): Promise<boolean> => {
  await geofenceStore.markShown(id);
  if (!(await NotificationApiService.unhideNotification([id]))) return false;
  await geofenceStore.delete(id);
  return true;
};

/**
 * Has the inbox load an alert that was shown. The service keeps a geofenced one out of it until the phone asks for
 * it; when that fails, the phone keeps the alert and asks again with the next look at the areas.
 */
const bringIntoInbox = async ({ isGeofence, notificationId }: PushPayload): Promise<void> => {
  if (isGeofence && notificationId !== undefined && !(await unhide(notificationId))) return;
  currentStore.dispatch(onPushEventPending(true));
  await currentStore.dispatch(refreshNewAlertsCount());
};

interface Options {
  /** False for an alert of the analytics store: its arrival changes nothing in the inbox. */
  isInInbox?: boolean;
}

/** Shows an alert at once. The service hears of it and the inbox has it soon after; each may fail alone. */
const showLocalPush = async (payload: PushPayload, { isInInbox = true }: Options = {}): Promise<void> => {
  const isShown = await attempt('PUSH: notification', () => postAlert(payload));
  await untilKnown();
  await Promise.all([
    isShown && attempt('PUSH: delivery report', () => reportDelivery(payload)),
    isInInbox && attempt('PUSH: inbox', () => bringIntoInbox(payload)),
  ]);
};

/** From a pushed alert to its notification, and what the services hear of it. */
export const LocalPush = { showLocalPush, bringIntoInbox };
