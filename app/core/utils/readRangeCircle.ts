import { position } from '../../platform/position';
import { circleToPolygon } from './circleToPolygon';
import type { LngLat } from './LngLat';
import { log } from './log';

export interface NotificationRange {
  measurementDistance?: string | number | null;
  /** "km" or "miles". */
  measurement?: string | null;
}

const metres: Readonly<Record<string, number>> = Object.freeze({ km: 1000, miles: 1609.344 });
const edges = 62;

/** The notification range around the phone as a ring; nothing without a position. */
export const readRangeCircle = async ({
  measurementDistance,
  measurement,
}: NotificationRange): Promise<LngLat[] | undefined> => {
  try {
    const { coords } = await position.current();
    const radius = Number(measurementDistance) * (metres[measurement ?? ''] ?? NaN);
    return circleToPolygon([coords.longitude, coords.latitude], radius, edges);
  } catch {
    log('RANGE', 'no position');
    return undefined;
  }
};
