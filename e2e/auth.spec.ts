import { readdirSync } from 'node:fs';

import type { Page } from '@playwright/test';

import { type BackEnd, byId, expect, holdBack, test } from './fixtures';
import { drawer } from './screens/drawer';
import { openConsole, portalPage } from './screens/portalPage';
import { signIn } from './screens/signIn';
import { startSignedIn } from './screens/startSignedIn';

const requested = async (backEnd: BackEnd): Promise<string[]> =>
  (await backEnd.requests()).map(({ method, environment, path }) => `${method} ${environment} ${path}`);
const stored = (phone: Page, key: string) => phone.evaluate((name) => localStorage.getItem(name), key);
const secret = (phone: Page, key: string) =>
  phone.evaluate((name) => window.phone.secureStorage.get(name), key);
/** The reply in place of every service until the guest has signed in there. */
const hotelPage = { body: '<html>Welcome to our Wi-Fi</html>' };
const homeTab = (phone: Page) => byId(phone, 'imgBottomNavHome');

test('a recipient signs in by phone, in the region of the workspace, and stays signed in', async ({
  phone,
  backEnd,
  context,
}) => {
  const screen = signIn(phone);
  await screen.open();
  await screen.enterWorkspace('  Initech ');
  await expect(screen.logo).toHaveCSS('background-image', /QarnLoginLogo/);
  expect(await requested(backEnd)).toEqual([
    'GET Prod /api/v2/Authority/initech',
    'GET ProdEU /api/v2/Authority/initech',
    'GET ProdEU /api/v2/Authority/platform/initech',
  ]);
  await expect.poll(() => stored(phone, 'current_environment')).toBe('ProdEU');

  // As at home: it fits the United Kingdom alone.
  await screen.number.fill('020 7946 0104');
  await context.setOffline(true);
  await screen.requestCode.click();
  await expect(screen.dialogTitle).toHaveText('Offline Connection');
  await screen.ok.click();
  await context.setOffline(false);
  await screen.requestCode.click();
  await expect(screen.numberError).toHaveText(/doesn't match the country code/);
  await screen.openCountries.click();
  await screen.countrySearch.fill('+44');
  await screen.country('GB').click();
  await screen.saveCountry.click();
  await expect(screen.dialCode).toHaveText('+44');
  await expect(screen.number).toHaveValue('020 7946 0104');
  await screen.requestCode.click();
  await expect(screen.dialogTitle).toHaveText('Verification Code Sent!');
  await screen.ok.click();
  await expect
    .poll(() => requested(backEnd))
    .toContain('GET ProdEU /api/verificationcode/request/%2B442079460104');

  // The phone has closed the application while the code was looked for.
  await phone.reload();
  await expect(screen.logo).toHaveCSS('background-image', /QarnLoginLogo/);
  await screen.back.click();
  await expect(screen.number).toHaveValue('+442079460104');
  await phone.reload();
  await screen.code.fill('12345');
  await expect(screen.codeNext).toBeDisabled();
  await screen.enterCode();
  await expect(homeTab(phone)).toBeVisible();
  await phone.reload();
  await expect(homeTab(phone)).toBeVisible();
  await expect(screen.workspace).toBeHidden();
});

test('a person with several accounts chooses one, in the chosen region', async ({ phone, backEnd }) => {
  const screen = signIn(phone);
  await screen.open();
  // A region that is down may be the person's own, too.
  await backEnd.reply({ method: 'GET', path: '/Authority/globex', status: 503 });
  await screen.enterWorkspace('globex');
  await screen.regionEU.click();
  await screen.regionNext.click();
  await screen.email.fill('kim@globex.test');
  await screen.sendCode();
  await screen.enterCode();
  await expect(byId(phone, 'txtDivision1')).toHaveText('Plant 2');
  await expect(screen.accountNext).toBeDisabled();

  // Going back takes the accounts and their tokens off the phone; what was typed is still there.
  await screen.back.click();
  await expect(screen.code).toBeVisible();
  await expect.poll(() => secret(phone, 'account_list')).toBeNull();
  await screen.back.click();
  await expect(screen.email).toHaveValue('kim@globex.test');
  await screen.sendCode();
  await screen.enterCode();

  await screen.account(1).click();
  await screen.accountNext.click();
  await expect(homeTab(phone)).toBeVisible();
  expect(JSON.parse((await stored(phone, 'USER_DETAILS')) ?? '')).toMatchObject({ id: 'c-22' });
  await expect.poll(() => requested(backEnd)).toContain('POST ProdEU /auth/token');
});

test('a refused code, a failing service and a missing network each have their own words', async ({
  phone,
  backEnd,
  context,
}) => {
  const screen = signIn(phone);
  await screen.open();
  await screen.enterWorkspace('acme');
  await screen.email.fill('ann@acme.test');
  for (const [failure, title] of [
    [{ status: 500 }, 'Verification Code Failed!'],
    [{ body: { success: false } }, 'Verification Code Failed!'],
    [{ drop: true }, 'Offline Connection'],
    [hotelPage, 'Offline Connection'],
  ] as const) {
    await backEnd.reply({ method: 'GET', path: '/verificationcode/request/*', ...failure });
    await screen.requestCode.click();
    await expect(screen.dialogTitle).toHaveText(title);
    await screen.ok.click();
    await expect(screen.email).toHaveValue('ann@acme.test');
  }
  await screen.sendCode();

  await screen.enterCode('111111');
  await expect(screen.codeError).toHaveText('The verification code you entered is incorrect.');
  await screen.code.fill('123456');
  await expect(screen.codeError).toBeHidden();

  await backEnd.reply({ method: 'POST', path: '/auth/token', status: 500 });
  await screen.codeNext.click();
  await expect(screen.codeError).toHaveText('An error has occurred. Please try again.');
  await expect(screen.codeNext).toBeEnabled();

  const before = (await requested(backEnd)).length;
  await context.setOffline(true);
  await screen.code.fill('123456');
  await screen.codeNext.click();
  await expect(screen.dialogTitle).toHaveText('Offline Connection');
  await context.setOffline(false);
  expect(await requested(backEnd)).toHaveLength(before);
  await screen.ok.click();
  await screen.codeNext.click();
  await expect(homeTab(phone)).toBeVisible();
});

test('a code that was used without an answer is not called incorrect, and leads to the next one', async ({
  phone,
  backEnd,
}) => {
  const screen = signIn(phone);
  await screen.open();
  await screen.enterWorkspace('acme');
  await screen.email.fill('ann@acme.test');
  await screen.sendCode();
  await backEnd.reply({ method: 'POST', path: '/auth/token', isDone: true, drop: true });
  await screen.enterCode();
  await expect(screen.dialogTitle).toHaveText('Offline Connection');
  await screen.ok.click();
  await screen.codeNext.click();
  await expect(screen.dialogText).toHaveText('An error has occurred. Please try again.');
  await screen.ok.click();
  await expect(screen.email).toHaveValue('ann@acme.test');
  await screen.sendCode();
  await screen.enterCode();
  await expect(homeTab(phone)).toBeVisible();
});

test('a session that the service has ended leads to the entry, which says so', async ({ phone, backEnd }) => {
  const screen = signIn(phone);
  await startSignedIn(phone, backEnd);
  await backEnd.reply({ method: 'GET', path: '/api/permissions/sidebar', status: 401 });
  await phone.reload();
  await expect(screen.dialogTitle).toHaveText('Session Timeout');
  await screen.ok.click();
  await expect(screen.dialogTitle).toBeHidden();
  await expect(screen.workspace).toBeVisible();
  await expect.poll(() => secret(phone, 'access_token')).toBeNull();
  await phone.reload();
  await expect(screen.workspace).toBeVisible();
});

test('a sender whom the console’s page has forgotten signs in there, and nowhere else', async ({
  phone,
  backEnd,
}) => {
  const portal = portalPage(phone);
  const { open, entry, sides } = drawer(phone);
  await openConsole(phone);
  await portal.signIn('sam');
  await expect(homeTab(phone)).toBeVisible();
  await backEnd.expireIdentity();
  await open();
  await entry('People').click();
  await portal.signIn('sam');
  await expect(portal.page.getByText('Ann Lee').first()).toBeVisible();
  await open();
  await sides.click();
  await entry('Dashboard').click();
  const answers = async () =>
    (await backEnd.requests()).flatMap(({ path, status }) => (/receivedAlerts/.test(path) ? status : []));
  await expect.poll(answers).toContain(200);
  expect(await answers()).not.toContain(401);
});

test('a workspace is called incorrect only by the service itself', async ({ phone, backEnd }) => {
  const screen = signIn(phone);
  const lookUp = { method: 'GET', path: '/Authority/acme' };
  await screen.open();
  await screen.enterWorkspace('nowhere');
  await expect(screen.workspaceError).toHaveText('The workspace you entered is incorrect.');
  // With the next letter it is another one, and Enter looks that up. A look at the small print takes nothing away.
  await screen.workspace.fill('nowhere else');
  await expect(screen.workspaceError).toBeHidden();
  await byId(phone, 'lnkWorkspacePrivacyStatement').click();
  await portalPage(phone).exit.click();
  await expect(screen.workspace).toHaveValue('nowhere else');
  await screen.workspace.press('Enter');
  await expect(screen.workspaceError).toBeVisible();
  for (const [failure, title] of [
    [{ drop: true, times: 2 }, 'Offline Connection'],
    [{ ...hotelPage, times: 2 }, 'Offline Connection'],
    [{ status: 500 }, 'Error'],
  ] as const) {
    await backEnd.reply({ ...lookUp, ...failure });
    await screen.enterWorkspace('acme');
    await expect(screen.dialogTitle).toHaveText(title);
    await expect(screen.workspaceError).toBeHidden();
    await screen.ok.click();
  }
  const letGo = await holdBack(phone, '**/Authority/acme');
  await screen.workspaceNext.click();
  await expect(screen.workspaceNext).toHaveAttribute('aria-busy', 'true');
  letGo();
  await expect(screen.email).toBeVisible();
});

test('nobody is held up by a logo, nor by a code that does not come', async ({ phone, backEnd }) => {
  const screen = signIn(phone);
  const never = { method: 'GET', delayMs: 60_000 };
  await screen.open();
  await backEnd.reply({ ...never, path: '/Authority/platform/acme' });
  await screen.enterWorkspace('acme');
  await expect(screen.email).toBeVisible({ timeout: 10_000 });

  await backEnd.reply({ ...never, path: '/verificationcode/request/*' });
  await screen.email.fill('ann@acme.test');
  await screen.requestCode.click();
  await expect(screen.requestCode).toHaveAttribute('aria-busy', 'true');
  await expect(screen.email).not.toBeEditable();
  await screen.back.click();
  await expect(screen.workspace).toHaveValue('acme');
});

test('a start without a network leads to the entry as soon as there is one', async ({ phone }) => {
  const screen = signIn(phone);
  await screen.open();
  await phone.addInitScript(() => {
    Object.defineProperty(navigator, 'onLine', { configurable: true, value: false });
  });
  await phone.reload();
  await expect(byId(phone, 'btnTryAgain')).toBeVisible();
  await phone.evaluate(() => {
    Object.defineProperty(navigator, 'onLine', { configurable: true, value: true });
    window.dispatchEvent(new Event('online'));
  });
  await expect(screen.workspace).toBeVisible();
});

test.describe('on an Egyptian phone', () => {
  test.use({ locale: 'ar-EG' });
  test('the first start is in Arabic, and a refused position leads to the entry all the same', async ({
    phone,
  }) => {
    const screen = signIn(phone);
    await phone.goto('/');
    await expect(phone.locator('html')).toHaveAttribute('dir', 'rtl');
    await expect(screen.locationTitle).not.toHaveText('Locations');
    await screen.allowAccess.click();
    await expect(screen.workspace).toBeVisible();
    await expect.poll(() => stored(phone, 'locationsAllowed')).toBe('false');
    await expect.poll(() => stored(phone, 'LOCATION_ONBOARDING_DONE')).toBe('true');
  });
});

test('a release knows no developer menu and heeds none of its switches', async ({ phone, backEnd }) => {
  const files = readdirSync('dist/web/_expo/static/js/web');
  expect(files.filter((name) => /^(mock|DevelopmentMenu|ArdenixHubMenu|ArdenixSignin)/.test(name))).toEqual(
    [],
  );
  const screen = signIn(phone);
  await screen.open();
  const switches = { USE_MOCK_DATA: 'true', current_environment: 'Stack', IS_SHOW_DEVICE_ID: 'true' };
  await phone.evaluate(
    (entries) => Object.entries(entries).forEach(([key, value]) => localStorage.setItem(key, value)),
    switches,
  );
  await phone.reload();
  for (let tap = 0; tap < 8; tap += 1) await byId(phone, 'btnLogo').click();
  await expect(screen.workspace).toBeVisible();
  await screen.enterWorkspace('acme');
  await expect(screen.email).toBeVisible();
  expect((await requested(backEnd)).filter((request) => request.includes('Stack'))).toEqual([]);
});
