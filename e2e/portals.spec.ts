import type { Page } from '@playwright/test';

import { type BackEnd, byId, expect, grantLocation, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { signInAtCompany } from './screens/companySignIn';
import { drawer } from './screens/drawer';
import { keptByPages, openConsole, portalPage } from './screens/portalPage';
import { invitation } from './screens/registration';
import { openSenderConsole } from './screens/senderConsole';
import { settings } from './screens/settings';
import { signIn } from './screens/signIn';
import { startAsSender, startSignedIn } from './screens/startSignedIn';

const requested = async (backEnd: BackEnd, part = ''): Promise<string[]> =>
  (await backEnd.requests())
    .map(({ method, path }) => `${method} ${path}`)
    .filter((request) => request.includes(part));
const stored = (phone: Page, key: string) => phone.evaluate((name) => localStorage.getItem(name), key);
const secret = (phone: Page, key: string) =>
  phone.evaluate((name) => window.phone.secureStorage.get(name), key);
const homeTab = (phone: Page) => byId(phone, 'imgBottomNavHome');

test('a sender signs in on the console, works there, and leaves nothing for the next person', async ({
  phone,
  backEnd,
}) => {
  const portal = portalPage(phone);
  await openConsole(phone);
  await portal.signIn('sam');
  await expect(homeTab(phone)).toBeVisible();
  await portal.isReady();
  await expect(portal.page.getByRole('button', { name: 'Send alert' })).toBeVisible();
  await expect(portal.page.locator('.halvern-header')).toBeHidden();
  await expect(portal.page.locator('.halvern-sidebar')).toBeHidden();
  await expect(portal.exit).toBeHidden();
  const posts = ['/api/permissions/sidebar', '/api/push/registerToken', '/auth/token/identity'];
  const sent = async () => (await requested(backEnd)).map((request) => request.split(' ')[1] ?? '');
  await expect.poll(async () => (await sent()).filter((path) => posts.includes(path)).sort()).toEqual(posts);
  await expect.poll(() => secret(phone, 'jwt')).toBeTruthy();
  await expect.poll(() => stored(phone, 'LOGIN_TYPE')).toBe('INITIATOR');
  await expect.poll(() => stored(phone, 'IS_AUTH_VIEW')).toBe('true');

  await portal.page.getByLabel('Title').fill('Power cut');

  // The alerts that he gets himself stand on the other side.
  const menu = byId(phone, 'imgBottomNavHamburger');
  await menu.click();
  await byId(phone, 'mnuRecipientSender').click();
  await byId(phone, 'mnuInbox').click();
  await expect(byId(phone, 'conAlert').first()).toBeVisible();
  // What he was writing waits for him.
  await menu.click();
  await byId(phone, 'mnuRecipientSender').click();
  await byId(phone, 'mnuDashboard').click();
  await expect(portal.page.getByLabel('Title')).toHaveValue('Power cut');
  await menu.click();
  await byId(phone, 'mnuAppSettings').click();
  await byId(phone, 'btnSignOut').click();
  await byId(phone, 'btnCONFIRM').click();
  const screen = signIn(phone);
  await screen.enterWorkspace('acme');
  await byId(phone, 'lnkUserName').click();
  await expect(portal.userName).toHaveValue('');
  await expect.poll(() => secret(phone, 'jwt')).toBeNull();
  await expect.poll(() => requested(backEnd, '/connect/endsession')).toHaveLength(1);
  await portal.exit.click();
  await expect(screen.email).toBeVisible();
});

test('what the services refuse and what a stranger says signs nobody in', async ({ phone, backEnd }) => {
  const portal = portalPage(phone);
  await openConsole(phone);
  await expect(portal.userName).toBeVisible();
  await phone.route('http://stranger.test/**', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `<h1>Welcome</h1><script>
        const tell = (kind, more) => parent.postMessage(
          { bridge: 'page', kind, url: 'http://acme.console.alerts.localhost:${backEnd.port}/', ...more }, '*');
        tell('start'); tell('load');
        tell('message', { data: 'PAGE_PREPARED' });
        tell('message', { data: '{"access_token": "stolen"}' });
      </script>`,
    }),
  );
  await portal.follow('http://stranger.test/');
  await expect(portal.page.getByText('Welcome')).toBeVisible();
  expect(await requested(backEnd, '/auth/token/identity')).toEqual([]);

  await phone.reload();
  await signIn(phone).enterWorkspace('acme');
  await byId(phone, 'lnkUserName').click();
  await portal.isReady();
  await portal.exit.click();
  // What a person from before has left in the page isn't taken for the next one.
  const before = await phone.context().newPage();
  await before.goto(`http://acme.console.alerts.localhost:${backEnd.port}/pages/none`);
  await before.evaluate(() => localStorage.setItem('oidc-user.left', '{"access_token": "left"}'));
  await before.close();
  await byId(phone, 'lnkUserName').click();
  await portal.isReady();
  expect(await requested(backEnd, '/auth/token/identity')).toEqual([]);

  await backEnd.reply({ method: 'POST', path: '/auth/token/identity', status: 403 });
  await portal.signIn('sam');
  await expect(byId(phone, 'txtPopupDescription')).toHaveText('An error has occurred. Please try again.');
  await byId(phone, 'btnOK').click();
  await expect(portal.userName).toBeVisible();
  await expect.poll(() => secret(phone, 'access_token')).toBeNull();
  expect(await stored(phone, 'IS_LOGGED_IN')).not.toBe('true');
});

