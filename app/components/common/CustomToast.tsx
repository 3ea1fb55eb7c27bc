/*
 * Shows the current toast of the `toasts` store below the top inset and takes it out of the store
 * when its time is over. The store drives the rendering, and the end of the fade-out drives the
 * store.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { animation } from '../../platform/animation';
import { ToastMessage } from './ToastMessage';
import { type Toast, toasts } from './toasts';
import { useWindowInsets } from './useWindowInsets';

const fadeMs = 250;

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, right: 16, alignItems: 'center', pointerEvents: 'none' },
});

/** Fades in, stays for its time, fades out. Presses go through it to the screen. */
const FadingToast = ({ toast }: { toast: Toast }) => {
  const { top } = useWindowInsets();
  const [opacity] = useState(() => new Animated.Value(0));
  // The time counts from the start of the fade-in: with a `visibilityTime` of 3000 the fade-out
  // starts at 3000 and `hide` follows at about 3250. Clearing the timer keeps a replaced or
  // unmounted toast from starting a late fade-out.
  useEffect(() => {
    const fadeTo = (toValue: number) => Animated.timing(opacity, { toValue, duration: fadeMs, ...animation });
    fadeTo(1).start();
    const timer = setTimeout(() => fadeTo(0).start(() => toasts.hide(toast)), toast.visibilityTime);
    return () => clearTimeout(timer);
  }, [toast, opacity]);
  return (
    <Animated.View style={[styles.place, { top: top + 10, opacity }]}>
      <ToastMessage {...toast} />
    </Animated.View>
  );
};

/** The place of the toasts, above everything else. */
export const CustomToast = () => {
  const toast = useSyncExternalStore(toasts.subscribe, toasts.current);
  if (!toast || (toast.type === 'success' && !toast.text1)) return null;
  return <FadingToast toast={toast} />;
};
