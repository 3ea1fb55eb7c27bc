import type { MultiPolygon, Polygon, Position } from 'geojson';

const isJump = (from: Position | undefined, to: Position | undefined): boolean =>
  Math.abs((to?.[0] ?? 0) - (from?.[0] ?? 0)) > 180;

/** Antarctica's ring goes once around the earth: it starts anew at 180° and closes along the lower edge. */
const openAtEdge = (ring: Position[]): Position[] => {
  const start = ring.findIndex((place, index) => isJump(ring[index - 1] ?? place, place));
  const opened = [...ring.slice(start), ...ring.slice(1, start)];
  const [first = [], last = []] = [opened[0], opened.at(-1)];
  return [...opened, [last[0] ?? 0, -90], [first[0] ?? 0, -90], first];
};

/**
 * Russia and Fiji cross 180°, where a ring jumps from one edge of the map to the other. Going on beyond the
 * edge instead keeps the ring whole: the map draws what lies beyond on the other side.
 */
const unroll = (ring: Position[]): Position[] => {
  let turn = 0;
  const unrolled = ring.map((place, index) => {
    const former = ring[index - 1] ?? place;
    const [longitude = 0, latitude = 0] = place;
    if (isJump(former, place)) turn -= 360 * Math.sign(longitude - (former[0] ?? 0));
    return [longitude + turn, latitude];
  });
  return turn === 0 ? unrolled : openAtEdge(ring);
};

/** On the globe Antarctica is a hole around the pole; on a flat map its coast is the outline. */
const isPole = (ring: Position[]): boolean => ring.every(([, latitude = 0]) => latitude < -89);

export const polygonsOf = (geometry: Polygon | MultiPolygon): Position[][][] =>
  geometry.type === 'Polygon' ? [geometry.coordinates] : geometry.coordinates;

/** An outline of the atlas as a flat map draws it. */
export const flatten = (geometry: Polygon | MultiPolygon): MultiPolygon => ({
  type: 'MultiPolygon',
  coordinates: polygonsOf(geometry).map((rings) => rings.filter((ring) => !isPole(ring)).map(unroll)),
});
