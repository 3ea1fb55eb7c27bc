import type { AlertListItem } from '../types';
import {
  alertListReducer,
  extendAlertsAlerts,
  initialState,
  loadAlertsError,
  loadRecentAlerts,
  refreshAlertsSuccess,
  searchAlerts,
  updateResponseOptions,
} from './alertListReducer';
import { shapeAlert } from './shapeAlert';

type Action = Parameters<typeof alertListReducer>[1];
const reduce = (...actions: Action[]) => actions.reduce(alertListReducer, initialState);
const idsOf = (alerts: AlertListItem[] = []) => alerts.map(({ id }) => id);

const alerts = [
  { id: 1, initiator: 'Joanna', message: 'Fire', sentOn: '2026-12-20T12:00:00', read: false },
  { id: 2, message: 'ANNEX closed', sentOn: '2026-12-20T11:00:00' },
  { id: 3, sentOn: '2026-12-20T10:00:00', read: true },
].map(shapeAlert);

it.each([
  ['ann', [1, 2]],
  ['Fire', [1]],
  [' ', [2]],
  ['', [1, 2, 3]],
])('searches sender and message for "%s"', (text, ids) => {
  const state = reduce(loadRecentAlerts(alerts), searchAlerts(text));
  expect(idsOf(state.filteredAlerts)).toEqual(ids);
});

it('counts as unread what says so', () => {
  expect(idsOf(reduce(loadRecentAlerts(alerts)).unreadAlerts)).toEqual([1]);
});

it('puts check-in requests where their time belongs, in place of the former ones', () => {
  const first = [{ id: 5, sentOn: '2026-12-20T10:30:00', isRIFeed: true }].map(shapeAlert);
  const more = [
    { id: 3, title: 'newer', sentOn: Date.parse('2026-12-20T12:30:00Z') },
    { id: 4, sentOn: '2026-12-20T11:00:00Z' },
  ].map(shapeAlert);
  const state = reduce(loadRecentAlerts(alerts), extendAlertsAlerts(first), extendAlertsAlerts(more));
  expect(idsOf(state.filteredAlerts)).toEqual([3, 1, 2, 4]);
  expect(state.recentAlerts[0]?.title).toBe('newer');
});

it('shows an answer in every list that holds the alert', () => {
  const responses = [{ id: 71, data: null }];
  const state = reduce(loadRecentAlerts(alerts), updateResponseOptions(1, responses));
  for (const list of [state.alerts, state.filteredAlerts, state.recentAlerts, state.unreadAlerts])
    expect(list?.[0]?.responses).toBe(responses);
});

it.each([refreshAlertsSuccess, loadRecentAlerts])('forgets a failure after a load that worked', (succeed) =>
  expect(reduce(loadAlertsError(500), succeed(alerts)).error).toBeUndefined(),
);
