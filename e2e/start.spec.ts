import type { Page } from '@playwright/test';

import { type BackEnd, byId, expect, grantLocation, test } from './fixtures';
import { dashboard } from './screens/dashboard';
import { offline } from './screens/offline';
import { sos } from './screens/safety';
import { signIn } from './screens/signIn';
import { startSignedIn } from './screens/startSignedIn';

const stored = (phone: Page, keys: string[]) =>
  phone.evaluate(
    (names) => Object.fromEntries(names.map((name) => [name, localStorage.getItem(name)])),
    keys,
  );
const secret = (phone: Page, key: string) =>
  phone.evaluate((name) => window.phone.secureStorage.get(name), key);
const home = (phone: Page) => byId(phone, 'imgBottomNavHome');

const requestsTo = async (backEnd: BackEnd, path: string) =>
  (await backEnd.requests()).filter((request) => request.path.startsWith(path));

test('the first start sets its defaults and asks nothing of the back end', async ({ phone, backEnd }) => {
  await grantLocation(phone.context());
  const screen = signIn(phone);
  await phone.goto('/');
  await expect(screen.locationTitle).toHaveText('Locations');
  // The sign-in below it was never drawn.
  expect(await screen.workspace.count()).toBe(0);
  const defaults = {
    current_environment: 'Prod',
    env_name: 'Prod',
    ALLOW_LOCATION_BASED_ALERTS: 'true',
    RI_EVENTS: 'true',
    IS_SHOW_FEED_EVENTS: 'true',
    PREVIOUS_DAYS: '30',
    MEASUREMENT: 'miles',
    MEASUREMENT_DISTANCES: '25',
  };
  await expect.poll(() => stored(phone, Object.keys(defaults))).toEqual(defaults);
  await screen.allowAccess.click();
  await expect(screen.workspace).toBeVisible();
  await expect
    .poll(() => stored(phone, ['LOCATION_ONBOARDING_DONE']))
    .toEqual({ LOCATION_ONBOARDING_DONE: 'true' });
  await expect.poll(() => secret(phone, 'RISK_LINE')).toBeTruthy();

  await phone.reload();
  await expect(screen.workspace).toBeVisible();
  await expect(screen.locationTitle).toBeHidden();
  expect(await backEnd.requests()).toEqual([]);
});

test('a signed-in person goes straight home, with the right token for each service', async ({
  phone,
  backEnd,
  logged,
}) => {
  await startSignedIn(phone, backEnd, { address: 'sam@acme.test', consoleUser: 'sam' });
  const sent = (await backEnd.requests()).map(({ path, headers }) => [path, headers.authorization]);
  const access = `Bearer ${await secret(phone, 'access_token')}`;
  const identity = `Bearer ${await secret(phone, 'jwt')}`;
  expect(sent).toEqual(
    expect.arrayContaining([
      ['/api/permissions/sidebar', access],
      ['/api/profile', access],
      ['/beacon/3/authenticated', identity],
    ]),
  );
  const lastStart = logged.slice(logged.lastIndexOf('NAVIGATION [Dashboard];'));
  expect(lastStart.join()).not.toContain('[WorkSpace]');
});

test('a session that the service ends leads back to the sign-in, once', async ({ phone, backEnd }) => {
  await startSignedIn(phone, backEnd);
  await backEnd.reply({ method: 'GET', path: '/api/notifications/visible', status: 401, times: 3 });
  await byId(phone, 'imgBottomNavInbox').click();
  await expect(signIn(phone).workspace).toBeVisible();
  await expect(home(phone)).toBeHidden();

  for (const key of ['access_token', 'refresh_token', 'jwt', 'RIVO_TOKEN'])
    await expect.poll(() => secret(phone, key), key).toBeNull();
  for (const key of ['fcmToken', 'RISK_LINE']) await expect.poll(() => secret(phone, key), key).toBeTruthy();
  await expect.poll(() => stored(phone, ['IS_LOGGED_IN'])).toEqual({ IS_LOGGED_IN: 'false' });
  // The service goes on sending the person's alerts.
  expect(await requestsTo(backEnd, '/api/logout/')).toEqual([]);
});

test('damaged entries keep nobody from the first screen', async ({ phone, backEnd }) => {
  await startSignedIn(phone, backEnd);
  await phone.evaluate(() => {
    const whatTheStartNeeds = ['IS_LOGGED_IN', 'secure:access_token', 'phone'];
    Object.keys(localStorage)
      .concat(['SUBSCRIPTION', 'SUBSCRIPTIONS_HELPER', 'geofences', 'CURRENT_POS', 'SELECTED_LANGUAGE'])
      .filter((key) => !whatTheStartNeeds.some((name) => key.startsWith(name)))
      .forEach((key) => localStorage.setItem(key, '{"half'));
  });
  await phone.reload();
  await expect(signIn(phone).workspace.or(home(phone))).toBeVisible();
});

test('services that fail at the start leave the person at home', async ({ phone, backEnd }) => {
  for (const path of ['/api/permissions/sidebar', '/api/profile', '/api/notifications/visible'])
    await backEnd.reply({ method: 'GET', path, status: 500, times: 10 });
  await startSignedIn(phone, backEnd);
  await expect(home(phone)).toBeVisible();
  await expect(phone.getByText('No Alerts require your immediate attention.')).toBeHidden();
});

test('a start without a network leads home: its SOS works, and the last alerts are there', async ({
  phone,
  backEnd,
}) => {
  await startSignedIn(phone, backEnd);
  await expect(dashboard(phone).newAlert).toBeVisible();
  await phone.addInitScript(() => {
    Object.defineProperty(navigator, 'onLine', { configurable: true, value: false });
  });
  await phone.route('**/services/**', (route) => route.abort());
  await phone.reload();
  await expect(offline(phone).banner).toBeVisible();
  await expect(dashboard(phone).newAlert).toBeVisible();
  await byId(phone, 'imgBottomNavInbox').click();
  await expect(offline(phone).title).toBeVisible();
  await offline(phone).back.click();
  await sos(phone).swipe();
  await expect(sos(phone).dialog).toBeVisible();

  await phone.unroute('**/services/**');
  await phone.evaluate(() => {
    Object.defineProperty(navigator, 'onLine', { configurable: true, value: true });
    window.dispatchEvent(new Event('online'));
  });
  await sos(phone).cancel.click();
  await expect(dashboard(phone).newAlert).toBeVisible();
});

test.describe('another brand', () => {
  test.use({ brand: 'farovia' });
  test('has a page of its own in the store', async ({ phone }) => {
    await phone.goto('/');
    await phone.evaluate(() => window.phone.configure({ storeVersion: { version: '6.0.0' } }));
    await phone.reload();
    await byId(phone, 'txt0').click();
    const events = () => phone.evaluate(() => window.phone.events);
    const page = { kind: 'store', detail: 'market://details?id=com.halvern.farovia' };
    await expect.poll(events).toMatchObject([page]);
  });
});
