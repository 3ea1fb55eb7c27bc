import { inTurn } from '../../core/network/inTurn';
import type { AppDispatch, AppThunk, RootState } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { isWithinReach } from '../../map/shared/eventDistance';
import { loadEvents } from '../../map/shared/loadEvents';
import type { RIRealtimeEvent } from '../types';

/**
 * Where it is now, or was: one that has ended comes without its place. If nobody knows that, a load that is under way may
 * bring it back.
 */
const isNearby = (
  { eventsRIReducer, geoLocationReducer, settingsReducer }: RootState,
  { id, location }: RIRealtimeEvent,
): boolean => {
  const { measurement, filters } = settingsReducer;
  const limit = { measurement, measurementDistance: filters.distance };
  const known = eventsRIReducer.events[id];
  const places = [
    location && { latitude: location.lat, longitude: location.lon },
    known && 'latitude' in known ? known : undefined,
  ];
  if (!places.some(Boolean)) return eventsRIReducer.isLoading;
  return places.some((place) => place && isWithinReach(place, limit, geoLocationReducer.places));
};

const load = inTurn((dispatch: AppDispatch) => attempt('RI SOCKET', () => dispatch(loadEvents())));

/**
 * Home and feed list what is near, and read it from another service: nobody there misses what the map shows already. To be
 * called before the change is applied.
 */
export const reloadNearby =
  (event: RIRealtimeEvent): AppThunk =>
  (dispatch, getState) =>
    void (isNearby(getState(), event) && load(dispatch));

/** The same after a new connection: something may have begun while there was none. */
export const reloadMissing =
  (events: readonly RIRealtimeEvent[]): AppThunk =>
  (dispatch, getState) => {
    const { isLoading, proximityFeedEvents } = getState().eventsRIReducer;
    const listed = new Set(proximityFeedEvents.map(({ id }) => id));
    const isMissing = (event: RIRealtimeEvent) => !listed.has(event.id) && isNearby(getState(), event);
    if (!isLoading && events.some(isMissing)) void load(dispatch);
  };
