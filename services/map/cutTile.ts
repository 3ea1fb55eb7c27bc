import type { Feature, MultiPoint, Position } from 'geojson';

import { addWater } from './addWater';
import type { PlaceFacts } from './drawWorld';
import { soften } from './soften';
import { extent, finest, showsAt, type Tile, type TilePlace, trunk } from './tile';
import { townShape } from './townShape';

type Part = Tile['features'][number];

/** Where the trunk's tile lies in the square of the whole world. */
const placeIn =
  (left: number, top: number) =>
  ([x = 0, y = 0]: Position): Position =>
    [left + x / trunk.extent, top + y / trunk.extent].map((at) => at / 2 ** trunk.zoom);

/** A tile lists the rings of all its polygons: outer ones run one way, and the holes after them the other. */
const isHole = (ring: Position[]): boolean =>
  ring.reduce((area, [x = 0, y = 0], index) => {
    const [x2 = 0, y2 = 0] = ring[index + 1] ?? ring[0] ?? [];
    return area + x * y2 - x2 * y;
  }, 0) < 0;

const group = (rings: Position[][]): Position[][][] => {
  const polygons: Position[][][] = [];
  for (const ring of rings)
    if (isHole(ring)) polygons.at(-1)?.push(ring);
    else polygons.push([ring]);
  return polygons;
};

const toFeature = ({ type, tags, geometry }: Part, place: (at: Position) => Position): Feature => ({
  type: 'Feature',
  properties: tags,
  geometry:
    type === 1
      ? { type: 'MultiPoint', coordinates: geometry.map(place) }
      : type === 2
        ? { type: 'MultiLineString', coordinates: geometry.map((line) => line.map(place)) }
        : { type: 'MultiPolygon', coordinates: group(geometry.map((ring) => ring.map(place))) },
});

/** Both libraries exist as modules only. */
const loadLibraries = async () => {
  const [{ GeoJSONVT, geoJSONToTile }, { fromGeojsonVt }] = await Promise.all([
    import('@maplibre/geojson-vt'),
    import('@maplibre/vt-pbf'),
  ]);
  return { GeoJSONVT, geoJSONToTile, fromGeojsonVt };
};
type Libraries = Awaited<ReturnType<typeof loadLibraries>>;

type Read = (name: string) => Buffer | undefined;

const options = { coordinates: 'unitSquare', wrap: false, maxZoom: finest, extent } as const;
const layerNames = ['countries', 'names', 'places', 'built', 'land', 'lakes', 'rivers'] as const;
const collect = (features: Feature[]) => ({ type: 'FeatureCollection', features }) as const;

const coasts: readonly string[] = ['countries', 'land'];

/**
 * A coast has a corner every few kilometres, which from close by would make a square of a bay. No more is cut off than the
 * tile reaches beyond its edge: there its own corners lie.
 */
const round = (part: Part): Part => {
  const soft = (ring: Position[]) => soften(ring, true, trunk.buffer);
  return { ...part, geometry: (part.geometry as Position[][]).map((ring) => soft(soft(ring))) } as Part;
};

const openTrunk = ({ GeoJSONVT }: Libraries, read: Read, left: number, top: number) => {
  const readLayer = (name: string): Feature[] => {
    const parts = JSON.parse(String(read(`${trunk.zoom}/${left}/${top}/${name}`) ?? '[]')) as Part[];
    return parts.map((part) => toFeature(coasts.includes(name) ? round(part) : part, placeIn(left, top)));
  };
  const layers = layerNames.map((name) => [name, readLayer(name)] as const);
  const places = layers.find(([name]) => name === 'places')?.[1] ?? [];
  return {
    indexes: layers.map(([name, features]) => [name, new GeoJSONVT(collect(features), options)] as const),
    lonelyTowns: places.filter(({ properties }) => (properties as PlaceFacts).isAlone),
  };
};

/** A map asks for many tiles that lie side by side. */
const mostOpen = 8;
const opened = new Map<string, ReturnType<typeof openTrunk>>();

const reopenTrunk = (libraries: Libraries, read: Read, left: number, top: number) => {
  const key = `${left}/${top}`;
  const found = opened.get(key) ?? openTrunk(libraries, read, left, top);
  opened.delete(key);
  opened.set(key, found);
  for (const oldest of [...opened.keys()].slice(0, -mostOpen)) opened.delete(oldest);
  return found;
};

/** Discs are measured on a world of so many points. */
const worldPoints = 512;
const fewestPoints = 1.5;

/** Towns that lie in no known built-up area get one of their own, as soon as it can be seen. */
const drawTowns = (towns: Feature[], [zoom, left, top]: TilePlace): Feature[] =>
  towns.flatMap(({ properties, geometry }) => {
    const { name, disc } = properties as PlaceFacts;
    const [place = []] = (geometry as MultiPoint).coordinates;
    const radius = disc / worldPoints;
    const reach = 2 * radius * 2 ** zoom;
    const isNear = [left, top].every((edge, axis) => {
      const at = (place[axis] ?? 0) * 2 ** zoom;
      return at > edge - reach && at < edge + 1 + reach;
    });
    return isNear && disc * 2 ** zoom >= fewestPoints
      ? [{ type: 'Feature', properties: {}, geometry: townShape(name, place, [radius, radius]) }]
      : [];
  });

/** Cuts a fine tile out of the trunk's. */
export const cutTile = async (read: Read, place: TilePlace): Promise<Uint8Array> => {
  const libraries = await loadLibraries();
  const [zoom, x, y] = place;
  const steps = 2 ** (zoom - trunk.zoom);
  const { indexes, lonelyTowns } = reopenTrunk(libraries, read, Math.floor(x / steps), Math.floor(y / steps));
  const towns = libraries.geoJSONToTile(collect(drawTowns(lonelyTowns, place)), ...place, {
    ...options,
    clip: true,
  });
  const layers = indexes.map(([name, index]) => {
    const shown = index.getTile(...place)?.features.filter(({ tags }) => showsAt(zoom)(tags)) ?? [];
    return [name, { features: name === 'built' ? [...shown, ...(towns?.features ?? [])] : shown }];
  });
  return libraries.fromGeojsonVt(addWater(Object.fromEntries(layers), { hasTowns: true }), {
    version: 2,
    extent,
  });
};
