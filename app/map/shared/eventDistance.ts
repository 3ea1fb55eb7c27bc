import type { PersonPosition } from '../../core/location/geoLocationReducer';
import { getDistance, isPointInPolygon } from '../../core/utils/geodesy';
import type { EventSelection } from '../types';

/** How far an event is from the person, in their unit; 0 within its area. The service may have told it. */
export const getEventDistance = (
  { distance, polygon, latitude, longitude }: EventSelection,
  position: PersonPosition | null | undefined,
  unit?: string,
): number | undefined => {
  if (distance && Number.isFinite(Number(distance))) return Number(distance);
  if (!position) return undefined;
  const corners = (polygon ?? []).map(({ lat, lon }) => ({ latitude: lat, longitude: lon }));
  const isInside = isPointInPolygon(
    [position.longitude, position.latitude],
    corners.map((corner) => [corner.longitude, corner.latitude]),
  );
  if (isInside) return 0;
  const hasPoint = typeof latitude === 'number' && typeof longitude === 'number';
  const points = corners.length > 0 || !hasPoint ? corners : [{ latitude, longitude }];
  const distances = points.map((point) => getDistance(position, point, unit));
  return distances.length > 0 ? Math.min(...distances) : undefined;
};
