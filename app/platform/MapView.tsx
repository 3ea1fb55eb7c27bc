import type { MapState } from '@rnmapbox/maps';
import Mapbox, { Camera, Images, PointAnnotation } from '@rnmapbox/maps';
import type { ComponentRef } from 'react';
import { useRef, useState } from 'react';

import { mapService } from './mapService';
import { MapShapes } from './MapShapes';
import type { CameraHandle, MapView as PlatformMapView, MapViewProps } from './mapView.types';

const highestZoom = 21;
const bottomCentre = { x: 0.5, y: 1 };

const fixed = {
  rotateEnabled: false,
  pitchEnabled: false,
  compassEnabled: true,
  compassPosition: { bottom: 8, right: 8 },
  attributionEnabled: true,
  logoEnabled: false,
  scaleBarEnabled: false,
};

const prepare = (): void => {
  void Mapbox.setAccessToken(mapService.accessToken());
  Mapbox.setTelemetryEnabled(false);
};

const toHandle = (camera: ComponentRef<typeof Camera>): CameraHandle => ({
  flyTo: ({ center, zoom, durationMs }) =>
    camera.setCamera({
      centerCoordinate: center,
      zoomLevel: zoom,
      animationDuration: durationMs,
      animationMode: 'flyTo',
    }),
  fitBox: ([[x1, y1], [x2, y2]], { top, right, bottom, left }, durationMs) =>
    camera.fitBounds(
      [Math.max(x1, x2), Math.max(y1, y2)],
      [Math.min(x1, x2), Math.min(y1, y2)],
      [top, right, bottom, left],
      durationMs,
    ),
});

/** The first rest of the camera is the first complete drawing. */
const useEvents = ({ onFrameRendered, onFullyRendered, onTap, onLongPress }: MapViewProps) => {
  const isDrawn = useRef(false);
  const tellZoom = ({ properties }: MapState): void => onFrameRendered?.(properties.zoom);
  return {
    onPress: () => onTap?.(),
    onLongPress: ({ geometry }: GeoJSON.Feature) => {
      if (geometry.type === 'Point')
        onLongPress?.([geometry.coordinates[0] ?? 0, geometry.coordinates[1] ?? 0]);
    },
    onCameraChanged: tellZoom,
    onMapIdle: (state: MapState) => {
      if (!isDrawn.current) onFullyRendered?.();
      isDrawn.current = true;
      tellZoom(state);
    },
  };
};

export const MapView: PlatformMapView = (props) => {
  useState(prepare);
  const events = useEvents(props);
  const { camera, pin, pictures, sources = [], canZoom = true, canScroll = true } = props;
  return (
    <Mapbox.MapView
      {...fixed}
      {...events}
      testID={props.testID}
      style={[{ flex: 1 }, props.style]}
      styleURL={props.look === 'street' ? Mapbox.StyleURL.Street : undefined}
      zoomEnabled={canZoom}
      scrollEnabled={canScroll}
    >
      {pictures && <Images images={pictures} />}
      <Camera
        ref={(handle) => props.onCamera?.(handle && toHandle(handle))}
        centerCoordinate={camera.center}
        zoomLevel={camera.zoom}
        animationDuration={camera.animationMs}
        maxZoomLevel={highestZoom}
      />
      {pin && (
        <PointAnnotation id="pointAnnotation" coordinate={pin.at} anchor={bottomCentre}>
          {pin.element}
        </PointAnnotation>
      )}
      {sources.map((source) => (
        <MapShapes key={source.id} source={source} />
      ))}
    </Mapbox.MapView>
  );
};
