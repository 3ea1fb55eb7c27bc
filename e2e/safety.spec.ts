import type { Page } from '@playwright/test';

import { languageList } from '../app/localization/languageList';
import { createTestClient } from '../services/testClient';
import { type BackEnd, byId, expect, grantLocation, holdBack, test } from './fixtures';
import { offline } from './screens/offline';
import { sos, sosTimer } from './screens/safety';
import { signIn } from './screens/signIn';
import { startAsSender, startSignedIn } from './screens/startSignedIn';

/** Where the phone was when it knew its place last. */
const lastInFrance = { '@EMERGENCY_COUNTRY': JSON.stringify({ countryCode: 'FR', country: 'France' }) };

const updateTask = 'com.halvern.updateVizeZiduvLocationTask';

test.beforeEach(async ({ context, backEnd }) => {
  await grantLocation(context);
  await context.setGeolocation({ latitude: 48.8566, longitude: 2.3522 });
  // The organisation has no number of its own, neither for an SOS nor for a panic.
  await backEnd.reply({ method: 'GET', path: '/api/sos/emergencyNumber', body: { result: null }, times: 99 });
  await backEnd.reply({ method: 'GET', path: '/configuration', body: {}, times: 99 });
});

const requested = async (backEnd: BackEnd, part: string) =>
  (await backEnd.requests())
    .filter(({ method, path }) => `${method} ${path}`.includes(part))
    .map(({ method, path }) => `${method} ${path}`);

/** Where help was asked to come, oldest first: the latitudes. */
const places = async (backEnd: BackEnd) =>
  (await backEnd.requests())
    .filter(({ method, path }) => method === 'POST' && path === '/api/sos')
    .map(({ body }) => (body as { latitude: number }).latitude);

/** What the organisation has got, each message by itself: whether a timer raised it. */
const alarms = async (backEnd: BackEnd) =>
  Object.values(await backEnd.accounts()).flatMap((account) =>
    account.alarms.map(({ automatic }) => automatic),
  );

test('a person calls for help where they are: a swipe, never a tap', async ({ phone, backEnd }) => {
  const help = sos(phone);
  await startSignedIn(phone, backEnd);
  await help.slider.click();
  await help.swipe(0.5);
  await expect(help.slider).toBeVisible();
  await expect(help.dialog).toBeHidden();
  await help.swipe(0.8);
  await expect(help.line(1)).toHaveText(/\d/);
  await expect(help.line(2)).toContainText('Paris');
  await expect(help.number(0)).toHaveText('112');

  const letGo = await holdBack(phone, '**/api/sos');
  await help.number(0).click();
  await expect.poll(() => help.dialled()).toEqual(['tel://112']);
  await expect(help.number(0)).toBeEnabled();
  await expect(help.alertOnly).toBeDisabled();
  await expect(help.alertOnly).toHaveText('Send SOS Alert Only');
  letGo();
  await expect(help.alertOnly).toHaveText('SOS Alert Sent');
  const sent = (await backEnd.requests()).filter(
    ({ method, path }) => method === 'POST' && path === '/api/sos',
  );
  expect(sent.map(({ body }) => body)).toEqual([
    expect.objectContaining({ latitude: 48.8566, longitude: 2.3522 }),
  ]);
  expect(await requested(backEnd, '/place/reverse/')).toContain('GET /api/place/reverse/48.8566/2.3522');

  // The organisation has the alert: now the number is only called, and nothing calls the alert off.
  await help.number(0).click();
  expect(await help.dialled()).toEqual(['tel://112', 'tel://112']);
  expect(await requested(backEnd, 'POST /api/sos')).toHaveLength(1);
  await expect(help.cancel).toHaveText('CLOSE');
  await help.cancel.click();
  await expect(help.dialog).toBeHidden();
  await help.slider.focus();
  for (let step = 0; step < 3; step += 1) await phone.keyboard.press('ArrowRight');
  await expect(help.alertOnly).toHaveText('Send SOS Alert Only');
  await expect(help.alertOnly).toBeEnabled();
});

test('a phone that finds itself late: the country goes out at once and says so, the position follows', async ({
  phone,
  backEnd,
  context,
}) => {
  const help = sos(phone);
  await context.setGeolocation(null);
  await startSignedIn(phone, backEnd, {
    stored: lastInFrance,
  });
  await help.swipe();
  await expect(help.country).toHaveText('France');
  await expect(byId(phone, 'txtSOSOnlyLocation')).toHaveText('The SOS alert names only this location.');
  await help.alertOnly.click();
  await expect(help.alertOnly).toHaveText('SOS Alert Sent', { timeout: 20_000 });
  expect(await places(backEnd)).toHaveLength(1);

  await context.setGeolocation({ latitude: 43.2965, longitude: 5.3698 });
  await expect(help.line(2)).toContainText('Marseille', { timeout: 20_000 });
  await expect.poll(() => places(backEnd)).toEqual([expect.any(Number), 43.2965]);
  await expect(byId(phone, 'txtSOSOnlyLocation')).toBeHidden();
});

