import type { AppThunk } from '../../core/store/types';
import { getFeedEventsPending } from '../../dashboard/shared/eventFeedReducer';
import { getArdenixEvents } from '../shared/getArdenixEvents';

/** What the community brand has in place of an inbox: the events near the person. */
export const loadCommunityFeed = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { filters, measurement } = getState().settingsReducer;
  dispatch(getFeedEventsPending());
  await dispatch(getArdenixEvents(filters.distance, measurement));
};
