import { Constants } from '../../core/config/Constants';
import { ports } from '../../core/ports';
import { setupLocationTracking } from '../../core/settings/setupLocationTracking';
import { currentStore } from '../../core/store/currentStore';
import type { AppDispatch } from '../../core/store/types';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { LogoutApiService } from '../api/LogoutApiService';
import { deleteAccountList } from '../shared/deleteAccountList';
import { loginUser } from '../shared/loginReducer';
import { logoutSuccess } from '../shared/logoutSuccess';
import { attemptEach } from './attemptEach';
import { forgetAlerts } from './forgetAlerts';
import { globalSessionTimer } from './globalSessionTimer';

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
