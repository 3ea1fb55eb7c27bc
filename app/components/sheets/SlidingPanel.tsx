import { Children, type ReactNode, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  PanResponder,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { useObservable } from '../../core/utils/observable';
import { screenReader } from '../../platform/device/screenReader';
import { PanelArea } from '../../platform/views/PanelArea';
import type { PanelMotion } from './PanelMotion';

interface Props {
  /** Where the panel is. What lies behind it can go by that. */
  motion: PanelMotion;
  /** How far the panel goes down and up, as visible heights in points. Without a top it rises to its last line. */
  range: { bottom: number; top?: number };
  /** Heights at which a released panel comes to rest, besides the ends of its range; anywhere when absent. */
  snapPoints?: readonly number[];
  canDrag?: boolean;
  /** The person has moved the panel down to the bottom of its range. */
  onBottomReached?: () => void;
  /** Of the column. */
  style?: StyleProp<ViewStyle>;
  /** The column has a new height. */
  onLayout?: (event: LayoutChangeEvent) => void;
  /** The cards, top to bottom. Where none of them lies, touches reach what is behind the panel. */
  children?: ReactNode;
}

/** How far a finger moves before it drags: as far as in the lists of a phone. */
const slop = 8;

/** Fingers that go up or down drag; those that go sideways belong to the controls on the cards. */
const createDrag = (motion: PanelMotion) => {
  let isSideways = false;
  return PanResponder.create({
    onStartShouldSetPanResponderCapture: () => {
      isSideways = false;
      motion.stop();
      return false;
    },
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => {
      isSideways ||= Math.abs(dx) > slop && Math.abs(dx) >= Math.abs(dy);
      return !isSideways && Math.abs(dy) > slop && motion.canDrag;
    },
    onPanResponderGrant: motion.startDrag,
    onPanResponderMove: (_event, { dy }) => motion.drag(-dy),
    onPanResponderRelease: (_event, { vy }) => motion.release(-vy * 1000),
    onPanResponderTerminate: () => motion.release(0),
    onPanResponderTerminationRequest: () => false,
  }).panHandlers;
};

interface MeasuredCardProps {
  motion: PanelMotion;
  index: number;
  children: ReactNode;
}

const MeasuredCard = ({ motion, index, children }: MeasuredCardProps) => {
  // The next card in this place has nothing to do with this one.
  useLayoutEffect(() => () => motion.forgetCard(index), [motion, index]);
  return (
    <View
      style={styles.passing}
      onLayout={({ nativeEvent }) => motion.measureCard(index, nativeEvent.layout.height)}
    >
      {children}
    </View>
  );
};

/** Cards that slide up over a map. */
const DraggedPanel = ({ motion, range, snapPoints = [], canDrag = true, ...props }: Props) => {
  const { onBottomReached, style, onLayout, children } = props;
  const [columnHeight, setColumnHeight] = useState(0);
  const [areaHeight, setAreaHeight] = useState(0);
  const [dragHandlers] = useState(() => createDrag(motion));
  const top = range.top ?? (columnHeight || areaHeight);

  useEffect(() => motion.follow(), [motion]);
  useLayoutEffect(() => {
    const reach = { bottom: range.bottom, top };
    if (areaHeight) motion.configure({ range: reach, snapPoints, canDrag, areaHeight, onBottomReached });
  });

  return (
    <PanelArea
      style={[StyleSheet.absoluteFill, styles.passing]}
      onLayout={({ nativeEvent }) => setAreaHeight(nativeEvent.layout.height)}
      onWheelTurned={motion.turnWheel}
      onFocusMoved={motion.reveal}
    >
      <Animated.View
        {...dragHandlers}
        style={[styles.column, style, { transform: [{ translateY: Animated.multiply(motion.height, -1) }] }]}
        onLayout={(event) => {
          setColumnHeight(event.nativeEvent.layout.height);
          onLayout?.(event);
        }}
      >
        {Children.map(children, (card, index) => (
          <MeasuredCard motion={motion} index={index}>
            {card}
          </MeasuredCard>
        ))}
      </Animated.View>
    </PanelArea>
  );
};

/** A phone reads aloud what lies below the screen only in a view that the system itself scrolls. */
const ReadPanel = ({ motion, style, onLayout, children }: Props) => {
  const height = useObservable(motion.sentTo);
  return (
    <ScrollView style={[styles.read, { height }]}>
      <View style={style} onLayout={onLayout}>
        {children}
      </View>
    </ScrollView>
  );
};

/** Cards that slide up over a map: they follow the finger, glide on and come to rest. */
export const SlidingPanel = (props: Props) => {
  const isRead = useSyncExternalStore(screenReader.subscribe, () => screenReader.needsScrollView);
  const Panel = isRead ? ReadPanel : DraggedPanel;
  return <Panel {...props} />;
};

const styles = StyleSheet.create({
  passing: { pointerEvents: 'box-none' },
  /** It hangs below the area and is drawn up by its visible height. */
  column: { position: 'absolute', top: '100%', start: 0, end: 0, pointerEvents: 'box-none' },
  read: { position: 'absolute', bottom: 0, start: 0, end: 0, minHeight: '50%' },
});
