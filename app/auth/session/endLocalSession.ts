import { Constants } from '../../core/config/Constants';
import { ports } from '../../core/ports';
import { setupLocationTracking } from '../../core/settings/setupLocationTracking';
import { makeActionCreator } from '../../core/store/makeActionCreator';
import type { AppDispatch } from '../../core/store/types';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { LogoutApiService } from '../api/LogoutApiService';
import { deleteAccountList } from '../shared/deleteAccountList';
import { loginUser } from '../shared/loginReducer';
import { attemptEach } from './attemptEach';
import { globalSessionTimer } from './globalSessionTimer';

/** Every slice that holds something of a person starts anew on it. */
const logoutSuccess = makeActionCreator<[isLoggedIn: boolean, token: null]>(
  'LOGOUT_SUCCESS',
  'isLoggedIn',
  'token',
);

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
  ]);
