import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { bottomDrawerController } from '../../core/navigation/navigation';
import { useCurrentRouteName } from '../../core/navigation/screenTracking';
import { useObservable } from '../../core/utils/observable';
import { useWindowInsets } from './useWindowInsets';

const restMs = 500;

/** A second tap lands as near to the first, in points. */
const reach = 48;

interface Props {
  /** Which dialog or sheet lies on top. */
  top?: string;
  /** Whether it has come by itself. */
  isUnasked: boolean;
  /** Takes touches at any time. */
  above?: ReactNode;
  children: ReactNode;
}

/**
 * Whoever taps twice means what stood there at the first tap: what has just come takes no touch at that place yet. All
 * around it the person can press, scroll and swipe at once. What nobody has asked for takes none at all: the finger was on
 * its way to something else.
 */
export const SecondTapShield = ({ top = '', isUnasked, above, children }: Props) => {
  // A banner moves all that lies below it.
  const { top: begin } = useWindowInsets();
  const shown = [useCurrentRouteName(), useObservable(bottomDrawerController.isOpen), top, begin].join(' ');
  const tapped = useRef<ViewStyle>(undefined);
  const [covered, setCovered] = useState<ViewStyle>();
  useLayoutEffect(() => {
    setCovered(isUnasked ? StyleSheet.absoluteFill : tapped.current);
    const timer = setTimeout(() => setCovered(undefined), restMs);
    return () => clearTimeout(timer);
  }, [shown, isUnasked]);
  return (
    <View
      style={styles.window}
      onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY } }) => {
        tapped.current = { left: pageX - reach, top: pageY - reach, width: 2 * reach, height: 2 * reach };
        return false;
      }}
    >
      {children}
      {/* A phone leaves out what draws nothing, unless told otherwise. */}
      {covered && <View aria-hidden collapsable={false} style={[styles.shield, covered]} />}
      {above}
    </View>
  );
};

const styles = StyleSheet.create({
  window: { flex: 1 },
  shield: { position: 'absolute' },
});
