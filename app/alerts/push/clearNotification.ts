import { isIOS } from '../../core/config/AppConfig';
import { logFault } from '../../core/utils/log';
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

/** The next person on the phone finds no notification of the last one. */
export const clearTray = async (): Promise<void> => {
  const delivered = await localNotifications.delivered();
  await localNotifications.removeDelivered(delivered.map(({ handle }) => handle));
};

/** The number on the application's icon. Android counts by itself. */
export const setBadgeCount = (count = 0): void => {
  if (!isIOS) return;
  localNotifications.setBadge(count).catch((error: unknown) => logFault('BADGE not set', error));
};
