import { globalBaseUrls } from '../../core/config/HostUrl';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { mobileServiceClientNoLogout } from '../../core/network/client';
import { joinPath } from '../../core/network/joinPath';
import { judgeReply, type Reply } from '../../core/network/judgeReply';
import { degreesNorth, list, nothing, numeric, type Read } from '../../core/utils/readers';
import { type RawRecord, recordsOf, textOf } from '../../core/utils/readRecord';
import { alertReader, shapeAlert } from '../shared/shapeAlert';
import type { AlertDetailRecord, AlertId, AlertListItem, CommunityEvent, ReceivedAlert } from '../types';
import { alertClient } from './alertClient';
import { getSenderColor, getSenderInitials } from './getSenderColor';

/** The point of a record that has one. */
const pointOf = (place: { latitude?: unknown; longitude?: unknown }) => {
  const [latitude, longitude] = [degreesNorth(place.latitude), numeric(place.longitude)];
  return latitude === undefined || longitude === undefined ? [] : [{ latitude, longitude }];
};

/** A received alert, with its full sender and its place. */
const readReceivedAlert = (alert: RawRecord): ReceivedAlert => ({
  ...shapeAlert(alert),
  id: String(alert.id),
  initiatorFullname: textOf(alert.initiatorFullname),
  boundaries: recordsOf(alert.boundaries).map(({ shapes }) => ({
    shapes: recordsOf(shapes).map(({ coordinates }) => ({
      coordinates: recordsOf(coordinates).flatMap(pointOf),
    })),
  })),
});

const lookOf = (name: string) => ({
  initiatorInitials: getSenderInitials(name),
  initiatorColor: getSenderColor(name),
});

/** A received alert as a row of the inbox. What the service itself says of the sender wins. */
const toListItem = (raw: RawRecord): AlertListItem => {
  const look = lookOf(textOf(raw.initiatorFullname));
  return readReceivedAlert({
    ...raw,
    isPushService: raw.isPushService ?? true,
    initiatorInitials: raw.initiatorInitials ?? look.initiatorInitials,
    initiatorColor: raw.initiatorColor ?? look.initiatorColor,
  });
};

/** The service wants some delivery in the read report. */
const unknownDelivery = '00000000-0000-0000-0000-000000000000';

/** A received alert as the detail screen shows it. */
const toDetail = (raw: RawRecord): AlertDetailRecord => {
  const { initiatorFullname, deviceHistId, ...alert } = readReceivedAlert(raw);
  return {
    ...alert,
    ...lookOf(initiatorFullname),
    initiator: initiatorFullname,
    deviceHistId: deviceHistId || unknownDelivery,
    isPushService: true,
  };
};

/** The first area of the alert; without one, the point that it was sent for. */
const readArea = (alert: ReceivedAlert): CommunityEvent['polygon'] => {
  const areas = alert.boundaries.flatMap(({ shapes }) => shapes.map(({ coordinates }) => coordinates));
  const points = areas.find(({ length }) => length > 0) ?? pointOf(alert);
  return points.length > 0
    ? points.map(({ latitude, longitude }) => ({ lat: latitude, lon: longitude }))
    : null;
};

/** A received alert in the form of the feed and the map. */
const toEvent = (raw: RawRecord): CommunityEvent => {
  const alert = readReceivedAlert(raw);
  const isEmergency = alert.alertType === 'Emergency';
  return {
    ...alert,
    ...lookOf(alert.initiatorFullname),
    alertType: isEmergency ? 'ArdenixEmergency' : 'ArdenixGeneral',
    collectionType: 'polygon',
    detailKey: alert.id,
    identifier: alert.id,
    eventDescription: alert.title,
    expireTimeLocal: alert.expiration,
    isPushService: true,
    isRead: alert.read,
    isRIEvent: false,
    issueTimeLocal: alert.sentOn,
    phenomena: '',
    polygon: readArea(alert),
    severity: isEmergency ? 'emergency' : 'low',
  };
};

/**
 * Asks the analytics store. A 401 leaves the person signed in: not everybody has an account there. Some environments have
 * no such service, which is as good as an empty one.
 */
const ask = async <Data>(path: string, read: Read<Data>): Promise<Reply<Data>> => {
  const baseUrl = globalBaseUrls.currentAnalyticStoreEnvironment;
  if (!baseUrl) return judgeReply({ status: 204 }, read);
  return mobileServiceClientNoLogout(baseUrl, { tokenType: 'jwtToken' }).get(path, read);
};

const detailPath = (id: AlertId): string => joinPath(RelativePathUrl.ArdenixGetAlertDetails, id);

/** The alerts of the analytics store: those of a community, and what the other brands get as push alerts. */
export class ArdenixNotificationApiService {
  static ardenixGetAllAlerts(): Promise<Reply<AlertListItem[]>> {
    return ask(RelativePathUrl.ArdenixGetAllAlerts, list(alertReader(toListItem)));
  }

  static ardenixGetAllEvents(): Promise<Reply<CommunityEvent[]>> {
    return ask(RelativePathUrl.ArdenixGetAllAlerts, list(alertReader(toEvent)));
  }

  static ardenixGetAlertDetail(id: AlertId): Promise<Reply<AlertDetailRecord>> {
    return ask(detailPath(id), alertReader(toDetail));
  }

  /** The same alert as the community brand reads it, on the map. */
  static ardenixGetEvent(id: AlertId): Promise<Reply<CommunityEvent>> {
    return ask(detailPath(id), alertReader(toEvent));
  }

  static ardenixReadNotification(id: AlertId, deviceHistId?: string | null): Promise<Reply> {
    return alertClient().post(RelativePathUrl.ArdenixReadNotification, nothing, {
      notificationId: id,
      deviceToken: authorizationManager.deviceToken,
      deviceHistId,
      scriptUUID: id,
    });
  }
}
