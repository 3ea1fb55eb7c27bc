import { Constants } from '../config/Constants';
import type { AppThunk } from '../store/types';
import { changeAllowLocationBasedAlerts } from './settingsReducer';
import { storedFlag } from './storedFlag';

export const changeSetting_AllowLocationBasedAlerts =
  (allow: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await storedFlag.write(Constants.SETTINGS.ALLOW_LOCATION_BASED_ALERTS, allow);
    dispatch(changeAllowLocationBasedAlerts(allow));
  };
