import { loadCommunityFeed } from '../../alerts/shared/getArdenixEvents';
import { StorageKeys } from '../../core/config/StorageKeys';
import type { GeoLocationState } from '../../core/location/geoLocationReducer';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk, RootState } from '../../core/store/types';
import { Time } from '../../core/utils/dayjs';
import { getDistance } from '../../core/utils/geodesy';
import { getDistanceInKm } from '../../core/utils/getDistanceString';
import type { Coordinates } from '../../platform/location/position.types';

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
  const { places, isLoading } = state.geoLocationReducer;
  const { proximityFeedEvents } = state.eventsRIReducer;
  return !isLoading && places.length === 0 && proximityFeedEvents.some(({ distance }) => !distance);
};

/** Kilometres that the person has gone since the service has heard where they are. */
const measureWay = async ({ phone }: GeoLocationState): Promise<number> => {
  const reported = await readStoredJson<Coordinates>(StorageKeys.RI.REPORTED_PLACE);
  return phone && reported ? getDistance(phone, reported, 'km') : 0;
};

/** When a load has ended last. The first one belongs to the start, which has ways of its own. */
let loadedAt: number | undefined;

/** Loads what happens within the chosen distance, from every source that the person has. */
export const loadEvents = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (featureManager.IsArdenixApp) await dispatch(loadCommunityFeed());
  if (hasReports(getState())) {
    const { filters, measurement } = getState().settingsReducer;
    const reachKm = Number(getDistanceInKm(filters.distance, measurement));
    // The service measures from the last report. The phone leaves out what is too far from where it is now.
    const wayKm = reachKm > 0 ? Math.ceil(await measureWay(getState().geoLocationReducer)) : 0;
    const { getProximityFeed } = await import('../events/getProximityFeed');
    await dispatch(getProximityFeed(reachKm + wayKm));
  }
  loadedAt = Date.now();
};

/** The same for a screen that opens: what was loaded for the last one may have changed since, or failed. */
export const refreshEvents = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const hasStarted = loadedAt !== undefined;
  loadedAt ??= Date.now();
  const isDue = Date.now() - loadedAt > Time.minute || (hasStarted && haveEventsFailed(getState()));
  if (isDue && !isLoadingEvents(getState())) await dispatch(loadEvents());
};
