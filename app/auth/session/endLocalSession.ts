import { Constants } from '../../core/config/Constants';
import { authorizationManager } from '../../core/network/authorizationManager';
import { ports } from '../../core/ports';
import { readStoredJson, storedFlag } from '../../core/settings/readStoredJson';
import { setupLocationTracking } from '../../core/settings/setupLocationTracking';
import { currentStore } from '../../core/store/currentStore';
import type { AppDispatch } from '../../core/store/types';
import { attemptEach } from '../../core/utils/attempt';
import { log } from '../../core/utils/log';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { LogoutApiService } from '../api/LogoutApiService';
import { deleteAccountList } from '../shared/getAccountList';
import { loginUser } from '../shared/loginReducer';
import { logoutSuccess } from '../shared/logoutSuccess';
import type { UserDetails } from '../types';
import { globalSessionTimer } from './createTimer';

/**
 * Takes off the phone what has come for the last person: alerts that wait for an area, and the tray. What still
 * comes isn't shown, until somebody signs in.
 */
export const forgetAlerts = (): Promise<void> =>
  attemptEach('LOGOUT', [
    () => storedFlag.write(Constants.HAS_SIGNED_OUT, true),
    () => ports.clearGeofences(),
    () => ports.clearTray(),
  ]);

/**
 * A session that has expired isn't the person's wish: their alerts still wait when they sign in again. Somebody
 * else's sign-in takes them away.
 */
const forgetAlertsUnlessExpired = (): Promise<void> | undefined =>
  currentStore.getState().appReducer.isSessionExpired ? undefined : forgetAlerts();

/** Signs the person out on this phone. A step that fails keeps none of the others from running. */
export const endLocalSession = (dispatch: AppDispatch): Promise<void> =>
  attemptEach('LOGOUT', [
    () => LogoutApiService.removeAsyncCredentials(),
    deleteAccountList,
    () => keyValueStorage.remove(Constants.CHECKIN_ADDRESS),
    () => keyValueStorage.remove(Constants.CUSTOM_EMERGENCY_NUMBER),
    () => dispatch(logoutSuccess(false, null)),
    () => dispatch(loginUser(false)),
    () => setupLocationTracking(false),
    () => ports.setBadgeCount(0),
    () => globalSessionTimer.cancel(),
    forgetAlertsUnlessExpired,
  ]);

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
