import {
  Animated,
  type GestureResponderEvent,
  PanResponder,
  type PanResponderGestureState,
} from 'react-native';

import { type FrameSize, type Point, wholePicture, zoomView } from './zoomedView';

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
export const createZoom = () => {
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
