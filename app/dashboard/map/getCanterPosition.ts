import { getAverageCoordinate } from '../../core/utils/getAverageCoordinate';
import type { LngLat } from '../../core/utils/LngLat';
import type { EventSelection } from '../types';

/** The middle of an event's area, else its point. An event without either has no place. */
export const getCanterPosition = ({ polygon, longitude, latitude }: EventSelection): LngLat | undefined => {
  if (polygon?.length) return getAverageCoordinate(polygon.map(({ lon, lat }) => [lon, lat]));
  return typeof longitude === 'number' && typeof latitude === 'number' ? [longitude, latitude] : undefined;
};
