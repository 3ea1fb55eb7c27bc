import { isAction, type Middleware } from 'redux';

import { ACTIONS_EVENT_FEED } from '../shared/eventFeedReducer';
import { addListToPolygon } from '../shared/mapReducer';
import { toMapFeatures } from '../shared/toMapFeatures';
import type { FeedEvent } from '../types';

const isLoadedFeed = (action: unknown): action is { type: string; payload: FeedEvent[] } =>
  isAction(action) && action.type === ACTIONS_EVENT_FEED.GET_FEED_EVENTS_SUCCESS;

/**
 * Puts a loaded list on the map, then turns it into the form that the feed keeps. Of two events with one key the
 * later one stays.
 */
export const eventFeedMiddleware: Middleware =
  ({ dispatch }) =>
  (next) =>
  (action) => {
    if (!isLoadedFeed(action)) return next(action);
    const { data, drawn } = toMapFeatures(action.payload.map((event) => ({ ...event, id: event.detailKey })));
    dispatch(addListToPolygon(data));
    return next({ ...action, payload: Object.fromEntries(drawn.map((event) => [event.id, event])) });
  };
