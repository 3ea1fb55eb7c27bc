import type { NavigationState, PartialState } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';

import { log } from '../utils/log';
import { navigationRef } from './dispatchNavigation';
import type { AnyParams } from './ScreenEntry';

interface TrackedScreen {
  name: string;
  params: AnyParams | null;
}

type ScreenListener = (name: string) => void;

let current: TrackedScreen = { name: '', params: null };
let previous: TrackedScreen = { name: '', params: null };
const listeners = new Set<ScreenListener>();

/** Which screen is on top, and which lay below it. Changed by the root's state handler alone. */
export const screenTracking = {
  get currentScreen(): string {
    return current.name;
  },
  get previousScreen(): string {
    return previous.name;
  },
  /** Listeners get the new name while `currentScreen` still returns the old one. */
  setCurrentScreenName: (name: string, params: AnyParams | null): void => {
    listeners.forEach((listener) => listener(name));
    current = { name, params };
  },
  setPreviousScreenName: (name: string, params: AnyParams | null): void => {
    previous = { name, params };
  },
  subscribe: (listener: ScreenListener): void => void listeners.add(listener),
  unsubscribe: (listener: ScreenListener): void => void listeners.delete(listener),
};

const subscribe = (listener: () => void) => {
  screenTracking.subscribe(listener);
  return () => screenTracking.unsubscribe(listener);
};

const readName = (): string => (navigationRef.isReady() ? (navigationRef.getCurrentRoute()?.name ?? '') : '');

/** The name of the innermost route in focus, for views that lie outside the screens. */
export const useCurrentRouteName = (): string => useSyncExternalStore(subscribe, readName);

type AnyState = NavigationState | PartialState<NavigationState>;

const innermost = (state: AnyState): AnyState => {
  const inner = state.routes[state.index ?? 0]?.state;
  return inner ? innermost(inner) : state;
};

/** Keeps the names of the current and the previous screen; the container calls it after every change. */
export const onStateChanged = (state: NavigationState | undefined): void => {
  if (!state) return;
  const { routes, index = 0 } = innermost(state);
  const below = routes[index - 1];
  const focused = routes[index];
  if (below) screenTracking.setPreviousScreenName(below.name, (below.params as AnyParams) ?? null);
  if (!focused) return;
  screenTracking.setCurrentScreenName(focused.name, (focused.params as AnyParams) ?? null);
  // Parameters can hold tokens and addresses: the name is enough.
  log('NAVIGATION', `[${focused.name}];`);
};
