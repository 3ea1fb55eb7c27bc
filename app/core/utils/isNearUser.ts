import { isAreaNear } from './isAreaNear';
import type { LngLat } from './LngLat';
import { type NotificationRange, readRangeCircle } from './readRangeCircle';

interface Surroundings extends NotificationRange {
  coordinates?: readonly LngLat[];
}

/** Whether an area lies within the notification range. No area is near everyone; without a position none is. */
export const isNearUser = async ({ coordinates = [], ...range }: Surroundings): Promise<boolean> => {
  if (coordinates.length === 0) return true;
  const circle = await readRangeCircle(range);
  return circle !== undefined && isAreaNear(coordinates, circle);
};
