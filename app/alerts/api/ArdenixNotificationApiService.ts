import { globalBaseUrls } from '../../core/config/HostUrl';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { client } from '../../core/network/client';
import { handleResponseErrorInterceptionWithoutLogout } from '../../core/network/handleResponse';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { joinPath } from '../../core/network/joinPath';
import { longestRequestMs } from '../../core/network/longestRequestMs';
import { featureManager } from '../../core/store/featureManager';
import { getSenderColor, getSenderInitials } from '../shared/getSenderColor';
import type { AlertDetailRecord, AlertId, AlertListItem, CommunityEvent, ReceivedAlert } from '../types';
import { alertClient, handleJson } from './alertClient';

/** The service wants some delivery in the read report. */
const unknownDelivery = '00000000-0000-0000-0000-000000000000';

/** A received alert as the detail screen shows it. */
const mapReceivedAlertToDetail = (alert: ReceivedAlert): AlertDetailRecord => ({
  id: alert.id,
  recipientId: alert.recipientId,
  title: alert.title,
  message: alert.message,
  sentOn: alert.sentOn,
  options: alert.options,
  read: alert.read,
  initiator: alert.initiatorFullname,
  initiatorInitials: getSenderInitials(alert.initiatorFullname),
  initiatorColor: getSenderColor(alert.initiatorFullname),
  deviceHistId: alert.deviceHistId || unknownDelivery,
  isPushService: true,
});

type Area = NonNullable<CommunityEvent['polygon']>;

/** The first area of the alert; without one, the point that it was sent for. */
const readArea = ({ boundaries, latitude, longitude }: ReceivedAlert): Area | null => {
  const shape = boundaries
    ?.flatMap(({ shapes }) => shapes ?? [])
    .find(({ coordinates }) => coordinates?.length > 0);
  if (shape) return shape.coordinates.map((point) => ({ lat: point.latitude, lon: point.longitude }));
  return latitude === undefined || longitude === undefined ? null : [{ lat: latitude, lon: longitude }];
};

/** A received alert in the form of the feed and the map. */
const mapReceivedAlertToEvent = (alert: ReceivedAlert): CommunityEvent => {
  const isEmergency = alert.alertType === 'Emergency';
  return {
    ...alert,
    alertType: isEmergency ? 'ArdenixEmergency' : 'ArdenixGeneral',
    collectionType: 'polygon',
    detailKey: alert.id,
    identifier: alert.id,
    eventDescription: alert.title,
    expireTimeLocal: alert.expiration,
    initiatorColor: getSenderColor(alert.initiatorFullname),
    initiatorInitials: getSenderInitials(alert.initiatorFullname),
    isPushService: true,
    isRead: alert.read,
    isRIEvent: false,
    issueTimeLocal: alert.sentOn,
    phenomena: '',
    polygon: readArea(alert),
    severity: isEmergency ? 'emergency' : 'low',
  };
};

/** A received alert as a row of the inbox. What the service itself says wins. */
const mapReceivedAlertToListItem = (alert: ReceivedAlert): AlertListItem => ({
  initiatorInitials: getSenderInitials(alert.initiatorFullname),
  initiatorColor: getSenderColor(alert.initiatorFullname),
  isPushService: true,
  ...alert,
});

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
