import type { GeoJSONSource, Map as MapLibre, MapMouseEvent, MapTouchEvent, Point2D } from 'maplibre-gl';

import type { MapSource, MapViewProps } from '../../views/MapView.types';

/** Half the side of the square that a finger covers. */
const reach = 22;
const longPressMs = 500;

/** The map's own features lose their place when they are copied. */
const plain = ({ id, properties, geometry }: GeoJSON.Feature): GeoJSON.Feature => ({
  type: 'Feature',
  ...(id !== undefined && { id }),
  properties,
  geometry,
});

/** The clusters of a source say themselves at which zoom they fall apart. */
export const tapFeatures = async (
  map: MapLibre,
  source: MapSource,
  tapped: GeoJSON.Feature[],
): Promise<void> => {
  const features = tapped.map(plain);
  const clusterId: unknown = features[0]?.properties?.cluster && features[0].properties.cluster_id;
  if (typeof clusterId !== 'number') return source.onTap?.({ features });
  const clusterZoom = await map.getSource<GeoJSONSource>(source.id)?.getClusterExpansionZoom(clusterId);
  return source.onTap?.({ features, clusterZoom });
};

const featuresNear = (map: MapLibre, { x, y }: Point2D, { layers }: MapSource) =>
  map.queryRenderedFeatures(
    [
      [x - reach, y - reach],
      [x + reach, y + reach],
    ],
    { layers: layers.map(({ id }) => id) },
  );

/** The uppermost source with something below the finger takes the tap, else the map itself. */
const tap = (map: MapLibre, { sources = [], onTap }: MapViewProps, point: Point2D): void => {
  for (const source of [...sources].reverse().filter((one) => one.onTap)) {
    const features = featuresNear(map, point, source);
    if (features.length > 0) return void tapFeatures(map, source, features);
  }
  onTap?.();
};

/** Returns whether the last touch was a long one, which is no tap any more. */
const listenToLongPresses = (map: MapLibre, props: () => MapViewProps): (() => boolean) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let wasLong = false;
  const start = ({ lngLat }: MapMouseEvent | MapTouchEvent): void => {
    wasLong = false;
    clearTimeout(timer);
    timer = setTimeout(() => {
      wasLong = true;
      props().onLongPress?.([lngLat.lng, lngLat.lat]);
    }, longPressMs);
  };
  const stop = (): void => clearTimeout(timer);
  (['mousedown', 'touchstart'] as const).forEach((event) => map.on(event, start));
  (['mouseup', 'touchend', 'touchcancel', 'movestart'] as const).forEach((event) => map.on(event, stop));
  return () => wasLong;
};

export const listenToTouches = (map: MapLibre, props: () => MapViewProps): void => {
  const wasLong = listenToLongPresses(map, props);
  map.on('click', ({ point }) => {
    if (!wasLong()) tap(map, props(), point);
  });
};
