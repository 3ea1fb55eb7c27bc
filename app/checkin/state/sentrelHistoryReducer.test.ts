import type { SentrelIncident } from '../types';
import {
  loadSentrelHistoriesPending,
  loadSentrelHistoriesSuccess,
  searchIncidents,
  sentrelHistoryReducer,
} from './sentrelHistoryReducer';

const incidents = ['Fire alarm', undefined, 'Bonfire', 'Flood'].map((title, index): SentrelIncident => ({
  id: String(index),
  title,
  createdTime: '',
}));

it.each([
  ['', ['0', '1', '2', '3']],
  ['fire', ['0', '2']],
  ['FLOOD', ['3']],
])('finds the titles with "%s"', (text, ids) => {
  const found = sentrelHistoryReducer(undefined, searchIncidents(incidents, text));
  expect(found.filterResult?.map(({ id }) => id)).toEqual(ids);
  expect(sentrelHistoryReducer(found, loadSentrelHistoriesPending())).not.toHaveProperty('filterResult');
});

it('holds the page that has come last, also while the next one is loaded', () => {
  const loaded = sentrelHistoryReducer(undefined, loadSentrelHistoriesSuccess(incidents));
  expect(loaded).toMatchObject({ sentrelHistories: incidents, isLoading: false });
  const next = sentrelHistoryReducer(loaded, loadSentrelHistoriesPending());
  expect(next).toMatchObject({ sentrelHistories: incidents, isLoading: true });
});
