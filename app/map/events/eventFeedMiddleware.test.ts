import { joinFeatures } from '../../start/joinFeatures';
import { getFeedEventsFailed, getFeedEventsSuccess } from '../shared/eventFeedReducer';

it('joins loads by event: the later state of an event stays, a failure takes nothing', () => {
  const { dispatch, getState } = joinFeatures();
  dispatch(getFeedEventsSuccess([{ detailKey: 'a' }, { detailKey: 'b', title: 'first' }]));
  dispatch(getFeedEventsSuccess([{ detailKey: 'b', title: 'second' }]));
  dispatch(getFeedEventsFailed(500));
  expect(getState().eventFeedReducer.feedEvents).toEqual({
    a: { id: 'a', detailKey: 'a' },
    b: { id: 'b', detailKey: 'b', title: 'second' },
  });
});

it('puts a loaded event on the map', () => {
  const { dispatch, getState } = joinFeatures();
  const storm = { detailKey: 'a', severity: 'Severe', phenomena: 'SV', latitude: 1, longitude: 2 };
  dispatch(getFeedEventsSuccess([storm]));
  expect(getState().mapReducer.polygonData.marker.a).toHaveProperty('properties.severity', 'high');
});
