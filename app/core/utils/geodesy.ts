/** Longitude first, as on maps; a ring is a list of them. */
export type LngLat = [longitude: number, latitude: number];

const toRadians = (degrees: number): number => (degrees * Math.PI) / 180;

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

interface Point {
  latitude: number;
  longitude: number;
}

const earthRadius: Readonly<Record<string, number>> = Object.freeze({ km: 6371, miles: 3958.8 });

/** The great-circle distance; not a number for an unknown unit. */
export const getDistance = (from: Point, to: Point, unit = 'miles'): number => {
  const halfLatitude = toRadians(to.latitude - from.latitude) / 2;
  const halfLongitude = toRadians(to.longitude - from.longitude) / 2;
  const a =
    Math.sin(halfLatitude) ** 2 +
    Math.cos(toRadians(from.latitude)) * Math.cos(toRadians(to.latitude)) * Math.sin(halfLongitude) ** 2;
  return (earthRadius[unit] ?? NaN) * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
};

const tileSize = 512;

/** Where a map of this zoom looks when a place is to be seen so many points above its middle. */
export const lookBelow = ([longitude, latitude]: LngLat, zoom: number, points: number): LngLat => {
  const north = Math.asinh(Math.tan(toRadians(latitude))) - (2 * Math.PI * points) / (tileSize * 2 ** zoom);
  return [longitude, toDegrees(Math.atan(Math.sinh(north)))];
};

const mean = (values: number[]): number => values.reduce((sum, value) => sum + value, 0) / values.length;

export const getAverageCoordinate = (points: readonly LngLat[]): LngLat => [
  mean(points.map(([longitude]) => longitude)),
  mean(points.map(([, latitude]) => latitude)),
];

/** Counts the edges that a line from the point towards the east crosses: an odd number means inside. */
export const isPointInPolygon = ([x, y]: LngLat, ring: readonly LngLat[]): boolean => {
  let isInside = false;
  ring.forEach(([x1, y1], index) => {
    const [x2, y2] = ring[(index + 1) % ring.length] ?? [x1, y1];
    if (y1 > y !== y2 > y && x < ((x2 - x1) * (y - y1)) / (y2 - y1) + x1) isInside = !isInside;
  });
  return isInside;
};

/** Whether an area touches a circle: a point of one lies in the other. */
export const isAreaNear = (area: readonly LngLat[], circle: readonly LngLat[]): boolean =>
  area.some((point) => isPointInPolygon(point, circle)) ||
  (area.length > 2 && circle.some((point) => isPointInPolygon(point, area)));
