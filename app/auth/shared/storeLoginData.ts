import { tellNewSession } from '../../alerts/shared/PushService';
import { toasts } from '../../components/toast/toasts';
import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import { keptFacts } from '../../core/known/keptFacts';
import { authorizationManager } from '../../core/network/authorizationManager';
import { ports } from '../../core/ports';
import { forgetSent, openSent, resumeSent } from '../../core/sent/sent';
import { isCommunityEventOn } from '../../core/settings/isCommunityEventOn';
import { readAccountId, readStoredJson, storedFlag } from '../../core/settings/readStoredJson';
import { changeSetting_AllowCommunityBasedEvents } from '../../core/settings/settingsService';
import { toggleSessionExpiration } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { log, logFault } from '../../core/utils/log';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { secureStorage } from '../../platform/storage/secureStorage';
import { LogoutApiService } from '../api/LogoutApiService';
import { checkPermissions } from '../session/checkPermissions';
import { withdrawSignOut } from '../session/reportSignOuts';
import { setGlobalSessionTimeout } from '../session/sessionTimers';
import { setAccountsCount } from '../state/selectAccountReducer';
import type { LoginAccount, UserDetails } from '../types';
import { loginUser, setUserType } from './loginReducer';
import { forgetLastAccount, logoutSuccess } from './logout';

/** The accounts of the last sign-in, each with its tokens; null when there are none. */
export const getAccountList = async (): Promise<LoginAccount[] | null> =>
  (await readStoredJson<LoginAccount[]>(StorageKeys.ACCOUNT_LIST, secureStorage)) ?? null;

export const keepAccountList = (accounts: readonly LoginAccount[]): Promise<void> =>
  secureStorage.set(StorageKeys.ACCOUNT_LIST, JSON.stringify(accounts));

export const deleteAccountList = (): Promise<void> => secureStorage.remove(StorageKeys.ACCOUNT_LIST);

/** A start that finds the person signed in hasn't counted the accounts yet. */
export const loadAccountsCount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().selectAccountReducer.count === undefined)
    dispatch(setAccountsCount((await getAccountList())?.length ?? 0));
};

/**
 * After an expired session the same person finds their waiting alerts again, another one finds nothing. What was sent
 * or begun stays with its account, as long as that is one of the same person: all accounts of a sign-in are.
 */
const makeRoomFor = async ({ id }: UserDetails): Promise<void> => {
  if ((await readAccountId()) !== id) {
    // "SOS Alert Sent" over the home of another account would speak of an alarm that it hasn't raised.
    toasts.current.set(undefined);
    await forgetLastAccount();
  }
  const own = [id, ...((await getAccountList()) ?? []).map(({ profile }) => profile.id)];
  const isStrange = ({ accountId }: { accountId: string }): boolean => !own.includes(accountId);
  await currentStore.dispatch(forgetSent(isStrange));
  await ports.forgetDraft(isStrange);
  await withdrawSignOut(id);
};

const keep = async (account: LoginAccount): Promise<void> => {
  await authorizationManager.setToken(StorageKeys.ACCESS_TOKEN, String(account.access_token));
  await authorizationManager.setToken(StorageKeys.REFRESH_TOKEN, String(account.refresh_token));
  await keyValueStorage.set(StorageKeys.LOGIN_TOKEN_EXPIRY, String(account.expires_in));
  await keyValueStorage.set(StorageKeys.USER_DETAILS, JSON.stringify(account.profile));
  await storedFlag.write(StorageKeys.IS_LOGGED_IN, true);
  await storedFlag.write(StorageKeys.HAS_SIGNED_OUT, false);
};

/** Makes an account the signed-in one. Returns false when the phone can't keep it: then nobody is signed in. */
export const storeLoginData = async (account: LoginAccount): Promise<boolean> => {
  const { profile } = account;
  try {
    await makeRoomFor(profile);
    await keep(account);
    await attempt('LOGIN: what is known', () => keptFacts.restore(profile.id));
    currentStore.dispatch(openSent(profile.id));
    void currentStore.dispatch(resumeSent());
    void attempt('LOGIN: phone', tellNewSession);
    void attempt('LOGIN: SOS timer', () => ports.restoreTimer());
    const isOn = await isCommunityEventOn(profile.id);
    await currentStore.dispatch(changeSetting_AllowCommunityBasedEvents(isOn));
    await checkPermissions(profile);
    log('LOGIN SERVICE -> TIMER SERVICE', profile.sessionTimeout);
    setGlobalSessionTimeout(profile.sessionTimeout);
    currentStore.dispatch(toggleSessionExpiration(false));
    return true;
  } catch (error) {
    logFault('LOGIN the account could not be stored', error);
    await LogoutApiService.removeAsyncCredentials();
    return false;
  }
};

/** Signs the person in with one account, as a sender or to receive alerts. Returns whether it worked. */
export const enterAccount =
  (
    account: LoginAccount,
    type: typeof Constants.INITIATOR | typeof Constants.RECIPIENT,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    dispatch(setUserType(type, type));
    await keyValueStorage.set(StorageKeys.LOGIN_TYPE, type);
    await keyValueStorage.set(StorageKeys.USER_TYPE, type);
    if (!(await storeLoginData(account))) return false;
    dispatch(loginUser(true));
    return true;
  };

/**
 * Goes on with another account of the same sign-in; the service isn't asked. Alerts of the organisation that the
 * person leaves must not show up in the other one, so the slices start anew and late replies to the former account
 * are dropped.
 */
export const switchAccount =
  (account: LoginAccount): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    await authorizationManager.clearAll();
    dispatch(logoutSuccess(false, null));
    return dispatch(enterAccount(account, Constants.RECIPIENT));
  };
