/*
 * Puts the answer on location tracking into the store, where only the text "true" counts as on,
 * then hands the answer itself to the tracking setup.
 */
import { getLocationTrackingForUser } from '../managers/getLocationTrackingForUser';
import type { AppDispatch } from '../store/types';
import { changeLocationReporting } from './settingsReducer';
import { setupLocationTracking } from './setupLocationTracking';

export const restoreSetting_LocationReporting = async (dispatch: AppDispatch): Promise<void> => {
  const answer = await getLocationTrackingForUser();
  dispatch(changeLocationReporting(answer === 'true'));
  await setupLocationTracking(answer);
};
