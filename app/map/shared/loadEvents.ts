import { getArdenixEvents } from '../../alerts/shared/getArdenixEvents';
import { learn } from '../../core/known/learn';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { hasReports } from './knownEvents';

/**
 * Loads the reports of the person's organisation. They count as asked for while the code for that is still on its way, so that
 * nobody asks twice.
 */
const loadReports = (): AppThunk<Promise<boolean>> => (dispatch) =>
  dispatch(
    learn('eventReports', async (isNewest) => {
      const { getProximityFeed } = await import('../events/getProximityFeed');
      return dispatch(getProximityFeed(isNewest));
    }),
  );

/** Loads what happens around the person, from every source that they have. */
export const loadEvents = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (featureManager.IsArdenixApp) await dispatch(getArdenixEvents());
  // Without the account nobody knows whether there are reports.
  if (getState().knownReducer.riskAccount?.load === 'failed') await dispatch(getProfileRI());
  if (hasReports(getState())) await dispatch(loadReports());
};
