import { Constants } from '../../core/config/Constants';
import { authorizationManager } from '../../core/network/authorizationManager';
import { changeSetting_AllowCommunityBasedEvents } from '../../core/settings/changeSettings';
import { isCommunityEventOn } from '../../core/settings/isCommunityEventOn';
import { readStoredJson, storedFlag } from '../../core/settings/readStoredJson';
import { toggleSessionExpiration } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';
import { log } from '../../core/utils/log';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { LogoutApiService } from '../api/LogoutApiService';
import { forgetAlerts } from '../session/endLocalSession';
import { setGlobalSessionTimeout } from '../session/setGlobalSessionTimeout';
import type { LoginAccount, UserDetails } from '../types';
import { checkPermissions } from './checkPermissions';

/** After an expired session the same person finds their waiting alerts again, another one finds nothing. */
const makeRoomFor = async ({ id }: UserDetails): Promise<void> => {
  const last = await readStoredJson<UserDetails>(Constants.USER_DETAILS);
  if (last?.id !== id) await forgetAlerts();
};

const keep = async (account: LoginAccount): Promise<void> => {
  await authorizationManager.setToken(Constants.ACCESS_TOKEN, String(account.access_token));
  await authorizationManager.setToken(Constants.REFRESH_TOKEN, String(account.refresh_token));
  await keyValueStorage.set(Constants.LOGIN_TOKEN_EXPIRY, String(account.expires_in));
  await keyValueStorage.set(Constants.USER_DETAILS, JSON.stringify(account.profile));
  await storedFlag.write(Constants.IS_LOGGED_IN, true);
  await storedFlag.write(Constants.HAS_SIGNED_OUT, false);
};

/** Makes an account the signed-in one. Answers false when the phone can't keep it: then nobody is signed in. */
export const storeLoginData = async (account: LoginAccount): Promise<boolean> => {
  const { profile } = account;
  try {
    await makeRoomFor(profile);
    await keep(account);
    const isOn = await isCommunityEventOn(profile.id);
    await currentStore.dispatch(changeSetting_AllowCommunityBasedEvents(isOn));
    await checkPermissions(profile);
    log('LOGIN SERVICE -> TIMER SERVICE', profile.sessionTimeout);
    setGlobalSessionTimeout(profile.sessionTimeout);
    currentStore.dispatch(toggleSessionExpiration(false));
    return true;
  } catch (error) {
    log('LOGIN', 'the account could not be stored:', error instanceof Error ? error.name : 'unknown');
    await LogoutApiService.removeAsyncCredentials();
    return false;
  }
};
