import { createElement, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LazyView } from '../../core/navigation/ScreenEntry';
import { type AnyScreen, loadedScreen, loadScreen } from '../../core/navigation/screenRegistry';
import { log } from '../../core/utils/log';
import { Colors } from '../styles/Colors';
import { Spinner } from './Spinner';

const retryMs = 2000;

const useLoadedScreen = (entry: LazyView): AnyScreen | undefined => {
  const [screen, setScreen] = useState<AnyScreen | undefined>(() => loadedScreen(entry));
  useEffect(() => {
    if (screen) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isGone = false;
    const load = () => {
      loadScreen(entry).then(
        (component) => {
          if (!isGone) setScreen(() => component);
        },
        () => {
          log('NAVIGATION', 'a screen could not be fetched, trying again');
          if (!isGone) timer = setTimeout(load, retryMs);
        },
      );
    };
    load();
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [entry, screen]);
  return screen;
};

const Wait = () => (
  <View style={styles.wait}>
    <Spinner size="large" color={Colors.indicatorColor} />
  </View>
);

interface Props extends Record<string, unknown> {
  entry: LazyView;
  /** Drawn until the code is there. */
  placeholder?: ReactNode;
}

/** Draws a screen whose code comes when it is opened; after the first time it is there at once. */
export const LazyScreen = ({ entry, placeholder = <Wait />, ...properties }: Props) => {
  const screen = useLoadedScreen(entry);
  return screen ? createElement(screen, properties) : placeholder;
};

const styles = StyleSheet.create({
  wait: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.dashboardBackground,
  },
});
