import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import { type ComponentType, useEffect, useState } from 'react';

import { navigation } from './navigation';
import { navigationRef } from './navigationRef';
import type { RouteParams, ScreenNavigation } from './ScreenEntry';
import { screenNames } from './screenNames';

/** Time for the running transition: the screen that leaves stays drawn until it is out of sight. */
const transitionMs = 400;

const isOnlyCoveredByOffline = (): boolean => navigationRef.getCurrentRoute()?.name === screenNames.Offline;

/**
 * True while the screen is to be drawn. A screen that another one covers is taken down after the transition.
 * The offline screen doesn't count: what a person has typed must still be there when the network is back.
 */
const useIsMounted = (platform: NavigationProp<ParamListBase>): boolean => {
  const [isMounted, setIsMounted] = useState(true);
  useEffect(() => {
    let isFocused = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const takeDownWhenCovered = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        if (!isFocused && !isOnlyCoveredByOffline()) setIsMounted(false);
      }, transitionMs);
    };
    const onScreenChange = () => {
      if (!isFocused) takeDownWhenCovered();
    };
    const removers = [
      platform.addListener('focus', () => {
        isFocused = true;
        clearTimeout(timer);
        setIsMounted(true);
      }),
      platform.addListener('blur', () => {
        isFocused = false;
        takeDownWhenCovered();
      }),
    ];
    navigation.subscribe(onScreenChange);
    return () => {
      clearTimeout(timer);
      navigation.unsubscribe(onScreenChange);
      removers.forEach((remove) => remove());
    };
  }, [platform]);
  return isMounted;
};

interface Props {
  screen: ComponentType<Record<string, unknown>>;
  route: RouteProp<ParamListBase>;
  platformNavigation: NavigationProp<ParamListBase>;
}

/** Gives a screen its parameters as properties, and the controller as its `navigation`. */
export const ControllerWrapper = ({ screen: Screen, route, platformNavigation }: Props) => {
  const isMounted = useIsMounted(platformNavigation);
  if (!isMounted) return null;
  const screenNavigation: ScreenNavigation = {
    ...navigation,
    currentScreen: navigation.currentScreen,
    previousScreen: navigation.previousScreen,
    addListener: (event, listener) => platformNavigation.addListener(event, listener),
  };
  return <Screen {...(route.params as RouteParams | undefined)} navigation={screenNavigation} />;
};
