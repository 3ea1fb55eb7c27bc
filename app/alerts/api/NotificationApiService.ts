import { AppConfig } from '../../core/config/AppConfig';
import { RequestHeader } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { mobileServiceClientNoLogout } from '../../core/network/client';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { fillPath, joinPath } from '../../core/network/joinPath';
import { dataOf, type Reply } from '../../core/network/judgeReply';
import { flag, list, nothing, record } from '../../core/utils/readers';
import { type RawRecord, recordsOf, textOf } from '../../core/utils/readRecord';
import { sleep } from '../../core/utils/withTimeout';
import { alertReader, shapeAlert } from '../shared/shapeAlert';
import type { AlertAnswer, AlertDetailRecord, AlertId, AlertListItem, AlertResponseRequest } from '../types';
import { alertClient } from './alertClient';

interface Series {
  attempts: number;
  /** Milliseconds; each wait is longer by this much. */
  wait: number;
}

/**
 * Reports something until the service has taken it, and returns whether it has. No reply counts like a refusal; only the
 * end of the session ends the series early.
 */
export const repeatUntilSuccess = async (
  send: () => Promise<Reply<boolean>>,
  { attempts, wait }: Series,
): Promise<boolean> => {
  const isSameSession = authorizationManager.watchSession();
  for (let attempt = 1; attempt <= attempts; attempt += 1) {
    if (dataOf(await send())) return true;
    if (!isSameSession()) return false;
    await sleep(wait * (attempt + 1));
  }
  return false;
};

/** What the service itself says about an alert wins. */
const toListItem = (alert: RawRecord): AlertListItem =>
  shapeAlert({
    ...alert,
    isNorvaneAlert: alert.isNorvaneAlert ?? true,
    isPushService: alert.isPushService ?? false,
    deviceHistId: alert.deviceHistId ?? null,
  });

const toDetail = (alert: RawRecord): AlertDetailRecord => ({
  ...shapeAlert(alert),
  isPushService: false,
  vaultelAttachments: recordsOf(alert.vaultelAttachments).map(({ fileId }) => ({ fileId: textOf(fileId) })),
});

/** The main notification service. */
export class NotificationApiService {
  /** The service wants the access token as the last segment: the address stays out of every log. */
  static getAlertDetail(id: AlertId): Promise<Reply<AlertDetailRecord>> {
    const path = joinPath(RelativePathUrl.GetAlertDetail, id, authorizationManager.accessToken ?? '');
    return alertClient().get(path, alertReader(toDetail));
  }

  static getAllAlerts(): Promise<Reply<AlertListItem[]>> {
    return alertClient().get(RelativePathUrl.GetAllAlerts, list(alertReader(toListItem)));
  }

  /** Clearing wants the identity of the person beside the access token. */
  static removeAlerts(body: { notificationIds: AlertId[] }): Promise<Reply> {
    const headers = { [RequestHeader.IDENTITY_TOKEN]: authorizationManager.jwtToken ?? '' };
    const service = mobileServiceClientNoLogout(undefined, { headers, timeoutMs: longestAnswerMs });
    return service.post(RelativePathUrl.PostRemoveAlerts, nothing, body);
  }

  /**
   * Whether the service has taken an answer; it has to say so. It wants the access token here, too: that joins the answer
   * on its way out and is kept nowhere.
   */
  static sendNotificationRespond(answer: AlertAnswer): Promise<Reply> {
    const body: AlertResponseRequest = {
      ...answer,
      deviceAddress: authorizationManager.accessToken,
      userAgent: AppConfig.isIOS ? 0 : 1,
    };
    const service = alertClient(longestAnswerMs);
    return service.put(RelativePathUrl.Response, record<{ success: boolean }>({ success: flag }), body);
  }

  static readNotification(notificationId: AlertId): Promise<Reply> {
    return alertClient().put(fillPath(RelativePathUrl.ReadNotification, { notificationId }), nothing);
  }

  static hideNotification(ids: AlertId[]): Promise<Reply> {
    const service = alertClient(longestAnswerMs);
    return service.post(RelativePathUrl.HideNotification, nothing, ids);
  }

  /** Brings a geofenced alert into the inbox. */
  static unhideNotification(ids: AlertId[]): Promise<boolean> {
    const service = alertClient();
    const send = () => service.post(RelativePathUrl.UnhideNotification, nothing, ids);
    return repeatUntilSuccess(send, { attempts: 3, wait: 1000 });
  }

  static markDelievered(notificationIds: AlertId[]): Promise<boolean> {
    const service = alertClient();
    const body = {
      appId: AppConfig.AppId,
      mobiletype: AppConfig.RuntimeUserAgent,
      devicetoken: authorizationManager.deviceToken,
      notificationIds,
    };
    const send = () => service.post(RelativePathUrl.UpdateNotificationStatus, nothing, body);
    return repeatUntilSuccess(send, { attempts: 5, wait: 3000 });
  }

  /** The delivery of a community alert. */
  static markDelieveredV2(
    notificationId: AlertId | undefined,
    deviceHistId: string | null | undefined,
    scriptUUID: string | null | undefined,
  ): Promise<Reply> {
    return alertClient().post(RelativePathUrl.UpdateNotificationStatusV2, nothing, {
      devicetoken: authorizationManager.deviceToken,
      notificationId,
      DeviceHistId: deviceHistId,
      ScriptUUID: scriptUUID,
    });
  }
}
