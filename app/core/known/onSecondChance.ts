import { reachability } from '../../platform/device/reachability';
import { appStateManager } from '../lifecycle/appStateManager';

/** Calls back when what has failed may succeed: with a network that returns, and when the person does. */
export const onSecondChance = (callback: () => void): (() => void) => {
  let wasConnected = true;
  const stopReports = reachability.subscribe(({ isConnected }) => {
    if (isConnected && !wasConnected) callback();
    wasConnected = isConnected !== false;
  });
  appStateManager.addAppStateListener(callback);
  return () => {
    stopReports();
    appStateManager.removeAppStateListener(callback);
  };
};
