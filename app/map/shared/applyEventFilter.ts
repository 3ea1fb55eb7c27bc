import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { clearFeedEvents } from './eventFeedReducer';
import { loadEvents } from './loadEvents';
import { removeDataToPolygon } from './mapReducer';

/** Loads the events anew, with the distance that the person has chosen. */
export const applyEventFilter = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (featureManager.IsArdenixApp) {
    // A marker without its event would not react to a tap.
    dispatch(removeDataToPolygon(Object.keys(getState().eventFeedReducer.feedEvents)));
    dispatch(clearFeedEvents());
  }
  await dispatch(loadEvents());
};
