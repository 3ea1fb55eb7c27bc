import type { PanelMotion } from '../../components/sheets/PanelMotion';
import { Height } from '../../components/styles/sizes';
import { Constants } from '../../core/config/Constants';
import { type LngLat, lookBelow } from '../../core/utils/geodesy';
import type { CameraHandle } from '../../platform/views/MapView.types';
import { mapManager } from '../shared/mapManager';
import { tripCarouselHeight } from '../shared/panelHeights';
import { buttonsEnd } from './mapboxStyles';

/** What nothing covers of the map begins and ends so far from its edges. */
export interface FreePart {
  top: number;
  bottom: number;
  height: number;
}

/** However high the panel is, the camera has so much of the map to show something in. */
const leastFree = 100;

/**
 * The part of the map between its buttons and its panel, as that stands or is coming up. Without a panel the trips can lie
 * there, else the raised home button.
 */
export const findFreePart = (panel: PanelMotion, hasTrips = false): FreePart => {
  const room = panel.areaHeight - buttonsEnd;
  const lowest = hasTrips ? tripCarouselHeight : Height.RaisedHome;
  const bottom = Math.max(lowest, Math.min(panel.restHeight, room - leastFree));
  return { top: buttonsEnd, bottom, height: room - bottom };
};

/** Where the map looks when a place is to be seen in the middle of its free part. */
export const lookAt = (place: LngLat, zoom: number, { top, bottom }: FreePart): LngLat =>
  lookBelow(place, zoom, (bottom - top) / 2);

/** A way of the camera. It ends in the part that is free when it begins. */
export type Flight = (camera: CameraHandle, free: FreePart) => void;

/** Without a zoom the map keeps its own. */
export const flyTo =
  (place: LngLat, zoom?: number, durationMs: number = Constants.ANIMATION_VALUE): Flight =>
  (camera, free) =>
    camera.flyTo({ center: lookAt(place, zoom ?? mapManager.zoom, free), zoom, durationMs });

/** On a phone of usual height the panel leaves so much of the map, and countries fit into it. */
const usualHeight = 395;

/** Shows the whole of a country or a city, on a small phone from further away. */
export const flyToOutline =
  (center: LngLat, zoom: number): Flight =>
  (camera, free) =>
    flyTo(center, zoom - Math.max(0, Math.log2(usualHeight / free.height)))(camera, free);

const fitDuration = 2000;

/** Shows the whole of a box, with so much room around it. One that has no extent is a place. */
export const flyToBox = (corners: [LngLat, LngLat], room: number): Flight =>
  String(corners[0]) === String(corners[1])
    ? flyTo(corners[0], Constants.ZOOM_LEVEL_CITY, fitDuration)
    : (camera, { top, bottom }) =>
        camera.fitBox(
          corners,
          { top: top + room, right: room, bottom: bottom + room, left: room },
          fitDuration,
        );
