import type { LngLat } from './LngLat';

/** Counts the edges that a line from the point towards the east crosses: an odd number means inside. */
export const isPointInPolygon = ([x, y]: LngLat, ring: readonly LngLat[]): boolean => {
  let isInside = false;
  ring.forEach(([x1, y1], index) => {
    const [x2, y2] = ring[(index + 1) % ring.length] ?? [x1, y1];
    if (y1 > y !== y2 > y && x < ((x2 - x1) * (y - y1)) / (y2 - y1) + x1) isInside = !isInside;
  });
  return isInside;
};
