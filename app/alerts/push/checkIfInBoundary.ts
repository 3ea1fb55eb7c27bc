import { isPointInPolygon } from '../../core/utils/isPointInPolygon';
import type { LngLat } from '../../core/utils/LngLat';
import type { Coordinates } from '../../platform/position.types';
import type { PushPayload } from '../types';

/** Half the width of the Web Mercator map in metres. */
const half = 20037508.34;

const toDegrees = (x: number, y: number): LngLat => [
  (180 * x) / half,
  (360 * Math.atan(Math.exp((y * Math.PI) / half))) / Math.PI - 90,
];

/** The outer ring of a text like "POLYGON ((0 0, 10 0, 10 10, 0 0))". */
export const readPolygon = (text: string): LngLat[] => {
  const ring = /^\s*POLYGON\s*\(\s*\(([^()]*)\)/i.exec(text)?.[1] ?? '';
  return ring
    .split(',')
    .map((point) => point.trim().split(/\s+/).map(Number))
    .filter((point) => point.length >= 2 && point.every(Number.isFinite))
    .map(([x = 0, y = 0]) => toDegrees(x, y));
};

/** Whether the first position lies in one of the alert's areas. */
export const checkIfInBoundary = (
  { shapes }: Pick<PushPayload, 'shapes'>,
  positions: readonly Pick<Coordinates, 'latitude' | 'longitude'>[],
): boolean => {
  const [position] = positions;
  if (!position || !shapes) return false;
  const point: LngLat = [position.longitude, position.latitude];
  return shapes.split(';').some((shape) => isPointInPolygon(point, readPolygon(shape)));
};
