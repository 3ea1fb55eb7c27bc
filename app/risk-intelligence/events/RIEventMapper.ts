import type { RIMapEvent, RIRealtimeEvent } from '../types';

export const RIEventMapper = ({ id, severity, labels, location }: RIRealtimeEvent): RIMapEvent => ({
  isRIEvent: true,
  severity,
  phenomena: labels?.[0]?.id,
  longitude: location.lon,
  latitude: location.lat,
  id,
  detailKey: id,
});
