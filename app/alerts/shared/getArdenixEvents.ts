import { learn } from '../../core/known/learn';
import { dataOf } from '../../core/network/judgeReply';
import type { AppThunk, RootState } from '../../core/store/types';
import { readAreas } from '../../map/shared/areasOf';
import {
  getFeedEventsFailed,
  getFeedEventsPending,
  getFeedEventsSuccess,
  removeFeedEvents,
  setFeedReach,
} from '../../map/shared/eventFeedReducer';
import { removeDataToPolygon } from '../../map/shared/mapReducer';
import { communityKinds, type FeedEvent } from '../../map/types';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { areShapesNear, readNearPlaces } from '../push/notificationRange';
import type { CommunityEvent } from '../types';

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
  const placed = events.map((event) => ({ event, shapes: readAreas(event.boundaries) }));
  if (placed.every(({ shapes }) => shapes.length === 0)) return { events };
  const places = await readNearPlaces();
  if (!places) return { events, areFromEverywhere: true };
  const isArdenixEventNearUser = ({ shapes }: (typeof placed)[number]) =>
    shapes.length === 0 || areShapesNear(shapes, places, range);
  return { events: placed.filter(isArdenixEventNearUser).map(({ event }) => event) };
};

/** Puts the events in place of those that were there when the community was asked. One that has come since is newer. */
const replaceEvents =
  ({ events, areFromEverywhere = false }: Found, former: readonly FeedEvent[]): AppThunk =>
  (dispatch) => {
    const current = new Set(events.map(({ detailKey }) => detailKey));
    const gone = former
      .filter(({ alertType, detailKey }) => communityKinds.includes(alertType) && !current.has(detailKey))
      .map(({ detailKey }) => detailKey);
    if (gone.length > 0) {
      dispatch(removeFeedEvents(gone));
      dispatch(removeDataToPolygon(gone));
    }
    dispatch(setFeedReach(areFromEverywhere));
    dispatch(getFeedEventsSuccess(events));
  };

const findEvents = async (getState: () => RootState): Promise<Found | undefined> => {
  const events = dataOf(await ArdenixNotificationApiService.ardenixGetAllEvents());
  if (!events) return undefined;
  const { filters, measurement } = getState().settingsReducer;
  if (!Number(filters.distance) || !measurement) return { events };
  const found = await filterEventsNearUser(events, { measurementDistance: filters.distance, measurement });
  // The event that the person is reading, maybe opened by a message, stays for as long as the community tells of it.
  const open = events.find(({ detailKey }) => detailKey === getState().mapReducer.eventDetails?.detailKey);
  return open && !found.events.includes(open) ? { ...found, events: [...found.events, open] } : found;
};

/**
 * What the community brand has in place of an inbox: the events near the person. An answer that comes after a newer load has
 * begun is out of date: it would bring back what the new distance leaves out.
 */
export const getArdenixEvents = (): AppThunk<Promise<boolean>> => (dispatch, getState) =>
  dispatch(
    learn('communityEvents', async (isNewest) => {
      dispatch(getFeedEventsPending());
      const former = Object.values(getState().eventFeedReducer.feedEvents);
      const found = await findEvents(getState);
      if (isNewest()) dispatch(found ? replaceEvents(found, former) : getFeedEventsFailed('No answer'));
      return found !== undefined;
    }),
  );
