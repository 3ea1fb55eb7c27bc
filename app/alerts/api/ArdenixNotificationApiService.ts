import { globalBaseUrls } from '../../core/config/globalBaseUrls';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import type { ApiResult } from '../../core/network/ApiResult';
import { authorizationManager } from '../../core/network/authorizationManager';
import { client } from '../../core/network/client';
import { handleResponseErrorInterceptionWithoutLogout } from '../../core/network/handleResponseErrorInterceptionWithoutLogout';
import { joinPath } from '../../core/network/joinPath';
import { longestRequestMs } from '../../core/network/longestRequestMs';
import { featureManager } from '../../core/store/featureManager';
import type { AlertDetailRecord, AlertId, AlertListItem, CommunityEvent, ReceivedAlert } from '../types';
import { alertClient } from './alertClient';
import { handleJson } from './handleJson';
import { mapReceivedAlertToDetail } from './mapReceivedAlertToDetail';
import { mapReceivedAlertToEvent } from './mapReceivedAlertToEvent';
import { mapReceivedAlertToListItem } from './mapReceivedAlertToListItem';

type Reply<Data> = Promise<ApiResult<Data> | undefined>;

/** Asks the analytics store. A 401 leaves the person signed in: not everybody has an account there. */
const ask = <Data>(path: string): Reply<Data> =>
  client(globalBaseUrls.currentAnalyticStoreEnvironment, {
    tokenType: 'jwtToken',
    timeoutMs: longestRequestMs,
    params: { responseInterceptors: [handleJson, handleResponseErrorInterceptionWithoutLogout] },
  }).get(path);

const isLoaded = <Data>(reply: ApiResult<Data> | undefined): reply is ApiResult<Data> & { data: Data } =>
  reply?.status === HttpStatusCode.SUCCESS && Boolean(reply.data);

/** The body of a failure passes unchanged: nobody reads it as data. */
const mapData = <From, To>(reply: ApiResult<From> | undefined, map: (data: From) => To) =>
  (isLoaded(reply) ? { ...reply, data: map(reply.data) } : reply) as ApiResult<To> | undefined;

/** The alerts of the analytics store: those of a community, and what the other brands get as push alerts. */
export class ArdenixNotificationApiService {
  static async ardenixGetAllAlerts(): Reply<AlertListItem[]> {
    const reply = await ask<ReceivedAlert[]>(RelativePathUrl.ArdenixGetAllAlerts);
    return mapData(reply, (alerts) => alerts.map(mapReceivedAlertToListItem));
  }

  static async ardenixGetAllEvents(): Reply<CommunityEvent[]> {
    const reply = await ask<ReceivedAlert[]>(RelativePathUrl.ArdenixGetAllAlerts);
    if (reply?.status === HttpStatusCode.SUCCESS && !reply.data) return { ...reply, data: [] };
    return mapData(reply, (alerts) => alerts.map(mapReceivedAlertToEvent));
  }

  static async ardenixGetAlertDetail(id: AlertId): Reply<AlertDetailRecord | CommunityEvent> {
    const reply = await ask<ReceivedAlert>(joinPath(RelativePathUrl.ArdenixGetAlertDetails, id));
    if (!isLoaded(reply)) return reply as Awaited<Reply<AlertDetailRecord>>;
    if (!featureManager.IsArdenixApp) return { ...reply, data: mapReceivedAlertToDetail(reply.data) };
    // In the community brand the alert is read on the map.
    const { showEventOnMap } = await import('./showEventOnMap');
    return { ...reply, data: showEventOnMap(mapReceivedAlertToEvent(reply.data)) };
  }

  static ardenixReadNotification(id: AlertId, deviceHistId?: string | null): Reply<unknown> {
    return alertClient().post(RelativePathUrl.ArdenixReadNotification, {
      notificationId: id,
      deviceToken: authorizationManager.deviceToken,
      deviceHistId,
      scriptUUID: id,
    });
  }
}
