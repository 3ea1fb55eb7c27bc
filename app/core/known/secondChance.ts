import { reachability } from '../../platform/device/reachability';
import { appStateManager } from '../lifecycle/appStateManager';

/** Calls back when what has failed may succeed: with a network that returns, and when the person does. */
export const onSecondChance = (callback: () => void): (() => void) => {
  const stops = [
    reachability.subscribe(({ isConnected }) => void (isConnected && callback())),
    appStateManager.addAppStateListener(callback),
  ];
  return () => stops.forEach((stop) => stop());
};
