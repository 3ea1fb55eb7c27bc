import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { shapeAlert } from '../shared/shapeAlert';
import { loadRecentAlerts } from '../state/alertListReducer';
import { readAlert } from '../state/readAlert';
import { loadAlertDetail, showAlert } from './showAlert';

let app: App;

beforeEach(async () => {
  app = await startApp();
});

const shown = () => app.getState().alertDetailReducer.alertDetail;
const reports = () => app.requests('PUT /api/notifications/A');

it.each([
  ['reports an alert read that the inbox has as unread', 'A7', 1],
  ['reports nothing for one that was read', 'A8', 0],
])('%s', async (_name, alertId, times) => {
  phone.notifications = [{ id: '1', message: '', channelId: 'a', userInfo: { notificationId: alertId } }];
  await app.dispatch(showAlert({ id: alertId }, () => true));
  expect(shown()).toMatchObject({ status: 200, data: { id: alertId } });
  // The reply's address holds the access token.
  expect(shown()).not.toHaveProperty('arguments');
  expect(await reports()).toHaveLength(times);
  expect(phone.notifications).toHaveLength(1 - times);
});

it('reports nothing when the person has left before the alert was there', async () => {
  await app.dispatch(showAlert({ id: 'A7' }, () => false));
  expect(await reports()).toEqual([]);
});

it('shows the alert that was opened last, whichever reply comes last', async () => {
  await app.reply({ method: 'GET', path: '/richdetails/A8/*', delayMs: 200 });
  await Promise.all([
    app.dispatch(loadAlertDetail({ id: 'A8' })),
    app.dispatch(loadAlertDetail({ id: 'A7' })),
  ]);
  expect(shown()?.data?.id).toBe('A7');
});

it('shows and reports an alert while the inbox is still on its way', async () => {
  app.dispatch(loadRecentAlerts([shapeAlert({ id: 'A7', read: false })], 'organisation'));
  const inbox = { method: 'GET', path: '/visible' };
  await app.reply({ ...inbox, delayMs: 60_000, times: 9 });
  const opening = app.dispatch(showAlert({ id: 'A7' }, () => true));
  await waitFor(async () => expect(await reports()).toHaveLength(1));
  expect(shown()?.data?.id).toBe('A7');
  expect(app.getState().alertListReducer.alerts).toHaveLength(1);
  await app.reply({ ...inbox, times: 0 });
  await opening;
});

it('tells a community’s service on which phone an alert was read, whoever has sent it', async () => {
  app = await startApp({ brand: 'ardenix' });
  await app.dispatch(readAlert({ id: 'A7' }));
  expect(await reports()).toEqual([]);
  expect(await app.requests('POST /api/Ardenix/status/read')).toMatchObject([
    { body: { notificationId: 'A7', scriptUUID: 'A7' } },
  ]);
});
