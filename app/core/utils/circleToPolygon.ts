import type { LngLat } from './LngLat';
import { toRadians } from './toRadians';

interface CircleOptions {
  numberOfEdges?: number;
  /** Metres. */
  earthRadius?: number;
  /** Degrees from north of the first vertex. */
  bearing?: number;
  rightHandRule?: boolean;
}

const toDegrees = (radians: number): number => (radians * 180) / Math.PI;

/** The point at an angular distance from a centre, all in radians. */
const travel = ([longitude, latitude]: LngLat, distance: number, bearing: number): LngLat => {
  const endLatitude = Math.asin(
    Math.sin(latitude) * Math.cos(distance) + Math.cos(latitude) * Math.sin(distance) * Math.cos(bearing),
  );
  const turn = Math.atan2(
    Math.sin(bearing) * Math.sin(distance) * Math.cos(latitude),
    Math.cos(distance) - Math.sin(latitude) * Math.sin(endLatitude),
  );
  return [longitude + turn, endLatitude];
};

/** A closed ring around a centre. A bare number as options is the number of edges. */
export const circleToPolygon = (
  [longitude, latitude]: LngLat,
  radiusInMetres: number,
  options: CircleOptions | number = {},
): LngLat[] => {
  const {
    numberOfEdges = 32,
    earthRadius = 6378137,
    bearing = 0,
    rightHandRule = false,
  } = typeof options === 'number' ? { numberOfEdges: options } : options;
  const centre: LngLat = [toRadians(longitude), toRadians(latitude)];
  const step = ((rightHandRule ? 1 : -1) * 2 * Math.PI) / numberOfEdges;
  const ring = Array.from({ length: numberOfEdges }, (_, index): LngLat => {
    const [x, y] = travel(centre, radiusInMetres / earthRadius, toRadians(bearing) + step * index);
    return [toDegrees(x), toDegrees(y)];
  });
  return [...ring, ...ring.slice(0, 1)];
};
