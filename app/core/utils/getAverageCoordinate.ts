/*
 * Averages longitudes and latitudes separately, as plain numbers; an empty list gives NaN for
 * both.
 */
import type { LngLat } from './LngLat';

const mean = (values: number[]): number => values.reduce((sum, value) => sum + value, 0) / values.length;

export const getAverageCoordinate = (points: readonly LngLat[]): LngLat => [
  mean(points.map(([longitude]) => longitude)),
  mean(points.map(([, latitude]) => latitude)),
];
