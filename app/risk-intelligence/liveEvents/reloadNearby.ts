import { inTurn } from '../../core/network/inTurn';
import type { AppDispatch, AppThunk, RootState } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { isWithinReach } from '../../map/shared/eventDistance';
import { loadEvents } from '../../map/shared/loadEvents';
import type { RIRealtimeEvent } from '../types';

/** One that has ended comes without its place, and may stand in the lists. */
const isNearby = (
  { eventsRIReducer, geoLocationReducer, settingsReducer }: RootState,
  { id, location }: RIRealtimeEvent,
): boolean => {
  if (!location) return eventsRIReducer.proximityFeedEvents.some((event) => event.id === id);
  const { measurement, filters } = settingsReducer;
  const limit = { measurement, measurementDistance: filters.distance };
  return isWithinReach({ latitude: location.lat, longitude: location.lon }, limit, geoLocationReducer.places);
};

const load = inTurn((dispatch: AppDispatch) => attempt('RI SOCKET', () => dispatch(loadEvents())));

/** Home and feed list what is near, and read it from another service: nobody there misses what the map shows already. */
export const reloadNearby =
  (event: RIRealtimeEvent): AppThunk =>
  (dispatch, getState) =>
    void (isNearby(getState(), event) && load(dispatch));
