import type { AppThunk } from '../store/types';
import { restoreSetting_LocationReporting } from './restoreSetting_LocationReporting';

/** The settings that need a signed-in person. */
export const restoreUsersSettings = (): AppThunk<Promise<void>> => (dispatch) =>
  restoreSetting_LocationReporting(dispatch);
