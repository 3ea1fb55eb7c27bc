import { Constants } from '../../core/config/Constants';
import { authorizationManager } from '../../core/network/authorizationManager';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { log } from '../../core/utils/log';
import { LogoutApiService } from '../api/LogoutApiService';
import type { UserDetails } from '../types';

/** The service wants a name for the phone, also for one that never got a token for its messages. */
const unknown = 'unknown';

/**
 * Starts the request that ends the session at the service. By the time that this answers, the request has taken
 * the token along that is about to be removed; `whenAnswered` comes later, or never without a network.
 */
export const tellServiceOfLogout = async (): Promise<{ whenAnswered: Promise<void> }> => {
  const nobody = { whenAnswered: Promise.resolve() };
  try {
    const profile = await readStoredJson<UserDetails>(Constants.USER_DETAILS);
    const { accessToken, deviceToken } = authorizationManager;
    if (!accessToken) return nobody;
    const answer = LogoutApiService.logOut(deviceToken ?? unknown, profile?.id ?? unknown);
    return { whenAnswered: answer.catch(() => undefined) };
  } catch {
    log('LOGOUT', 'the service could not be told');
    return nobody;
  }
};
