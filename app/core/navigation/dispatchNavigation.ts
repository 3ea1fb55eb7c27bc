import type { NavigationAction } from '@react-navigation/native';

import { connectionManager } from '../managers/connectionManager';
import { navigateTo } from './navigationActions';
import { navigationRef } from './navigationRef';
import { screenNames } from './screenNames';

let droppedRootReset: NavigationAction | undefined;

const send = (action: NavigationAction): void => {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
};

/** Sends a move. Without a network the offline screen opens in its place and the move is dropped. */
export const dispatchNavigation = (action: NavigationAction): void =>
  send(connectionManager.isNetworkConnected ? action : navigateTo(screenNames.Offline));

/**
 * The choice between the signed-in and the signed-out side. Dropped, it would leave a person on a screen
 * that leads nowhere, so the offline screen makes up for it.
 */
export const dispatchRootReset = (action: NavigationAction): void => {
  droppedRootReset = connectionManager.isNetworkConnected ? undefined : action;
  dispatchNavigation(action);
};

/** Changes parameters where they are: no move, so it works offline too. */
export const dispatchInPlace = send;

/** Runs the root reset that the missing network swallowed; answers whether there was one. */
export const replayDroppedRootReset = (): boolean => {
  const action = droppedRootReset;
  if (!action || !connectionManager.isNetworkConnected) return false;
  droppedRootReset = undefined;
  send(action);
  return true;
};
