import { syncUserIdsForLocationTracking } from '../managers/syncUserIdsForLocationTracking';
import type { AppThunk } from '../store/types';
import { changeLocationReporting } from './settingsReducer';
import { setupLocationTracking } from './setupLocationTracking';

export const changeSetting_LocationReporting =
  (allow: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(changeLocationReporting(allow));
    await syncUserIdsForLocationTracking(allow);
    await setupLocationTracking(allow);
  };
