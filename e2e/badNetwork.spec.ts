import type { Page } from '@playwright/test';

import { type BackEnd, byId, expect, grantLocation, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { dashboard } from './screens/dashboard';
import { inbox } from './screens/inbox';
import { offline } from './screens/offline';
import { sos } from './screens/safety';
import { settings } from './screens/settings';
import { signIn } from './screens/signIn';
import { startSignedIn } from './screens/startSignedIn';

const tray = (phone: Page) => phone.evaluate(() => window.phone.notifications.map(({ message }) => message));
const stored = (phone: Page, key: string) => phone.evaluate((name) => localStorage.getItem(name), key);
const requestsTo = async (backEnd: BackEnd, path: string) =>
  (await backEnd.requests()).filter((request) => request.path.includes(path));

const push = async (phone: Page, backEnd: BackEnd, payload: { notificationId: string; message: string }) => {
  await backEnd.push({ pushPayload: payload });
  await expect.poll(() => tray(phone)).toContain(payload.message);
};

/** What a push message sets off is done: the phone asks nothing more. */
const untilQuiet = async (backEnd: BackEnd): Promise<void> => {
  let known = -1;
  const hasNothingNew = async () => {
    const { length } = await backEnd.requests();
    const isSame = length === known;
    known = length;
    return isSame;
  };
  await expect.poll(hasNothingNew, { intervals: [700] }).toBe(true);
};

test('an alert opens while everything else takes half a minute', async ({ phone, backEnd }) => {
  await startSignedIn(phone, backEnd);
  await push(phone, backEnd, { notificationId: 'A7', message: 'Leave the building' });
  for (const path of ['/permissions/sidebar', '/api/profile', '/notifications/visible'])
    await backEnd.reply({ method: 'GET', path, delayMs: 30_000, times: 20 });
  await phone.evaluate(() => window.phone.startByNotification(0));
  await expect(alertScreen(phone).message).toContainText('Meet at gate 4');
  await expect(alertScreen(phone).title).toHaveText('Fire drill');
});

test('the text of an alert can be read though the service fails, and the rest comes at the next try', async ({
  phone,
  backEnd,
}) => {
  const { open, row } = inbox(phone);
  const { back, message, senderName, replyButton } = alertScreen(phone);
  await startSignedIn(phone, backEnd);
  await open();
  for (const failure of [{ status: 500 }, { status: 420 }, { drop: true }, { body: '<html>Wi-Fi</html>' }]) {
    await backEnd.reply({ method: 'GET', path: '/richdetails/A10/*', ...failure });
    await row('Hail and gusts').click();
    await expect(byId(phone, 'errorMessage')).toHaveText('Replies and files could not be loaded.');
    await expect(message).toContainText('Hail and gusts');
    await expect(senderName).toHaveText('Sam Ortiz');
    await expect(replyButton).toBeHidden();
    await byId(phone, 'btnLoadAgain').click();
    await expect(replyButton).toBeVisible();
    await back.click();
  }
  await backEnd.reply({ method: 'GET', path: '/richdetails/A10/*', status: 404 });
  await row('Hail and gusts').click();
  await expect(byId(phone, 'errorMessage')).toHaveText('This Alert is no longer available.');
  await expect(byId(phone, 'btnLoadAgain')).toBeHidden();
});

test('alerts can be read without a network, and answered as soon as there is one', async ({
  phone,
  backEnd,
  context,
}) => {
  const { title, message, replyButton, back } = alertScreen(phone);
  const { banner, title: offlineTitle, back: leaveOffline } = offline(phone);
  await startSignedIn(phone, backEnd);
  await inbox(phone).open();
  await untilQuiet(backEnd);
  await backEnd.data('alerts', [{ id: 'flood', title: 'Flood in the basement', message: 'Go upstairs' }]);
  await backEnd.reply({ method: 'GET', path: '/visible', status: 500, times: 9 });
  await push(phone, backEnd, { notificationId: 'flood', message: 'Go upstairs' });
  // A phone has the code of its screens. A browser has it once it has shown one.
  await inbox(phone).row('A solvent was spilled').click();
  await back.click();
  await context.setOffline(true);
  await expect(banner).toBeVisible();
  await inbox(phone).row('Hail and gusts').click();
  await expect(title).toContainText('Severe thunderstorm');
  await expect(message).toContainText('open roof deck');
  await expect(replyButton).toBeHidden();
  await back.click();
  await byId(phone, 'imgBottomNavHome').click();
  await byId(phone, 'imgBottomNavInbox').click();
  await expect(offlineTitle).toBeVisible();
  await phone.evaluate(() => window.phone.tapNotification(0));
  await expect(message).toHaveText('Go upstairs');

  await byId(phone, 'imgBottomNavInbox').click();
  await expect(offlineTitle).toBeVisible();
  await leaveOffline.click();
  await expect(message).toHaveText('Go upstairs');
  await context.setOffline(false);
  await expect(title).toHaveText('Flood in the basement');
});

const signInAgain = async (phone: Page) => {
  const screen = signIn(phone);
  await screen.enterWorkspace('acme');
  await screen.email.fill('ann@acme.test');
  await screen.sendCode();
  await screen.enterCode();
};

test('a notification tapped after the session has expired opens when its person signs in', async ({
  phone,
  backEnd,
}) => {
  const { ok, dialogTitle } = signIn(phone);
  const { title, message, back } = alertScreen(phone);
  await startSignedIn(phone, backEnd);
  await backEnd.expire();
  // The report of the delivery finds out.
  await backEnd.push({
    alert: {
      AlertDetailId: 'C1',
      AlertType: 'ArdenixEmergency',
      Title: 'Fire',
      Message: 'Leave the building',
    },
  });
  await ok.click();
  await phone.evaluate(() => window.phone.tapNotification(0));
  await signInAgain(phone);
  await expect(title).toHaveText('Fire');
  await expect(message).toContainText('Leave the building');
  await back.click();
  await expect(dashboard(phone).newAlertTitle).toBeVisible();

  // With the application closed, the first request of its start finds out.
  await push(phone, backEnd, { notificationId: 'A10', message: 'Stay inside' });
  await untilQuiet(backEnd);
  await backEnd.expire();
  await phone.evaluate(() => window.phone.startByNotification(0));
  await expect(dialogTitle).toHaveText('Session Timeout');
  await ok.click();
  await signInAgain(phone);
  await expect(title).toContainText('Severe thunderstorm');
});

test('a pushed alert that could not be loaded is there, and whole when the person comes back', async ({
  phone,
  backEnd,
}) => {
  const { recentAlertTitle } = dashboard(phone);
  await startSignedIn(phone, backEnd);
  await expect(recentAlertTitle(0)).toHaveText('Fire drill');
  await backEnd.data('alerts', [{ id: 'flood', title: 'Flood', message: 'Go upstairs' }]);
  await backEnd.reply({ method: 'GET', path: '/visible', status: 500 });
  await push(phone, backEnd, { notificationId: 'flood', message: 'Go upstairs' });
  await expect(recentAlertTitle(0)).toHaveText('Go upstairs');
  await phone.evaluate(() => window.phone.setAppState('background'));
  await phone.evaluate(() => window.phone.setAppState('active'));
  await expect(recentAlertTitle(0)).toHaveText('Flood');
});

test('an alert can be read again after a restart, though no service answers', async ({ phone, backEnd }) => {
  const { open, row, failure } = inbox(phone);
  await startSignedIn(phone, backEnd);
  await open();
  await expect(row('A solvent was spilled')).toBeVisible();
  await backEnd.reply({ method: 'GET', path: '*', status: 503, times: 500 });
  await phone.reload();
  await open();
  await expect(failure).toBeVisible();
  await row('A solvent was spilled').click();
  await expect(alertScreen(phone).message).toContainText('A solvent was spilled');
});

test('the delivery is reported until the service takes it', async ({ phone, backEnd }) => {
  await phone.clock.install();
  await startSignedIn(phone, backEnd);
  const report = '/notifications/status';
  await backEnd.reply({ method: 'POST', path: report, body: { success: false }, times: 2 });
  await push(phone, backEnd, { notificationId: 'A7', message: 'Leave the building' });
  for (const [reports, seconds] of [
    [1, 6],
    [2, 9],
  ] as const) {
    await expect.poll(() => requestsTo(backEnd, report)).toHaveLength(reports);
    await phone.clock.fastForward(1000 * seconds);
  }
  await expect.poll(() => requestsTo(backEnd, report)).toHaveLength(3);
});

test('nobody waits for a reply that somebody before them has waited for', async ({ phone, backEnd }) => {
  await startSignedIn(phone, backEnd);
  await backEnd.reply({ method: 'GET', path: '/notifications/visible', delayMs: 60_000 });
  await phone.reload();
  await expect.poll(() => requestsTo(backEnd, '/notifications/visible')).toHaveLength(2);
  await settings(phone).open();
  await settings(phone).signOut();
  await signInAgain(phone);
  await expect(dashboard(phone).recentAlertTitle(0)).toHaveText('Fire drill');
});

const here = 'POLYGON ((0 0, 1000 0, 1000 1000, 0 1000, 0 0))';
const elsewhere = 'POLYGON ((50000 50000, 51000 50000, 51000 51000, 50000 51000, 50000 50000))';
const inside = { latitude: 0.005, longitude: 0.005 };

const receiveForAreas = async (phone: Page, backEnd: BackEnd): Promise<void> => {
  await grantLocation(phone.context());
  await phone.context().setGeolocation({ latitude: 10, longitude: 10 });
  await startSignedIn(phone, backEnd);
  const alert = { notificationId: 'A10', message: 'Only here', isGeofence: true };
  await backEnd.push({ pushPayload: { ...alert, shapes: `${elsewhere};${here}` } });
  await expect.poll(() => stored(phone, 'geofences')).toContain('Only here');
  await expect.poll(() => stored(phone, 'CURRENT_POS')).toContain('10');
};

test('an alert for an area shows after a walk into it without a network', async ({
  phone,
  backEnd,
  context,
}) => {
  await receiveForAreas(phone, backEnd);
  await context.setOffline(true);
  await context.setGeolocation(inside);
  await expect(phone.getByText('Connection lost! Please reconnect.')).toBeVisible();
  // Its text has lain on the phone since it came.
  await expect.poll(() => tray(phone)).toEqual(['Only here']);
  await context.setOffline(false);
  await expect.poll(() => stored(phone, 'geofences')).toBeNull();
});

test('an alert for an area shows with the application closed', async ({ phone, backEnd, context }) => {
  await receiveForAreas(phone, backEnd);
  await phone.evaluate(() => window.phone.setAppState('background'));
  // As after a minute, when the phone asks for its position anew.
  const wake = async () => {
    await phone.evaluate(() => localStorage.removeItem('CURRENT_POS'));
    await phone.evaluate(() => window.phone.runBackgroundTask(undefined, { closed: true }));
    return tray(phone);
  };
  expect(await wake()).toEqual([]);
  await backEnd.reply({ method: 'GET', path: '/richdetails/A10/*', status: 500 });
  await context.setGeolocation(inside);
  await expect.poll(wake).toEqual(['Only here']);
});

test('the next person on the phone finds nothing of the last one', async ({ phone, backEnd }) => {
  const { open, messages, row } = inbox(phone);
  const screen = signIn(phone);
  await receiveForAreas(phone, backEnd);
  await push(phone, backEnd, { notificationId: 'A9', message: 'For Ann' });
  await open();
  await expect(row('Hail and gusts')).toBeVisible();
  await untilQuiet(backEnd);

  await backEnd.expire();
  await row('Hail and gusts').click();
  await expect(screen.dialogTitle).toHaveText('Session Timeout');
  await screen.ok.click();
  await screen.enterWorkspace('initech');
  await expect(screen.email).toHaveValue('');
  await expect(screen.number).toHaveValue('');
  await screen.email.fill('tom@initech.test');
  await screen.sendCode();
  await backEnd.reply({ method: 'GET', path: '/notifications/visible', status: 500, times: 9 });
  await screen.enterCode();
  await open();
  await expect(inbox(phone).failure).toBeVisible();
  await expect(messages).toHaveCount(0);
  await expect(inbox(phone).badge).toBeHidden();
  expect(await tray(phone)).toEqual([]);
  await expect.poll(() => stored(phone, 'geofences')).toBeNull();
  const accounts = await phone.evaluate(() => window.phone.secureStorage.get('account_list'));
  expect(accounts).not.toContain('Ann');
});

test.describe('a traveller in an emergency', () => {
  test.use({ brand: 'farovia' });
  const leo = { address: 'leo@farovia.test', consoleUser: 'leo', workspace: 'farovia' };
  const myself = { method: 'PUT', path: '/users/_myself' };

  test('has the same ways to help after a restart, though no service answers', async ({ phone, backEnd }) => {
    const help = sos(phone);
    const bar = byId(phone, 'txtSOSPanicBanner');
    await startSignedIn(phone, backEnd, leo);
    await help.swipe();
    await byId(phone, 'btnSOSPanicNumber').click();
    await expect(bar).toBeVisible();
    for (const method of ['GET', 'PUT', 'POST'])
      await backEnd.reply({ method, path: '*', status: 503, times: 500 });
    await phone.reload();
    await expect(bar).toBeVisible();
    await help.swipe();
    await expect(byId(phone, 'btnSOSPanicNumber')).toBeVisible();
    // The bar's question lies above the open dialog.
    await byId(phone, 'btnEditSOSBanner').click();
    await byId(phone, 'btnSafe').click();
    await expect(byId(phone, 'txtPopupDescription2')).toHaveText('I AM SAFE');
    await expect(bar).toBeVisible();
  });

  test('alerts everybody, also before the phone knows of the organisation', async ({
    phone,
    backEnd,
    context,
  }) => {
    const help = sos(phone);
    await grantLocation(context);
    await backEnd.reply({ method: 'GET', path: '/authenticated', delayMs: 8000, times: 5 });
    await backEnd.reply({ ...myself, isDone: true, status: 204 });
    const starting = startSignedIn(phone, backEnd, leo);
    await help.swipe();
    await help.alertOnly.click();
    await expect(byId(phone, 'txtSOSPanicBanner')).toBeVisible({ timeout: 15_000 });
    const calls = async () => (await backEnd.requests()).map(({ method, path }) => `${method} ${path}`);
    await expect.poll(calls).toContain('POST /api/sos');
    await expect.poll(calls).toContainEqual(expect.stringContaining('POST /beacon/1/emergencies/'));
    await starting;
  });
});
