import type { GeoJSONSource, Map as MapLibre, MapMouseEvent, MapTouchEvent, Point2D } from 'maplibre-gl';

import type { LonLat, MapSource, MapViewProps } from '../../views/MapView.types';

/** Half the side of the square that a finger covers. */
const reach = 22;
const longPressMs = 500;
/** A finger that rests moves as far. */
const restReach = 10;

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

/**
 * Returns whether the last touch was a long one, which is no tap any more. A finger that was held long enough counts also
 * when the phone was too busy to notice in time.
 */
const listenToLongPresses = (map: MapLibre, props: () => MapViewProps): (() => boolean) => {
  let held: { at: LonLat; point: Point2D; since: number; timer: ReturnType<typeof setTimeout> } | undefined;
  let wasLong = false;
  const stop = (): void => {
    clearTimeout(held?.timer);
    held = undefined;
  };
  const press = (): void => {
    if (!held) return;
    wasLong = true;
    props().onLongPress?.(held.at);
    stop();
  };
  const start = ({ lngLat, point, originalEvent }: MapMouseEvent | MapTouchEvent): void => {
    stop();
    wasLong = false;
    const timer = setTimeout(press, longPressMs);
    held = { at: [lngLat.lng, lngLat.lat], point, since: originalEvent.timeStamp, timer };
  };
  const isStill = ({ x, y }: Point2D): boolean =>
    !!held && Math.hypot(x - held.point.x, y - held.point.y) <= restReach;
  const end = ({ point, originalEvent }: MapMouseEvent | MapTouchEvent): void => {
    if (held && originalEvent.timeStamp - held.since >= longPressMs && isStill(point)) press();
    else stop();
  };
  (['mousedown', 'touchstart'] as const).forEach((event) => map.on(event, start));
  (['mouseup', 'touchend'] as const).forEach((event) => map.on(event, end));
  map.on('touchcancel', stop);
  // A flight of the camera takes no press from a finger that rests.
  map.on('movestart', ({ originalEvent }) => {
    if (originalEvent) stop();
  });
  return () => wasLong;
};

export const listenToTouches = (map: MapLibre, props: () => MapViewProps): void => {
  const wasLong = listenToLongPresses(map, props);
  map.on('click', ({ point }) => {
    if (!wasLong()) tap(map, props(), point);
  });
};
