/*
 * Shows the page's own address in an iframe. A window wider than `widest` gets a phone of fixed
 * size in a bezel with the log beside it; a narrower one is filled by the frame alone. Taps in the
 * log reach the framed page through the forwarded `window.phone`.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';

import { LogList } from './LogList';
import { widest } from './phoneWindow';

const phone = { width: 412, height: 892 };
const bezel = 12;
const margin = 16;

/** `window.phone` is the one of the frame, whichever page the frame shows at the time. */
const useForwardedLevers = (frame: { current: HTMLIFrameElement | null }): void =>
  useEffect(() => {
    // The getter looks the object up at each access, so a reload inside the frame leaves no stale
    // one behind. `configurable` lets the effect define the property again after a remount, which
    // would otherwise throw.
    Object.defineProperty(window, 'phone', {
      configurable: true,
      get: () => frame.current?.contentWindow?.phone,
    });
  }, [frame]);

/** The size of the frame on the page: on a low screen the whole phone is drawn smaller, not cut. */
const useFrameStyle = () => {
  const { width, height } = useWindowDimensions();
  const isWide = width > widest;
  // A window 700 high leaves 700 - 2 * (16 + 12) = 644, so the scale is 644 / 892, about 0.72.
  // From 948 on it stays 1.
  const scale = isWide ? Math.min(1, (height - 2 * (margin + bezel)) / phone.height) : 1;
  const size = isWide ? phone : { width, height };
  // A transform doesn't change the room an element takes, so `space` gives the wrapper the scaled
  // size while the frame keeps its full one for the page's layout.
  return {
    isWide,
    space: { width: size.width * scale, height: size.height * scale },
    frame: {
      ...size,
      position: 'absolute' as const,
      border: 'none',
      transform: `scale(${scale})`,
      transformOrigin: '0 0',
    },
  };
};

export const PhoneFrame = () => {
  const frame = useRef<HTMLIFrameElement | null>(null);
  useForwardedLevers(frame);
  const { isWide, space, frame: style } = useFrameStyle();
  const address = window.location.href;
  return (
    <View style={styles.desk}>
      <View style={isWide && styles.bezel}>
        <View style={[styles.screen, isWide && styles.round, space]}>
          <iframe ref={frame} src={address} title="Phone" style={style} />
        </View>
      </View>
      {isWide && (
        <ScrollView style={styles.panel}>
          <Text style={styles.title}>Beside the phone</Text>
          <LogList onTap={(index) => window.phone.tapNotification(index)} />
        </ScrollView>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  desk: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: '#E8EAED',
  },
  bezel: { padding: bezel, borderRadius: 36, backgroundColor: '#202124' },
  screen: { overflow: 'hidden', backgroundColor: '#FFFFFF' },
  round: { borderRadius: 24 },
  panel: { flexGrow: 0, width: 300, height: '100%', paddingHorizontal: 32, paddingVertical: 24 },
  title: { fontSize: 18, fontWeight: '600', color: '#202124' },
});
