import { loadCommunityFeed } from '../../alerts/shared/getArdenixEvents';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { clearFeedEvents } from '../shared/eventFeedReducer';

/** Loads the events anew, with the distance that the person has chosen. */
export const applyEventFilter = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!featureManager.IsArdenixApp) return;
  dispatch(clearFeedEvents());
  await dispatch(loadCommunityFeed());
};
