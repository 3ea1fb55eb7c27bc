import type { LngLat } from '../../core/utils/LngLat';
import type { EventSelection, MapFeature } from '../types';

const fewestCorners = 3;

/** The outline of an event's area, closed. Fewer than three corners have no area. */
export const getAreaFeature = ({ polygon }: EventSelection): MapFeature | undefined => {
  const points = (polygon ?? []).map(({ lon, lat }): LngLat => [lon, lat]);
  const [first] = points;
  if (!first || new Set(points.map(String)).size < fewestCorners) return undefined;
  const isClosed = String(points.at(-1)) === String(first);
  const ring = isClosed ? points : [...points, first];
  return { type: 'Feature', geometry: { type: 'Polygon', coordinates: [ring] } };
};
