import { ports } from '../ports';
import { toggleSessionExpiration } from '../store/appReducer';
import { currentStore } from '../store/currentStore';
import { log } from '../utils/log';
import type { RequestSession } from './RequestFailure';

const signOut = async (session: RequestSession): Promise<void> => {
  currentStore.dispatch(toggleSessionExpiration(true));
  ports.setSessionExpiration();
  try {
    await currentStore.dispatch(ports.logout());
  } catch {
    log('SESSION', 'sign-out failed');
  }
  // The sign-in screens settle a refused sign-in themselves.
  if (session === 'present') await ports.checkForExpireSession();
};

let running: Promise<void> | undefined;

/** Signs the person out after a 401. All requests refused meanwhile share the one sign-out. */
export const endSession = (session: RequestSession): Promise<void> => {
  running ??= signOut(session).finally(() => {
    running = undefined;
  });
  return running;
};
