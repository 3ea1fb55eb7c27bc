import type { GeoJSONSource, Map as MapLibre } from 'maplibre-gl';

import type { MapSource } from '../../views/MapView.types';
import { toLayer, toSource } from './toMapLibre';

const build = ({ data: _data, onTap: _onTap, ...rest }: MapSource): unknown => rest;

/** Everything but the data; while it stays the same, new data can go into the sources that are there. */
const plan = (sources: MapSource[]): string => JSON.stringify(sources.map(build));

const remove = (map: MapLibre, sources: MapSource[]): void => {
  sources.flatMap(({ layers }) => layers).forEach(({ id }) => map.removeLayer(id));
  sources.forEach(({ id }) => map.removeSource(id));
};

/** The lowest layer with names, while none of the application's is there. */
const findNames = (map: MapLibre): string | undefined =>
  map.getLayersOrder().find((id) => map.getLayer(id)?.type === 'symbol');

const add = (map: MapLibre, sources: MapSource[]): void => {
  const names = findNames(map);
  sources.forEach((source) => {
    map.addSource(source.id, toSource(source));
    source.layers.forEach((layer) =>
      map.addLayer(toLayer(source.id, layer), source.isGround ? names : undefined),
    );
  });
};

export const showSources = (map: MapLibre, former: MapSource[], sources: MapSource[]): void => {
  if (former === sources) return;
  if (plan(former) !== plan(sources)) {
    remove(map, former);
    add(map, sources);
    return;
  }
  sources.forEach(({ id, data }, index) => {
    if (data !== former[index]?.data) map.getSource<GeoJSONSource>(id)?.setData(data);
  });
};
