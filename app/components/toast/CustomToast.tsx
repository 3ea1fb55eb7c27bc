import { useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';

import { animation } from '../../platform/animation';
import { useWindowInsets } from '../screen/useWindowInsets';
import { Colors } from '../styles/Colors';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { face, FontSize } from '../text/FontFamily';
import { type Toast, toasts } from './toasts';

const container = { width: 359, maxWidth: '100%', borderRadius: 10 } as const;
const strip = {
  position: 'absolute',
  top: 0,
  bottom: 0,
  start: 0,
  width: 48,
  alignItems: 'center',
  justifyContent: 'center',
  borderStartStartRadius: 10,
  borderEndStartRadius: 10,
} as const;
const text = {
  marginStart: 64,
  marginEnd: 12,
  marginVertical: 12,
  ...face.regular,
  fontSize: FontSize.Medium,
  lineHeight: 24,
  letterSpacing: 0,
} as const;
const picture = { width: 20, height: 20, marginBottom: 5 } as const;

const toastMessageStyle = StyleSheet.create({
  successToastContainerColor: { ...container, backgroundColor: Colors.lightGreen },
  successTextStyle: { ...text, color: Colors.passwordValid },
  successTickBackgroundColor: { ...strip, backgroundColor: Colors.greenShade },
  rightCheckStyle: picture,
  errorContainer: { ...container, backgroundColor: Colors.redShadow },
  errorTextStyle: { ...text, color: Colors.entryError },
  errorSVGContainer: { ...strip, backgroundColor: Colors.lightRed },
  errorStyle: picture,
});

const looks = {
  success: {
    container: toastMessageStyle.successToastContainerColor,
    strip: toastMessageStyle.successTickBackgroundColor,
    picture: toastMessageStyle.rightCheckStyle,
    text: toastMessageStyle.successTextStyle,
  },
  error: {
    container: toastMessageStyle.errorContainer,
    strip: toastMessageStyle.errorSVGContainer,
    picture: toastMessageStyle.errorStyle,
    text: toastMessageStyle.errorTextStyle,
  },
};

const ToastMessage = ({ type, text1 }: Pick<Toast, 'type' | 'text1'>) => {
  const look = looks[type];
  const Picture = type === 'success' ? SVGImageAssets.GreenTick : SVGImageAssets.RedError;
  return (
    <View role="alert" aria-live="polite" style={look.container}>
      <View style={look.strip}>
        <Picture style={look.picture} />
      </View>
      <Text numberOfLines={2} style={look.text}>
        {text1}
      </Text>
    </View>
  );
};

const fadeMs = 250;

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, right: 16, alignItems: 'center', pointerEvents: 'none' },
});

/** Fades in, stays for its time, fades out. Presses go through it to the screen. */
const FadingToast = ({ toast }: { toast: Toast }) => {
  const { top } = useWindowInsets();
  const [opacity] = useState(() => new Animated.Value(0));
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
