import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { onPushEventComplete } from '../../core/store/appReducer';
import { closeGenericError } from '../../core/store/modalActions';
import type { AppThunk } from '../../core/store/types';
import type { LngLat } from '../../core/utils/geodesy';
import { areShapesNear, readRangeCircles } from '../../core/utils/notificationRange';
import {
  getFeedEventsFailed,
  getFeedEventsPending,
  getFeedEventsSuccess,
  removeFeedEvents,
  setFeedReach,
} from '../../map/shared/eventFeedReducer';
import { removeDataToPolygon } from '../../map/shared/mapReducer';
import { AlertTypes } from '../../map/types';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import type { CommunityEvent } from '../types';

const getShapes = ({ boundaries }: CommunityEvent): LngLat[][] =>
  boundaries
    .flatMap(({ shapes }) => shapes)
    .map(({ coordinates }) => coordinates.map(({ latitude, longitude }): LngLat => [longitude, latitude]))
    .filter((shape) => shape.length > 0);

interface Found {
  events: CommunityEvent[];
  /** Nobody knows where the person is: these are the events of everywhere. */
  areFromEverywhere?: boolean;
}

/** The events within a distance of the person, and those that have no area. Without their position: all. */
const filterEventsNearUser = async (
  events: CommunityEvent[],
  range: { measurementDistance: string; measurement: string },
): Promise<Found> => {
  const placed = events.map((event) => ({ event, shapes: getShapes(event) }));
  if (placed.every(({ shapes }) => shapes.length === 0)) return { events };
  const circles = await readRangeCircles(range);
  if (circles.length === 0) return { events, areFromEverywhere: true };
  const isArdenixEventNearUser = ({ shapes }: (typeof placed)[number]) =>
    shapes.length === 0 || areShapesNear(shapes, circles);
  return { events: placed.filter(isArdenixEventNearUser).map(({ event }) => event) };
};

const communityKinds: readonly (string | undefined)[] = [
  AlertTypes.ArdenixEmergency,
  AlertTypes.ArdenixGeneral,
];

/** Puts the events in place of those that the community has told before. */
const replaceEvents =
  ({ events, areFromEverywhere = false }: Found): AppThunk =>
  (dispatch, getState) => {
    const current = new Set(events.map(({ detailKey }) => detailKey));
    const gone = Object.values(getState().eventFeedReducer.feedEvents)
      .filter(({ alertType, detailKey }) => communityKinds.includes(alertType) && !current.has(detailKey))
      .map(({ detailKey }) => detailKey);
    if (gone.length > 0) {
      dispatch(removeFeedEvents(gone));
      dispatch(removeDataToPolygon(gone));
    }
    dispatch(setFeedReach(areFromEverywhere));
    dispatch(getFeedEventsSuccess(events));
    dispatch(onPushEventComplete(false));
  };

const fetchArdenixEvents =
  (distance?: string, measurement?: string): AppThunk<Promise<Found | { error: unknown }>> =>
  async (_dispatch, getState) => {
    const reply = await ArdenixNotificationApiService.ardenixGetAllEvents();
    if (!reply) throw new Error('The alert service did not answer');
    if (reply.status !== HttpStatusCode.SUCCESS) return { error: reply.status };
    const events = reply.data ?? [];
    if (!distance || !measurement) return { events };
    const found = await filterEventsNearUser(events, { measurementDistance: distance, measurement });
    // One that the person is reading, maybe opened by a message, is there for as long as the community tells of it.
    const open = events.find(({ detailKey }) => detailKey === getState().mapReducer.eventDetails?.detailKey);
    return open && !found.events.includes(open) ? { ...found, events: [...found.events, open] } : found;
  };

const patienceMs = 20_000;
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
    // Nobody looks at a spinner for longer than a while. What comes later is shown all the same.
    const timer = setTimeout(() => {
      if (number === loads) dispatch(getFeedEventsFailed('It takes too long'));
    }, patienceMs);
    const outcome = await dispatch(fetchArdenixEvents(distance, measurement)).catch((error: unknown) => ({
      error,
    }));
    clearTimeout(timer);
    if (number !== loads) return;
    if ('events' in outcome) return void dispatch(replaceEvents(outcome));
    if (outcome.error === HttpStatusCode.NO_NETWORK_CONNECTION) dispatch(closeGenericError());
    dispatch(getFeedEventsFailed(outcome.error));
  };

/** What the community brand has in place of an inbox: the events near the person. */
export const loadCommunityFeed = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { filters, measurement } = getState().settingsReducer;
  dispatch(getFeedEventsPending());
  await dispatch(getArdenixEvents(filters.distance, measurement));
};
