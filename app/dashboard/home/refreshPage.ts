import { loadNewAlerts } from '../../alerts/shared/loadNewAlerts';
import { refreshAlerts } from '../../alerts/shared/refreshAlerts';
import type { AppThunk } from '../../core/store/types';
import { loadCheckInRequests } from './loadCheckInRequests';

/** Brings the cards up to date after a push message. */
export const refreshPage = (): AppThunk<Promise<void>> => async (dispatch) => {
  await Promise.all([dispatch(refreshAlerts()), dispatch(loadNewAlerts())]);
  await dispatch(loadCheckInRequests());
};
