import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { loadCommunityFeed } from '../state/loadCommunityFeed';
import { loadInbox } from '../state/loadInbox';
import { loadAlertsPending, loadRecentAlerts } from './alertListReducer';

/** Loads the inbox, or the feed of the community brand. */
export const loadNewAlerts = (): AppThunk<Promise<void>> =>
  featureManager.IsArdenixApp ? loadCommunityFeed() : loadInbox(loadAlertsPending([]), loadRecentAlerts);
