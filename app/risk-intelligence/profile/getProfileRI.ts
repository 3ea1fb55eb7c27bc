import { isIOS } from '../../core/config/AppConfig';
import { StorageKeys } from '../../core/config/StorageKeys';
import { setLoad } from '../../core/known/knownReducer';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { locationManager } from '../../core/location/locationManager';
import { setupLocationTracking } from '../../core/location/setupLocationTracking';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppDispatch, AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { Time } from '../../core/utils/dayjs';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { secureStorage } from '../../platform/storage/secureStorage';
import { RiskIntelligenceApiService } from '../shared/RiskIntelligenceApiService';
import {
  getContactsError,
  getContactsPending,
  getContactsSuccess,
  setPanicStatus,
} from '../state/panicAlertsRIReducer';
import {
  clearRIUserProfile,
  setContentKey,
  setIsUserBelongsToRI,
  setRIConfiguration,
  setRIUserProfile,
} from '../state/profileRIReducer';
import type { RIAccount } from '../types';
import { storeGhostingSetting } from './changeGhostingLocation';

/** Loads the panic number, the rate of the location reports and what else the account decides. */
const getAccountConfiguration =
  (accountId: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const reply = await RiskIntelligenceApiService.getAccountConfiguration(accountId);
    if (!reply?.data) return false;
    dispatch(setRIConfiguration(reply.data));
    // Reports that have begun without knowing their rate begin anew.
    if (getState().settingsReducer.isLocationReporting) await setupLocationTracking(true);
    return true;
  };

/** Loads the people whom a panic alerts, and returns whether they are there. */
export const getContacts = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const isSameSession = authorizationManager.watchSession();
  dispatch(getContactsPending());
  const contacts = (await RiskIntelligenceApiService.getContacts())?.data;
  const isLoaded = Array.isArray(contacts);
  if (isSameSession()) dispatch(isLoaded ? getContactsSuccess(contacts) : getContactsError());
  return isLoaded;
};

/** Loads the key that enciphers location reports, and keeps it for those of the background. */
const getContentKey =
  (userId: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const registration = (await RiskIntelligenceApiService.getRegistrationData(userId))?.data;
    const key = registration?.content_key;
    if (!key) return !!registration;
    dispatch(setContentKey(key));
    await keyValueStorage.set(StorageKeys.RI.ID, userId);
    await secureStorage.set(StorageKeys.RI.CONTENT_KEY, key);
    if (isIOS) await locationManager.setup();
    return true;
  };

/** Loads the person's own settings. Without an answer the ghosting choice on the phone stays in force. */
const getUserSettings = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const settings = (await RiskIntelligenceApiService.getUserSettings())?.data;
  if (!settings) return false;
  dispatch(setPanicStatus(Boolean(settings.panicked)));
  await storeGhostingSetting(settings.ghosting, dispatch);
  return true;
};

/** Runs once: when the person comes back to the application, or a minute later if they stay in it. */
const runAtNextChance = (work: () => Promise<void>): void => {
  const run = async (): Promise<void> => {
    clearTimeout(timer);
    appStateManager.removeAppStateListener(run);
    await attempt('RI PROFILE', work);
  };
  const timer = setTimeout(() => void run(), Time.minute);
  appStateManager.addAppStateListener(run);
};

/**
 * Runs a load, and again at each chance until it has worked: a moment without a network must not cost the person the
 * panic number or the account until the next start.
 */
const untilLoaded =
  (
    load: () => AppThunk<Promise<boolean>>,
    loadLater = (): AppThunk<Promise<void>> => untilLoaded(load),
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = authorizationManager.watchSession();
    let isLoaded = false;
    await attempt('RI PROFILE', async () => {
      isLoaded = await dispatch(load());
    });
    if (isLoaded || !isSameSession()) return;
    runAtNextChance(async () => {
      if (isSameSession()) await dispatch(loadLater());
    });
  };

const takeAccount = async (dispatch: AppDispatch, account: RIAccount): Promise<void> => {
  // The loads of a linked account send this token.
  await authorizationManager.setToken(StorageKeys.RIVO_TOKEN, account.token);
  dispatch(setRIUserProfile(account));
  dispatch(setIsUserBelongsToRI(account.linked_to_halvern));
  if (!account.linked_to_halvern) return;
  const { id, account_id } = account;
  const loads = [
    () => getAccountConfiguration(account_id),
    () => getContentKey(id),
    getUserSettings,
    getContacts,
  ];
  await Promise.all(loads.map((load) => dispatch(untilLoaded(load))));
};

const getAccount = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const isSameSession = authorizationManager.watchSession();
  dispatch(setLoad('riskAccount', 'running'));
  const account = (await RiskIntelligenceApiService.getAccount())?.data;
  const isTaken = !!account && (await attempt('RI PROFILE', () => takeAccount(dispatch, account)));
  if (!isSameSession()) return isTaken;
  dispatch(setLoad('riskAccount', isTaken ? 'done' : 'failed'));
  if (isTaken) return true;
  dispatch(setIsUserBelongsToRI(false));
  dispatch(clearRIUserProfile());
  return false;
};

/** A later try takes nothing away that somebody else has loaded meanwhile. */
const findProfileRI = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!getState().profileRIReducer.accountId) await dispatch(getProfileRI());
};

let running: { isCurrent: () => boolean; done: Promise<void> } | undefined;

/**
 * Loads the person's risk-intelligence account. Never rejects: as long as it doesn't come, the person has none.
 * Calls during a load share its result: a second load that failed would remove what the first has brought.
 */
export const getProfileRI = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!running?.isCurrent()) {
    const isCurrent = authorizationManager.watchSession();
    const own = { isCurrent, done: dispatch(untilLoaded(getAccount, findProfileRI)) };
    running = own;
    void own.done.then(() => {
      if (running === own) running = undefined;
    });
  }
  await running.done;
};
