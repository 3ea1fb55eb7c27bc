import { isAction, type Middleware } from 'redux';

import type { RootState } from '../../core/store/types';
import { ACTIONS_EVENT_FEED } from '../shared/eventFeedReducer';
import { addListToPolygon, selectEventDetails } from '../shared/mapReducer';
import { findOpenEvent } from '../shared/openEvent';
import { toMapFeatures } from '../shared/toMapFeatures';
import type { FeedEvent } from '../types';

const isLoadedFeed = (action: unknown): action is { type: string; payload: FeedEvent[] } =>
  isAction(action) && action.type === ACTIONS_EVENT_FEED.GET_FEED_EVENTS_SUCCESS;

const losses: readonly unknown[] = [ACTIONS_EVENT_FEED.REMOVE_FEED_EVENTS, 'DELETE_EVENTS_RI'];

/**
 * Puts a loaded list on the map, then turns it into the form that the feed keeps. Of two events with one key the
 * later one stays. Before an event goes that is open, the map notes what was last known of it.
 */
export const eventFeedMiddleware: Middleware<object, RootState> =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    if (isAction(action) && losses.includes(action.type) && getState().mapReducer.eventDetails?.list)
      dispatch(selectEventDetails(findOpenEvent(getState())));
    if (!isLoadedFeed(action)) return next(action);
    const { data, drawn } = toMapFeatures(action.payload.map((event) => ({ ...event, id: event.detailKey })));
    dispatch(addListToPolygon(data));
    return next({ ...action, payload: Object.fromEntries(drawn.map((event) => [event.id, event])) });
  };
