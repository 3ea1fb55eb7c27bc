import type { Feature, FeatureCollection, MultiPolygon, Point, Polygon, Position } from 'geojson';
import { feature } from 'topojson-client';
import type { GeometryCollection, Topology } from 'topojson-specification';

export interface WorldMap {
  countries: FeatureCollection;
  /** One point for each country, where its name goes. */
  names: FeatureCollection<Point>;
}

type Country = Feature<Polygon | MultiPolygon, { name: string }>;
type Atlas = Topology<{ countries: GeometryCollection<{ name: string }> }>;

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

const polygonsOf = ({ geometry }: Country): Position[][][] =>
  geometry.type === 'Polygon' ? [geometry.coordinates] : geometry.coordinates;

/** On the globe Antarctica is a hole around the pole; on a flat map its coast is the outline. */
const isPole = (ring: Position[]): boolean => ring.every(([, latitude = 0]) => latitude < -89);

const flatten = (country: Country): Country => {
  const polygons = polygonsOf(country).map((rings) => rings.filter((ring) => !isPole(ring)).map(unroll));
  return { ...country, geometry: { type: 'MultiPolygon', coordinates: polygons } };
};

/** Twice the area of a ring, and the place on which it would balance. */
const balance = (ring: Position[]): { area: number; centre: Position } => {
  let [area, x, y] = [0, 0, 0];
  ring.forEach(([x1 = 0, y1 = 0], index) => {
    const [x2 = 0, y2 = 0] = ring[(index + 1) % ring.length] ?? [];
    const cross = x1 * y2 - x2 * y1;
    area += cross;
    x += (x1 + x2) * cross;
    y += (y1 + y2) * cross;
  });
  return { area: Math.abs(area), centre: [x / (3 * area), y / (3 * area)] };
};

/** The name stands on the largest part of the country; large countries win where names collide. */
const nameOf = (country: Country): Feature<Point> => {
  const parts = polygonsOf(country).map(([outline = []]) => balance(outline));
  const largest = parts.reduce((best, part) => (part.area > best.area ? part : best));
  const properties = { name: country.properties.name, rank: -largest.area };
  return { type: 'Feature', geometry: { type: 'Point', coordinates: largest.centre }, properties };
};

export const loadWorldMap = async (): Promise<WorldMap> => {
  const atlas = (await import('world-atlas/countries-50m.json')).default as unknown as Atlas;
  const countries = feature(atlas, atlas.objects.countries).features.map((one) => flatten(one as Country));
  return {
    countries: { type: 'FeatureCollection', features: countries },
    names: { type: 'FeatureCollection', features: countries.map(nameOf) },
  };
};
