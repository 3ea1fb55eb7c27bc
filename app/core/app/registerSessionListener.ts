import { navigation } from '../navigation/navigation';
import { screenNames } from '../navigation/screenNames';
import { sessionManager } from '../network/sessionManager';
import { ports } from '../ports';
import { log } from '../utils/log';

const checkSession = async (): Promise<void> => {
  log(`*** session manager listner called! at ${Date.now()}`);
  sessionManager.setIsProcessing(true);
  try {
    const isValid = await ports.isValidToken();
    if (!isValid) ports.setSessionExpiration();
    sessionManager.setMaybeTimedOut(false);
    if (!isValid) navigation.resetRootToLogin(screenNames.InvitationCode, { sessionExpired: true });
  } finally {
    sessionManager.setIsProcessing(false);
  }
};

/** The travellers' build asks the service before it takes a refused request for the end of the session. */
export const registerSessionListener = (): void =>
  sessionManager.registerListner(() => {
    checkSession().catch(() => log('SESSION', 'the token could not be checked'));
  });
