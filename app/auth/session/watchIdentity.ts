import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import { endSession } from '../../core/session/endSession';
import { session } from '../../core/session/session';
import { sessionManager } from '../../core/session/sessionManager';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import { log } from '../../core/utils/log';
import { endConsole } from '../shared/endConsole';
import { isValidToken } from '../shared/sessionExpiration';

/**
 * From now on the person has no more than who has signed in with a code, until they sign in by user name again. A sender is
 * told so: half of the menu goes with it.
 */
const forgetIdentity = async (): Promise<void> => {
  await authorizationManager.removeToken(StorageKeys.JWT);
  if (session.current.who === 'sender') await currentStore.dispatch(endConsole());
  else await session.change(({ account }) => ({ who: 'recipient', account }));
};

/** Only a traveller's session hangs on the identity. */
const checkIdentity = async (): Promise<void> => {
  log('*** session manager listner called! at', Date.now());
  const { jwtToken } = authorizationManager;
  if (!jwtToken) return;
  sessionManager.setIsProcessing(true);
  try {
    const isValid = await isValidToken();
    sessionManager.setMaybeTimedOut(false);
    if (isValid || authorizationManager.jwtToken !== jwtToken) return;
    await (featureManager.IsVynApp ? endSession() : forgetIdentity());
  } finally {
    sessionManager.setIsProcessing(false);
  }
};

/** A refused request needn't be the end of an identity: the service is asked first. */
export const watchIdentity = (): void =>
  sessionManager.registerListner(
    () => void checkIdentity().catch(() => log('SESSION', 'the token could not be checked')),
  );
