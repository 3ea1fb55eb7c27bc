import type { AppThunk } from '../../core/store/types';
import { getCheckingRequests } from '../../risk-intelligence/shared/getCheckingRequests';
import { refreshNewAlertsCount } from '../shared/refreshNewAlertsCount';

/** Loads the inbox for a person who has just opened it. Tells when there is something to show. */
export const openInbox =
  (onLoaded: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(refreshNewAlertsCount());
    onLoaded();
    await dispatch(getCheckingRequests(getState().profileRIReducer.defaultFilter?.id));
  };
