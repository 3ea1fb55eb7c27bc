import { joinFeatures } from '../../start/joinFeatures';
import { getFeedEventsFailed, getFeedEventsSuccess } from '../shared/eventFeedReducer';
import { selectEventDetails } from '../shared/mapReducer';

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

it('puts a loaded event on the map, where it can be selected', () => {
  const { dispatch, getState } = joinFeatures();
  const storm = { detailKey: 'a', severity: 'Severe', phenomena: 'SV', latitude: 1, longitude: 2 };
  dispatch(getFeedEventsSuccess([storm]));
  dispatch(selectEventDetails(getState().eventFeedReducer.feedEvents.a ?? null));
  expect(getState().mapReducer.polygonData.marker.a).toHaveProperty('properties.isSelected', true);
});
