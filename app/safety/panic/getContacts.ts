import { authorizationManager } from '../../core/network/authorizationManager';
import { dataOrNone, hasAnswered } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import { getContactsError, getContactsPending, getContactsSuccess } from './panicAlertsRIReducer';

/** Loads the people whom a panic alerts. An answer without a list says that there are none, but takes nobody away. */
export const getContacts = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const isSameSession = authorizationManager.watchSession();
  dispatch(getContactsPending());
  const reply = await RiskIntelligenceApiService.getContacts();
  if (!isSameSession()) return false;
  const known = getState().panicAlertsRIReducer.contactsList ?? [];
  const contacts = dataOrNone(reply);
  dispatch(contacts === undefined ? getContactsError() : getContactsSuccess(contacts ?? known));
  return hasAnswered(reply);
};
