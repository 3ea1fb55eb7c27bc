import type { MapState } from '@rnmapbox/maps';
import Mapbox, { Camera, Images, MarkerView } from '@rnmapbox/maps';
import type { ComponentRef } from 'react';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { mapService } from './mapService';
import { MapShapes } from './MapShapes';
import type { CameraHandle, LonLat, MapView as PlatformMapView, MapViewProps } from './MapView.types';

const highestZoom = 21;
const bottomCentre = { x: 0.5, y: 1 };

/** Clear of the round edge of a panel that lies over the map's end. */
const bottom = 16;

const fixed = {
  rotateEnabled: false,
  pitchEnabled: false,
  compassEnabled: true,
  // The map always looks north, and the corner is the sources'.
  compassFadeWhenNorth: true,
  compassPosition: { bottom: 8, right: 8 },
  attributionEnabled: true,
  attributionPosition: { bottom, right: 8 },
  logoEnabled: false,
  scaleBarEnabled: true,
  scaleBarPosition: { bottom, left: 8 },
};

/**
 * The token comes first: a map without one ends the application, and the switch makes a map of its own to be reached. That
 * one is never closed. A service that needs no token must have a word in its place.
 */
const prepare = async (): Promise<void> => {
  await Mapbox.setAccessToken(mapService.accessToken() || 'none');
  Mapbox.setTelemetryEnabled(false);
};

let preparing: Promise<void> | undefined;

const useReady = (): boolean => {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    preparing ??= prepare();
    preparing.then(
      () => setIsReady(true),
      () => undefined,
    );
  }, []);
  return isReady;
};

const toLonLat = ([longitude = 0, latitude = 0]: GeoJSON.Position): LonLat => [longitude, latitude];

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
const useEvents = ({ onFrameRendered, onFullyRendered, onMoved, onTap, onLongPress }: MapViewProps) => {
  const isDrawn = useRef(false);
  const isMoved = useRef(false);
  return {
    onPress: () => onTap?.(),
    onLongPress: ({ geometry }: GeoJSON.Feature) => {
      if (geometry.type === 'Point') onLongPress?.(toLonLat(geometry.coordinates));
    },
    onCameraChanged: ({ properties, gestures }: MapState) => {
      isMoved.current ||= gestures.isGestureActive;
      onFrameRendered?.(properties.zoom);
    },
    onMapIdle: ({ properties: { center, zoom } }: MapState) => {
      if (!isDrawn.current) onFullyRendered?.();
      isDrawn.current = true;
      onFrameRendered?.(zoom);
      if (isMoved.current) onMoved?.({ center: toLonLat(center), zoom });
      isMoved.current = false;
    },
  };
};

/** A view of its own above the map: a point annotation is a still picture, taken before the element's own are there. */
const drawPin = ({ at, element }: NonNullable<MapViewProps['pin']>) => (
  <MarkerView coordinate={at} anchor={bottomCentre} allowOverlap allowOverlapWithPuck pointerEvents="none">
    {element}
  </MarkerView>
);

export const MapView: PlatformMapView = (props) => {
  const isReady = useReady();
  const events = useEvents(props);
  const { camera, pin, pictures, sources = [], canZoom = true, canScroll = true } = props;
  const [start] = useState({ centerCoordinate: camera.center, zoomLevel: camera.zoom });
  // What the camera is told earlier is lost.
  const [isThere, setIsThere] = useState(false);
  const style = [{ flex: 1 }, props.style];
  if (!isReady) return <View style={style} />;
  return (
    <Mapbox.MapView
      {...fixed}
      {...events}
      testID={props.testID}
      style={style}
      // Without one it is the library's own, with streets.
      styleURL={mapService.styleUrl()}
      scaleBarUnits={props.scaleUnit ?? 'metric'}
      zoomEnabled={canZoom}
      scrollEnabled={canScroll}
      gestureSettings={{ quickZoomEnabled: canZoom }}
      onDidFinishLoadingStyle={() => setIsThere(true)}
    >
      {pictures && <Images images={pictures} />}
      <Camera
        ref={(handle) => props.onCamera?.(isThere && handle ? toHandle(handle) : null)}
        // Without it the map comes flying from the middle of the world.
        defaultSettings={start}
        centerCoordinate={camera.center}
        zoomLevel={camera.zoom}
        animationDuration={camera.animationMs}
        maxZoomLevel={highestZoom}
      />
      {pin && drawPin(pin)}
      {sources.map((source) => (
        <MapShapes key={source.id} source={source} />
      ))}
    </Mapbox.MapView>
  );
};
