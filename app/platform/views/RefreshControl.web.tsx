import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { RefreshControl as PlatformRefreshControl } from './RefreshControl.types';

const releaseAt = 64;
const furthest = 96;

/** How far the list is pulled below its top, by a finger or by the mouse. */
const usePull = (onRelease: () => void) => {
  const start = useRef<number | null>(null);
  const [pulled, setPulled] = useState(0);
  const begin = (frame: HTMLElement, y: number) => {
    start.current = (frame.lastElementChild?.scrollTop ?? 0) > 0 ? null : y;
  };
  const move = (y: number) => {
    if (start.current !== null) setPulled(Math.min(Math.max(y - start.current, 0), furthest));
  };
  const end = () => {
    if (start.current !== null && pulled >= releaseAt) onRelease();
    start.current = null;
    setPulled(0);
  };
  return { pulled, begin, move, end };
};

/** A browser knows no pulling down to refresh. */
export const RefreshControl: PlatformRefreshControl = ({ refreshing, onRefresh, style, children }) => {
  const { pulled, begin, move, end } = usePull(() => onRefresh?.());
  const top = refreshing ? releaseAt / 2 : pulled / 2;
  return (
    <View style={[styles.frame, style]}>
      <div
        style={styles.touch}
        onTouchStart={({ currentTarget, touches }) => begin(currentTarget, touches[0]?.clientY ?? 0)}
        onTouchMove={({ touches }) => move(touches[0]?.clientY ?? 0)}
        onTouchEnd={end}
        onTouchCancel={end}
        onMouseDown={({ currentTarget, clientY }) => begin(currentTarget, clientY)}
        onMouseMove={({ clientY }) => move(clientY)}
        onMouseUp={end}
        onMouseLeave={end}
      >
        {children}
      </div>
      {top > 0 && (
        <View style={[styles.indicator, { top: top - 20 }]}>
          <ActivityIndicator
            aria-label="Refreshing"
            animating={refreshing}
            hidesWhenStopped={false}
            color="#3777BC"
          />
        </View>
      )}
    </View>
  );
};

const styles = {
  ...StyleSheet.create({
    frame: { overflow: 'hidden' },
    indicator: {
      position: 'absolute',
      alignSelf: 'center',
      padding: 8,
      borderRadius: 20,
      backgroundColor: '#fff',
      boxShadow: '0px 1px 4px rgba(0,0,0,0.3)',
      pointerEvents: 'none',
    },
  }),
  touch: { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0, userSelect: 'none' },
} as const;
