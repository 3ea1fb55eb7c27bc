import { localNotifications } from '../../platform/localNotifications';
import type { AlertId } from '../types';

/** Takes the notification of an alert that has been read out of the phone's tray. */
export const clearNotification = async (id: AlertId): Promise<void> => {
  const delivered = await localNotifications.delivered();
  const handles = delivered
    .filter(({ userInfo }) => String(userInfo.notificationId) === String(id))
    .map(({ handle }) => handle);
  if (handles.length > 0) await localNotifications.removeDelivered(handles);
};
