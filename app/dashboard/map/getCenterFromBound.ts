import type { LngLat } from '../../core/utils/LngLat';
import { getBound } from '../shared/getBound';

/** The middle of the box around the points. */
export const getCenterFromBound = (points: readonly { lat: number; lon: number }[]): LngLat => {
  const [[west, south], [east, north]] = getBound(points);
  return [(west + east) / 2, (south + north) / 2];
};
