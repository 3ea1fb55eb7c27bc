import { StorageKeys } from '../../core/config/StorageKeys';
import { readStoredJson, storedFlag } from '../../core/settings/readStoredJson';
import { currentStore } from '../../core/store/currentStore';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import {
  loginUser,
  setAuthView,
  setInitiatorSessionTimeout,
  setUsername,
  setUserType,
  userSetWorkSpace,
} from '../shared/loginReducer';
import { setVynInfo, setVynInvitationCode, setVynUserContactId } from '../state/vynReducer';
import type { InvitationCodeInfo } from '../types';

const flags = [
  [StorageKeys.IS_AUTH_VIEW, setAuthView],
  [StorageKeys.IS_SESSION_EXPIRED, setInitiatorSessionTimeout],
  [StorageKeys.IS_LOGGED_IN, loginUser],
] as const;

/** Brings the last sign-in back into the store, as far as it is stored. */
export const restoreSessionInfo = async (): Promise<void> => {
  const { dispatch } = currentStore;
  const workspace = await keyValueStorage.get(StorageKeys.CURRENTWORKSPACE);
  if (workspace) dispatch(userSetWorkSpace(workspace));
  const username = await keyValueStorage.get(StorageKeys.CURRENT_USERNAME);
  if (username) dispatch(setUsername(username));
  const loginType = await keyValueStorage.get(StorageKeys.LOGIN_TYPE);
  const userType = await keyValueStorage.get(StorageKeys.USER_TYPE);
  if (loginType) dispatch(setUserType(loginType, userType ?? loginType));
  for (const [key, action] of flags) {
    const flag = await readStoredJson<boolean>(key);
    if (flag !== undefined) dispatch(action(flag));
  }
};

/** Brings back what the last accepted invitation code said. */
export const restore_InvitationCodeInfo = async (): Promise<void> => {
  const { dispatch } = currentStore;
  const code = await keyValueStorage.get(StorageKeys.INVITATION_CODE);
  if (code) dispatch(setVynInvitationCode(code));
  const info = await readStoredJson<InvitationCodeInfo>(StorageKeys.INVITATION_CODE_INFO);
  if (info) dispatch(setVynInfo(info));
  const contactId = await keyValueStorage.get(StorageKeys.VYN_USER_CONTACT_ID);
  if (contactId) dispatch(setVynUserContactId(contactId));
};

/** Keeps the sign-in for the start that follows a restart by the application itself. */
export const saveSessionInfo = async (): Promise<void> => {
  const login = currentStore.getState().loginReducer;
  if (login.username) await keyValueStorage.set(StorageKeys.CURRENT_USERNAME, login.username);
  if (!login.workSpaceName) return;
  await keyValueStorage.set(StorageKeys.CURRENTWORKSPACE, login.workSpaceName);
  await keyValueStorage.set(StorageKeys.LOGIN_TYPE, login.loginType);
  await keyValueStorage.set(StorageKeys.USER_TYPE, login.userType);
  await storedFlag.write(StorageKeys.IS_AUTH_VIEW, login.isAuthView);
  await storedFlag.write(StorageKeys.IS_SESSION_EXPIRED, login.isSessionExpired);
  await storedFlag.write(StorageKeys.IS_LOGGED_IN, login.isLoggedIn === true);
};
