import { readFileSync } from 'node:fs';

import type { Feature, MultiPolygon, Position } from 'geojson';
import { feature } from 'topojson-client';
import type { GeometryCollection, Topology } from 'topojson-specification';

import type { LngLat } from '../app/core/utils/geodesy';
import { countries, type Country } from '../services/world/countries';
import { flatten } from '../services/world/flatten';
import { isInside, readOutlines } from '../services/world/outlines';
import { writeFormatted } from './writeFormatted';

/**
 * Writes two tables of countries. For the location search: where the map looks for each of them, and how closely. For an
 * SOS: a point that is surely inside. Run it with `npx tsx scripts/make-countries.ts`. Outlines: Natural Earth (public
 * domain).
 */
const listFile = 'app/core/places/countryList.data.ts';
const pointsFile = 'app/safety/numbers/countryPoints.data.ts';

/** Set by hand, for what people mean by these countries isn't the middle of their land. */
const chosen: Partial<Record<string, [center: LngLat, zoom: number]>> = {
  af: [[67.44077548572457, 34.90850367913962], 3.9],
  ca: [[-97.346771, 56.130366], 1.4],
  gl: [[-43.265073, 74.319589], 1.8],
  fr: [[2.213749, 46.227638], 3.8],
  ec: [[-83.822266, -0.822182], 3.7],
  gi: [[-5.351374, 36.124741], 12.4],
  mo: [[113.560873, 22.146745], 11.45],
};

/** No report brings the outline of these. */
const withOutline = new Set(['bq', 'cc', 'gi', 'gp', 'mo']);

interface Box {
  west: number;
  south: number;
  east: number;
  north: number;
}

const boxOf = (ring: Position[], around: number): Box => {
  // Land on both sides of the date line lies together.
  const xs = ring.map(([x = 0]) => x + 360 * Math.round((around - x) / 360));
  const ys = ring.map(([, y = 0]) => y);
  return { west: Math.min(...xs), south: Math.min(...ys), east: Math.max(...xs), north: Math.max(...ys) };
};

const join = (a: Box, b: Box): Box => ({
  west: Math.min(a.west, b.west),
  south: Math.min(a.south, b.south),
  east: Math.max(a.east, b.east),
  north: Math.max(a.north, b.north),
});

const extentOf = ({ west, south, east, north }: Box): number => (east - west) * (north - south);

const radians = Math.PI / 180;

const areaOf = (ring: Position[]): number =>
  Math.cos((ring[0]?.[1] ?? 0) * radians) *
  Math.abs(
    ring.reduce((sum, [x1 = 0, y1 = 0], index) => {
      const [x2 = 0, y2 = 0] = ring[(index + 1) % ring.length] ?? [];
      return sum + (x1 * y2 - x2 * y1) / 2;
    }, 0),
  );

/** The land that people think of: an island far away counts only when it is a good part of the whole. */
const frame = ({ coordinates }: MultiPolygon): Box => {
  const lands = coordinates
    .map(([ring = []]) => ({ ring, area: areaOf(ring) }))
    .sort((a, b) => b.area - a.area);
  const [main] = lands;
  if (!main) throw new Error('An outline without land');
  const around = main.ring[0]?.[0] ?? 0;
  const isArchipelago = main.area < 0.4 * lands.reduce((sum, { area }) => sum + area, 0);
  return lands.reduce(
    (box, { ring, area }) => {
      const wider = join(box, boxOf(ring, around));
      const isNear = extentOf(wider) / extentOf(box) <= 1.1 + (3 * area) / main.area;
      return isArchipelago || isNear ? wider : box;
    },
    boxOf(main.ring, around),
  );
};

/** Heights on the map, whose scale grows towards the poles; the whole world is as high as it is wide: 1. */
const toMap = (latitude: number): number => Math.log(Math.tan((45 + latitude / 2) * radians)) / (2 * Math.PI);
const fromMap = (y: number): number => (2 * Math.atan(Math.exp(y * 2 * Math.PI))) / radians - 90;

/** Of a phone's map, in points, and of the world at zoom 0. */
const room = { width: 310, height: 450, world: 512 };

const round = (value: number, digits: number): number => Number(value.toFixed(digits));

const lookAt = ({ west, south, east, north }: Box): [LngLat, number] => {
  const [low, high] = [toMap(Math.max(south, -80)), toMap(Math.min(north, 84))];
  const longitude = (west + east) / 2;
  const zoom = Math.min(
    Math.log2(room.width / room.world / ((east - west) / 360)),
    Math.log2(room.height / room.world / (high - low)),
  );
  return [
    [round(longitude - 360 * Math.round(longitude / 360), 4), round(fromMap((low + high) / 2), 4)],
    round(Math.min(Math.max(1, zoom), 14), 1),
  ];
};

type Atlas = Topology<{ countries: GeometryCollection<{ name: string }> }>;
const atlas = JSON.parse(readFileSync(require.resolve('world-atlas/countries-10m.json'), 'utf8')) as Atlas;