test('an SOS that was cut off goes out again at the next start, with the place of then', async ({
  phone,
  backEnd,
  context,
}) => {
  const help = sos(phone);
  await startSignedIn(phone, backEnd);
  await help.swipe();
  await backEnd.reply({ method: 'POST', path: '/api/sos', drop: true, delayMs: 60_000 });
  await help.alertOnly.click();
  await expect.poll(() => phone.evaluate(() => window.phone.secureStorage.get('SENT'))).toContain('48.8566');
  // In a cellar, without a position.
  await context.setGeolocation(null);
  await phone.reload();
  await expect(phone.getByText('SOS Alert Sent')).toBeVisible({ timeout: 20_000 });
  expect(await places(backEnd)).toEqual([48.8566, 48.8566]);
});

test('an alert that does not arrive says so, and one without a network goes out with the next one', async ({
  phone,
  backEnd,
  context,
}) => {
  const help = sos(phone);
  const title = byId(phone, 'txtPopupTitle');
  const ok = byId(phone, 'btnOK');
  await startSignedIn(phone, backEnd);
  await help.swipe();
  await backEnd.reply({ method: 'POST', path: '/api/sos', status: 403 });
  await help.alertOnly.click();
  await expect(title).toHaveText('Not sent');
  await ok.click();
  await expect(help.alertOnly).toHaveText('Send SOS Alert Only');

  await context.setOffline(true);
  await help.number(0).click();
  await expect.poll(help.dialled).toEqual(['tel://112']);
  await expect(title).toHaveText('Not sent');
  await ok.click();
  await expect(help.wait).toHaveText('Not sent. It waits on this phone and is sent as soon as possible.');
  await expect(help.cancel).toHaveText('CLOSE');
  await help.cancel.click();
  await context.setOffline(false);
  await expect(phone.getByRole('alert').getByText('SOS Alert Sent')).toBeVisible();
  expect(await alarms(backEnd)).toEqual([false]);
});

test('below the dialer an SOS goes out, and its exact place follows', async ({ phone, backEnd, context }) => {
  const help = sos(phone);
  const street = { latitude: 43.2965, longitude: 5.3698, accuracy: 8 };
  await context.setGeolocation({ latitude: 43.3, longitude: 5.4, accuracy: 3000 });
  await startSignedIn(phone, backEnd);
  await phone.evaluate(() => window.phone.configure({ hasDialer: true }));
  await help.swipe();
  await help.number(0).click();
  await expect.poll(() => places(backEnd)).toEqual([43.3]);
  await context.setGeolocation(street);
  await expect.poll(() => places(backEnd), { timeout: 20_000 }).toEqual([43.3, street.latitude]);
});

test('whoever is found nowhere has the numbers of the country that they choose, without a network, too', async ({
  phone,
  backEnd,
  context,
}) => {
  const help = sos(phone);
  await context.clearPermissions();
  await startSignedIn(phone, backEnd, {
    stored: lastInFrance,
  });
  await help.swipe();
  await expect(help.country).toHaveText('France');
  // The browser has fetched the screen of the countries by then; on a phone it is always there.
  await phone.waitForLoadState('networkidle');
  await context.setOffline(true);
  await expect(help.number(0)).toHaveText('112');
  await help.country.click();
  await help.pickCountry('AD');
  await expect(help.country).toHaveText('Andorra');
  await help.country.click();
  await help.pickCountry('AL');
  await expect(help.country).toHaveText('Albania');
  await help.number(0).click();
  await expect.poll(() => help.dialled()).toEqual(['tel://112']);
});

test('the wheels of the timer turn by a press and by a drag', async ({ phone, backEnd }) => {
  const timer = sosTimer(phone);
  const minutes = timer.wheel('Minutes');
  await startAsSender(phone, backEnd);
  await timer.open();
  await byId(phone, 'conSOSTimerMinuteItem01').click();
  await expect(minutes).toHaveAttribute('aria-valuetext', '01');
  await minutes.hover();
  await phone.mouse.down();
  const { x = 0, y = 0 } = (await minutes.boundingBox()) ?? {};
  await phone.mouse.move(x + 40, y + 15, { steps: 5 });
  await phone.mouse.up();
  await expect(minutes).toHaveAttribute('aria-valuetext', '03');
});