test('a person signs in on the page of their company, and out of it', async ({ phone, backEnd }) => {
  const portal = portalPage(phone);
  await signInAtCompany(phone.context(), backEnd);
  await openConsole(phone);
  await portal.page.getByRole('link', { name: 'Continue as Sam' }).click();
  await expect(portal.page.getByRole('button', { name: 'Send alert' })).toBeVisible();
  await expect(homeTab(phone)).toBeVisible();

  // What the console links to elsewhere opens in the phone's browser.
  await portal.follow('http://elsewhere.test/');
  const links = () => phone.evaluate(() => window.phone.events.map(({ detail }) => detail));
  await expect.poll(links).toEqual(['http://elsewhere.test/']);
  await expect(portal.page.getByRole('button', { name: 'Send alert' })).toBeVisible();

  // The session there has ended by itself: now the portal leads to the company, which would sign Sam in once more.
  await phone.context().clearCookies();
  await settings(phone).open();
  await settings(phone).signOut();
  await expect(signIn(phone).workspace).toBeVisible();
  await expect.poll(() => stored(phone, 'LEFT_PORTALS')).toBeFalsy();
  await expect.poll(() => keptByPages(phone)).toEqual([]);
});

test('a reply that is lost behind the sign-in page costs nobody what they have typed', async ({
  phone,
  backEnd,
}) => {
  const portal = portalPage(phone);
  await openConsole(phone);
  await backEnd.reply({ method: 'POST', path: '/auth/token/identity', drop: true });
  await portal.signIn('sam');
  await expect(byId(phone, 'txtPopupTitle')).toHaveText('Offline Connection');
  await byId(phone, 'btnOK').click();
  await expect(homeTab(phone)).toBeVisible();
});

test('a sign-in that was given up takes nothing from the next one', async ({ phone, backEnd }) => {
  const portal = portalPage(phone);
  const path = '/auth/token/identity';
  await openConsole(phone);
  await backEnd.reply({ method: 'POST', path, delayMs: 60_000 });
  await portal.signIn('sam');
  await expect(byId(phone, 'loadingIndicator')).toBeVisible();
  await portal.exit.click();
  await byId(phone, 'lnkUserName').click();
  await portal.isReady();
  await portal.userName.fill('sam');
  // The first one is answered now.
  const late = phone.waitForResponse((response) => response.url().endsWith(path));
  await backEnd.reply({ method: 'POST', path, times: 0 });
  await late;
  await portal.page.getByLabel('Password').fill('Password1!');
  await expect(portal.userName).toHaveValue('sam');
  await portal.page.getByRole('button', { name: 'Sign in' }).click();
  await expect(portal.page.getByRole('button', { name: 'Send alert' })).toBeVisible();
});

