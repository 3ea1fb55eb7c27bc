import { GeoJSONVT, type GeoJSONVTOptions } from '@maplibre/geojson-vt';
import { fromGeojsonVt } from '@maplibre/vt-pbf';
import type { FeatureCollection } from 'geojson';

import { drawWorld } from './drawWorld';
import { extent, finest, type Layers, showsAt, trunk } from './tile';

type World = Record<string, FeatureCollection>;
type Written = [name: string, content: Uint8Array | string];

const keep = (world: World, isShown: ReturnType<typeof showsAt>): World =>
  Object.fromEntries(
    Object.entries(world).map(([name, { features, ...all }]) => [
      name,
      { ...all, features: features.filter(({ properties }) => isShown(properties)) },
    ]),
  );

/** Every tile of the zooms. */
const cut = (
  world: World,
  zooms: number[],
  options: GeoJSONVTOptions,
  write: (tile: Layers, zoom: number) => Written[1],
) => {
  const indexes = Object.entries(world).map(([name, data]) => [name, new GeoJSONVT(data, options)] as const);
  const layersOf = (zoom: number, x: number, y: number) =>
    indexes.flatMap(([name, index]) => {
      const tile = index.getTile(zoom, x, y);
      return tile?.features.length ? [[name, tile] as const] : [];
    });
  return zooms.flatMap((zoom) =>
    Array.from({ length: 4 ** zoom }, (_, index): Written => {
      const [x, y] = [index % 2 ** zoom, Math.floor(index / 2 ** zoom)];
      return [`${zoom}/${x}/${y}`, write(Object.fromEntries(layersOf(zoom, x, y)), zoom)];
    }),
  );
};

const encode = (layers: Layers, zoom: number): Uint8Array => {
  const shown = Object.entries(layers).map(([name, { features }]) => [
    name,
    { features: features.filter(({ tags }) => showsAt(zoom)(tags)) },
  ]);
  return fromGeojsonVt(Object.fromEntries(shown), { version: 2, extent });
};

/** The base map's tiles down to the trunk, by zoom and place. It takes seconds: see prepareWorld. */
export const writeTiles = (): Written[] => {
  const world = drawWorld();
  const { zoom: last, ...fine } = trunk;
  const upper = Array.from({ length: last }, (_, zoom) => zoom);
  return [
    ...cut(keep(world, showsAt(last - 1)), upper, { maxZoom: finest, extent }, encode),
    ...cut(world, [last], { maxZoom: last, ...fine }, (layers) => JSON.stringify(layers)),
  ];
};
