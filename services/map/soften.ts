import type { Position } from 'geojson';

/** Cuts the corners, up to a quarter of the way to the next one. */
export const soften = (line: Position[], isRing: boolean, farthest = Infinity): Position[] => {
  const softer = line.slice(1).flatMap(([x2 = 0, y2 = 0], index) => {
    const [x1 = 0, y1 = 0] = line[index] ?? [];
    const cut = Math.min(0.25, farthest / Math.hypot(x2 - x1, y2 - y1));
    return [cut, 1 - cut].map((part) => [x1 + (x2 - x1) * part, y1 + (y2 - y1) * part]);
  });
  return isRing ? [...softer, ...softer.slice(0, 1)] : [...line.slice(0, 1), ...softer, ...line.slice(-1)];
};
