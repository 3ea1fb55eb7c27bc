import type { LngLat } from '../../core/utils/geodesy';
import type { PlacedReport, RIFeedEvent, RIFeedMapEvent } from '../../risk-intelligence/types';
import { SeverityColors } from '../markers/SeverityColors';
import type { Geometry } from '../types';

/** A report in the form of the event feed. */
export const RIEventToDefaultEvent = ({ object }: Pick<PlacedReport, 'object'>): RIFeedEvent => {
  const coordinates: LngLat = [Number(object.location.n), Number(object.location.t)];
  return {
    // The real-time service doesn't know every report.
    id: object.id3 ?? object.id,
    phenomena: object.labels_obj?.[0]?.machine_name || 'genericAlert',
    severity: object.severity,
    eventDescription: object.title,
    issueTimeLocal: object.start_ts,
    startTimeLocal: object.start_ts,
    isRIEvent: true,
    alertType: object.alertType,
    isMock: object.isMock,
    expireTimeLocal: object.until_ts,
    centerPoint: object.centerPoint,
    zoomLevel: object.zoomLevel,
    areaName: object.areaName,
    adminDistrictCode: object.adminDistrictCode,
    distance: object.distance,
    countryCode: object.countryCode,
    coordinates,
    locationName: object.location_name,
    collectionType: 'marker',
    description: object.description,
  };
};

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
