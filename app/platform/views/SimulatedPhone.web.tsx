import type { ComponentType, PropsWithChildren } from 'react';
import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { installTimers } from '../browser/applicationTimers';
import { phoneLevers } from '../browser/phoneLevers.web';
import { PhoneOverlay } from '../browser/PhoneOverlay';
import { isHost } from '../browser/phoneWindow';
import { runSchedule } from '../browser/schedule';
import { deviceLocale } from '../device/deviceLocale.web';
import { firstScreen } from '../device/splashScreen.web';

/** The direction of the page, for style sheets, and of react-native-web, for "start" and "end". */
const direction = { dir: deviceLocale.isRTL ? 'rtl' : 'ltr' };

/** The longest wait for a moment in which the application has nothing to do. */
const idleMs = 1000;

const untilIdle = (): Promise<void> =>
  new Promise((resolve) => {
    // Safari doesn't tell of it.
    if ('requestIdleCallback' in window) requestIdleCallback(() => resolve(), { timeout: idleMs });
    else setTimeout(resolve);
  });

/** What the phone draws itself comes after the application's first screen: that begins as on a real one. */
const Overlay = () => {
  const [isMade, setIsMade] = useState(false);
  useEffect(() => void firstScreen.then(untilIdle).then(() => setIsMade(true)), []);
  return isMade && <PhoneOverlay />;
};

const PhoneScreen = ({ children }: PropsWithChildren) => {
  useState(() => {
    document.documentElement.dir = direction.dir;
    window.phone = phoneLevers;
    installTimers();
  });
  useEffect(runSchedule, []);
  return (
    <View {...direction} style={styles.screen}>
      {children}
      <Overlay />
    </View>
  );
};

/** The outer page of a wide window: it only draws a phone, in which the application runs. */
const Host = () => {
  const [Frame, setFrame] = useState<ComponentType>();
  useEffect(() => {
    void import('../browser/PhoneFrame').then(({ PhoneFrame }) => setFrame(() => PhoneFrame));
  }, []);
  return Frame ? <Frame /> : null;
};

export const SimulatedPhone = ({ children }: PropsWithChildren) =>
  isHost ? <Host /> : <PhoneScreen>{children}</PhoneScreen>;

/** A sheet waits below the screen before it slides up: nothing that gets the focus there may move the page. */
const clipped = { overflow: 'clip' } as unknown as ViewStyle;

const styles = StyleSheet.create({ screen: { flex: 1, ...clipped } });
