import type { NavigationState, PartialState } from '@react-navigation/native';

import { log } from '../utils/log';
import type { RouteParams } from './ScreenEntry';
import { screenTracking } from './screenTracking';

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
  if (below) screenTracking.setPreviousScreenName(below.name, (below.params as RouteParams) ?? null);
  if (!focused) return;
  screenTracking.setCurrentScreenName(focused.name, (focused.params as RouteParams) ?? null);
  // Parameters can hold tokens and addresses: the name is enough.
  log('NAVIGATION', `[${focused.name}];`);
};
