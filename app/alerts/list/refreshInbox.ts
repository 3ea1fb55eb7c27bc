import type { AppThunk } from '../../core/store/types';
import { getCheckingRequests } from '../../risk-intelligence/shared/getCheckingRequests';
import { refreshAlerts } from '../shared/refreshAlerts';
import { refreshNewAlertsCount } from '../shared/refreshNewAlertsCount';

/** Brings the inbox up to date: alerts, count and the check-in requests of risk intelligence. */
export const refreshInbox = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(refreshAlerts());
  await dispatch(refreshNewAlertsCount());
  await dispatch(getCheckingRequests(getState().profileRIReducer.defaultFilter?.id));
};
