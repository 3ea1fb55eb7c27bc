import { combineReducers, configureStore } from '@reduxjs/toolkit';

import { eventFeedReducer, getFeedEventsFailed, getFeedEventsSuccess } from '../shared/eventFeedReducer';
import { mapReducer, selectEventDetails } from '../shared/mapReducer';
import { eventFeedMiddleware } from './eventFeedMiddleware';

const createStore = () =>
  configureStore({
    reducer: combineReducers({ eventFeedReducer, mapReducer }),
    middleware: (defaults) => defaults().concat(eventFeedMiddleware),
  });

it('joins loads by event: the later state of an event stays, a failure takes nothing', () => {
  const { dispatch, getState } = createStore();
  dispatch(getFeedEventsSuccess([{ detailKey: 'a' }, { detailKey: 'b', title: 'first' }]));
  dispatch(getFeedEventsSuccess([{ detailKey: 'b', title: 'second' }]));
  dispatch(getFeedEventsFailed(500));
  expect(getState().eventFeedReducer.feedEvents).toEqual({
    a: { id: 'a', detailKey: 'a' },
    b: { id: 'b', detailKey: 'b', title: 'second' },
  });
});

it('puts a loaded event on the map, where it can be selected', () => {
  const { dispatch, getState } = createStore();
  const storm = { detailKey: 'a', severity: 'Severe', phenomena: 'SV', latitude: 1, longitude: 2 };
  dispatch(getFeedEventsSuccess([storm]));
  dispatch(selectEventDetails(getState().eventFeedReducer.feedEvents.a ?? null));
  expect(getState().mapReducer.polygonData.marker.a).toHaveProperty('properties.isSelected', true);
});