test('a sender sets a timer; it comes back after a restart and is stopped in time', async ({
  phone,
  backEnd,
}) => {
  const timer = sosTimer(phone);
  const planned = () => phone.evaluate(() => localStorage.getItem('phone:schedule') ?? '');
  await startAsSender(phone, backEnd);
  await timer.open();
  await expect(timer.submit).toBeDisabled();
  await timer.wheel('Minutes').focus();
  for (let minute = 0; minute < 16; minute += 1) await phone.keyboard.press('ArrowUp');
  await timer.submit.dblclick();
  await expect(timer.bar).toHaveText(/^15 Minutes \d+ Seconds Remaining$/);
  await expect(timer.recent(0)).toHaveText('0 Hour 16 Minutes');
  expect(await requested(backEnd, '/eventTimer/start')).toHaveLength(1);
  await expect.poll(planned).toContain('Vize Ziduv will activate in 15 mins.');
  await phone.evaluate((task) => window.phone.runBackgroundTask(task), updateTask);
  expect(await requested(backEnd, 'PATCH')).toEqual([expect.stringContaining('/api/eventTimer/')]);

  await backEnd.reply({ method: 'GET', path: '/user/eventTimers', drop: true, times: 9 });
  await phone.reload();
  await expect(timer.bar).toContainText('Minutes');
  await timer.edit.click();
  await expect(timer.submit).toHaveText('STOP TIMER');
  await backEnd.reply({ method: 'POST', path: '/eventTimer/stop', status: 403 });
  await timer.submit.click();
  await expect(byId(phone, 'txtPopupTitle')).toHaveText('Not sent');
  await expect(timer.bar).toBeVisible();
  await byId(phone, 'btnSendAgain').click();
  await expect(timer.bar).toBeHidden();
  await expect.poll(planned).not.toContain('Vize Ziduv');
  await expect
    .poll(() => phone.evaluate(() => window.phone.backgroundTasks.map(({ taskId }) => taskId)))
    .not.toContain(updateTask);
  expect(await alarms(backEnd)).toEqual([]);
});

test('a panic calls the number that the organisation has for it, until the person is safe', async ({
  phone,
  backEnd,
}) => {
  const help = sos(phone);
  const bar = byId(phone, 'txtSOSPanicBanner');
  await backEnd.reset();
  await startAsSender(phone, backEnd);
  await help.swipe();
  await byId(phone, 'btnSOSPanicNumber').click();
  await expect(bar).toHaveText('Emergency SOS Active');
  await expect.poll(help.dialled).toEqual(['tel://+15550100999']);
  expect(await requested(backEnd, 'POST /api/sos')).toEqual([]);
  await help.cancel.click();

  await backEnd.reply({ method: 'PUT', path: '/users/_myself', status: 403 });
  await byId(phone, 'btnEditSOSBanner').click();
  await byId(phone, 'btnSafe').click();
  await expect(byId(phone, 'txtPopupTitle')).toHaveText('Not sent');
  await expect(bar).toBeVisible();
  await byId(phone, 'btnSendAgain').click();
  await expect(bar).toBeHidden();
});

test('an SOS over which the session ends goes out after the next sign-in', async ({ phone, backEnd }) => {
  const help = sos(phone);
  const screen = signIn(phone);
  await startSignedIn(phone, backEnd);
  await help.swipe();
  await backEnd.expire();
  await help.number(0).click();
  await expect.poll(() => help.dialled()).toEqual(['tel://112']);
  await expect(byId(phone, 'txtPopupTitle')).toHaveText('Not sent');
  await expect(byId(phone, 'txtPopupDescription')).toHaveText(
    'It waits on this phone until you sign in again.',
  );
  // The numbers stay for as long as the person needs them, and are there on the way in, too.
  await byId(phone, 'btnOK').click();
  await help.cancel.click();
  await expect(screen.dialogTitle).toHaveText('Session Timeout');
  await byId(phone, 'btnSOS').click();
  await expect(help.number(0)).toHaveText('112');
  await expect(help.alertOnly).toBeHidden();
  await help.cancel.click();
  await screen.ok.click();
  await screen.enterWorkspace('acme');
  await screen.email.fill('ann@acme.test');
  await screen.sendCode();
  await screen.enterCode();
  await expect(phone.getByText('SOS Alert Sent')).toBeVisible({ timeout: 20_000 });
  expect(await alarms(backEnd)).toEqual([false]);
});

/** A timer that was started some time ago. */
const startWithTimer = async (
  phone: Page,
  backEnd: BackEnd,
  seconds: number,
  stored: Record<string, string> = {},
): Promise<void> => {
  await startAsSender(phone, backEnd, stored);
  const client = createTestClient(backEnd.port);
  const [account] = await client.signIn({ address: 'sam@acme.test' });
  const identity = await client.signInAtConsole('sam', 'acme');
  const end = Date.now() + seconds * 1000;
  await client.startTimer({ accessToken: account?.access_token ?? '', identity, end });
  // A return finds it, and is quicker than a restart.
  for (const state of ['background', 'active'] as const)
    await phone.evaluate((name) => window.phone.setAppState(name), state);
};

