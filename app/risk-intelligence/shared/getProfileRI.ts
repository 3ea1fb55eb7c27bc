import { isIOS } from '../../core/config/AppConfig';
import { StorageKeys } from '../../core/config/StorageKeys';
import { appStateManager } from '../../core/managers/appStateManager';
import { locationManager } from '../../core/managers/locationManager';
import { authorizationManager } from '../../core/network/authorizationManager';
import { setupLocationTracking } from '../../core/settings/setupLocationTracking';
import type { AppDispatch, AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { secureStorage } from '../../platform/secureStorage';
import { RiskIntelligenceApiService } from '../api/RiskIntelligenceApiService';
import { watchSession } from '../profile/watchSession';
import type { RIAccount } from '../types';
import { storeGhostingSetting } from './changeGhostingLocation';
import {
  getContactsError,
  getContactsPending,
  getContactsSuccess,
  setPanicStatus,
} from './panicAlertsRIReducer';
import {
  clearRIUserProfile,
  setContentKey,
  setIsUserBelongsToRI,
  setRIConfiguration,
  setRIUserProfile,
  setUserOwnConfig,
} from './profileRIReducer';

/** Loads the panic number, the rate of the location reports and what else the account decides. */
const getAccountConfiguration =
  (accountId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const reply = await RiskIntelligenceApiService.getAccountConfiguration(accountId);
    if (!reply?.data || !isSameSession()) return;
    dispatch(setRIConfiguration(reply.data));
    // Reports that have begun without knowing their rate begin anew.
    if (getState().settingsReducer.isLocationReporting) await setupLocationTracking(true);
  };

/** Loads the people whom a panic alerts, and answers whether they are there. */
export const getContacts = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const isSameSession = watchSession();
  dispatch(getContactsPending());
  const contacts = (await RiskIntelligenceApiService.getContacts())?.data;
  const isLoaded = Array.isArray(contacts);
  if (isSameSession()) dispatch(isLoaded ? getContactsSuccess(contacts) : getContactsError());
  return isLoaded;
};

/** Loads the key that enciphers location reports, and keeps it for those of the background. */
const getContentKey =
  (userId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    const key = (await RiskIntelligenceApiService.getRegistrationData(userId))?.data?.content_key;
    if (!key || !isSameSession()) return;
    dispatch(setContentKey(key));
    await keyValueStorage.set(StorageKeys.RI.ID, userId);
    await secureStorage.set(StorageKeys.RI.CONTENT_KEY, key);
    if (isIOS) await locationManager.setup();
  };

/** Loads the person's own settings. Without an answer the ghosting choice on the phone stays in force. */
const getUserSettings = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isSameSession = watchSession();
  const settings = (await RiskIntelligenceApiService.getUserSettings())?.data;
  if (!settings || !isSameSession()) return;
  dispatch(setUserOwnConfig(settings));
  dispatch(setPanicStatus(Boolean(settings.panicked)));
  await storeGhostingSetting(settings.ghosting, dispatch);
};

/** One load that fails takes nothing from the others. */
const loadLinkedAccount = async (dispatch: AppDispatch, { id, account_id }: RIAccount): Promise<void> => {
  const loads = await Promise.allSettled([
    dispatch(getAccountConfiguration(account_id)),
    dispatch(getContentKey(id)),
    dispatch(getUserSettings()),
    dispatch(getContacts()),
  ]);
  const failed = loads.filter(({ status }) => status === 'rejected').length;
  if (failed) log('RI PROFILE', failed, 'loads failed');
};

const takeAccount = async (dispatch: AppDispatch, account: RIAccount): Promise<void> => {
  // The loads of a linked account send this token.
  await authorizationManager.setToken(StorageKeys.RIVO_TOKEN, account.token);
  dispatch(setRIUserProfile(account));
  dispatch(setIsUserBelongsToRI(account.linked_to_halvern));
  if (account.linked_to_halvern) await loadLinkedAccount(dispatch, account);
};

/** A moment without a network must not take the account away until the next start. */
const askAgainLater =
  (isSameSession: () => boolean): AppThunk =>
  (dispatch) => {
    const ask = async (): Promise<void> => {
      appStateManager.removeAppStateListener(ask);
      if (isSameSession()) await dispatch(getProfileRI());
    };
    appStateManager.addAppStateListener(ask);
  };

/**
 * Loads the person's risk-intelligence account. Never rejects: after a failure the person has none until the
 * application comes to the front again.
 */
export const getProfileRI = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isSameSession = watchSession();
  try {
    const account = (await RiskIntelligenceApiService.getAccount())?.data;
    if (account && isSameSession()) return await takeAccount(dispatch, account);
  } catch {
    log('RI PROFILE', 'not kept');
  }
  if (!isSameSession()) return;
  dispatch(setIsUserBelongsToRI(false));
  dispatch(clearRIUserProfile());
  dispatch(askAgainLater(isSameSession));
};
