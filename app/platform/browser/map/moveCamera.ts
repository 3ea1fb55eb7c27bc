import type { Map as MapLibre } from 'maplibre-gl';
import { LngLatBounds } from 'maplibre-gl';

import type { CameraHandle, MapCamera } from '../../views/MapView.types';

const usualMs = 2000;

/** Goes where the changed values say; a value that stays the same leaves the person's own moves alone. */
export const moveCamera = (map: MapLibre, former: MapCamera, camera: MapCamera): void => {
  const { center, zoom, animationMs: duration = usualMs } = camera;
  const isMoved = center !== undefined && String(center) !== String(former.center);
  const isZoomed = zoom !== former.zoom;
  if (!isMoved && !isZoomed) return;
  map.easeTo({ ...(isMoved && { center }), ...(isZoomed && { zoom }), duration, essential: true });
};

export const cameraOf = (map: MapLibre): CameraHandle => ({
  flyTo: ({ center, zoom, durationMs }) =>
    map.flyTo({ center, zoom: zoom ?? map.getZoom(), duration: durationMs, essential: true }),
  fitBox: ([first, second], padding, durationMs) =>
    map.fitBounds(new LngLatBounds().extend(first).extend(second), {
      padding,
      duration: durationMs,
      essential: true,
    }),
});
