import { type ReactNode, useCallback, useMemo, useState, useSyncExternalStore } from 'react';
import { Animated, type LayoutRectangle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import type { PanelMotion } from '../../components/sheets/PanelMotion';

/** On the last points of a card's way to it. */
const fadeWay = 24;

interface Props {
  panel: PanelMotion;
  /** Where the cards lie lowest it is in sight, though they reach it there on a small phone. */
  staysAtRest?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const useIsReached = (panel: PanelMotion, end: number): boolean => {
  const subscribe = useCallback(
    (listener: () => void) => {
      const id = panel.height.addListener(listener);
      return () => panel.height.removeListener(id);
    },
    [panel],
  );
  return useSyncExternalStore(subscribe, () => panel.room <= end);
};

/** What lies over the map fades before a card reaches it, and comes back. A keyboard that turns to it sends the cards down. */
export const OverMap = ({ panel, staysAtRest, style, children }: Props) => {
  const [end, setEnd] = useState(0);
  const isGone = useIsReached(panel, end);
  const measure = ({ y, height }: LayoutRectangle): void => {
    const lowest = panel.areaHeight - panel.lowestHeight - fadeWay;
    setEnd(staysAtRest ? Math.min(y + height, lowest) : y + height);
  };
  const opacity = useMemo(
    () =>
      panel
        .upperEdge()
        .interpolate({ inputRange: [end, end + fadeWay], outputRange: [0, 1], extrapolate: 'clamp' }),
    [panel, end],
  );
  return (
    <Animated.View
      style={[style, { opacity }, isGone && styles.gone]}
      onLayout={({ nativeEvent }) => measure(nativeEvent.layout)}
      onFocus={() => panel.makeRoom(end + fadeWay)}
    >
      {children}
    </Animated.View>
  );
};

const styles = StyleSheet.create({ gone: { pointerEvents: 'none' } });
