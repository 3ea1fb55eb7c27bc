import { isAction, type Middleware } from '@reduxjs/toolkit';

import { ACTIONS_EVENT_FEED } from '../shared/eventFeedReducer';
import type { FeedEvent } from '../types';

const keyById = (events: FeedEvent[]): Record<string, FeedEvent> =>
  Object.fromEntries(events.map((event) => [event.detailKey, { ...event, id: event.detailKey }]));

const isLoadedFeed = (action: unknown): action is { type: string; payload: FeedEvent[] } =>
  isAction(action) && action.type === ACTIONS_EVENT_FEED.GET_FEED_EVENTS_SUCCESS;

/** Turns a loaded list into the form that the feed keeps: of two events with one key the later one stays. */
export const eventFeedMiddleware: Middleware = () => (next) => (action) =>
  next(isLoadedFeed(action) ? { ...action, payload: keyById(action.payload) } : action);
