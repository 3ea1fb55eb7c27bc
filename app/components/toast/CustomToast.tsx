import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { screenNames } from '../../core/navigation/screenNames';
import { useCurrentRouteName } from '../../core/navigation/screenTracking';
import { useObservable } from '../../core/utils/observable';
import { Fade } from '../screen/Fade';
import { useWindowInsets } from '../screen/useWindowInsets';
import { Colors } from '../styles/Colors';
import { headerHeight } from '../styles/sizes';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { Text } from '../text/Text';
import { type Toast, toasts } from './toasts';

const looks = {
  success: {
    Picture: SVGImageAssets.GreenTick,
    color: 'passwordValid',
    ground: { backgroundColor: Colors.lightGreen },
    strip: { backgroundColor: Colors.greenShade },
  },
  error: {
    Picture: SVGImageAssets.RedError,
    color: 'entryError',
    ground: { backgroundColor: Colors.redShadow },
    strip: { backgroundColor: Colors.lightRed },
  },
} as const;

const ToastMessage = ({ type, text1 }: Pick<Toast, 'type' | 'text1'>) => {
  const { Picture, color, ground, strip } = looks[type];
  return (
    <View role="alert" aria-live="polite" style={[styles.toast, ground]}>
      <View style={[styles.strip, strip]}>
        <Picture style={styles.picture} />
      </View>
      <Text color={color} numberOfLines={2} style={styles.text}>
        {text1}
      </Text>
    </View>
  );
};

/** These have no header, and buttons where others have theirs. */
const maps: ReadonlySet<string> = new Set([screenNames.Dashboard, screenNames.ArdenixMap]);

const gap = 10;

/** Below the header: the way back and what the screen does stay in sight. */
const useTop = (): number => {
  const { top } = useWindowInsets();
  return maps.has(useCurrentRouteName()) ? top + gap : top + headerHeight + gap;
};

const fadeMs = 250;

/** Fades in, stays for its time, fades out. Presses go through it to the screen. */
const FadingToast = ({ toast }: { toast: Toast }) => {
  const top = useTop();
  // A toast that takes the place of another one has its own time.
  const [gone, setGone] = useState<Toast>();
  useEffect(() => {
    const timer = setTimeout(() => setGone(toast), toast.visibilityTime);
    return () => clearTimeout(timer);
  }, [toast]);
  return (
    <Fade
      isShown={gone !== toast}
      durationMs={fadeMs}
      onGone={() => toasts.hide(toast)}
      style={[styles.place, { top }]}
    >
      <ToastMessage {...toast} />
    </Fade>
  );
};

/** The place of the toasts, above everything else. */
export const CustomToast = () => {
  const toast = useObservable(toasts.current);
  if (!toast || (toast.type === 'success' && !toast.text1)) return null;
  return <FadingToast toast={toast} />;
};

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, right: 16, alignItems: 'center', pointerEvents: 'none' },
  toast: { width: 359, maxWidth: '100%', flexDirection: 'row', overflow: 'hidden', borderRadius: 10 },
  strip: { width: 48, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 20, height: 20 },
  text: { flex: 1, margin: 12, lineHeight: 24 },
});
