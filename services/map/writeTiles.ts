import { GeoJSONVT, type GeoJSONVTOptions } from '@maplibre/geojson-vt';
import { fromGeojsonVt } from '@maplibre/vt-pbf';
import type { FeatureCollection } from 'geojson';

import { addWater } from './addWater';
import { drawWorld } from './drawWorld';
import { extent, finest, type Layers, showsAt, type TilePlace, trunk } from './tile';

type Written = [name: string, content: Uint8Array | string];

const tilesOf = (zoom: number): TilePlace[] =>
  Array.from({ length: 4 ** zoom }, (_, index) => [zoom, index % 2 ** zoom, Math.floor(index / 2 ** zoom)]);

const without = ({ features, ...all }: FeatureCollection, isShown: ReturnType<typeof showsAt>) => ({
  ...all,
  features: features.filter(({ properties }) => isShown(properties)),
});

type World = Record<string, FeatureCollection>;

/** The tiles above the trunk, ready to be sent. */
const writeUpper = (world: World): Written[] => {
  const options: GeoJSONVTOptions = { maxZoom: finest, extent };
  const indexes = Object.entries(world).map(
    ([name, data]) => [name, new GeoJSONVT(without(data, showsAt(trunk.zoom - 1)), options)] as const,
  );
  const upper = Array.from({ length: trunk.zoom }, (_, zoom) => tilesOf(zoom)).flat();
  return upper.map((at) => {
    const layers = indexes.map(([name, index]) => {
      const features = index.getTile(...at)?.features ?? [];
      return [name, { features: features.filter(({ tags }) => showsAt(at[0])(tags)) }];
    });
    return [
      at.join('/'),
      fromGeojsonVt(addWater(Object.fromEntries(layers) as Layers, { hasTowns: false }), {
        version: 2,
        extent,
      }),
    ];
  });
};

/** One layer after the other, so that the memory holds but one. */
const writeTrunk = (world: World): Written[] => {
  const { zoom: maxZoom, ...fine } = trunk;
  return Object.entries(world).flatMap(([name, data]) => {
    const index = new GeoJSONVT(data, { maxZoom, ...fine });
    return tilesOf(maxZoom).flatMap((at): Written[] => {
      const tile = index.getTile(...at);
      return tile?.features.length ? [[`${at.join('/')}/${name}`, JSON.stringify(tile.features)]] : [];
    });
  });
};

/** The base map's tiles down to the trunk, by zoom and place. It takes seconds: see prepareWorld. */
export const writeTiles = (): Written[] => {
  const world = drawWorld();
  return [...writeUpper(world), ...writeTrunk(world)];
};
