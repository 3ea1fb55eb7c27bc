import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';

import { connectionManager } from '../network/connectionManager';
import { type ScreenName, screenNames } from './screenNames';

/** Returns to the route where its stack has it already, else adds it. */
export const navigateTo = (name: ScreenName, params?: object): NavigationAction =>
  CommonActions.navigate(name, params, { pop: true });

export const push = (name: ScreenName, params?: object): NavigationAction => StackActions.push(name, params);

/** Replaces the history of the stack that holds the name. */
export const resetTo = (name: ScreenName, params: object): NavigationAction =>
  CommonActions.reset({ index: 0, routes: [{ name, params }] });

/** A target inside a navigator, as its parameters. */
export const nested = (screen: ScreenName, params: object): object => ({
  screen,
  params,
  pop: true,
});

/** The navigation container; every move goes through it. Not ready before the root has mounted. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

let droppedRootReset: NavigationAction | undefined;

const send = (action: NavigationAction): void => {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
};

/** Sends a move. Without a network the offline screen opens in its place and the move is dropped. */
export const dispatchNavigation = (action: NavigationAction): void =>
  send(connectionManager.isNetworkConnected ? action : navigateTo(screenNames.Offline));

/**
 * The choice between the signed-in and the signed-out side. Dropped, it would leave a person on a screen that leads
 * nowhere: the offline screen makes up for it, and so does the first drawing, as a start may find its session ended.
 */
export const dispatchRootReset = (action: NavigationAction, worksOffline = false): void => {
  const isPossible = worksOffline || connectionManager.isNetworkConnected;
  droppedRootReset = isPossible && navigationRef.isReady() ? undefined : action;
  if (isPossible) send(action);
  else dispatchNavigation(action);
};

/** The screen below the offline screen is the wrong one: the choice of side has to be made up for first. */
export const isRootResetDropped = (): boolean => droppedRootReset !== undefined;

/** Changes parameters where they are: no move, so it works offline too. */
export const dispatchInPlace = send;

/** Runs the root reset that was dropped; returns whether there was one. */
export const replayDroppedRootReset = (): boolean => {
  const action = droppedRootReset;
  if (!action || !connectionManager.isNetworkConnected) return false;
  droppedRootReset = undefined;
  send(action);
  return true;
};
