import { textOf } from '../../core/utils/readRecord';
import type { NotificationUserInfo } from '../../platform/messages/localNotifications.types';
import { isAlertId, shapeAlert } from '../shared/shapeAlert';
import { extendAlertsAlerts } from '../state/alertListReducer';
import { type KnownAlert, type PushPayload, sourceOf } from '../types';

/** What the notification of an alert carries: all that was told, since a tap takes it out of the tray. */
export const toUserInfo = (payload: PushPayload): NotificationUserInfo => {
  const { notificationId, expiration, alertType, isPushService, isRIFeed, deviceHistId } = payload;
  const { title, message: text } = payload;
  return {
    ...{ notificationId, expiration, alertType, isPushService, isRIFeed, deviceHistId },
    ...{ title, text, sentOn: Date.now() },
  };
};

/** The alert of a notification; nothing for one that is about something else. */
export const readUserInfo = (info: NotificationUserInfo): KnownAlert | undefined =>
  isAlertId(info.notificationId)
    ? {
        id: info.notificationId,
        isPushService: info.isPushService === true,
        isRIFeed: info.isRIFeed === true,
        deviceHistId: textOf(info.deviceHistId),
        alertType: textOf(info.alertType),
        title: textOf(info.title),
        message: textOf(info.text),
        sentOn: typeof info.sentOn === 'number' ? info.sentOn : undefined,
      }
    : undefined;

/** Puts an alert into the inbox of which only its message has told yet. */
export const addNotified = (alert: KnownAlert) =>
  extendAlertsAlerts(
    shapeAlert({ ...alert, title: alert.title || alert.message, read: false }),
    sourceOf(alert),
  );
