import { onPushEventPending } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';
import { log } from '../../core/utils/log';
import { NotificationApiService } from '../api/NotificationApiService';
import { refreshNewAlertsCount } from '../shared/refreshNewAlertsCount';
import type { PushPayload } from '../types';
import { showLocalPush } from './showLocalPush';

/** The service keeps a geofenced alert out of the inbox until the phone asks for it. */
const unhide = async ({ isGeofence, notificationId }: PushPayload): Promise<void> => {
  if (!isGeofence || notificationId === undefined) return;
  await NotificationApiService.unhideNotification([notificationId]).catch((error: unknown) =>
    log('PUSH', 'still hidden in the inbox', String(error)),
  );
};

/** Shows an alert at once; the screens load it as soon as the inbox has it. */
export const announceAlert = async (payload: PushPayload): Promise<void> => {
  const shown = showLocalPush(payload);
  await unhide(payload);
  currentStore.dispatch(onPushEventPending(true));
  await Promise.all([shown, currentStore.dispatch(refreshNewAlertsCount())]);
};
