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

const wholeTurn = 360;

/**
 * A ring that the date line doesn't cut in two, on the side of a point. An edge goes the shorter way round, but for one from
 * -180 to 180: such an area is as wide as the world.
 */
const unroll = ([x]: LngLat, ring: readonly LngLat[]): LngLat[] => {
  let turns = 0;
  const whole = ring.map(([longitude, latitude], index): LngLat => {
    const way = longitude - (ring[index - 1]?.[0] ?? longitude);
    if (Math.abs(way) < wholeTurn) turns -= Math.round(way / wholeTurn);
    return [longitude + turns * wholeTurn, latitude];
  });
  const longitudes = whole.map(([longitude]) => longitude);
  const middle = (Math.min(...longitudes) + Math.max(...longitudes)) / 2;
  const shift = Math.round((x - middle) / wholeTurn) * wholeTurn;
  return whole.map(([longitude, latitude]) => [longitude + shift, latitude]);
};

type Edge = [from: LngLat, to: LngLat];

const edgesOf = (ring: readonly LngLat[]): Edge[] =>
  ring.map((corner, index) => [corner, ring[(index + 1) % ring.length] ?? corner]);

/** Counts the edges that a line from the point towards the east crosses: an odd number means inside. */
const isInside = ([x, y]: LngLat, edges: readonly Edge[]): boolean =>
  edges.filter(([[x1, y1], [x2, y2]]) => y1 > y !== y2 > y && x < ((x2 - x1) * (y - y1)) / (y2 - y1) + x1)
    .length %
    2 ===
  1;

/** The point of an edge that is nearest to another one. */
const nearestOn = ([x, y]: LngLat, [[x1, y1], [x2, y2]]: Edge): LngLat => {
  // Towards the poles a degree of longitude gets shorter.
  const width = Math.cos(toRadians(y));
  const [dx, dy] = [(x2 - x1) * width, y2 - y1];
  const length = dx ** 2 + dy ** 2;
  const part = length > 0 ? ((x - x1) * width * dx + (y - y1) * dy) / length : 0;
  const share = Math.min(Math.max(part, 0), 1);
  return [x1 + share * (x2 - x1), y1 + share * (y2 - y1)];
};

const toPoint = ([longitude, latitude]: LngLat): Point => ({ longitude, latitude });

/** The way to the nearest edge of an area, and 0 inside it. One or two points have no area: the nearer one counts. */
export const distanceToArea = (place: Point, ring: readonly LngLat[], unit?: string): number => {
  const point: LngLat = [place.longitude, place.latitude];
  const edges = edgesOf(unroll(point, ring));
  const hasArea = ring.length > 2;
  if (hasArea && isInside(point, edges)) return 0;
  const points = edges.map((edge) => (hasArea ? nearestOn(point, edge) : edge[0]));
  return Math.min(...points.map((each) => getDistance(place, toPoint(each), unit)));
};
