/*
 * Measures the way between two points on a sphere by the haversine formula.
 */
import { toRadians } from './toRadians';

interface Point {
  latitude: number;
  longitude: number;
}

const earthRadius: Readonly<Record<string, number>> = Object.freeze({ km: 6371, miles: 3958.8 });

/** The great-circle distance; not a number for an unknown unit. */
export const getDistance = (from: Point, to: Point, unit = 'miles'): number => {
  const halfLatitude = toRadians(to.latitude - from.latitude) / 2;
  const halfLongitude = toRadians(to.longitude - from.longitude) / 2;
  // The squared sine of half the angle between the points: 0.5 for a quarter of the equator, which
  // atan2 turns into 90 degrees.
  const a =
    Math.sin(halfLatitude) ** 2 +
    Math.cos(toRadians(from.latitude)) * Math.cos(toRadians(to.latitude)) * Math.sin(halfLongitude) ** 2;
  return (earthRadius[unit] ?? NaN) * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
};
