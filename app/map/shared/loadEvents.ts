import { loadCommunityFeed } from '../../alerts/shared/getArdenixEvents';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk, RootState } from '../../core/store/types';
import { getDistanceInKm } from '../../core/utils/getDistanceString';

/** The organisation has subscribed to reports on what happens around its people. */
export const hasReports = ({ profileRIReducer, permissionsReducer }: RootState): boolean =>
  profileRIReducer.accountBelongsToRI && permissionsReducer.featurePermissions.RIProximityFeedOn === true;

export const isLoadingEvents = (state: RootState): boolean =>
  state.eventFeedReducer.isLoading || state.eventsRIReducer.isLoading;

export const haveEventsFailed = (state: RootState): boolean =>
  hasReports(state) ? state.eventsRIReducer.hasFeedFailed : state.eventFeedReducer.hasFailed;

/** Whether the events are all there are: before a load has ended well, none doesn't mean that nothing happens. */
export const readEventLoad = (state: RootState): 'running' | 'failed' | 'done' => {
  if (isLoadingEvents(state)) return 'running';
  if (haveEventsFailed(state)) return 'failed';
  return featureManager.IsArdenixApp && !state.eventFeedReducer.isLoaded ? 'running' : 'done';
};

/** Nobody knows where the person is: there are events from near and far. */
export const areEventsFromEverywhere = (state: RootState): boolean => {
  if (!hasReports(state)) return state.eventFeedReducer.areFromEverywhere;
  const { proximityFeedEvents } = state.eventsRIReducer;
  return state.geoLocationReducer.position === null && proximityFeedEvents.some(({ distance }) => !distance);
};

/** Loads what happens within the distance that the person has chosen, from whoever tells them of it. */
export const loadEvents = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (featureManager.IsArdenixApp) await dispatch(loadCommunityFeed());
  if (!hasReports(getState())) return;
  const { filters, measurement } = getState().settingsReducer;
  const { getProximityFeed } = await import('../events/getProximityFeed');
  await dispatch(getProximityFeed(Number(getDistanceInKm(filters.distance, measurement))));
};
