import { AttributionControl, Map as MapLibre, ScaleControl } from 'maplibre-gl';

import { mapService } from '../../views/mapService';
import type { MapViewProps } from '../../views/MapView.types';
import { baseStyle } from './baseStyle';
import { gridPicture } from './gridPicture';
import { installStyles } from './installStyles';
import { listenToTouches } from './listenToTouches';
import { addPicture } from './pictures';

const highestZoom = 21;

/** The person's own moves begin with an event of the browser, or with the wheel, which says so itself. */
const tellMoves = (map: MapLibre, props: () => MapViewProps): void => {
  let isByPerson = false;
  map.on('movestart', ({ originalEvent }) => {
    isByPerson = originalEvent !== undefined || map.scrollZoom.isActive();
  });
  map.on('moveend', () => {
    const { lng, lat } = map.getCenter();
    if (isByPerson) props().onMoved?.({ center: [lng, lat], zoom: map.getZoom() });
  });
};

const tellEvents = (map: MapLibre, props: () => MapViewProps): void => {
  map.on('render', () => props().onFrameRendered?.(map.getZoom()));
  void map.once('idle', () => props().onFullyRendered?.());
  map.on('styleimagemissing', ({ id }) => void addPicture(map, id, props().pictures?.[id]));
  tellMoves(map, props);
  listenToTouches(map, props);
};

/** The library doesn't ask again for the parts of the world that didn't come. */
const completeWhenOnline = (map: MapLibre): void => {
  const refresh = (): void => {
    const sources = Object.entries(map.getStyle().sources);
    sources.filter(([, { type }]) => type === 'vector').forEach(([id]) => map.refreshTiles(id));
  };
  window.addEventListener('online', refresh);
  void map.once('remove', () => window.removeEventListener('online', refresh));
};

/** A world map in the element, ready to take sources. */
export const createMap = async (container: HTMLElement, props: () => MapViewProps): Promise<MapLibre> => {
  installStyles();
  const { camera, look = 'default' } = props();
  const map = new MapLibre({
    container,
    style: mapService.styleUrl() ?? baseStyle(look),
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
  map.addControl(new AttributionControl({ compact: false }), 'bottom-right');
  await map.once('style.load');
  map.addImage(gridPicture.id, gridPicture.draw());
  tellEvents(map, props);
  completeWhenOnline(map);
  return map;
};
