import { expectNews } from '../../core/known/knownReducer';
import { inTurn } from '../../core/network/inTurn';
import type { AppDispatch, AppThunk, RootState } from '../../core/store/types';
import { untilState } from '../../core/store/untilState';
import { attempt } from '../../core/utils/attempt';
import { isWithinReach } from '../../map/shared/eventDistance';
import { loadEvents } from '../../map/shared/loadEvents';
import type { RIMapEvent, RIRealtimeEvent } from '../types';

const isNear = (
  { geoLocationReducer, settingsReducer: { measurement, filters } }: RootState,
  event: Pick<RIMapEvent, 'latitude' | 'longitude'>,
): boolean =>
  isWithinReach(event, { measurement, measurementDistance: filters.distance }, geoLocationReducer.places);

const isLoading = ({ knownReducer }: RootState): boolean => knownReducer.eventReports?.load === 'running';

/**
 * Where it is now, or was: one that has ended comes without its place. If nobody knows that, a load that is under way may
 * bring it back.
 */
const isNearby = (state: RootState, { id, location }: RIRealtimeEvent): boolean => {
  const { events } = state.eventsRIReducer;
  const known = events[id];
  const places = [
    location && { latitude: location.lat, longitude: location.lon },
    known && 'latitude' in known ? known : undefined,
  ];
  return places.some(Boolean) ? places.some((place) => place && isNear(state, place)) : isLoading(state);
};

const load = inTurn((dispatch: AppDispatch) => attempt('RI SOCKET', () => dispatch(loadEvents())));

/**
 * Home and feed list what is near, and read it from another service: nobody there misses what the map shows already. To be
 * called before the change is applied.
 */
export const reloadNearby =
  (event: RIRealtimeEvent): AppThunk =>
  (dispatch, getState) => {
    if (!isNearby(getState(), event)) return;
    // That nothing happens near the person no longer holds.
    dispatch(expectNews('eventReports'));
    void load(dispatch);
  };

/**
 * Loads what is near after a new connection, too, once its events are in the store: while there was no connection, some
 * may have begun, and others that are still listed may have ended.
 */
export const reloadMissed = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // What is being loaded may be as old as what is listed.
  await untilState((state) => !isLoading(state));
  const { events, proximityFeedEvents } = getState().eventsRIReducer;
  const live = Object.values(events).flatMap((event) => ('isRIEvent' in event ? [event] : []));
  const isLive = new Set(live.map(({ id }) => id));
  const isListed = new Set(proximityFeedEvents.map(({ id }) => id));
  const hasBegun = live.some((event) => !isListed.has(event.id) && isNear(getState(), event));
  const hasEnded = proximityFeedEvents.some(({ id }) => !isLive.has(id));
  if (hasBegun || hasEnded) await load(dispatch);
};
