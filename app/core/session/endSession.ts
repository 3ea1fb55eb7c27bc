import { navigationRef } from '../navigation/dispatchNavigation';
import { isCallingForHelp } from '../navigation/isCallingForHelp';
import { ports } from '../ports';
import { currentStore } from '../store/currentStore';
import { attempt } from '../utils/attempt';
import { sleep } from '../utils/withTimeout';
import { session } from './session';

const pauseMs = 500;

const mustWait = (): boolean => isCallingForHelp(currentStore.getState());

/** The sign-in waits until the person has closed the emergency numbers. */
const signOut = async (): Promise<void> => {
  while (mustWait()) await sleep(pauseMs);
  await attempt('SESSION: sign-out', () => currentStore.dispatch(ports.logout({ hasExpired: true })));
  ports.setSessionExpiration();
  await ports.checkForExpireSession();
};

let running: Promise<void> | undefined;

/** The person has been refused, and is about to be signed out. */
export const isSessionOver = (): boolean => running !== undefined;

/**
 * Signs the person out whom the service has refused. All requests refused meanwhile wait for the one sign-out. Without
 * a screen nobody would hear of it: the next start finds out itself, and says so.
 */
export const endSession = async (): Promise<void> => {
  if (session.current.who !== 'nobody' && navigationRef.isReady())
    running ??= signOut().finally(() => {
      running = undefined;
    });
  if (!mustWait()) await running;
};
