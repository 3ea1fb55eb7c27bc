import type { LngLat } from '../../core/utils/LngLat';
import type { RIFeedEvent } from '../types';
import type { RIReport } from './RIFeedItem';

/** A report in the form of the event feed. */
export const RIEventToDefaultEvent = ({ object }: { object: RIReport }): RIFeedEvent => {
  const coordinates: LngLat = [Number(object.location.n), Number(object.location.t)];
  return {
    id: object.id3,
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
