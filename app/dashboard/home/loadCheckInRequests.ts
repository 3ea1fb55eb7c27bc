import type { AppThunk } from '../../core/store/types';
import { getCheckingRequests } from '../../risk-intelligence/shared/getCheckingRequests';

/** Joins the check-in requests to the alerts. Every load of the alerts drops them, so they come after it. */
export const loadCheckInRequests = (): AppThunk<Promise<void>> => (dispatch, getState) =>
  dispatch(getCheckingRequests(getState().profileRIReducer.defaultFilter?.id));
