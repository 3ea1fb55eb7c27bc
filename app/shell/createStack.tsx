import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ComponentType, type ReactNode, useEffect, useMemo, useState } from 'react';

import { ErrorBoundary } from '../components/screen/ErrorBoundary';
import { LazyScreen } from '../components/screen/LazyScreen';
import { navigationRef } from '../core/navigation/dispatchNavigation';
import { navigation } from '../core/navigation/navigation';
import type { AnyParams, ScreenEntry, ScreenNavigation } from '../core/navigation/ScreenEntry';
import { remember, ScreenMemory } from '../core/navigation/screenMemory';
import { type ScreenName, screenNames } from '../core/navigation/screenNames';
import { screenRegistry } from '../core/navigation/screenRegistry';
import { useClock } from '../core/utils/clock';
import { createScreenStack } from '../platform/views/screenStack';
import { FailedScreen } from './FailedScreen';

/** Time for the running transition: the screen that leaves stays drawn until it is out of sight. */
const transitionMs = 400;

const isOnlyCoveredByOffline = (): boolean => navigationRef.getCurrentRoute()?.name === screenNames.Offline;

/**
 * True while the screen is to be drawn: not before it is to be seen, and a screen that another one covers is taken
 * down after the transition.
 * The offline screen doesn't count: what a person has typed must still be there when the network is back.
 */
const useIsMounted = (platform: NavigationProp<ParamListBase>): boolean => {
  const [isMounted, setIsMounted] = useState(() => platform.isFocused());
  useEffect(() => {
    let isFocused = platform.isFocused();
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

/** The time from one drawing of a screen until it is taken down. */
const Visit = ({ kept, children }: { kept: Map<string, unknown>; children: ReactNode }) => {
  const [memory] = useState(() => remember(kept));
  return <ScreenMemory value={memory}>{children}</ScreenMemory>;
};

interface Props {
  screen: ComponentType<Record<string, unknown>>;
  route: RouteProp<ParamListBase>;
  platformNavigation: NavigationProp<ParamListBase>;
}

/** Passes a screen its parameters as properties, and the controller as its `navigation`. */
const ControllerWrapper = ({ screen: Screen, route, platformNavigation }: Props) => {
  const isMounted = useIsMounted(platformNavigation);
  // What it says may depend on the clock.
  useClock();
  const [kept] = useState(() => new Map<string, unknown>());
  if (!isMounted) return null;
  const screenNavigation: ScreenNavigation = {
    ...navigation,
    // A screen asks them after a wait, too: copies would stay as they were when it was drawn.
    get currentScreen() {
      return navigation.currentScreen;
    },
    get previousScreen() {
      return navigation.previousScreen;
    },
    // The controller would change the screen on top: this one may be covered by then.
    setParams: (params) => platformNavigation.setParams(params),
    addListener: (event, listener) => platformNavigation.addListener(event, listener),
  };
  return (
    <Visit kept={kept}>
      <Screen {...(route.params as AnyParams | undefined)} navigation={screenNavigation} />
    </Visit>
  );
};

type Transition = NativeStackNavigationOptions['animation'];

/** The transition of a route: its stack's own, or a cross-fade where the parameters ask for it. */
const getScreenOptions =
  (transition: Transition) =>
  ({ route }: { route: RouteProp<ParamListBase> }): NativeStackNavigationOptions => ({
    animation: (route.params as AnyParams | undefined)?.fadeAnimation === true ? 'fade' : transition,
  });

interface PlatformProps {
  route: RouteProp<ParamListBase>;
  navigation: NavigationProp<ParamListBase>;
}

const contentOf = (entry: ScreenEntry): ComponentType<PlatformProps> => {
  const Screen = (properties: Record<string, unknown>) => <LazyScreen entry={entry} {...properties} />;
  const Content = ({ route, navigation: platformNavigation }: PlatformProps) => (
    <ErrorBoundary
      renderFailure={(retry) => (
        <FailedScreen
          onRetry={retry}
          onBack={platformNavigation.getState().index > 0 ? navigation.goBack : undefined}
        />
      )}
    >
      <ControllerWrapper screen={Screen} route={route} platformNavigation={platformNavigation} />
    </ErrorBoundary>
  );
  return Content;
};

const getInitialParams = (initialParams: ScreenEntry['initialParams']) =>
  typeof initialParams === 'function' ? initialParams({ navigation }) : initialParams;

/** The properties of a stack's screen; none where this build leaves it out. */
export const createScreen = (name: ScreenName, transition: Transition = 'default') => {
  const entry = screenRegistry.find(name);
  return (
    entry && {
      name,
      component: contentOf(entry),
      options: getScreenOptions(transition),
      initialParams: getInitialParams(entry.initialParams),
    }
  );
};

/** Every screen draws its own header, and swipe-back is off everywhere. */
export const screenOptions = { headerShown: false, gestureEnabled: false };

/** The stack of one side, with every screen that can be opened there. */
export const createStack = (
  side: 'signedIn' | 'signedOut',
  initialScreen: () => ScreenName,
  transition?: Transition,
) => {
  const Stack = createScreenStack();
  const StackWrapper = () => {
    const screens = useMemo(
      () => screenRegistry.namesOf(side).flatMap((name) => createScreen(name, transition) ?? []),
      [],
    );
    return (
      <Stack.Navigator initialRouteName={initialScreen()} screenOptions={screenOptions}>
        {screens.map((screen) => (
          <Stack.Screen key={screen.name} {...screen} />
        ))}
      </Stack.Navigator>
    );
  };
  return StackWrapper;
};
