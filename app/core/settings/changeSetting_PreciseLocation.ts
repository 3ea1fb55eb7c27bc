import { Constants } from '../config/Constants';
import type { AppThunk } from '../store/types';
import { changePreciseLocation } from './settingsReducer';
import { storedFlag } from './storedFlag';

export const changeSetting_PreciseLocation =
  (isPrecise: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await storedFlag.write(Constants.SETTINGS.PRECISE_LOCATION_SHARING, isPrecise);
    dispatch(changePreciseLocation(isPrecise));
  };
