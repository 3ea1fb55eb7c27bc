import type { Page } from '@playwright/test';

import { type BackEnd, byId, expect, grantLocation, holdBack, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { dashboard } from './screens/dashboard';
import { inbox } from './screens/inbox';
import { placeAtRest } from './screens/panel';
import { startSignedIn } from './screens/startSignedIn';

const alert = (id: string, hour: number, more = {}) => ({
  id,
  title: `Title of ${id}`,
  message: `Message of ${id}`,
  sentOn: `2026-12-20T${hour}:00:00Z`,
  read: true,
  ...more,
});

const requestsTo = async (backEnd: BackEnd, path: string) =>
  (await backEnd.requests()).filter((request) => request.path.includes(path));
const bodiesTo = async (backEnd: BackEnd, path: string) =>
  (await requestsTo(backEnd, path)).map(({ body }) => body);

test('the inbox joins the alerts of both services and searches them', async ({ phone, backEnd }) => {
  const { open, row, messages, shown, badge, search, nothingFound, isBold } = inbox(phone);
  await backEnd.data('alerts', [alert('fire', 10), alert('noon', 12, { read: false })]);
  await backEnd.data('communityAlerts', [{ ...alert('eleven', 11, { read: false }), workspace: 'acme' }]);
  await backEnd.data('riskNotifications', []);
  await startSignedIn(phone, backEnd, { address: 'sam@acme.test', consoleUser: 'sam' });
  await open();
  await expect.poll(shown).toEqual(['Message of noon', 'Message of eleven', 'Message of fire']);
  await expect(badge).toHaveText('2');
  expect(await isBold(messages.nth(0))).toBe(true);
  expect(await isBold(messages.nth(2))).toBe(false);
  await expect(row('noon')).toHaveAccessibleName(/^New Alert .*Message of noon$/);
  await expect(row('fire')).not.toHaveAccessibleName(/New Alert/);

  await search.fill('OF FI');
  await expect.poll(shown).toEqual(['Message of fire']);
  await search.fill('nowhere');
  await expect(nothingFound).toHaveText('No results found');
  await byId(phone, 'btnAlertSearchBarClear').click();
  await expect(messages).toHaveCount(3);
});

test('who reads an alert comes back to the same place of the inbox, and to the same search', async ({
  phone,
  backEnd,
}) => {
  const { open, list, row, messages, search } = inbox(phone);
  const { back } = alertScreen(phone);
  const hours = Array.from({ length: 14 }, (_, place) => 10 + place);
  await backEnd.data(
    'alerts',
    hours.map((hour) => alert(`${hour} o’clock`, hour)),
  );
  await startSignedIn(phone, backEnd);
  await open();
  await list.hover();
  await phone.mouse.wheel(0, 500);
  const old = row('Message of 14 o’clock');
  const { y } = await placeAtRest(old);
  await old.click();
  await back.click();
  expect((await placeAtRest(old)).y).toBeCloseTo(y, 0);

  await search.fill('of 1');
  await expect(messages).toHaveCount(10);
  await old.click();
  await back.click();
  await expect(search).toHaveValue('of 1');
  await expect(messages).toHaveCount(10);
  await byId(phone, 'imgBottomNavHome').click();
  await open();
  await expect(search).toHaveValue('');
});

test('alerts that arrive one upon the other are all in the open inbox', async ({ phone, backEnd }) => {
  const { open, row } = inbox(phone);
  await startSignedIn(phone, backEnd);
  await open();
  await expect(row('Meet at gate 4')).toBeVisible();
  for (const message of [
    'Fire in hall 1',
    'Fire in hall 2',
    'Leave by the north door',
    'The north door is shut',
  ])
    await backEnd.send({ title: 'Fire', message });
  await expect(row('The north door is shut')).toBeVisible();
  await expect(row('Fire in hall 1')).toBeVisible();
});

test('pulling down brings new alerts and loses none when the service fails', async ({ phone, backEnd }) => {
  const { open, shown, refreshing, pullDown } = inbox(phone);
  await backEnd.data('alerts', [alert('ten', 10)]);
  await startSignedIn(phone, backEnd);
  await open();
  await expect.poll(shown).toEqual(['Message of ten']);

  await backEnd.data('alerts', [alert('ten', 10), alert('noon', 12)]);
  await pullDown();
  await expect.poll(shown).toEqual(['Message of noon', 'Message of ten']);

  await backEnd.reply({ method: 'GET', path: '/visible', status: 500, times: 2 });
  const letGo = await holdBack(phone, '**/visible');
  await pullDown();
  await expect(refreshing).toBeVisible();
  letGo();
  await expect(refreshing).toBeHidden();
  await expect.poll(shown).toEqual(['Message of noon', 'Message of ten']);
});

test('an alert with odd fields keeps none of the others from the person', async ({ phone, backEnd }) => {
  const odd = {
    id: 'odd',
    title: null,
    message: 7,
    initiatorInitials: null,
    initiator: null,
    sentOn: 'soon',
  };
  const body = [alert('ten', 10), odd, { id: null }, null];
  await backEnd.reply({ method: 'GET', path: '/visible', body, times: 9 });
  await startSignedIn(phone, backEnd);
  await inbox(phone).open();
  await expect.poll(inbox(phone).shown).toEqual(['Message of ten', '7']);
});

test('only a load that has succeeded finds the inbox empty', async ({ phone, backEnd }) => {
  const { empty, failure, tryAgain, open } = inbox(phone);
  await backEnd.data('alerts', []);
  await backEnd.reply({ method: 'GET', path: '/visible', status: 500, times: 2 });
  await startSignedIn(phone, backEnd);
  await expect(failure).toBeVisible();
  await open();
  await expect(failure).toBeVisible();
  await expect(empty).toBeHidden();
  await tryAgain.click();
  await expect(empty).toBeVisible();
});

test('alerts are selected and deleted', async ({ phone, backEnd }) => {
  const { open, row, messages, checkboxes, editButton, selected, deleteButton, empty } = inbox(phone);
  await backEnd.data('alerts', [alert('ten', 10), alert('noon', 12)]);
  await startSignedIn(phone, backEnd);
  await open();
  await editButton.click();
  await checkboxes.first().click();
  await messages.nth(1).click();
  await expect(selected).toHaveText('2 Selected');
  await expect(byId(phone, 'imgBottomNavInbox')).toBeHidden();
  const confirm = phone.getByText('CONFIRM', { exact: true });
  await backEnd.reply({ method: 'POST', path: '/hide', status: 500 });
  await deleteButton.click();
  await confirm.click();
  await expect(phone.getByText('An error has occurred. Please try again.')).toBeVisible();
  await expect(selected).toHaveText('2 Selected');
  await deleteButton.click();
  await expect(phone.getByText('You are about to delete 2 alerts from your inbox.')).toBeVisible();
  await confirm.click();
  await expect(empty).toHaveText('YOUR INBOX IS EMPTY');
  await expect(byId(phone, 'imgBottomNavInbox')).toBeVisible();
  await expect(selected).toHaveText('0 Selected');
  await expect.poll(async () => (await bodiesTo(backEnd, '/hide')).at(-1)).toEqual(['noon', 'ten']);
  await editButton.click();
  await expect(row('ten')).toHaveCount(0);
});

test('alerts that were deleted though the reply was lost are neither selected nor called a failure', async ({
  phone,
  backEnd,
}) => {
  const { open, row, checkboxes, editButton, selected, deleteButton } = inbox(phone);
  await backEnd.data('alerts', [alert('ten', 10), alert('noon', 12)]);
  await startSignedIn(phone, backEnd);
  await open();
  await editButton.click();
  await checkboxes.first().click();
  await backEnd.reply({ method: 'POST', path: '/hide', isDone: true, drop: true });
  await deleteButton.click();
  await phone.getByText('CONFIRM', { exact: true }).click();
  await expect(row('noon')).toHaveCount(0);
  await expect(selected).toHaveText('0 Selected');
  await expect(deleteButton).toBeHidden();
  await expect(phone.getByText('An error has occurred. Please try again.')).toBeHidden();
});

const tray = (phone: Page) => phone.evaluate(() => window.phone.notifications.map(({ message }) => message));

test('a pushed alert opens from the tray, with the application closed, too', async ({ phone, backEnd }) => {
  await startSignedIn(phone, backEnd);
  await phone.evaluate(() => window.phone.setAppState('background'));
  await backEnd.push({ pushPayload: { notificationId: 'A7', message: 'Leave the building' } });
  await expect.poll(() => tray(phone)).toEqual(['Leave the building']);
  await expect.poll(() => requestsTo(backEnd, '/notifications/status')).toHaveLength(1);
  const [report] = await bodiesTo(backEnd, '/notifications/status');
  expect(report).toMatchObject({ appId: '1201', mobiletype: 'Android', notificationIds: ['A7'] });

  await phone.evaluate(() => window.phone.startByNotification(0));
  await expect(byId(phone, 'HeaderTitleWithSubtitle')).toHaveText('Fire drill');
  await expect.poll(() => requestsTo(backEnd, '/A7/read')).toHaveLength(1);
  await byId(phone, 'btnAlertDetailBack').click();
  await expect(byId(phone, 'HeaderTitleWithSubtitle')).toBeHidden();
});

test('reading an alert takes its notification out of the tray', async ({ phone, backEnd }) => {
  const { open, row } = inbox(phone);
  await startSignedIn(phone, backEnd);
  await open();
  await backEnd.push({ pushPayload: { notificationId: 'A10', message: 'Hail is coming' } });
  await backEnd.push({ pushPayload: { notificationId: 'A9', message: 'No water' } });
  await expect.poll(() => tray(phone)).toHaveLength(2);
  await row('Hail and gusts').click();
  await expect.poll(() => tray(phone)).toEqual(['No water']);
});

test('a geofenced alert waits until the person comes into its area', async ({ phone, backEnd, context }) => {
  await grantLocation(context);
  await context.setGeolocation({ latitude: 10, longitude: 10 });
  await startSignedIn(phone, backEnd);
  const square = 'POLYGON ((0 0, 1000 0, 1000 1000, 0 1000, 0 0))';
  const payload = { notificationId: 'A10', message: 'Only here', isGeofence: true, shapes: square };
  await backEnd.push({ pushPayload: payload });
  await expect.poll(() => phone.evaluate(() => localStorage.getItem('geofences'))).toContain('Only here');
  expect(await tray(phone)).toEqual([]);
  await context.setGeolocation({ latitude: 0.005, longitude: 0.005 });
  await expect.poll(() => tray(phone)).toEqual(['Only here']);
  await expect.poll(() => bodiesTo(backEnd, '/unhide')).toEqual([['A10']]);
});

test('a new push token is registered for the person signed in', async ({ phone, backEnd }) => {
  await startSignedIn(phone, backEnd);
  const token = await phone.evaluate(() => window.phone.renewPushToken());
  await expect
    .poll(async () => (await requestsTo(backEnd, '/push/registerToken')).at(-1)?.body)
    .toEqual({ AppId: '1201', DeviceToken: token, AppType: 'Android', Locale: 'en_US' });
});

const asSam = { address: 'sam@acme.test', consoleUser: 'sam' };
const evacuation = `Leave the building by the north stairs, do not use the lifts. ${'Go to the assembly point. '.repeat(4)}At the school.`;

test('all is clear only when every service has answered', async ({ phone, backEnd }) => {
  const { noAlerts, newAlertTitle } = dashboard(phone);
  const { failure, tryAgain } = inbox(phone);
  await backEnd.data('alerts', []);
  await backEnd.data('riskNotifications', []);
  const flood = { ...alert('flood', 12, { read: false }), workspace: 'acme' };
  await backEnd.data('communityAlerts', [flood]);
  await phone.route('**/receivedAlerts', (route) => route.fulfill({ status: 503, body: '{}' }));
  await startSignedIn(phone, backEnd, asSam);
  await expect(failure).toBeVisible();
  await expect(noAlerts).toBeHidden();
  await phone.unrouteAll();
  await tryAgain.click();
  await expect(newAlertTitle).toHaveText('Title of flood');
});

test('a community’s alert is on home at once, and read to its end without an identity', async ({
  phone,
  backEnd,
}) => {
  const { newAlert, newAlertTitle, noAlerts } = dashboard(phone);
  const { message, back } = alertScreen(phone);
  await backEnd.data('alerts', []);
  await startSignedIn(phone, backEnd);
  await expect(noAlerts).toBeVisible();
  await backEnd.send({ source: 'community', title: 'Fire', message: evacuation });
  await expect(newAlertTitle).toHaveText('Fire');
  await expect.poll(() => tray(phone)).toEqual([`${evacuation.slice(0, 100)}...`]);
  await newAlert.click();
  await expect(message).toContainText('At the school.');
  await expect(phone.getByRole('button', { name: 'SIGN IN' })).toBeVisible();
  await expect.poll(() => tray(phone)).toEqual([]);
  await back.click();
  await expect(noAlerts).toBeVisible();
});

test('a report that fails late opens over nothing that the person has gone on to', async ({
  phone,
  backEnd,
}) => {
  const report = { id: 'r', title: 'Fire in Soho', created_on: 1, location: { n: '51.5', t: '-0.1' } };
  const { list, row, open } = inbox(phone);
  await backEnd.reply({
    method: 'GET',
    path: '/beacon/1/feed',
    body: [{ type: 'report', object: report }],
    times: 99,
  });
  await backEnd.reply({ method: 'GET', path: '/reports/r', status: 404, times: 9 });
  await startSignedIn(phone, backEnd, asSam);
  await open();
  const letGo = await holdBack(phone, '**/reports/r');
  await row('Fire in Soho').click();
  await expect(list).toBeHidden();
  await byId(phone, 'imgBottomNavHome').click();
  const failed = phone.waitForResponse('**/reports/r');
  letGo();
  await failed;
  // Nothing tells that nothing opens.
  await phone.waitForTimeout(1000);
  await expect(alertScreen(phone).title).toBeHidden();
  await expect(byId(phone, 'conSOSSlider')).toBeVisible();
});

test('where alerts open on the map, a question can be answered there, and a text be read', async ({
  phone,
  backEnd,
}) => {
  const { replyButton, pickReply, message } = alertScreen(phone);
  const features = ['IS_MAP_ALERT_DETAILS_ON'];
  await backEnd.data('alerts', []);
  await backEnd.data('riskNotifications', []);
  await startSignedIn(phone, backEnd, { ...asSam, features });
  await backEnd.send({ source: 'riskIntelligence', title: 'Explosion', message: 'Are you safe?' });
  await expect(dashboard(phone).newAlertTitle).toHaveText('Explosion');
  await dashboard(phone).newAlert.click();
  await expect(replyButton).toBeVisible();
  await pickReply(0);
  await expect.poll(() => requestsTo(backEnd, '/users/_myself')).not.toHaveLength(0);
  await expect(byId(phone, 'txtReplyRequired')).toBeHidden();

  await backEnd.reply({ method: 'GET', path: '/richdetails/*', status: 503, times: 9 });
  await backEnd.send({ title: 'Gas leak', message: 'Open no windows.' });
  await expect.poll(() => tray(phone)).toContain('Open no windows.');
  await phone.evaluate(() => window.phone.tapNotification(0));
  await expect(message).toContainText('Open no windows.');
});