const draw = (isWanted: (shape: { id?: string | number; name?: string }) => boolean) => {
  const { geometries } = atlas.objects.countries;
  const shape = geometries.find(({ id, properties }) => isWanted({ id, ...properties }));
  return shape && flatten((feature(atlas, shape) as Feature<MultiPolygon>).geometry);
};

/** What the atlas draws as a part of something larger: its name there, and between which longitudes it lies. */
const parts: Partial<Record<string, [whole: string, west: number, east: number]>> = {
  bq: ['Netherlands', -69, -60],
  cc: ['Indian Ocean Ter.', 96, 98],
  gf: ['France', -55, -51],
  gp: ['France', -62, -61.1],
  mq: ['France', -61.3, -60],
  re: ['France', 55, 56],
  yt: ['France', 45, 45.5],
};

const cut = ([whole, west, east]: [string, number, number]): MultiPolygon | undefined => {
  const shape = draw(({ name }) => name === whole);
  const isInside = ([ring = []]: Position[][]) => ring.every(([x = 0]) => x > west && x < east);
  return shape && { ...shape, coordinates: shape.coordinates.filter(isInside) };
};

const outlineOf = (country: Country): MultiPolygon => {
  const part = parts[country.code];
  const found = part ? cut(part) : draw(({ id }) => !!country.number && id === country.number);
  const outline = found ?? readOutlines().ofCountry(country);
  if (!outline?.coordinates.length) throw new Error(`${country.name} has no outline`);
  return outline;
};

/** Ten metres are fine enough. */
const shorten = ({ type, coordinates }: MultiPolygon): MultiPolygon => ({
  type,
  coordinates: coordinates.map((rings) =>
    rings.map((ring) => ring.map((place) => place.map((at) => round(at, 4)))),
  ),
});

const rowOf = (country: Country): string => {
  const outline = outlineOf(country);
  const found = lookAt(frame(outline));
  const [centerPoint, zoomLevel] = chosen[country.code] ?? found;
  if (chosen[country.code]) console.log(country.name, 'would be', ...found, 'and is', centerPoint, zoomLevel);
  const { code, name } = country;
  const geometry = withOutline.has(code) ? shorten(outline) : undefined;
  return `  ${JSON.stringify({ name, code, centerPoint, zoomLevel, geometry })},\n`;
};

const listText = `import type { LocationSearchResult } from '../../map/types';

// Written by scripts/make-countries.ts.
/** Countries and territories as the risk services name them, in the order of a list of results. */
export const countryList: readonly LocationSearchResult[] = [
${countries.map(rowOf).join('')}];
`;

/** The location search doesn't have these, or their outline is too small. */
const pointsByHand = {
  ac: [-7.947, -14.356],
  an: [12.17, -68.99],
  ax: [60.2, 19.95],
  cx: [-10.49, 105.63],
  fk: [-51.75, -58.9],
  gg: [49.45, -2.58],
  im: [54.23, -4.55],
  io: [-7.33, 72.42],
  je: [49.21, -2.13],
  sj: [78.6, 16.5],
  tk: [-9.17, -171.83],
  va: [41.903, 12.453],
};

const steps = Array.from({ length: 40 }, (_, step) => (step + 0.5) / 40);

/** Latitude and longitude of the point on a country's largest land that is farthest from its border. */
const innermostPoint = (country: Country): [number, number] => {
  const [land = []] = outlineOf(country).coordinates.sort(([a = []], [b = []]) => areaOf(b) - areaOf(a));
  const { west, south, east, north } = boxOf(land[0] ?? [], land[0]?.[0]?.[0] ?? 0);
  const narrowing = Math.cos(((south + north) / 2) * radians);
  const roomAround = ([x = 0, y = 0]: Position): number =>
    Math.min(...land.flat().map(([bx = 0, by = 0]) => Math.hypot((bx - x) * narrowing, by - y)));
  const inside = steps
    .flatMap((across) => steps.map((up) => [west + across * (east - west), south + up * (north - south)]))
    .filter((at) => isInside(at, { type: 'MultiPolygon', coordinates: [land] }))
    .map((at) => ({ at, room: roomAround(at) }))
    .sort((a, b) => b.room - a.room);
  const [longitude = NaN, latitude = NaN] = inside[0]?.at ?? [];
  return [round(latitude, 3), round(longitude - 360 * Math.round(longitude / 360), 3)];
};

const points = {
  ...Object.fromEntries(countries.map((country) => [country.code, innermostPoint(country)])),
  ...pointsByHand,
};

const pointsText = `// Written by scripts/make-countries.ts.
/** Latitude and longitude of a point well inside each country, by its code in lower case. */
export const countryPoints: Readonly<Partial<Record<string, readonly [latitude: number, longitude: number]>>> =
${JSON.stringify(points)};
`;

void writeFormatted(listFile, listText).then(() => writeFormatted(pointsFile, pointsText));
