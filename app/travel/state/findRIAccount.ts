import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';

/**
 * The risk-intelligence account, under which booked trips, airports and airlines are found: empty where there is none, nothing
 * while nobody knows. When the start has not got it, it is asked for again.
 */
export const findRIAccount = (): AppThunk<Promise<string | undefined>> => async (dispatch, getState) => {
  const known = getState().profileRIReducer.accountId;
  if (known) return known;
  if (!authorizationManager.jwtToken) return undefined;
  const hasAnswered = await dispatch(getProfileRI());
  return getState().profileRIReducer.accountId || (hasAnswered ? '' : undefined);
};
