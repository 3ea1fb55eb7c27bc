import { reachability } from '../../platform/device/reachability';
import { appStateManager } from '../lifecycle/appStateManager';
import { Time } from '../utils/dayjs';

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

/** What is younger isn't asked for again. The phone's clock may have been set back meanwhile. */
export const isOld = (learnedAt: number): boolean => Math.abs(Date.now() - learnedAt) > Time.minute;

/** Calls back when the person returns to something that is older than a minute. */
export const onLateReturn = (callback: () => void): (() => void) => {
  let learnedAt = Date.now();
  const look = (): void => {
    if (!isOld(learnedAt)) return;
    learnedAt = Date.now();
    callback();
  };
  appStateManager.addAppStateListener(look);
  return () => appStateManager.removeAppStateListener(look);
};
