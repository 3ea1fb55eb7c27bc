import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { onPushEventComplete } from '../../core/store/appReducer';
import type { AppAction } from '../../core/store/createReducer';
import { closeGenericError } from '../../core/store/modalActions';
import type { AppThunk } from '../../core/store/types';
import { isAreaNear, type LngLat } from '../../core/utils/geodesy';
import { readRangeCircle } from '../../core/utils/notificationRange';
import {
  ACTIONS_EVENT_FEED,
  getFeedEventsFailed,
  getFeedEventsPending,
  getFeedEventsSuccess,
} from '../../map/shared/eventFeedReducer';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import type { CommunityEvent } from '../types';

const getShapes = ({ boundaries }: CommunityEvent): LngLat[][] =>
  boundaries
    .flatMap(({ shapes }) => shapes)
    .map(({ coordinates }) => coordinates.map(({ latitude, longitude }): LngLat => [longitude, latitude]))
    .filter((shape) => shape.length > 0);

/** The events within a distance of the person, and those that have no area. */
const filterEventsNearUser = async (
  events: CommunityEvent[],
  measurementDistance: string,
  measurement: string,
): Promise<CommunityEvent[]> => {
  const placed = events.map((event) => ({ event, shapes: getShapes(event) }));
  if (placed.every(({ shapes }) => shapes.length === 0)) return events;
  const circle = await readRangeCircle({ measurementDistance, measurement });
  const isNear = (shapes: LngLat[][]) => circle && shapes.some((shape) => isAreaNear(shape, circle));
  return placed.filter(({ shapes }) => shapes.length === 0 || isNear(shapes)).map(({ event }) => event);
};

const fetchArdenixEvents = async (distance?: string, measurement?: string): Promise<AppAction> => {
  const reply = await ArdenixNotificationApiService.ardenixGetAllEvents();
  if (!reply) throw new Error('The alert service did not answer');
  if (reply.status !== HttpStatusCode.SUCCESS) return getFeedEventsFailed(reply.status);
  const events = reply.data ?? [];
  const hasFilter = Boolean(distance && measurement);
  return getFeedEventsSuccess(
    hasFilter ? await filterEventsNearUser(events, distance ?? '', measurement ?? '') : events,
  );
};

let loads = 0;

/**
 * Loads the community's events into the feed; with a distance and its unit, those near the person. An answer that comes
 * after a newer load has begun is out of date: it would bring back what the new distance leaves out.
 */
const getArdenixEvents =
  (distance?: string, measurement?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    loads += 1;
    const number = loads;
    const outcome = await fetchArdenixEvents(distance, measurement).catch(getFeedEventsFailed);
    if (number !== loads) return;
    if (outcome.error === HttpStatusCode.NO_NETWORK_CONNECTION) dispatch(closeGenericError());
    dispatch(outcome);
    if (outcome.type === ACTIONS_EVENT_FEED.GET_FEED_EVENTS_SUCCESS) dispatch(onPushEventComplete(false));
  };

/** What the community brand has in place of an inbox: the events near the person. */
export const loadCommunityFeed = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { filters, measurement } = getState().settingsReducer;
  dispatch(getFeedEventsPending());
  await dispatch(getArdenixEvents(filters.distance, measurement));
};
