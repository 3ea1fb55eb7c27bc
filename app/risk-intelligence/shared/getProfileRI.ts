import { isIOS } from '../../core/config/AppConfig';
import { StorageKeys } from '../../core/config/StorageKeys';
import { learn, learnAgain } from '../../core/known/learn';
import { locationManager } from '../../core/location/locationManager';
import { setupLocationTracking } from '../../core/location/setupLocationTracking';
import { authorizationManager } from '../../core/network/authorizationManager';
import { hasAnswered } from '../../core/network/judgeReply';
import { storedFlag } from '../../core/settings/readStoredJson';
import { isHidden } from '../../core/settings/settingsReducer';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { secureStorage } from '../../platform/storage/secureStorage';
import { askStatus } from '../../safety/panic/askStatus';
import { getContacts } from '../../safety/panic/getContacts';
import { isGhostingOwed, storeGhostingSetting } from '../profile/changeGhostingLocation';
import {
  clearRIUserProfile,
  setContentKey,
  setIsUserBelongsToRI,
  setRIConfiguration,
  setRIUserProfile,
  setUserOwnConfig,
} from '../state/profileRIReducer';
import type { RIAccount } from '../types';
import { RiskIntelligenceApiService } from './RiskIntelligenceApiService';

/** Loads the panic number, the rate of the location reports and what else the account decides. */
const getAccountConfiguration =
  (accountId: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const reply = await RiskIntelligenceApiService.getAccountConfiguration(accountId);
    if (reply.fate !== 'taken') return hasAnswered(reply);
    dispatch(setRIConfiguration(reply.data));
    // Reports that have begun without knowing their rate begin anew.
    if (getState().settingsReducer.isLocationReporting) await setupLocationTracking(true);
    return true;
  };

/** Loads the key that enciphers location reports, and keeps it for those of the background. */
const getContentKey =
  (userId: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const reply = await RiskIntelligenceApiService.getRegistrationData(userId);
    if (reply.fate !== 'taken') return hasAnswered(reply);
    const { content_key: key } = reply.data;
    // The service has answered: asked every minute, it would say the same.
    if (!key) return true;
    dispatch(setContentKey(key));
    // What stands there may be another person's choice.
    await storedFlag.write(StorageKeys.SETTINGS.GHOST_LOCATION, isHidden(getState().settingsReducer));
    await keyValueStorage.set(StorageKeys.RI.ID, userId);
    await secureStorage.set(StorageKeys.RI.CONTENT_KEY, key);
    if (isIOS) await locationManager.setup();
    return true;
  };

/** Loads the person's own settings. */
const getUserSettings = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const reply = await dispatch(askStatus());
  if (reply.fate !== 'taken') return hasAnswered(reply);
  const { ghosting } = reply.data;
  dispatch(setUserOwnConfig(reply.data));
  if (ghosting !== undefined && !isGhostingOwed(getState())) await storeGhostingSetting(ghosting, dispatch);
  return true;
};

/** What hangs on a linked account. When a part doesn't come, what is known of it stays, and all is asked for again. */
const loadLinked =
  (userId: string, accountId: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const loads = [
      getAccountConfiguration(accountId),
      getContentKey(userId),
      getUserSettings(),
      getContacts(),
    ];
    const haveAnswered = await Promise.all(loads.map((load) => dispatch(load)));
    return haveAnswered.every(Boolean);
  };

const takeAccount =
  (account: RIAccount): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { id, account_id, token, linked_to_halvern } = account;
    // The loads of a linked account send this token.
    if (token) await attempt('TOKENS', () => authorizationManager.setToken(StorageKeys.RIVO_TOKEN, token));
    if (!linked_to_halvern) dispatch(clearRIUserProfile());
    dispatch(setRIUserProfile(account));
    dispatch(setIsUserBelongsToRI(linked_to_halvern));
    // After a sign-in the phone knows of the account before it has the token: what was asked meanwhile has failed.
    learnAgain();
    if (linked_to_halvern && account_id)
      await dispatch(learn('riskSettings', () => dispatch(loadLinked(id, account_id))));
  };

/**
 * Loads the person's risk-intelligence account. Never rejects: without an answer, what is known of it stays. When the service
 * has none for them any more, it goes: its number for a panic would lead nowhere.
 */
export const getProfileRI = (): AppThunk<Promise<boolean>> => (dispatch) =>
  dispatch(
    learn('riskAccount', async () => {
      const reply = await RiskIntelligenceApiService.getAccount();
      if (reply.fate === 'taken' && reply.data) await dispatch(takeAccount(reply.data));
      else if (reply.fate === 'taken') dispatch(clearRIUserProfile());
      return hasAnswered(reply);
    }),
  );
