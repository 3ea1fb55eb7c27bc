import { useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  Image,
  PanResponder,
  type PanResponderGestureState,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { useRemotePicture } from '../../platform/views/useRemotePicture';
import { testProperties } from '../styles/testProperties';
import type { FileViewerProps } from './ViewFile';

/** How a picture lies in its frame: its size, and how far its middle is from the middle of the frame. */
export interface ZoomedView {
  scale: number;
  x: number;
  y: number;
}

interface Point {
  x: number;
  y: number;
}

interface FrameSize {
  width: number;
  height: number;
}

const largest = 5;
export const wholePicture: ZoomedView = { scale: 1, x: 0, y: 0 };

const within = (value: number, limit: number): number => Math.min(Math.max(value, -limit), limit);

/** Zooms by a factor around a point (measured from the middle of the frame), which then moves by a distance. */
export const zoomView = (
  view: ZoomedView,
  factor: number,
  point: Point,
  moved: Point,
  frame: FrameSize,
): ZoomedView => {
  const scale = Math.min(Math.max(view.scale * factor, 1), largest);
  const growth = scale / view.scale;
  // The picture always fills the frame.
  return {
    scale,
    x: within(point.x + moved.x + (view.x - point.x) * growth, ((scale - 1) * frame.width) / 2),
    y: within(point.y + moved.y + (view.y - point.y) * growth, ((scale - 1) * frame.height) / 2),
  };
};

/** The fingers on the picture: how many, their middle, and how far they are from it. */
interface Grip extends Point {
  count: number;
  spread: number;
}

interface Frame extends FrameSize {
  pageX: number;
  pageY: number;
}

const tapRadius = 10;
const doubleTapMs = 300;
const doubleTapZoom = 2.5;
const still: Point = { x: 0, y: 0 };

const average = (values: number[]): number => values.reduce((sum, value) => sum + value, 0) / values.length;

const readGrip = ({ nativeEvent }: GestureResponderEvent, frame: Frame): Grip => {
  const fingers = nativeEvent.touches.length > 0 ? nativeEvent.touches : [nativeEvent];
  const x = average(fingers.map(({ pageX }) => pageX));
  const y = average(fingers.map(({ pageY }) => pageY));
  return {
    count: fingers.length,
    x: x - frame.pageX - frame.width / 2,
    y: y - frame.pageY - frame.height / 2,
    spread: average(fingers.map(({ pageX, pageY }) => Math.hypot(pageX - x, pageY - y))),
  };
};

/** Two fingers zoom, one drags, two quick taps zoom in and out again. */
const createZoom = () => {
  const scale = new Animated.Value(1);
  const offset = new Animated.ValueXY(still);
  let frame: Frame = { width: 0, height: 0, pageX: 0, pageY: 0 };
  let view = wholePicture;
  let grip: Grip | undefined;
  let isTap = true;
  let lastTap = 0;

  const show = (next: typeof view) => {
    view = next;
    scale.setValue(next.scale);
    offset.setValue(next);
  };
  const follow = (event: GestureResponderEvent, { dx, dy }: PanResponderGestureState) => {
    const next = readGrip(event, frame);
    isTap = isTap && next.count === 1 && Math.hypot(dx, dy) < tapRadius;
    if (grip?.count === next.count) {
      const factor = grip.spread > 0 ? next.spread / grip.spread : 1;
      show(zoomView(view, factor, grip, { x: next.x - grip.x, y: next.y - grip.y }, frame));
    }
    grip = next;
  };
  const release = (event: GestureResponderEvent) => {
    const isDouble = isTap && Date.now() - lastTap < doubleTapMs;
    lastTap = isTap && !isDouble ? Date.now() : 0;
    if (!isDouble) return;
    const isWhole = view.scale === 1;
    show(isWhole ? zoomView(view, doubleTapZoom, readGrip(event, frame), still, frame) : wholePicture);
  };

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant: () => {
      grip = undefined;
      isTap = true;
    },
    onPanResponderMove: follow,
    onPanResponderRelease: release,
    onPanResponderTerminationRequest: () => false,
  });
  return {
    panHandlers,
    transform: [...offset.getTranslateTransform(), { scale }],
    setFrame: (measured: Frame) => {
      frame = measured;
    },
  };
};

/** A picture to zoom and drag. */
export const ImageViewer = ({ url, headers, placeholder, onFail }: FileViewerProps) => {
  const source = useRemotePicture(url, headers, onFail);
  const [isLoaded, setIsLoaded] = useState(false);
  const area = useRef<View>(null);
  const [{ panHandlers, transform, setFrame }] = useState(createZoom);
  const measure = () =>
    area.current?.measure((_x, _y, width, height, pageX, pageY) => setFrame({ width, height, pageX, pageY }));
  return (
    <View
      {...testProperties('ImageViewer')}
      ref={area}
      style={styles.area}
      onLayout={measure}
      {...panHandlers}
    >
      <Animated.View style={[styles.picture, { transform }]}>
        {source && (
          <Image
            source={source}
            resizeMode="contain"
            style={styles.picture}
            onLoad={() => setIsLoaded(true)}
            onError={onFail}
          />
        )}
      </Animated.View>
      {!isLoaded && <View style={StyleSheet.absoluteFill}>{placeholder}</View>}
    </View>
  );
};

/** Else a browser zooms the whole page. */
const ownGestures = { touchAction: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden', ...ownGestures },
  picture: { width: '100%', height: '100%' },
});
