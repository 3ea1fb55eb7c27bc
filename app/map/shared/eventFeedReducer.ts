import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { FeedEvent } from '../types';

export interface EventFeedState {
  feedEvents: Record<string, FeedEvent>;
  isLoading: boolean;
  /** How many of them a filter leaves. */
  feedEventsFilteredTotal: number;
  /** Nobody knew where the person is: the events are those of everywhere. */
  areFromEverywhere: boolean;
}

const initialState: EventFeedState = {
  feedEvents: {},
  isLoading: false,
  feedEventsFilteredTotal: 0,
  areFromEverywhere: false,
};

export const ACTIONS_EVENT_FEED = {
  GET_FEED_EVENTS_PENDING: 'GET_FEED_EVENTS_PENDING',
  GET_FEED_EVENTS_SUCCESS: 'GET_FEED_EVENTS_SUCCESS',
  GET_FEED_EVENTS_FAILED: 'GET_FEED_EVENTS_FAILED',
  REMOVE_FEED_EVENTS: 'REMOVE_FEED_EVENTS',
  SET_FEED_REACH: 'SET_FEED_REACH',
  SET_FEED_EVENTS_FILTERED_TOTAL: 'SET_FEED_EVENTS_FILTERED_TOTAL',
  CLEAR_FEED_EVENTS: 'CLEAR_FEED_EVENTS',
} as const;

export interface EventFeedActions {
  GET_FEED_EVENTS_PENDING: object;
  GET_FEED_EVENTS_SUCCESS: { payload: FeedEvent[] };
  GET_FEED_EVENTS_FAILED: { error: unknown };
  REMOVE_FEED_EVENTS: { payload: string[] };
  SET_FEED_REACH: { payload: boolean };
  SET_FEED_EVENTS_FILTERED_TOTAL: { payload: number };
  CLEAR_FEED_EVENTS: object;
}

const action = makeActionCreator<EventFeedActions>();

export const getFeedEventsPending = action(ACTIONS_EVENT_FEED.GET_FEED_EVENTS_PENDING);
/** Takes the loaded list; on its way to the slice a middleware keys it by event. */
export const getFeedEventsSuccess = action(ACTIONS_EVENT_FEED.GET_FEED_EVENTS_SUCCESS, 'payload');
export const getFeedEventsFailed = action(ACTIONS_EVENT_FEED.GET_FEED_EVENTS_FAILED, 'error');
/** Takes the keys of events that are no longer told of. */
export const removeFeedEvents = action(ACTIONS_EVENT_FEED.REMOVE_FEED_EVENTS, 'payload');
/** True: the events are those of everywhere. */
export const setFeedReach = action(ACTIONS_EVENT_FEED.SET_FEED_REACH, 'payload');
export const setFeedEventsFilteredTotal = action(
  ACTIONS_EVENT_FEED.SET_FEED_EVENTS_FILTERED_TOTAL,
  'payload',
);
export const clearFeedEvents = action(ACTIONS_EVENT_FEED.CLEAR_FEED_EVENTS);

/** What arrives: a middleware has keyed the list. */
type Arriving = Omit<EventFeedActions, 'GET_FEED_EVENTS_SUCCESS'> & {
  GET_FEED_EVENTS_SUCCESS: { payload: EventFeedState['feedEvents'] };
};

const into = payloadInto<EventFeedState>();

export const eventFeedReducer = createReducer<EventFeedState, Arriving>(initialState)({
  [ACTIONS_EVENT_FEED.GET_FEED_EVENTS_PENDING]: (state) => ({ ...state, isLoading: true }),
  [ACTIONS_EVENT_FEED.GET_FEED_EVENTS_SUCCESS]: (state, { payload }) => ({
    ...state,
    feedEvents: { ...state.feedEvents, ...payload },
    isLoading: false,
  }),
  [ACTIONS_EVENT_FEED.GET_FEED_EVENTS_FAILED]: (state) => ({ ...state, isLoading: false }),
  [ACTIONS_EVENT_FEED.REMOVE_FEED_EVENTS]: (state, { payload }) => {
    const gone = new Set(payload);
    const feedEvents = Object.fromEntries(Object.entries(state.feedEvents).filter(([key]) => !gone.has(key)));
    return { ...state, feedEvents };
  },
  [ACTIONS_EVENT_FEED.SET_FEED_REACH]: into('areFromEverywhere'),
  [ACTIONS_EVENT_FEED.SET_FEED_EVENTS_FILTERED_TOTAL]: into('feedEventsFilteredTotal'),
  [ACTIONS_EVENT_FEED.CLEAR_FEED_EVENTS]: () => initialState,
});