test('a timer from before the sign-in is looked for, and the person reads so', async ({ phone, backEnd }) => {
  const timer = sosTimer(phone);
  const list = { method: 'GET', path: '/user/eventTimers' };
  await startWithTimer(phone, backEnd, 1200);
  await expect(timer.bar).toBeVisible();
  await phone.evaluate(() => localStorage.removeItem('VIZE_ZIDUV_TIMER'));
  await backEnd.reply({ ...list, delayMs: 4000, drop: true, times: 2 });
  await phone.reload();
  await timer.open();
  await expect(byId(phone, 'txtLoadingTimers')).toBeVisible();
  await expect(timer.submit).toHaveText('START TIMER');
  await byId(phone, 'btnLoadAgain').click();
  await expect(timer.submit).toHaveText('STOP TIMER');
  await expect(byId(phone, 'btnLoadAgain')).toBeHidden();
});

test('a timer that nobody stops calls for help by itself', async ({ phone, backEnd }) => {
  const help = sos(phone);
  await startWithTimer(phone, backEnd, 14);
  await expect(sosTimer(phone).bar).toBeVisible();
  await expect(help.countdown).toHaveText('Emergency SOS will activate in:');
  // A touch beside the warning is no answer.
  const warning = phone.getByRole('dialog', { name: 'Emergency SOS will activate in' });
  await warning.click({ position: { x: 20, y: 120 } });
  await expect(help.countdown).toBeHidden({ timeout: 15_000 });
  await expect(sosTimer(phone).bar).toBeHidden();
  await expect(byId(phone, 'txtPopupTitle')).toHaveText('Emergency SOS Active');
  await expect.poll(() => alarms(backEnd)).toEqual([true]);
  expect(await requested(backEnd, 'POST /api/sos')).toEqual([]);
});

test('the end of a timer is told in a panic, too', async ({ phone, backEnd }) => {
  const settings = { panicked: 1, ghosting: 0, checkin_requested: 0 };
  await backEnd.reply({ method: 'GET', path: '/users/_myself', body: settings, times: 99 });
  await startWithTimer(phone, backEnd, 14);
  await expect(byId(phone, 'txtSOSPanicBanner')).toBeVisible();
  await expect(byId(phone, 'txtPopupTitle')).toHaveText('Emergency SOS Active', { timeout: 20_000 });
});

for (const { name, answer, alarm } of [
  { name: 'is safe', answer: 'btnSOSCancel', alarm: [] },
  { name: 'calls for help', answer: 'btnSOS0', alarm: [false] },
])
  test(`in the last seconds of a timer a person ${name}`, async ({ phone, backEnd }) => {
    await startWithTimer(phone, backEnd, 20);
    await expect(sos(phone).countdown).toBeVisible({ timeout: 20_000 });
    await byId(phone, answer).click();
    await expect(sosTimer(phone).bar).toBeHidden();
    expect(await requested(backEnd, '/eventTimer/stop')).toHaveLength(1);
    await expect.poll(() => alarms(backEnd)).toEqual(alarm);
    await expect.poll(() => sos(phone).dialled()).toEqual(alarm.length > 0 ? ['tel://112'] : []);
  });

test('the last seconds of a timer offer other countries over the offline screen, too', async ({
  phone,
  backEnd,
  context,
}) => {
  const help = sos(phone);
  await context.setGeolocation(null);
  await startWithTimer(phone, backEnd, 24, lastInFrance);
  await expect(sosTimer(phone).bar).toBeVisible();
  await phone.waitForLoadState('networkidle');
  await context.setOffline(true);
  await byId(phone, 'imgBottomNavInbox').click();
  await expect(offline(phone).title).toBeVisible();
  await expect(help.countdown).toBeVisible({ timeout: 20_000 });
  await help.country.click();
  await help.pickCountry('AD');
  await expect(help.countdown).toBeVisible();
  await expect(help.country).toHaveText('Andorra');
  await help.cancel.click();
  await expect(offline(phone).title).toBeVisible();
});

test('all ways to help are in sight in the last seconds of a timer, on a small phone without a position, too', async ({
  phone,
  backEnd,
  context,
}) => {
  const help = sos(phone);
  await context.setGeolocation(null);
  await phone.setViewportSize({ width: 360, height: 640 });
  await startWithTimer(phone, backEnd, 16, {
    '@EMERGENCY_COUNTRY': JSON.stringify({ countryCode: 'DE', country: 'Germany' }),
    SELECTED_LANGUAGE: JSON.stringify(languageList.find(({ localeCode }) => localeCode === 'de')),
  });
  await expect(help.countdown).toBeVisible({ timeout: 15_000 });
  const buttons = [help.number(0), help.number(1), help.number(2), help.alertOnly, help.cancel];
  for (const button of buttons) await expect(button).toBeInViewport({ ratio: 1 });
});
