import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppDispatch, AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { RiskIntelligenceApiService } from '../api/RiskIntelligenceApiService';
import { getAccountConfiguration } from '../profile/getAccountConfiguration';
import { getContacts } from '../profile/getContacts';
import { getContentKey } from '../profile/getContentKey';
import { getUserSettings } from '../profile/getUserSettings';
import { watchSession } from '../profile/watchSession';
import type { RIAccount } from '../types';
import { clearRIUserProfile, setIsUserBelongsToRI, setRIUserProfile } from './profileRIReducer';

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

/** Loads the person's risk-intelligence account. Never rejects: after a failure the person has none. */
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
};
