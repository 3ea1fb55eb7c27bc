import { log } from '../../core/utils/log';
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

type Shape = NonNullable<NonNullable<PushAlertData['Boundaries']>[number]['Shapes']>[number];

const readAlertData = (alert: RawRecord): PushAlertData => ({
  ...alert,
  Title: textOf(alert.Title),
  Message: textOf(alert.Message),
  Boundaries: recordsOf(alert.Boundaries).map(({ Shapes }) => ({
    Shapes: recordsOf(Shapes).map(({ Coordinates }): Shape => ({
      Coordinates: recordsOf(Coordinates) as Shape['Coordinates'],
    })),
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
  const content = readContent(data.alert ?? data.pushPayload ?? '');
  if (!content) return undefined;
  if (data.alert === undefined) return { payload: readPayload(content) };
  const details = readAlertData(content);
  return { payload: describe(details), details };
};
