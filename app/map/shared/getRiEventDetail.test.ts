import { startApp } from '../../../test/startApp';
import { getCheckingRequests } from '../../alerts/shared/loadNewAlerts';
import { authorizationManager } from '../../core/network/authorizationManager';
import { setRIUserProfile } from '../../risk-intelligence/state/profileRIReducer';
import type { RIAccount } from '../../risk-intelligence/types';
import { getProximityFeed } from '../events/getProximityFeed';
import { loadReportDetails } from '../events/loadReportDetails';
import { getRiEventDetail } from './getRiEventDetail';
import { findOpenEvent } from './openEvent';

const report = { id: 'r/1', id3: 'e1', title: 'Fire', severity: 'high', location: { n: '2.5', t: '48' } };
const start = async () => {
  const app = await startApp({ person: 'sam' });
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  return app;
};

it('opens the event of a report', async () => {
  const app = await start();
  await app.reply({ method: 'GET', path: '/beacon/1/reports/r%2F1', body: report });
  await app.dispatch(getRiEventDetail('r/1'));
  expect(findOpenEvent(app.getState())).toMatchObject({
    ...{ id: 'e1', centerPoint: [2.5, 48], zoomLevel: 10, isRIEvent: true, eventDescription: 'Fire' },
  });
  expect(app.getState().mapReducer.polygonData.marker.e1).toHaveProperty(
    'properties.severityColor',
    '#E58218',
  );
});

it('keeps an event open that lies farther away than those which are listed', async () => {
  const app = await start();
  await app.reply({ method: 'GET', path: '/beacon/1/reports/r%2F1', body: report });
  await app.dispatch(getRiEventDetail('r/1'));
  await app.dispatch(getProximityFeed(() => true));
  await app.dispatch(loadReportDetails('e1'));
  const open = findOpenEvent(app.getState());
  expect(open).toMatchObject({ eventDescription: 'Fire', sources: [] });
  expect(open).not.toHaveProperty('expireTimeLocal', 1);
});

it.each([
  ['refused', { status: 500 }],
  ['unreadable', { body: { id: 'r/1' } }],
])('selects nothing for a report that is %s', async (_case, answer) => {
  const app = await start();
  await app.reply({ method: 'GET', path: '/beacon/1/reports/r%2F1', ...answer });
  expect(await app.dispatch(getRiEventDetail('r/1'))).toBe(false);
  expect(app.getState().mapReducer.eventDetails).toEqual({});
});

it('adds the check-in requests of the filter to the inbox', async () => {
  const app = await start();
  const request = { type: 'notification', object: { id: 'n1', title: 'Storm', created_on: 1766224800 } };
  await app.reply({ method: 'GET', path: '/beacon/1/feed', body: [request] });
  app.dispatch(setRIUserProfile({ default_filter: { id: 'f&1' } } as RIAccount));
  await app.dispatch(getCheckingRequests());
  expect(app.getState().alertListReducer.alerts).toMatchObject([{ id: 'n1', isRIFeed: true }]);
  const [asked] = await app.requests('/feed');
  expect(asked?.query).toEqual({ alerts: '1', layers: 'f&1', expand: '0' });
});
