import { AppConfig, getAppId } from '../../core/config/AppConfig';
import { Environment } from '../../core/config/Environment';
import { RequestHeader } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import { client, mobileServiceClientNoLogout } from '../../core/network/client';
import { longestAnswerMs } from '../../core/network/HttpClient';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { fillPath, joinPath } from '../../core/network/joinPath';
import { type RawRecord, recordsOf, textOf } from '../../core/utils/readRecord';
import { sleep } from '../../core/utils/withTimeout';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { shapeAlert, shapeAlerts, shapeOne } from '../shared/shapeAlert';
import type { AlertAnswer, AlertDetailRecord, AlertId, AlertListItem, AlertResponseRequest } from '../types';
import { alertClient, shapeBody } from './alertClient';

interface RepeatUntilSuccessOutcome {
  success?: unknown;
}

interface Series {
  attempts: number;
  /** Milliseconds; each wait is longer by this much. */
  wait: number;
}

/**
 * Asks until the service reports success, and returns that or false. No reply counts like a refusal; only the end
 * of the session ends the series early.
 */
export const repeatUntilSuccess = async (
  send: () => Promise<ApiResult<RepeatUntilSuccessOutcome> | undefined>,
  { attempts, wait }: Series,
): Promise<unknown> => {
  const isSameSession = authorizationManager.watchSession();
  for (let attempt = 1; attempt <= attempts; attempt += 1) {
    const reply = await send();
    if (reply?.data?.success) return reply.data.success;
    if (!isSameSession()) return false;
    await sleep(wait * (attempt + 1));
  }
  return false;
};

/** The mobile service's address as the last run left it: a message may wake the phone before any is set. */
const storedBaseUrl = async (): Promise<string | undefined> =>
  (await keyValueStorage.get(StorageKeys.CURRENT_URL)) ?? undefined;

type Reply<Data> = Promise<ApiResult<Data> | undefined>;
interface Outcome {
  success?: unknown;
}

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
  vaultelAttachments: recordsOf(alert.vaultelAttachments).map(({ fileId }) => ({ fileId: textOf(fileId) })),
});

/** The main notification service. */
export class NotificationApiService {
  /** The service wants the access token as the last segment: the address stays out of every log. */
  static async getAlertDetail(id: AlertId): Reply<AlertDetailRecord> {
    const path = joinPath(RelativePathUrl.GetAlertDetail, id, authorizationManager.accessToken ?? '');
    return shapeBody(await alertClient(await storedBaseUrl()).get(path), shapeOne(toDetail));
  }

  static async getAllAlerts(): Reply<AlertListItem[]> {
    return shapeBody(await alertClient().get(RelativePathUrl.GetAllAlerts), shapeAlerts(toListItem));
  }

  /** Clearing wants the identity of the person beside the access token. */
  static removeAlerts(body: { notificationIds: AlertId[] }): Reply<unknown> {
    const headers = { [RequestHeader.IDENTITY_TOKEN]: authorizationManager.jwtToken ?? '' };
    const service = mobileServiceClientNoLogout(undefined, { headers, timeoutMs: longestAnswerMs });
    return service.post(RelativePathUrl.PostRemoveAlerts, body);
  }

  /** The service wants the access token here, too: it joins the answer on its way out and is kept nowhere. */
  static sendNotificationRespond(answer: AlertAnswer): Reply<{ success?: boolean }> {
    const body: AlertResponseRequest = {
      ...answer,
      deviceAddress: authorizationManager.accessToken,
      userAgent: AppConfig.isIOS ? 0 : 1,
    };
    const service = client(undefined, { isPersonal: true, timeoutMs: longestAnswerMs });
    return service.put(RelativePathUrl.Response, body);
  }

  static readNotification(notificationId: AlertId): Reply<unknown> {
    return alertClient().put(fillPath(RelativePathUrl.ReadNotification, { notificationId }), {});
  }

  static async hideNotification(ids: AlertId[]): Reply<unknown> {
    const service = alertClient(await storedBaseUrl(), longestAnswerMs);
    return service.post(RelativePathUrl.HideNotification, ids);
  }

  /** Brings a geofenced alert into the inbox. */
  static async unhideNotification(ids: AlertId[]): Promise<unknown> {
    const service = alertClient(await storedBaseUrl());
    const send = () => service.post<Outcome>(RelativePathUrl.UnhideNotification, ids);
    return repeatUntilSuccess(send, { attempts: 3, wait: 1000 });
  }

  static async markDelievered(notificationIds: AlertId[]): Promise<unknown> {
    const service = alertClient(await storedBaseUrl());
    const environment = await keyValueStorage.get(StorageKeys.CURRENT_ENVIRONMENT);
    const body = {
      appId: getAppId(environment === Environment.Stack),
      mobiletype: AppConfig.RuntimeUserAgent,
      devicetoken: authorizationManager.deviceToken,
      notificationIds,
    };
    const send = () => service.post<Outcome>(RelativePathUrl.UpdateNotificationStatus, body);
    return repeatUntilSuccess(send, { attempts: 5, wait: 3000 });
  }

  /** The delivery of a community alert. */
  static async markDelieveredV2(
    notificationId: AlertId | undefined,
    deviceHistId: string | null | undefined,
    scriptUUID: string | null | undefined,
  ): Reply<unknown> {
    return alertClient(await storedBaseUrl()).post(RelativePathUrl.UpdateNotificationStatusV2, {
      devicetoken: authorizationManager.deviceToken,
      notificationId,
      DeviceHistId: deviceHistId,
      ScriptUUID: scriptUUID,
    });
  }
}
