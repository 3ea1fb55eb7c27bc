import { isPointInPolygon } from './isPointInPolygon';
import type { LngLat } from './LngLat';

/** Whether an area touches a circle: a point of one lies in the other. */
export const isAreaNear = (area: readonly LngLat[], circle: readonly LngLat[]): boolean =>
  area.some((point) => isPointInPolygon(point, circle)) ||
  (area.length > 2 && circle.some((point) => isPointInPolygon(point, area)));
