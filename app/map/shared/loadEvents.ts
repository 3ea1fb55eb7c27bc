import { getArdenixEvents } from '../../alerts/shared/getArdenixEvents';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { hasReports } from './knownEvents';

/** Loads what happens around the person, from every source that they have. */
export const loadEvents = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (featureManager.IsArdenixApp) await dispatch(getArdenixEvents());
  // Without the account nobody knows whether there are reports.
  if (getState().knownReducer.riskAccount?.load === 'failed') await dispatch(getProfileRI());
  if (!hasReports(getState())) return;
  const { getProximityFeed } = await import('../events/getProximityFeed');
  await dispatch(getProximityFeed());
};
