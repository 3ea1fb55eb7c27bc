import type { Map as MapLibre } from 'maplibre-gl';
import { Marker } from 'maplibre-gl';

import type { MapViewProps } from '../../views/MapView.types';
import { offerMap } from '../mapLever';
import { createMap } from './createMap';
import { mapLeverFor } from './mapLeverFor';
import { cameraOf, moveCamera } from './moveCamera';
import { showSources } from './showSources';

export interface OpenMap {
  /** Where the element of the pin is drawn. */
  pinPlace: HTMLElement;
  update(props: MapViewProps): void;
  close(): void;
}

const setGestures = (map: MapLibre, { canZoom = true, canScroll = true }: MapViewProps): void => {
  const zooming = [map.scrollZoom, map.doubleClickZoom, map.touchZoomRotate, map.boxZoom];
  zooming.forEach((gesture) => (canZoom ? gesture.enable() : gesture.disable()));
  // The library's arrow and plus keys do both.
  [map.dragPan, map.keyboard].forEach((gesture) =>
    canScroll && canZoom ? gesture.enable() : gesture.disable(),
  );
};

const placePin = (map: MapLibre, marker: Marker, { pin }: MapViewProps): void => {
  if (pin) marker.setLngLat(pin.at).addTo(map);
  else marker.remove();
};

export const openMap = async (container: HTMLElement, props: () => MapViewProps): Promise<OpenMap> => {
  // It can change while the map loads.
  const { camera: first } = props();
  const map = await createMap(container, props);
  const pinPlace = document.createElement('div');
  pinPlace.style.pointerEvents = 'none';
  const marker = new Marker({ element: pinPlace, anchor: 'bottom' });
  const withdraw = offerMap(mapLeverFor(map, props));
  const camera = cameraOf(map);
  let shown: MapViewProps | undefined;
  const update = (next: MapViewProps): void => {
    setGestures(map, next);
    placePin(map, marker, next);
    moveCamera(map, shown?.camera ?? first, next.camera);
    showSources(map, shown?.sources ?? [], next.sources ?? []);
    next.onCamera?.(camera);
    shown = next;
  };
  const close = (): void => {
    withdraw();
    props().onCamera?.(null);
    map.remove();
  };
  return { pinPlace, update, close };
};
