import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { loadCommunityFeed } from '../state/loadCommunityFeed';
import { loadInbox } from '../state/loadInbox';
import { refreshAlertsPending, refreshAlertsSuccess } from './alertListReducer';

/** Loads the same as `loadNewAlerts`, at the person's own wish: the list shows that it is being refreshed. */
export const refreshAlerts = (): AppThunk<Promise<void>> =>
  featureManager.IsArdenixApp
    ? loadCommunityFeed()
    : loadInbox(refreshAlertsPending(true), refreshAlertsSuccess);
