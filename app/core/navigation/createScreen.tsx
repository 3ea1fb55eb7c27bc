/*
 * Turns a screen's name into the properties of a Stack.Screen: it looks the name up in the
 * registry and wraps the entry's view. At render the platform's route and navigation pass through
 * an ErrorBoundary into ControllerWrapper, which is given the lazy screen to draw.
 */
import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import type { ComponentType } from 'react';

import { ControllerWrapper } from './ControllerWrapper';
import { ErrorBoundary } from './ErrorBoundary';
import { getScreenOptions, type Transition } from './getScreenOptions';
import { LazyScreen } from './LazyScreen';
import { navigation } from './navigation';
import type { ScreenEntry } from './ScreenEntry';
import { type ScreenName, screenNames } from './screenNames';
import { screenRegistry } from './screenRegistry';

interface PlatformProps {
  route: RouteProp<ParamListBase>;
  navigation: NavigationProp<ParamListBase>;
}

/**
 * Each call makes new component types, so the result has to be kept: calling again for a mounted
 * screen would remount it and lose its state.
 */
const contentOf = (entry: ScreenEntry): ComponentType<PlatformProps> => {
  const Screen = (properties: Record<string, unknown>) => <LazyScreen entry={entry} {...properties} />;
  const Content = ({ route, navigation: platformNavigation }: PlatformProps) => (
    <ErrorBoundary>
      <ControllerWrapper screen={Screen} route={route} platformNavigation={platformNavigation} />
    </ErrorBoundary>
  );
  return Content;
};

const getInitialParams = (initialParams: ScreenEntry['initialParams']) =>
  typeof initialParams === 'function' ? initialParams({ navigation }) : initialParams;

/** The properties of a stack's screen; none where no area has registered the name. */
export const createScreen = (name: ScreenName, transition: Transition = 'default') => {
  // A name outside screenNames is a programming error and throws. A known name without a registry
  // entry gives undefined instead, and callers leave it out.
  if (!(name in screenNames)) throw new Error(`You do not add screen '${name}' to screenNames`);
  const entry = screenRegistry.find(name);
  return (
    entry && {
      name,
      component: contentOf(entry),
      options: getScreenOptions(entry.navigationOptions, transition),
      initialParams: getInitialParams(entry.initialParams),
    }
  );
};
