import { Map as MapLibre } from 'maplibre-gl';

import type { MapViewProps } from '../../mapView.types';
import { baseStyle } from './baseStyle';
import { installStyles } from './installStyles';
import { listenToTouches } from './listenToTouches';
import { addPicture } from './pictures';
import { loadWorldMap } from './worldMap';

const highestZoom = 21;

const tellEvents = (map: MapLibre, props: () => MapViewProps): void => {
  map.on('render', () => props().onFrameRendered?.(map.getZoom()));
  void map.once('idle', () => props().onFullyRendered?.());
  map.on('styleimagemissing', ({ id }) => void addPicture(map, id, props().pictures?.[id]));
  listenToTouches(map, props);
};

/** A world map in the element, ready to take sources. */
export const createMap = async (container: HTMLElement, props: () => MapViewProps): Promise<MapLibre> => {
  installStyles();
  const world = await loadWorldMap();
  const { camera, look = 'default' } = props();
  const map = new MapLibre({
    container,
    style: baseStyle(world, look),
    center: camera.center ?? [0, 0],
    zoom: camera.zoom,
    maxZoom: highestZoom,
    attributionControl: false,
    fadeDuration: 0,
    dragRotate: false,
    pitchWithRotate: false,
    touchPitch: false,
  });
  map.touchZoomRotate.disableRotation();
  map.keyboard.disableRotation();
  await map.once('style.load');
  tellEvents(map, props);
  return map;
};
