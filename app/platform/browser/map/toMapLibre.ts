import type { GeoJSONSourceSpecification, LayerSpecification } from 'maplibre-gl';

import type { MapLayer, MapSource } from '../../views/MapView.types';

const layoutNames = [
  'line-cap',
  'icon-image',
  'icon-size',
  'icon-anchor',
  'icon-offset',
  'icon-allow-overlap',
  'icon-ignore-placement',
  'text-field',
  'text-size',
];

const kebab = (name: string): string => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

/** "iconSize" is "icon-size" here, and belongs to the layout or to the paint. */
export const toLayer = (source: string, { id, kind, style, filter, maxZoom, visible }: MapLayer) => {
  const entries = Object.entries(style).map(([name, value]) => [kebab(name), value] as const);
  const isLayout = ([name]: readonly [string, unknown]): boolean => layoutNames.includes(name);
  return {
    id,
    source,
    type: kind,
    ...(filter && { filter }),
    ...(maxZoom !== undefined && { maxzoom: maxZoom }),
    layout: {
      visibility: visible === false ? 'none' : 'visible',
      ...Object.fromEntries(entries.filter(isLayout)),
    },
    paint: Object.fromEntries(entries.filter((entry) => !isLayout(entry))),
  } as LayerSpecification;
};

export const toSource = ({
  data,
  cluster,
  tileMaxZoom,
  tolerance,
}: MapSource): GeoJSONSourceSpecification => ({
  type: 'geojson',
  data,
  ...(cluster && {
    cluster: true,
    clusterRadius: cluster.radius,
    clusterMaxZoom: cluster.maxZoom,
    clusterProperties: Object.fromEntries(
      Object.entries(cluster.most ?? {}).map(([name, value]) => [name, ['max', value]]),
    ),
    maxzoom: cluster.maxZoom + 1,
  }),
  ...(tileMaxZoom !== undefined && { maxzoom: tileMaxZoom }),
  ...(tolerance !== undefined && { tolerance }),
});
