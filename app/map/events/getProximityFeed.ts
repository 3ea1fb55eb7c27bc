import { StorageKeys } from '../../core/config/StorageKeys';
import type { GeoLocationState } from '../../core/location/geoLocationReducer';
import { dataOf } from '../../core/network/judgeReply';
import { readStoredJson } from '../../core/settings/readStoredJson';
import type { AppThunk, RootState } from '../../core/store/types';
import { getDistance } from '../../core/utils/geodesy';
import { getDistanceInKm } from '../../core/utils/getDistanceString';
import type { Coordinates } from '../../platform/location/position.types';
import { chooseService } from '../../risk-intelligence/shared/chooseService';
import {
  addProximityFeedToEvent,
  deleteEventRI,
  getProximityFeedEvents,
  listFeedOnly,
  setEventsLoader,
} from '../../risk-intelligence/shared/eventsRIReducer';
import type { RIFeedMapEvent } from '../../risk-intelligence/types';
import { getEventDistance } from '../shared/eventDistance';
import { mostReports } from '../shared/knownEvents';
import { addListToPolygon } from '../shared/mapReducer';
import { RIEventToDefaultEvent, RIEventToDefaultEventToMap } from './mappers';

/** Kilometres. Over a longer way the service may measure otherwise than the phone, by more than the chosen distance. */
const longestWay = 300;
const leeway = 1.05;

const everywhere = 0;

/**
 * The radius to ask for. The service measures from where the person has last reported to be; the phone leaves out what is too
 * far from where they are now. Unless that report is known to come from around here, everything is asked for.
 */
const findRadius = async ({ settingsReducer, geoLocationReducer }: RootState): Promise<number> => {
  const { filters, measurement } = settingsReducer;
  const { places } = geoLocationReducer;
  const reachKm = Number(getDistanceInKm(filters.distance, measurement));
  const reported = await readStoredJson<Coordinates>(StorageKeys.RI.REPORTED_PLACE);
  if (reachKm === everywhere || !reported || places.length === 0) return everywhere;
  const wayKm = Math.max(...places.map((place) => getDistance(place, reported, 'km')));
  return wayKm < longestWay ? reachKm + Math.ceil(wayKm * leeway) : everywhere;
};

/** Too many for the phone: the nearest ones stay. They keep their order. */
const chooseNearest = (
  events: readonly RIFeedMapEvent[],
  places: readonly Coordinates[],
): readonly RIFeedMapEvent[] => {
  if (events.length <= mostReports) return events;
  const measured = events.map((event) => ({ event, distance: getEventDistance(event, places) ?? 0 }));
  measured.sort((one, other) => one.distance - other.distance);
  const nearest = new Set(measured.slice(0, mostReports).map(({ event }) => event));
  return events.filter((event) => nearest.has(event));
};

/** Most people whose phone isn't found are still where they were. Others have come a long way. */
const chooseShown = (
  events: readonly RIFeedMapEvent[],
  { places, phone, isLost }: GeoLocationState,
): readonly RIFeedMapEvent[] => {
  if (!isLost) return chooseNearest(events, places);
  const shown = new Set([...chooseNearest(events, phone ? [phone] : []), ...events.slice(0, mostReports)]);
  return events.filter((event) => shown.has(event));
};

/** Newest first; nothing without an answer. */
const fetchReports = async (radiusKm: number): Promise<RIFeedMapEvent[] | undefined> => {
  const service = await chooseService();
  const layers = dataOf(await service.getLayers());
  const ids = layers?.map(({ id }) => id).join(',');
  const reports = ids === undefined ? undefined : dataOf(await service.getProximityFeed(ids, radiusKm));
  return reports
    ?.map(RIEventToDefaultEvent)
    .sort((one, other) => Number(other.issueTimeLocal ?? 0) - Number(one.issueTimeLocal ?? 0))
    .map(RIEventToDefaultEventToMap);
};

/**
 * Puts the events on the map in place of those of the load before. An open one that no load has listed stays: a notification
 * has led to it, from beyond the person's distance.
 */
const show =
  (reports: readonly RIFeedMapEvent[]): AppThunk =>
  (dispatch, getState) => {
    const { eventsRIReducer, geoLocationReducer, mapReducer } = getState();
    const events = chooseShown(reports, geoLocationReducer);
    const listed = new Set([...eventsRIReducer.proximityFeedEvents, ...events].map(({ id }) => id));
    Object.keys(listFeedOnly(eventsRIReducer))
      .filter((id) => listed.has(id) || id !== mapReducer.eventDetails?.detailKey)
      .forEach((id) => dispatch(deleteEventRI({ id })));
    const live = getState().eventsRIReducer.events;
    // The real-time service keeps its events on the map itself.
    const others = events.filter(({ id }) => !Object.hasOwn(live, id));
    dispatch(addListToPolygon({ marker: Object.fromEntries(others.map((event) => [event.id, event])) }));
    dispatch(getProximityFeedEvents([...events]));
    others.forEach((event) => dispatch(addProximityFeedToEvent(event)));
  };

/** Loads the reports around the person, and returns whether there was an answer. Without one the former reports stay. */
export const getProximityFeed =
  (isNewest: () => boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    dispatch(setEventsLoader(true));
    const events = await fetchReports(await findRadius(getState()));
    dispatch(setEventsLoader(false));
    // The answer to an older distance would bring back what the new one leaves out.
    if (events && isNewest()) dispatch(show(events));
    return events !== undefined;
  };
