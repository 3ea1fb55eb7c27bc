import { joinFeatures } from '../../start/joinFeatures';
import { handleCovidData } from '../panel/weatherReducer';
import { clearFeedEvents, getFeedEventsSuccess, setFeedEventsFilteredTotal } from './eventFeedReducer';

it('counts what a filter leaves of the feed, until the feed is emptied', () => {
  const { dispatch, getState } = joinFeatures();
  dispatch(getFeedEventsSuccess([{ detailKey: 'a' }, { detailKey: 'b' }]));
  dispatch(setFeedEventsFilteredTotal(1));
  expect(getState().eventFeedReducer).toMatchObject({ feedEventsFilteredTotal: 1, feedEvents: { a: {} } });
  dispatch(clearFeedEvents());
  expect(getState().eventFeedReducer).toMatchObject({ feedEventsFilteredTotal: 0, feedEvents: {} });
});

it('holds what is known of COVID-19 for the sheet', () => {
  const { dispatch, getState } = joinFeatures();
  dispatch(handleCovidData({ name: 'Peru' }));
  expect(getState().weatherReducer).toMatchObject({ covidData: { name: 'Peru' }, showCovidDetails: false });
});
