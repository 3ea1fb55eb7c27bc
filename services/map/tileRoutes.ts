import type { GeoJSONVT } from '@maplibre/geojson-vt';
import type { FastifyPluginAsync } from 'fastify';

type Tile = NonNullable<ReturnType<GeoJSONVT['getTile']>>;

const finest = 15;
const extent = 4096;

/** How many people a place needs to show from a zoom on. */
const smallestPlace = [
  { zoom: 11, people: 0 },
  { zoom: 9, people: 3000 },
  { zoom: 7, people: 30_000 },
  { zoom: 5, people: 150_000 },
  { zoom: 3, people: 700_000 },
  { zoom: 0, people: 3_000_000 },
];

/** Coasts and places are read at the first request: a start without a map doesn't wait for them. */
const openWorld = async () => {
  const [{ GeoJSONVT: Index }, { fromGeojsonVt }, { drawWorld }] = await Promise.all([
    import('@maplibre/geojson-vt'),
    import('@maplibre/vt-pbf'),
    import('./drawWorld'),
  ]);
  const { countries, names, places } = drawWorld();
  const index = (data: GeoJSON.FeatureCollection) => new Index(data, { maxZoom: finest, extent });
  return {
    indexes: { countries: index(countries), names: index(names), places: index(places) },
    encode: (layers: Record<string, Tile>) => Buffer.from(fromGeojsonVt(layers, { version: 2, extent })),
  };
};

const largeEnough = (tile: Tile, zoom: number): Tile => {
  const people = smallestPlace.find((step) => zoom >= step.zoom)?.people ?? 0;
  return { ...tile, features: tile.features.filter(({ tags }) => Number(tags?.population) >= people) };
};

const lineAt = (from: [number, number], to: [number, number]) => ({
  type: 2,
  tags: {},
  geometry: [[from, to]],
});
const half = extent / 2;

/** Where names grow rare, lines show that the map moves. */
const grid = {
  features: [0, half].flatMap((at) => [lineAt([at, 0], [at, extent]), lineAt([0, at], [extent, at])]),
} as unknown as Tile;
const gridZoom = 13;

interface TilePath {
  z: string;
  x: string;
  y: string;
}

/** The base map in vector tiles. */
export const tileRoutes: FastifyPluginAsync = async (server) => {
  let world: ReturnType<typeof openWorld> | undefined;
  server.get<{ Params: TilePath }>('/:z/:x/:y', async ({ params }, reply) => {
    const [z, x, y] = [Number(params.z), Number(params.x), parseInt(params.y, 10)];
    world ??= openWorld();
    const { indexes, encode } = await world;
    const layers: Record<string, Tile> = {};
    for (const [name, index] of Object.entries(indexes)) {
      const tile = index.getTile(z, x, y);
      if (tile) layers[name] = name === 'places' ? largeEnough(tile, z) : tile;
    }
    if (z >= gridZoom) layers.grid = grid;
    return reply
      .type('application/x-protobuf')
      .header('cache-control', 'public, max-age=86400')
      .send(encode(layers));
  });
};
