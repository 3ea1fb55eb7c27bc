import { SeverityColors } from '../../dashboard/shared/SeverityColors';
import type { Geometry } from '../../dashboard/types';
import type { RIFeedEvent, RIFeedMapEvent } from '../types';

/** An event of the feed that is at once its feature on the map. */
export const RIEventToDefaultEventToMap = (event: RIFeedEvent): RIFeedMapEvent => {
  const { coordinates } = event;
  const [longitude, latitude] = coordinates;
  const geometry: Geometry = { type: 'Point', coordinates };
  return {
    ...event,
    type: 'Feature',
    geometry,
    features: [{ type: 'Feature', geometry }],
    detailKey: true,
    longitude,
    latitude,
    properties: {
      id: event.id,
      collectionType: 'marker',
      severity: event.severity,
      severityColor: SeverityColors[event.severity ?? ''],
      icon: event.phenomena || 'genericAlert',
      isRIEvent: true,
      issueDate: event.startTimeLocal,
      expirationDate: event.expireTimeLocal,
    },
  };
};
