import { Constants } from '../../core/config/Constants';
import { storedFlag } from '../../core/settings/storedFlag';
import { currentStore } from '../../core/store/currentStore';
import { keyValueStorage } from '../../platform/keyValueStorage';

/** Keeps the sign-in for the start that follows a restart by the application itself. */
export const saveSessionInfo = async (): Promise<void> => {
  const login = currentStore.getState().loginReducer;
  if (login.username) await keyValueStorage.set(Constants.CURRENT_USERNAME, login.username);
  if (!login.workSpaceName) return;
  await keyValueStorage.set(Constants.CURRENTWORKSPACE, login.workSpaceName);
  await keyValueStorage.set(Constants.LOGIN_TYPE, login.loginType);
  await keyValueStorage.set(Constants.USER_TYPE, login.userType);
  await storedFlag.write(Constants.IS_AUTH_VIEW, login.isAuthView);
  await storedFlag.write(Constants.IS_SESSION_EXPIRED, login.isSessionExpired);
  await storedFlag.write(Constants.IS_LOGGED_IN, login.isLoggedIn === true);
};
