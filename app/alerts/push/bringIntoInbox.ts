import { onPushEventPending } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';
import { log } from '../../core/utils/log';
import { NotificationApiService } from '../api/NotificationApiService';
import { refreshNewAlertsCount } from '../shared/refreshNewAlertsCount';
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
