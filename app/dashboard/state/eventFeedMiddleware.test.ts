import { configureStore } from '@reduxjs/toolkit';

import { eventFeedReducer, getFeedEventsFailed, getFeedEventsSuccess } from '../shared/eventFeedReducer';
import { eventFeedMiddleware } from './eventFeedMiddleware';

it('joins loads by event: the later state of an event stays, a failure takes nothing', () => {
  const { dispatch, getState } = configureStore({
    reducer: eventFeedReducer,
    middleware: (defaults) => defaults().concat(eventFeedMiddleware),
  });
  dispatch(getFeedEventsSuccess([{ detailKey: 'a' }, { detailKey: 'b', title: 'first' }]));
  dispatch(getFeedEventsSuccess([{ detailKey: 'b', title: 'second' }]));
  dispatch(getFeedEventsFailed(500));
  expect(getState().feedEvents).toEqual({
    a: { id: 'a', detailKey: 'a' },
    b: { id: 'b', detailKey: 'b', title: 'second' },
  });
});
