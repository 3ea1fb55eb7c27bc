import type { Page } from '@playwright/test';

import { type BackEnd, byId, expect, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { inbox } from './screens/inbox';
import { portalPage } from './screens/portalPage';
import { accountSwitch, settings, subscriptions } from './screens/settings';
import { signIn } from './screens/signIn';
import { startSignedIn } from './screens/startSignedIn';

const stored = (phone: Page, key: string) => phone.evaluate((name) => localStorage.getItem(name), key);
const secrets = (phone: Page) =>
  phone.evaluate(() =>
    Promise.all(
      ['access_token', 'refresh_token', 'jwt', 'account_list'].map((key) =>
        window.phone.secureStorage.get(key),
      ),
    ),
  );
/** A warning as the weather service sends it. */
const smogWarning = (id: string) => ({
  alert: JSON.stringify({
    AlertDetailId: id,
    Message: 'Smog until tonight',
    AlertType: 'Weather',
    Weather: { CategoryCode: 1, Phenomena: 'SMOG', Significance: 'W' },
  }),
});
const logouts = async (backEnd: BackEnd) =>
  (await backEnd.requests()).filter(({ path }) => path.startsWith('/api/logout/'));

test('unit, range and switches count at once and after a restart', async ({ phone, backEnd }) => {
  const { open, row, value, switchOf, kilometres, turnRange, submit, cancel } = settings(phone);
  await startSignedIn(phone, backEnd);
  await open();
  await row('Measurement').click();
  await kilometres.click();
  await expect(value('Measurement')).toHaveText('Metric (Km)');
  await row('NotificationRange').click();
  await turnRange(-6);
  await submit.click();
  await expect(value('NotificationRange')).toHaveText('10 km');
  await row('NotificationRange').click();
  await turnRange(2);
  await cancel.click();
  await expect(value('NotificationRange')).toHaveText('10 km');
  await switchOf('LBAToggle').click();
  await expect(switchOf('LBAToggle')).not.toBeChecked();

  await phone.reload();
  await open();
  await expect(value('Measurement')).toHaveText('Metric (Km)');
  await expect(value('NotificationRange')).toHaveText('10 km');
  await expect(switchOf('LBAToggle')).not.toBeChecked();
});

test('rows lead to the phone settings and the legal pages; a tapped alert comes before an open dialog', async ({
  phone,
  backEnd,
}) => {
  const { open, row, signOutButton } = settings(phone);
  const question = byId(phone, 'txtPopupTitle');
  await startSignedIn(phone, backEnd);
  await open();
  for (const id of ['Notifications', 'Location']) await row(id).click();
  const opened = () =>
    phone.evaluate(() => window.phone.events.map(({ kind, detail }) => `${kind} ${detail}`));
  await expect.poll(opened).toEqual(['settings notifications', 'settings application']);
  await row('Privacy').click();
  const { page, exit } = portalPage(phone);
  await expect(page.getByRole('heading', { name: 'Privacy' })).toBeVisible();
  await exit.click();

  await signOutButton.click();
  await expect(question).toHaveText('Sign Out');
  await backEnd.data('alerts', [{ id: 'fire', title: 'Fire', message: 'Leave the building' }]);
  await backEnd.push({ pushPayload: { notificationId: 'fire', message: 'Leave the building' } });
  await expect.poll(() => phone.evaluate(() => window.phone.notifications.length)).toBe(1);
  await phone.evaluate(() => window.phone.tapNotification(0));
  await expect(alertScreen(phone).message).toHaveText('Leave the building');
  await expect(question).toBeHidden();
});

test('who signs out leaves nothing behind for the next person', async ({ phone, backEnd }) => {
  const { open, signOut } = settings(phone);
  const screen = signIn(phone);
  await backEnd.data('alerts', [
    { id: 'a', title: 'For Ann', message: 'For Ann', accountIds: ['c-17'] },
    { id: 's', title: 'For Sam', message: 'For Sam', accountIds: ['c-18'] },
  ]);
  await startSignedIn(phone, backEnd, { stored: { geofences: '[["a",{}]]', CHECKIN_ADDRESS: '{}' } });
  await inbox(phone).open();
  await expect(inbox(phone).row('For Ann')).toBeVisible();
  await open();
  await signOut();
  await expect(screen.workspace).toBeVisible();
  await expect.poll(() => logouts(backEnd)).toMatchObject([{ status: 200 }]);
  await expect.poll(() => secrets(phone)).toEqual([null, null, null, null]);
  await expect.poll(() => stored(phone, 'geofences')).toBeNull();
  await expect.poll(() => stored(phone, 'CHECKIN_ADDRESS')).toBeFalsy();
  await expect(byId(phone, 'imgBottomNavHome')).toBeHidden();

  await screen.enterWorkspace('acme');
  await screen.email.fill('sam@acme.test');
  await screen.sendCode();
  await backEnd.reply({ method: 'GET', path: '/notifications/visible', status: 500, times: 9 });
  await screen.enterCode();
  await inbox(phone).open();
  await expect(inbox(phone).row('For Ann')).toHaveCount(0);
});

test('after a sign-out that the service has missed nothing of that person is shown, and the service hears of it', async ({
  phone,
  backEnd,
}) => {
  const { open, signOut } = settings(phone);
  await startSignedIn(phone, backEnd);
  await open();
  await backEnd.reply({ method: 'GET', path: '/api/logout/*', drop: true });
  await signOut();
  await expect(signIn(phone).workspace).toBeVisible();
  await expect.poll(() => logouts(backEnd)).toHaveLength(1);
  await backEnd.push({ pushPayload: { notificationId: 'fire', message: 'Leave the building' } });
  await phone.reload();
  await expect.poll(() => logouts(backEnd)).toHaveLength(2);
  const [missed, heard] = await logouts(backEnd);
  expect(heard?.headers.authorization).toBe(missed?.headers.authorization);
  expect(await phone.evaluate(() => window.phone.notifications)).toEqual([]);
});

test('a person of several organisations goes from one to another', async ({ phone, backEnd, context }) => {
  const { open, name, row, value } = settings(phone);
  const { account, organisations, done, back } = accountSwitch(phone);
  const screen = signIn(phone);
  await backEnd.data('alerts', [
    { id: 'ten', title: 'Ten', message: 'Plant 10 only', workspace: 'globex', accountIds: ['c-21'] },
    { id: 'two', title: 'Two', message: 'Plant 2 only', workspace: 'globex', accountIds: ['c-22'] },
  ]);
  await screen.open();
  await screen.enterWorkspace('globex');
  await screen.regionNext.click();
  await screen.email.fill('kim@globex.test');
  await screen.sendCode();
  await screen.enterCode();
  await screen.account(1).click();
  await screen.accountNext.click();
  await inbox(phone).open();
  await expect(inbox(phone).row('Plant 2 only')).toBeVisible();

  await open();
  await expect(value('Account')).toHaveText('Plant 2');
  await row('Account').click();
  await expect(organisations).toHaveText([/^acme/, /^Plant 2/, /^Plant 10/]);
  await context.setOffline(true);
  await expect(done).toBeDisabled();
  await context.setOffline(false);
  await expect(done).toBeEnabled();
  await back.click();
  await expect(name).toHaveText('Kim Park');
  await row('Account').click();
  await account(2).click();
  await done.click();
  await expect(done).toBeHidden();
  await inbox(phone).open();
  await expect(inbox(phone).row('Plant 10 only')).toBeVisible();
  await expect(inbox(phone).row('Plant 2 only')).toHaveCount(0);
  await open();
  await expect(value('Account')).toHaveText('Plant 10');
  expect(await logouts(backEnd)).toEqual([]);
});

test('of the weather only what somebody has subscribed to is announced', async ({ phone, backEnd }) => {
  const { open, row, value } = settings(phone);
  const weather = subscriptions(phone);
  const warn = (id: string) => backEnd.push(smogWarning(id));
  const tray = () => phone.evaluate(() => window.phone.notifications.length);
  await startSignedIn(phone, backEnd);
  await open();
  await expect(value('Weather')).toHaveText('0 Subs');
  await row('Weather').click();
  await weather.row('AirVisibility').click();
  await weather.row('Smog').click();
  await weather.switchOf('Warning').click();
  await expect(weather.switchOf('Smog')).toBeChecked();
  await expect(weather.count('AirVisibility')).toHaveText('1/12');
  await warn('smog-1');
  await expect.poll(tray).toBe(1);

  await weather.chooseAll('SelectAll');
  await expect(weather.count('Marine')).toHaveText('24/24');
  await expect(weather.switchOf('Marine')).toBeChecked();
  await phone.reload();
  await open();
  await expect(value('Weather')).toHaveText('69 Subs');
  await row('Weather').click();
  await weather.chooseAll('DeselectAll');
  await expect(weather.count('Marine')).toHaveText('0/24');
  await warn('smog-2');
  await backEnd.push({ pushPayload: { notificationId: 'fire', message: 'Leave the building' } });
  await expect.poll(tray).toBe(2);
});

test('the support of each country can be called and written to', async ({ phone, backEnd }) => {
  const { open, row, value, name } = settings(phone);
  const openSupport = async () => {
    await open();
    await row('ReportProblem').click();
    await expect(name).toHaveCount(0);
  };
  const lastEvent = () => phone.evaluate(() => window.phone.events.at(-1)?.detail);
  await startSignedIn(phone, backEnd);
  await openSupport();
  await expect(value('Location')).toHaveText('United States');
  await row('Location').click();
  await expect(value('Location')).toHaveText('United Kingdom');
  await row('Telephone').click();
  await expect.poll(lastEvent).toBe('tel://+442079460100');
  await row('Email').click();
  await expect.poll(lastEvent).toBe('mailto:support@halvern.example');
  await phone.reload();
  await openSupport();
  await expect(value('Location')).toHaveText('United Kingdom');
});
