import { combineReducers, configureStore } from '@reduxjs/toolkit';

import { answerRequests, type Answers } from '../../../scripts/answerRequests';
import { alertListReducer } from '../../alerts/shared/alertListReducer';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import { mapReducer } from '../../dashboard/shared/mapReducer';
import { getCheckingRequests } from './getCheckingRequests';
import { getRiEventDetail } from './getRiEventDetail';

const report = { id: 'r/1', id3: 'e1', title: 'Fire', severity: 'high', location: { n: '2.5', t: '48' } };
const sources = [{ id: 's', name: 'Press' }];

let answers: Answers;
let server: Awaited<ReturnType<typeof answerRequests>>;

const run = async (given: Answers, operation: unknown) => {
  answers = given;
  const { dispatch, getState } = configureStore({
    reducer: combineReducers({ mapReducer, alertListReducer }),
  });
  await dispatch(operation as never);
  return getState();
};

beforeAll(async () => {
  server = await answerRequests(() => answers);
  globalBaseUrls.currentRiskIntelligenceApiEnvironment = server.base;
  await authorizationManager.setToken(StorageKeys.JWT, 'signed-in');
  await authorizationManager.setToken(StorageKeys.RIVO_TOKEN, 'rivo');
});
afterAll(() => server.close());

it.each([
  ['with its sources', { '/beacon/3/events/e1': [200, { id: 'e1', sources }] }, sources],
  ['when its sources are not to be had', {}, undefined],
] satisfies [string, Answers, unknown][])(
  'selects the event of a report %s',
  async (_case, more, expected) => {
    const state = await run({ '/beacon/1/reports/r%2F1': [200, report], ...more }, getRiEventDetail('r/1'));
    const { eventDetails, polygonData } = state.mapReducer;
    expect(eventDetails).toMatchObject({ id: 'e1', centerPoint: [2.5, 48], zoomLevel: 10, isRIEvent: true });
    expect(eventDetails?.sources).toEqual(expected);
    expect(polygonData.marker.e1).toHaveProperty('properties.severityColor', '#E58218');
  },
);

it.each([
  ['refused', [500]],
  ['unreadable', [200, { id: 'r/1' }]],
] satisfies [string, Answers[string]][])('selects nothing for a report that is %s', async (_case, answer) => {
  const { mapReducer: map } = await run({ '/beacon/1/reports/r%2F1': answer }, getRiEventDetail('r/1'));
  expect(map.eventDetails).toEqual({});
});

it('adds the check-in requests of the filter to the inbox', async () => {
  const request = { type: 'notification', object: { id: 'n1', title: 'Storm', created_on: 1766224800 } };
  const path = '/beacon/1/feed?alerts=1&layers=f%261&expand=0';
  const { alertListReducer: inbox } = await run({ [path]: [200, [request]] }, getCheckingRequests('f&1'));
  expect(inbox.alerts).toMatchObject([{ id: 'n1', isRIFeed: true }]);
});
