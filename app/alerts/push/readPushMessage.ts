import { log } from '../../core/utils/log';
import { degreesNorth, flag, numeric, record } from '../../core/utils/readers';
import { isRecord, type RawRecord, recordsOf, textOf } from '../../core/utils/readRecord';
import type { PushMessage } from '../../platform/messages/pushMessaging.types';
import { isAlertId } from '../shared/shapeAlert';
import { type AlertId, type PushAlertData, PushAlertType, type PushPayload } from '../types';

const readContent = (text: string): RawRecord | undefined => {
  try {
    const content: unknown = JSON.parse(text);
    if (isRecord(content)) return content;
  } catch {
    // The log tells of it below, as of any other text that is no record.
  }
  return void log('PUSH', 'unreadable message');
};

const corner = record<{ Latitude: number; Longitude: number }>({
  Latitude: degreesNorth,
  Longitude: numeric,
});

/**
 * Nobody can tell how far an area reaches that lacks a corner. It counts as no area, and an alert without one is shown to
 * everybody.
 */
const readCorners = (value: unknown) => {
  const corners = Array.isArray(value) ? value.map((each) => corner(each)) : [];
  return corners.every((each) => each !== undefined) ? corners : [];
};

const readAlertData = (alert: RawRecord): PushAlertData => ({
  ...alert,
  Title: textOf(alert.Title),
  Message: textOf(alert.Message),
  Boundaries: recordsOf(alert.Boundaries).map(({ Shapes }) => ({
    Shapes: recordsOf(Shapes).map(({ Coordinates }) => ({ Coordinates: readCorners(Coordinates) })),
  })),
  Weather: isRecord(alert.Weather)
    ? {
        CategoryCode: textOf(alert.Weather.CategoryCode),
        Phenomena: textOf(alert.Weather.Phenomena),
        Significance: textOf(alert.Weather.Significance),
      }
    : {},
});

const idOf = (value: unknown): AlertId | undefined => (isAlertId(value) ? value : undefined);

const readPayload = (payload: RawRecord): PushPayload => ({
  ...payload,
  notificationId: idOf(payload.notificationId),
  isGeofence: flag(payload.isGeofence),
  shapes: textOf(payload.shapes),
  title: textOf(payload.title),
  message: textOf(payload.message),
});

/** What is announced of an alert of the analytics store. */
const describe = (alert: PushAlertData): PushPayload => ({
  notificationId:
    (alert.AlertType === PushAlertType.RiskIntelligenceAlert &&
      idOf(alert.AdditionalProperties?.RI_Notification_Oid)) ||
    idOf(alert.AlertDetailId),
  title: alert.Title || 'No title',
  message: alert.Message,
  expiration: alert.ExpiresAt,
  alertType: alert.AlertType,
  isPushService: true,
  isRIFeed: alert.AlertType === PushAlertType.RiskIntelligenceAlert,
  deviceHistId: alert.DeviceId,
  scriptUUID: alert.AlertId,
});

export interface PushedAlert {
  payload: PushPayload;
  /** Of an alert of the analytics store: the person's settings decide by them whether it is shown. */
  details?: PushAlertData;
}

/** The alert of a push message, in one shape for both services. Nothing for a message that can't be read. */
export const readPushMessage = ({ data }: PushMessage): PushedAlert | undefined => {
  // A sender may fill one of the two fields, and send the other one empty.
  const content = readContent(data.alert || data.pushPayload || '');
  if (!content) return undefined;
  if (!data.alert) return { payload: readPayload(content) };
  const details = readAlertData(content);
  return { payload: describe(details), details };
};