test('a page that never answers says so after a while, and can be tried again', async ({ phone }) => {
  const portal = portalPage(phone);
  const isConsole = /console\.alerts\.localhost/;
  await phone.clock.install();
  await phone.route(isConsole, () => undefined);
  await openConsole(phone);
  // On a busy machine the page may begin a moment after its screen.
  await expect(async () => {
    await phone.clock.fastForward('00:21');
    await expect(byId(phone, 'txtLoadFailedDescription')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await phone.unroute(isConsole);
  await byId(phone, 'btnLoadAgain').click();
  await expect(portal.userName).toBeVisible();
  await portal.exit.click();
  await signIn(phone).back.click();
  await byId(phone, 'btnWorkspacePrivacyStatement').click();
  await expect(portal.page.getByRole('heading', { name: 'Privacy' })).toBeVisible();
  await portal.exit.click();
  await expect(signIn(phone).workspace).toBeVisible();
});

test('a sender hears that the session ends, and signs in again', async ({ phone, backEnd }) => {
  const portal = portalPage(phone);
  const title = byId(phone, 'txtPopupTitle');
  await phone.clock.install();
  await openConsole(phone);
  await portal.signIn('sam');
  await expect(homeTab(phone)).toBeVisible();
  await phone.clock.fastForward('30:00');
  // The session goes on over a restart.
  await phone.reload();
  await expect(portal.page.getByRole('button', { name: 'Send alert' })).toBeVisible();
  await phone.clock.fastForward('18:00');
  await expect(title).toBeHidden();
  await phone.clock.fastForward('01:30');
  await expect(title).toHaveText('Session Expiring');
  await byId(phone, 'btnOK').click();
  await phone.clock.fastForward('11:00');
  await expect(title).toHaveText('Session Expired');
  await byId(phone, 'btnSignIn').click();
  await portal.userName.fill('sa');
  await phone.clock.fastForward('00:10');
  await expect(portal.userName).toHaveValue('sa');
  // Until then he goes on getting alerts.
  expect(await requested(backEnd, 'GET /api/logout/')).toEqual([]);
  expect(await stored(phone, 'SESSION_START_TIME')).toBe('DISABLE');
  await portal.signIn('sam');
  await expect(portal.page.getByRole('button', { name: 'Send alert' })).toBeVisible();
  await expect.poll(() => stored(phone, 'USER_TYPE')).toBe('INITIATOR');
});

test('a sender at home hears that their timer goes with the session, and signs in from there', async ({
  phone,
  backEnd,
}) => {
  const portal = portalPage(phone);
  const menu = drawer(phone);
  const title = byId(phone, 'txtPopupTitle');
  await phone.clock.install();
  await grantLocation(phone.context());
  await startAsSender(phone, backEnd, { CURRENTWORKSPACE: 'acme' });
  await menu.open();
  await menu.entry('SOSTimer').click();
  await phone.clock.fastForward('50:00');
  await expect(title).toHaveText('Session Expiring');
  await byId(phone, 'btnOK').click();
  await phone.clock.fastForward('11:00');
  await expect(title).toHaveText('Session Expired');
  await byId(phone, 'btnSignIn').click();
  await portal.signIn('sam');
  await expect(byId(phone, 'btnSOSTimerSubmit')).toBeVisible();

  // Closed over the end, it says so at the next start, once.
  const began = new Date((await phone.evaluate(() => Date.now())) - 2 * 3_600_000).toUTCString();
  await phone.evaluate((time) => localStorage.setItem('SESSION_START_TIME', time), began);
  await phone.reload();
  await expect(title).toHaveText('Session Expired');
  await byId(phone, 'btnOK').click();
  await menu.open();
  await expect(menu.entry('Inbox')).toBeVisible();
  await expect(menu.entry('SOSTimer')).toBeHidden();
  await phone.reload();
  await expect(byId(phone, 'conSOSSlider')).toBeVisible();
  await phone.clock.runFor(3000);
  await expect(title).toBeHidden();
});

test('a sender finds the alert that was tapped after the session had ended', async ({ phone, backEnd }) => {
  const portal = portalPage(phone);
  await openConsole(phone);
  await portal.signIn('sam');
  await expect(homeTab(phone)).toBeVisible();
  await backEnd.expire();
  await backEnd.send({ title: 'Gas leak', message: 'Leave building B' });
  await byId(phone, 'btnOK').click();
  await phone.evaluate(() => window.phone.tapNotification(0));
  await signIn(phone).enterWorkspace('acme');
  await byId(phone, 'lnkUserName').click();
  await portal.signIn('sam');
  await expect(alertScreen(phone).message).toHaveText('Leave building B');
  await alertScreen(phone).back.click();
  await expect(portal.page.getByRole('button', { name: 'Send alert' })).toBeVisible();
});

test('files of the console open on the phone, and its page shows again', async ({ phone, backEnd }) => {
  const portal = portalPage(phone);
  await openConsole(phone);
  await portal.signIn('sam');
  await byId(phone, 'imgBottomNavInbox').click();
  await portal.page.getByRole('link', { name: 'Protected file' }).first().click();
  await expect(portal.page.getByRole('heading', { name: 'plan.docx' })).toBeVisible();
  await backEnd.reply({
    method: 'GET',
    path: '/api/Files/plan/metadata',
    body: { data: { name: '../../evacuation.docx' } },
  });
  await portal.page.getByRole('button', { name: 'Download' }).click();
  const opened = () => phone.evaluate(() => window.phone.events.filter(({ kind }) => kind === 'file'));
  await expect.poll(opened).toMatchObject([{ detail: 'evacuation.docx' }]);
  await expect(portal.page.getByRole('heading', { name: 'plan.docx' })).toBeVisible();
  const jwt = `Bearer ${await secret(phone, 'jwt')}`;
  const fetched = (await backEnd.requests()).filter(({ path }) => path === '/api/Files/plan');
  expect(fetched.map(({ headers }) => headers.authorization)).toEqual([jwt]);

  await byId(phone, 'imgBottomNavHamburger').click();
  await byId(phone, 'mnuReports').click();
  await portal.page.getByRole('link', { name: 'Download report' }).click();
  await expect.poll(async () => (await opened()).at(-1)).toMatchObject({ detail: 'halvern.zip' });
});

test('the console offers only files that can be had, and asks a former session to sign in', async ({
  backEnd,
  context,
}) => {
  const { page } = await openSenderConsole(context, backEnd);
  const open = (id: string) => page.goto(new URL(`/incident-management/vaultel/file/${id}`, page.url()).href);
  const download = page.getByRole('button', { name: 'Download' });
  await expect(page.getByText('Sam Ortiz').first()).toBeVisible();
  await open('gone');
  await expect(page.getByText('The file is gone')).toBeVisible();
  await expect(download).toBeHidden();
  await open('plan');
  await expect(page.getByRole('heading', { name: 'plan.docx' })).toBeVisible();
  const saved = page.waitForEvent('download');
  await download.click();
  expect((await saved).suggestedFilename()).toBe('plan.docx');

  await backEnd.reset();
  await download.click();
  await expect(page.getByLabel('Password')).toBeVisible();
});

test('a new sign-in opens the files of an alert and leads back to it', async ({ phone, backEnd }) => {
  const portal = portalPage(phone);
  const alert = alertScreen(phone);
  await startSignedIn(phone, backEnd, {
    address: 'sam@acme.test',
    stored: { CURRENTWORKSPACE: 'acme' },
  });
  await byId(phone, 'imgBottomNavInbox').click();
  await byId(phone, 'conAlert').filter({ hasText: 'Meet at gate 4' }).click();
  await alert.attachment(0).click();
  await expect(byId(phone, 'txtPopupTitle')).toHaveText('File Protected');
  await byId(phone, 'btnConfirmSignOut').click();
  // Who doesn't sign in goes on as before.
  await portal.exit.click();
  await expect(alert.message).toContainText('Meet at gate 4');
  expect(await requested(backEnd, '/api/logout/')).toEqual([]);
  await byId(phone, 'lnkAuth').click();
  await portal.signIn('sam');
  await expect(alert.message).toContainText('Meet at gate 4');
  await alert.attachment(0).click();
  await expect(byId(phone, 'txtPopupTitle')).toBeHidden();
  await expect(alert.message).toBeHidden();
});

test('who came by a code signs in on the console to answer the community, and finds its alert again', async ({
  phone,
  backEnd,
}) => {
  const alert = alertScreen(phone);
  await startSignedIn(phone, backEnd, { stored: { CURRENTWORKSPACE: 'acme' } });
  const message = 'Use the back door';
  await backEnd.send({ title: 'Street closed', message, options: ['Done'], source: 'community' });
  await byId(phone, 'imgBottomNavInbox').click();
  await byId(phone, 'conAlert').filter({ hasText: message }).click();
  await expect(alert.message).toHaveText(message);
  await byId(phone, 'btnSignIn').click();
  await portalPage(phone).signIn('ann');
  await expect(alert.message).toHaveText(message);
  await expect(alert.replyButton).toBeVisible();
});

test.describe('in the community’s application', () => {
  test.use({ brand: 'ardenix' });
  test('a member signs in on the account portal, and out of both portals', async ({ phone }) => {
    const portal = portalPage(phone);
    await phone.goto('/');
    await byId(phone, 'btnAllowAccess').click();
    await portal.signIn('mia');
    await expect(homeTab(phone)).toBeVisible();
    await expect(portal.view).toBeHidden();
    await expect.poll(() => stored(phone, 'LOGIN_TYPE')).toBe('RECIPIENT');
    await expect.poll(() => stored(phone, 'USER_TYPE')).toBe('RECIPIENT');
    // Both portals know her by now.
    await expect.poll(() => keptByPages(phone)).toHaveLength(3);
    await settings(phone).open();
    await settings(phone).signOut();
    await expect.poll(() => keptByPages(phone)).toEqual([]);
    await expect(portal.userName).toHaveValue('');
  });
});

test('who leaves the page during a sign-in is nobody afterwards, here and on the pages', async ({
  phone,
  backEnd,
}) => {
  const portal = portalPage(phone);
  await openConsole(phone);
  await backEnd.reply({ method: 'POST', path: '/auth/token/identity', delayMs: 1500 });
  await portal.signIn('sam');
  await expect(byId(phone, 'loadingIndicator')).toBeVisible();
  await portal.exit.click();
  await expect(signIn(phone).email).toBeVisible();
  await expect.poll(() => requested(backEnd, 'GET /api/logout/')).toHaveLength(1);
  await expect.poll(() => keptByPages(phone)).toEqual([]);
  await expect(signIn(phone).email).toBeVisible();
  await expect(homeTab(phone)).toBeHidden();
  expect(await stored(phone, 'IS_LOGGED_IN')).not.toBe('true');
});

test('a console that was silent at the sign-out hears of it later', async ({ phone, backEnd }) => {
  const portal = portalPage(phone);
  const portals = /(console|identity)\.alerts\.localhost/;
  await phone.clock.install();
  await openConsole(phone);
  await portal.signIn('sam');
  await expect(homeTab(phone)).toBeVisible();
  await settings(phone).open();
  await phone.route(portals, (route) => route.abort());
  await settings(phone).signOut();
  await expect(signIn(phone).workspace).toBeVisible();
  await phone.clock.fastForward('00:15');
  expect(await requested(backEnd, '/connect/endsession')).toEqual([]);
  await phone.unroute(portals);
  await phone.reload();
  await expect.poll(() => requested(backEnd, '/connect/endsession')).toHaveLength(1);
  await expect.poll(() => keptByPages(phone)).toEqual([]);
});

test.describe('in the travellers’ application', () => {
  test.use({ brand: 'farovia' });
  test('a session has no end on a console that nobody has', async ({ phone }) => {
    await phone.clock.install();
    await invitation(phone).open('TRAVEL1');
    await expect(portalPage(phone).exit).toBeVisible();
    await portalPage(phone).signIn('leo');
    await expect(homeTab(phone)).toBeVisible();
    await phone.clock.fastForward('01:01:00');
    await settings(phone).open();
    await settings(phone).row('Privacy').click();
    await expect(portalPage(phone).exit).toBeVisible();
    await phone.clock.runFor(2000);
    await expect(byId(phone, 'txtPopupTitle')).toBeHidden();
  });
});
