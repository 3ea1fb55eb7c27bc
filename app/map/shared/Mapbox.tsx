import { type ReactNode, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Constants } from '../../core/config/Constants';
import { useAppSelector } from '../../core/store/useAppSelector';
import type { LngLat } from '../../core/utils/geodesy';
import { MapView } from '../../platform/views/MapView';
import type { CameraHandle, MapViewProps } from '../../platform/views/MapView.types';
import { mapManager } from './mapManager';

/** What stands at `position`. */
export type MapPin = 'place' | 'checkedIn' | 'incident';

interface Props extends Pick<
  MapViewProps,
  'look' | 'sources' | 'pictures' | 'onTap' | 'onLongPress' | 'onMoved' | 'onFullyRendered'
> {
  automationId?: string;
  style?: StyleProp<ViewStyle>;
  position?: LngLat;
  /** Without one, `position` only says where the map looks. */
  pin?: MapPin;
  /** Where the map looks when that isn't `position`; null leaves the camera where it is. */
  center?: LngLat | null;
  /** The last map's zoom when absent. */
  zoomLevel?: number;
  /** Milliseconds of the way to a changed centre. */
  animationMs?: number;
  /** A picture of the place: it can't be moved. */
  isStill?: boolean;
  /** Called while the person zooms, once the map is there; keeps the zoom for the next map when absent. */
  onZoom?: (zoom: number) => void;
  onCamera?: (camera: CameraHandle | null) => void;
  /** Controls that lie over the map. */
  children?: ReactNode;
}

const pins: Record<MapPin, () => ReactNode> = {
  place: () => <SVGImageAssets.PlacePin />,
  checkedIn: () => <SVGImageAssets.CheckedInPin />,
  incident: () => <SVGImageAssets.SentrelPinIcon />,
};

const keepZoom = (zoom: number): void => mapManager.setZoom(zoom);

/** Tells the zoom only after the first complete drawing: before it, the map is still on its way. */
const useZoomEvents = ({ onZoom = keepZoom, onFullyRendered }: Props) => {
  const isRendered = useRef(false);
  return {
    onFrameRendered: (zoom: number): void => {
      if (isRendered.current) onZoom(zoom);
    },
    onFullyRendered: (): void => {
      isRendered.current = true;
      onFullyRendered?.();
      mapManager.mapFullyRendered();
    },
  };
};

/** The map of every screen. What it draws beside the pin comes as `sources`. */
export const Mapbox = (props: Props) => {
  const { automationId = '', position, pin, center = position, zoomLevel, isStill, children, style } = props;
  const zoomEvents = useZoomEvents(props);
  const { look, sources, pictures, onTap, onLongPress, onMoved, onCamera, animationMs } = props;
  const isMetric = useAppSelector((state) => state.settingsReducer.measurement === Constants.KM);
  // A changing zoom in `mapManager` must not move the map that changes it.
  const [startZoom] = useState(mapManager.zoom);
  return (
    <View style={[styles.container, style]}>
      <MapView
        {...{ look, sources, pictures, onTap, onLongPress, onMoved, onCamera }}
        {...zoomEvents}
        testID={testProperties(`mapbox${automationId}`).testID ?? ''}
        camera={{ ...(center && { center }), zoom: zoomLevel ?? startZoom, animationMs }}
        scaleUnit={isMetric ? 'metric' : 'imperial'}
        canZoom={!isStill}
        canScroll={!isStill}
        pin={position && pin ? { at: position, element: <>{pins[pin]()}</> } : undefined}
      />
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  container: { flex: 1, width: '100%', backgroundColor: '#F5FCFF' },
});
