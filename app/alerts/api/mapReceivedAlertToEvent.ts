import { getSenderColor } from '../shared/getSenderColor';
import { getSenderInitials } from '../shared/getSenderInitials';
import type { CommunityEvent, ReceivedAlert } from '../types';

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
export const mapReceivedAlertToEvent = (alert: ReceivedAlert): CommunityEvent => {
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
