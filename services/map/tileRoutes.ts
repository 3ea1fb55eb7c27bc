import type { GeoJSONVT } from '@maplibre/geojson-vt';
import type { FastifyPluginAsync } from 'fastify';

import { Refusal } from '../gateway/Refusal';

type Tile = NonNullable<ReturnType<GeoJSONVT['getTile']>>;

const finest = 15;
const extent = 4096;

/** What shows from a zoom on: places by their people, names of countries by the square degrees of the land. */
const smallest = [
  { zoom: 11, people: 0, area: 0 },
  { zoom: 9, people: 3000, area: 0 },
  { zoom: 7, people: 30_000, area: 0 },
  { zoom: 5, people: 150_000, area: 0 },
  { zoom: 4, people: 700_000, area: 0.5 },
  { zoom: 3, people: 700_000, area: 2 },
  { zoom: 2, people: 3_000_000, area: 8 },
  { zoom: 0, people: 3_000_000, area: 20 },
];

/** Coasts and places are read at the first request: a start without a map doesn't wait for them. */
const openWorld = async () => {
  const [{ GeoJSONVT: Index }, { fromGeojsonVt }] = await Promise.all([
    import('@maplibre/geojson-vt'),
    import('@maplibre/vt-pbf'),
  ]);
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- a journey's services can't `import()` sources
  const { drawWorld } = require('./drawWorld') as typeof import('./drawWorld');
  const layers = Object.entries(drawWorld()).map(
    ([name, data]) => [name, new Index(data, { maxZoom: finest, extent })] as const,
  );
  const encode = (tiles: Record<string, Tile>) => Buffer.from(fromGeojsonVt(tiles, { version: 2, extent }));
  return { layers, encode };
};

const withoutSmall = (tile: Tile, zoom: number): Tile => {
  const { people, area } = smallest.find((step) => zoom >= step.zoom) ?? { people: 0, area: 0 };
  const isLarge = ({ tags }: Tile['features'][number]): boolean =>
    Number(tags?.population ?? people) >= people && Number(tags?.area ?? area) >= area;
  return { ...tile, features: tile.features.filter(isLarge) };
};

const readPlace = (texts: string[]): [zoom: number, x: number, y: number] => {
  const [zoom = NaN, x = NaN, y = NaN] = texts.map(Number);
  const isThere = [x, y].every((at) => Number.isInteger(at) && at >= 0 && at < 2 ** zoom);
  if (!isThere || !Number.isInteger(zoom) || zoom > finest) throw new Refusal(404, 'No such tile');
  return [zoom, x, y];
};

/** The base map in vector tiles. */
export const tileRoutes: FastifyPluginAsync = async (server) => {
  let world: ReturnType<typeof openWorld> | undefined;
  server.get<{ Params: Record<'z' | 'x' | 'y', string> }>('/:z/:x/:y', async ({ params }, reply) => {
    const [zoom, x, y] = readPlace([params.z, params.x, params.y]);
    world ??= openWorld();
    const { layers, encode } = await world;
    const tiles = layers.flatMap(([name, index]) => {
      const tile = index.getTile(zoom, x, y);
      return tile ? [[name, withoutSmall(tile, zoom)] as const] : [];
    });
    return reply
      .type('application/x-protobuf')
      .header('cache-control', 'public, max-age=3600')
      .send(encode(Object.fromEntries(tiles)));
  });
};
