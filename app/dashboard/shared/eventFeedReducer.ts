/*
 * Holds the feed events, keyed, with a loading flag and the total left after filtering. A load
 * starts with the pending action, which raises `isLoading`, and ends with success or failure,
 * which both lower it. Loaded events add to those already held until the slice is cleared.
 */
import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { FeedEvent } from '../types';

export interface EventFeedState {
  feedEvents: Record<string, FeedEvent>;
  isLoading: boolean;
  feedEventsFilteredTotal: number;
}

const initialState: EventFeedState = { feedEvents: {}, isLoading: false, feedEventsFilteredTotal: 0 };

export const ACTIONS_EVENT_FEED = {
  GET_FEED_EVENTS_PENDING: 'GET_FEED_EVENTS_PENDING',
  GET_FEED_EVENTS_SUCCESS: 'GET_FEED_EVENTS_SUCCESS',
  GET_FEED_EVENTS_FAILED: 'GET_FEED_EVENTS_FAILED',
  SET_FEED_EVENTS_FILTERED_TOTAL: 'SET_FEED_EVENTS_FILTERED_TOTAL',
  CLEAR_FEED_EVENTS: 'CLEAR_FEED_EVENTS',
} as const;

export const getFeedEventsPending = makeActionCreator(ACTIONS_EVENT_FEED.GET_FEED_EVENTS_PENDING);
/** Takes the loaded list; on its way to the slice a middleware keys it by event. */
export const getFeedEventsSuccess = makeActionCreator<[events: FeedEvent[]]>(
  ACTIONS_EVENT_FEED.GET_FEED_EVENTS_SUCCESS,
  'payload',
);
/**
 * Carries the error for others to read; this slice keeps nothing of it.
 */
export const getFeedEventsFailed = makeActionCreator<[error: unknown]>(
  ACTIONS_EVENT_FEED.GET_FEED_EVENTS_FAILED,
  'error',
);
export const setFeedEventsFilteredTotal = makeActionCreator<[total: number]>(
  ACTIONS_EVENT_FEED.SET_FEED_EVENTS_FILTERED_TOTAL,
  'payload',
);
export const clearFeedEvents = makeActionCreator(ACTIONS_EVENT_FEED.CLEAR_FEED_EVENTS);

const into = payloadInto<EventFeedState>();

export const eventFeedReducer = createReducer(initialState, {
  [ACTIONS_EVENT_FEED.GET_FEED_EVENTS_PENDING]: (state) => ({ ...state, isLoading: true }),
  // Expects the keyed record, not the list that the creator takes. A loaded event replaces the one
  // under the same key, and events missing from the payload stay.
  [ACTIONS_EVENT_FEED.GET_FEED_EVENTS_SUCCESS]: (
    state,
    { payload }: { payload: Record<string, FeedEvent> },
  ) => ({ ...state, feedEvents: { ...state.feedEvents, ...payload }, isLoading: false }),
  [ACTIONS_EVENT_FEED.GET_FEED_EVENTS_FAILED]: (state) => ({ ...state, isLoading: false }),
  [ACTIONS_EVENT_FEED.SET_FEED_EVENTS_FILTERED_TOTAL]: into('feedEventsFilteredTotal'),
  // Resets the loading flag and the total too.
  [ACTIONS_EVENT_FEED.CLEAR_FEED_EVENTS]: () => initialState,
});
