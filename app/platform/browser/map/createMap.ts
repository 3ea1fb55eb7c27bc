import { Map as MapLibre, ScaleControl } from 'maplibre-gl';

import { buildSettings } from '../../buildSettings.web';
import type { MapViewProps } from '../../mapView.types';
import { baseStyle } from './baseStyle';
import { installStyles } from './installStyles';
import { listenToTouches } from './listenToTouches';
import { addPicture } from './pictures';

const highestZoom = 21;

/** A real deployment names a map with streets. */
const ownStyle = (): string | undefined =>
  (buildSettings.deployment as { mapStyle?: string } | undefined)?.mapStyle;

const tellEvents = (map: MapLibre, props: () => MapViewProps): void => {
  map.on('render', () => props().onFrameRendered?.(map.getZoom()));
  void map.once('idle', () => props().onFullyRendered?.());
  map.on('styleimagemissing', ({ id }) => void addPicture(map, id, props().pictures?.[id]));
  listenToTouches(map, props);
};

/** A world map in the element, ready to take sources. */
export const createMap = async (container: HTMLElement, props: () => MapViewProps): Promise<MapLibre> => {
  installStyles();
  const { camera, look = 'default' } = props();
  const map = new MapLibre({
    container,
    style: ownStyle() ?? baseStyle(look),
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
  if (props().canZoom !== false) map.addControl(new ScaleControl({ maxWidth: 80 }), 'bottom-left');
  await map.once('style.load');
  tellEvents(map, props);
  return map;
};
