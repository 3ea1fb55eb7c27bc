import { localNotifications } from '../../platform/messages/localNotifications';
import { type AlertRef, isSameAlert } from '../types';
import { readUserInfo } from './notifiedAlert';

/** Takes the notification of an alert that has been read out of the phone's tray. */
export const clearNotification = async (alert: AlertRef): Promise<void> => {
  const delivered = await localNotifications.delivered();
  const isOfAlert = (other: AlertRef | undefined) => other !== undefined && isSameAlert(other, alert);
  const handles = delivered
    .filter(({ userInfo }) => isOfAlert(readUserInfo(userInfo)))
    .map(({ handle }) => handle);
  if (handles.length > 0) await localNotifications.removeDelivered(handles);
};
