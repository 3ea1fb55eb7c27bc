import { authorizationManager } from '../../core/network/authorizationManager';
import { ports } from '../../core/ports';
import type { AppThunk } from '../../core/store/types';

/**
 * The risk-intelligence account, under which booked trips, airports and airlines are found: empty where there is none, nothing
 * while nobody knows. When the start has not got it, it is asked for again.
 */
export const findRIAccount = (): AppThunk<Promise<string | undefined>> => async (dispatch, getState) => {
  const known = getState().profileRIReducer.accountId;
  if (known) return known;
  if (!authorizationManager.jwtToken) return undefined;
  const hasAnswered = await dispatch(ports.getProfileRI());
  return getState().profileRIReducer.accountId || (hasAnswered ? '' : undefined);
};
