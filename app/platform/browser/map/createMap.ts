import { AttributionControl, Map as MapLibre, ScaleControl } from 'maplibre-gl';

import { mapService } from '../../views/mapService';
import type { MapViewProps } from '../../views/MapView.types';
import { baseMapStyle, mapFonts } from './baseMapStyle';
import { completeWorld } from './completeWorld';
import { groundPictures } from './groundPictures';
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

/** The names are drawn once and kept: in a face that comes later they would stay in another one. */
const loadFonts = (): Promise<unknown> =>
  Promise.allSettled(Object.values(mapFonts).map((face) => document.fonts.load(`24px ${face}`)));

/** Ends when everything in the page has its size and has been told of it. */
const nextFrame = (): Promise<void> =>
  new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/** A world map in the element, ready to take sources. */
export const createMap = async (container: HTMLElement, props: () => MapViewProps): Promise<MapLibre> => {
  installStyles();
  const { camera, look = 'default' } = props();
  const map = new MapLibre({
    container,
    style: mapService.styleUrl() ?? baseMapStyle(look),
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
  if (props().canZoom !== false)
    map.addControl(new ScaleControl({ maxWidth: 80, unit: props().scaleUnit }), 'bottom-left');
  map.addControl(new AttributionControl({ compact: false }), 'bottom-right');
  await Promise.all([map.once('style.load'), loadFonts(), nextFrame()]);
  // The library hears of changes only from the first frame on.
  map.resize();
  Object.values(groundPictures).forEach(({ id, draw }) => map.addImage(id, draw(), { pixelRatio: 2 }));
  tellEvents(map, props);
  completeWorld(map);
  return map;
};
