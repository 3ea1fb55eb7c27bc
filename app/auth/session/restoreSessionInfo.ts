import { Constants } from '../../core/config/Constants';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { currentStore } from '../../core/store/currentStore';
import { keyValueStorage } from '../../platform/keyValueStorage';
import {
  loginUser,
  setAuthView,
  setInitiatorSessionTimeout,
  setUsername,
  setUserType,
  userSetWorkSpace,
} from '../shared/loginReducer';

const flags = [
  [Constants.IS_AUTH_VIEW, setAuthView],
  [Constants.IS_SESSION_EXPIRED, setInitiatorSessionTimeout],
  [Constants.IS_LOGGED_IN, loginUser],
] as const;

/** Brings the last sign-in back into the store, as far as it is stored. */
export const restoreSessionInfo = async (): Promise<void> => {
  const { dispatch } = currentStore;
  const workspace = await keyValueStorage.get(Constants.CURRENTWORKSPACE);
  if (workspace) dispatch(userSetWorkSpace(workspace));
  const username = await keyValueStorage.get(Constants.CURRENT_USERNAME);
  if (username) dispatch(setUsername(username));
  const loginType = await keyValueStorage.get(Constants.LOGIN_TYPE);
  const userType = await keyValueStorage.get(Constants.USER_TYPE);
  if (loginType) dispatch(setUserType(loginType, userType ?? loginType));
  for (const [key, action] of flags) {
    const flag = await readStoredJson<boolean>(key);
    if (flag !== undefined) dispatch(action(flag));
  }
};
