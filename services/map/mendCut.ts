import { extent } from './tile';

type Place = [number, number];
export type Ring = Place[];

/** Land is cut so far beyond the edge of its tile. */
const [least, most] = [-64, extent + 64];
const side = most - least;
const corners: Ring = [
  [least, least],
  [most, least],
  [most, most],
  [least, most],
];

/** How far a place on the edge lies from the first corner, in sides, the way that outlines run. */
const alongEdge = ([x, y]: Place): number | undefined => {
  if (y === least) return (x - least) / side;
  if (x === most) return 1 + (y - least) / side;
  if (y === most) return 2 + (most - x) / side;
  return x === least ? 3 + (most - y) / side : undefined;
};

const isOnEdge = ([x1, y1]: Place, [x2, y2]: Place): boolean =>
  (x1 === x2 && (x1 === least || x1 === most)) || (y1 === y2 && (y1 === least || y1 === most));

/** The parts of a ring that run through the tile; the whole ring if it has no other parts. */
const split = (ring: Ring): { coasts: Ring[]; isWhole: boolean } => {
  const places = ring.slice(0, -1);
  const next = (index: number): Place => places[(index + 1) % places.length] ?? [0, 0];
  const cut = places.findIndex((place, index) => isOnEdge(place, next(index)));
  if (cut < 0) return { coasts: [], isWhole: true };
  const coasts: Ring[] = [];
  let coast: Ring = [];
  for (let step = 1; step <= places.length; step += 1) {
    const index = (cut + step) % places.length;
    const place = places[index] ?? [0, 0];
    coast.push(place);
    if (!isOnEdge(place, next(index))) continue;
    if (coast.length > 1) coasts.push(coast);
    coast = [];
  }
  return { coasts, isWhole: coasts.length === 0 };
};

/** How far it is along the edge from one place to another, always the same way round. */
const wayTo = (from: number, to: number): number => (to - from + 4) % 4;

/**
 * Where a coast leaves a tile several times, the library ties the pieces of land together along the edge. Here each
 * becomes a ring of its own: no map can fill a shape that touches itself.
 */
export const mendCut = (rings: Ring[]): Ring[] => {
  const parts = rings.map((ring) => ({ ring, ...split(ring) }));
  const whole = parts.flatMap(({ ring, isWhole }) => (isWhole ? [ring] : []));
  const left = new Set(parts.flatMap(({ coasts }) => coasts));
  const mended: Ring[] = [];
  for (const first of left) {
    const ring: Ring = [];
    for (let coast: Ring | undefined = first; coast;) {
      left.delete(coast);
      ring.push(...coast);
      const end = alongEdge(coast.at(-1) ?? [0, 0]) ?? 0;
      const distanceOf = ([start = [0, 0]]: Ring): number => wayTo(end, alongEdge(start) ?? 0);
      const nearest: Ring = [first, ...left].reduce((best, one) =>
        distanceOf(one) < distanceOf(best) ? one : best,
      );
      const passed = corners
        .map((corner, index) => ({ corner, distance: wayTo(end, index) }))
        .filter(({ distance }) => distance > 0 && distance < distanceOf(nearest))
        .sort((one, other) => one.distance - other.distance);
      ring.push(...passed.map(({ corner }) => corner));
      coast = nearest === first ? undefined : nearest;
    }
    mended.push([...ring, ring[0] ?? [0, 0]]);
  }
  return [...whole, ...mended];
};
