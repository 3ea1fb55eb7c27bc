import type { AppThunk } from '../../core/store/types';
import { RiskIntelligenceApiService } from '../api/RiskIntelligenceApiService';
import { getContactsError, getContactsPending, getContactsSuccess } from '../shared/panicAlertsRIReducer';
import { watchSession } from './watchSession';

/** Loads the people whom a panic alerts. */
export const getContacts = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isSameSession = watchSession();
  dispatch(getContactsPending());
  const contacts = (await RiskIntelligenceApiService.getContacts())?.data;
  if (!isSameSession()) return;
  dispatch(Array.isArray(contacts) ? getContactsSuccess(contacts) : getContactsError());
};
