import { shapeAlert } from '../shared/shapeAlert';
import type { AlertListItem } from '../types';
import {
  alertListReducer,
  extendAlertsAlerts,
  initialState,
  loadRecentAlerts,
  readAlertSuccess,
  removeAlerts,
  searchAlerts,
  updateResponseOptions,
} from './alertListReducer';

type Action = Parameters<typeof alertListReducer>[1];
const reduce = (...actions: Action[]) => actions.reduce(alertListReducer, initialState);
const idsOf = (alerts: AlertListItem[] = []) => alerts.map(({ id }) => id);

const alerts = [
  { id: 1, initiator: 'Joanna', message: 'Fire', sentOn: '2026-12-20T12:00:00', read: false },
  { id: 2, message: 'ANNEX closed', sentOn: '2026-12-20T11:00:00' },
  { id: 3, sentOn: '2026-12-20T10:00:00', read: true },
].map(shapeAlert);
const loaded = loadRecentAlerts(alerts, 'organisation');

it.each([
  ['ann', [1, 2]],
  ['Fire', [1]],
  [' ', [2]],
  ['', [1, 2, 3]],
])('searches sender and message for "%s"', (text, ids) => {
  expect(idsOf(reduce(loaded, searchAlerts(text)).filteredAlerts)).toEqual(ids);
});

/** Another service's alert with the id of the organisation's fire. */
const news = shapeAlert({ id: 1, isRIFeed: true, title: 'Travel news', sentOn: '2026-12-20T10:30:00' });

it('keeps the alerts of several services apart, though their ids are the same', () => {
  const both = reduce(loaded, loadRecentAlerts([news], 'riskIntelligence'));
  expect(idsOf(both.filteredAlerts)).toEqual([1, 2, 1, 3]);
  expect(both.unreadAlerts.map(({ message }) => message)).toEqual(['Fire']);
  expect(alertListReducer(both, readAlertSuccess(news)).unreadAlerts).toHaveLength(1);
  expect(alertListReducer(both, readAlertSuccess({ id: '1' })).unreadAlerts).toHaveLength(0);
  expect(alertListReducer(both, removeAlerts([1])).alerts).toContain(news);
  expect(idsOf(alertListReducer(both, loadRecentAlerts([], 'riskIntelligence')).alerts)).toEqual([1, 2, 3]);
});

it('has an alert that was announced until its service tells what there is', () => {
  const flood = shapeAlert({ id: 4, isPushService: true, title: 'Flood', read: false });
  const announced = reduce(loaded, extendAlertsAlerts(flood, 'community'));
  expect(idsOf(announced.unreadAlerts)).toEqual([1, 4]);
  expect(alertListReducer(announced, extendAlertsAlerts(flood, 'community'))).toBe(announced);
  expect(idsOf(alertListReducer(announced, loaded).unreadAlerts)).toEqual([1, 4]);
  expect(alertListReducer(announced, loadRecentAlerts([], 'community')).unreadAlerts).toHaveLength(1);
});

it('shows an answer in every list that holds the alert', () => {
  const responses = [{ id: 71, data: null }];
  const state = reduce(loaded, updateResponseOptions({ id: 1 }, responses));
  for (const list of [state.alerts, state.filteredAlerts, state.recentAlerts, state.unreadAlerts])
    expect(list?.[0]?.responses).toBe(responses);
});
