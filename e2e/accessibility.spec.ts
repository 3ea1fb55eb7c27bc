import type { Page } from '@playwright/test';

import { byId, expect, grantLocation, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { checkIn, placeScreens } from './screens/checkIn';
import { dashboard } from './screens/dashboard';
import { drawer } from './screens/drawer';
import { inbox } from './screens/inbox';
import { incidents } from './screens/incidents';
import { offline } from './screens/offline';
import { placeAtRest } from './screens/panel';
import { placeReports } from './screens/placeReports';
import { placeSearch } from './screens/placeSearch';
import { sos, sosTimer } from './screens/safety';
import { settings } from './screens/settings';
import { signIn } from './screens/signIn';
import { startAsSender, startSignedIn } from './screens/startSignedIn';

interface Violation {
  id: string;
  impact?: string | null;
  help: string;
  nodes: { html: string; failureSummary?: string }[];
}

interface Axe {
  run(options: object): Promise<{ violations: Violation[] }>;
}

/** What keeps people out who use a screen reader or a keyboard, or who see little. */
const findSerious = async (phone: Page): Promise<string[]> => {
  const isThere = await phone.evaluate(() => 'axe' in window);
  if (!isThere) await phone.addScriptTag({ path: 'node_modules/axe-core/axe.min.js' });
  const { violations } = await phone.evaluate(() =>
    (window as unknown as { axe: Axe }).axe.run({ resultTypes: ['violations'] }),
  );
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes.map(({ html, failureSummary }) => `${id}: ${failureSummary} in ${html}`),
    );
};

/** Looks at one screen after another, and tells of all at the end. */
const inspect = (phone: Page) => {
  const found: Record<string, string[]> = {};
  return {
    look: async (name: string): Promise<void> => {
      // A dialog that fades in has its contrast when it has come to rest.
      await phone.waitForTimeout(600);
      found[name] = await findSerious(phone);
    },
    expectNothing: () =>
      expect(found).toEqual(Object.fromEntries(Object.keys(found).map((name) => [name, []]))),
  };
};

test('every screen on the way of an alert can be used by people who do not see it', async ({ phone }) => {
  const { look, expectNothing } = inspect(phone);
  const screen = signIn(phone);
  await screen.open();
  await look('workspace');
  await screen.enterWorkspace('acme');
  await screen.email.fill('ann@acme.test');
  await look('address');
  await screen.sendCode();
  await look('code');
  await screen.enterCode();
  await expect(dashboard(phone).newAlert).toBeVisible();
  await look('home');
  await drawer(phone).open();
  await look('menu');
  await drawer(phone).closeButton.click();
  await inbox(phone).open();
  await look('inbox');
  await inbox(phone).row('Call').click();
  const alert = alertScreen(phone);
  await expect(alert.message).toBeVisible();
  await look('alert');
  await alert.replyButton.click();
  await look('answers');
  await byId(phone, 'grpAlertResponse0').click();
  await expect(alert.confirm).toBeVisible();
  await look('confirmation');
  expectNothing();
});

test('people who cannot swipe, or see, call for help and set a timer', async ({ phone, backEnd }) => {
  const { look, expectNothing } = inspect(phone);
  const help = sos(phone);
  const timer = sosTimer(phone);
  await backEnd.reply({ method: 'GET', path: '/configuration', body: {}, times: 99 });
  await backEnd.reply({ method: 'GET', path: '/api/sos/emergencyNumber', body: { result: null }, times: 99 });
  await startAsSender(phone, backEnd);
  await help.slider.press('Enter');
  await byId(phone, 'btnCONFIRM').press('Enter');
  await expect(help.dialog).toBeVisible();
  await look('SOS');
  await help.country.press('Enter');
  await expect(byId(phone, 'btnAF')).toBeVisible();
  await look('countries');
  // A country with a button of its own colour for each kind of help.
  await help.pickCountry('DE');
  await expect(help.number(2)).toBeVisible();
  await look('numbers');
  await help.cancel.click();
  await expect(help.dialog).toBeHidden();
  await grantLocation(phone.context());
  await timer.open();
  await timer.wheel('Minutes').press('ArrowUp');
  await look('timer');
  await timer.submit.press('Enter');
  await expect(timer.bar).toBeVisible();
  await look('bar');
  expectNothing();
});

test('the main screens of every area can be used by people who do not see them', async ({
  phone,
  backEnd,
  context,
}) => {
  test.slow();
  const { look, expectNothing } = inspect(phone);
  const menu = drawer(phone);
  const report = placeReports(phone);
  const place = placeScreens(phone);
  const goTo = async (entry: string) => {
    await menu.open();
    await menu.entry(entry).click();
    await expect(menu.heading).not.toBeInViewport();
  };
  await grantLocation(context);
  await startAsSender(phone, backEnd);
  for (const entry of ['EventFeed', 'TRAVEL', 'MAP']) {
    await goTo(entry);
    await look(entry);
  }
  await placeSearch(phone).find('Mali', /^Mali$/);
  await expect(report.summary).toContainText('travel to Mali');
  await look('country');
  await report.press('conCountryRisks0');
  await look('risks');
  await report.closeRiskDetails.click();

  await goTo('AppSettings');
  await look('settings');
  for (const row of ['NotificationRange', 'Weather', 'Language']) {
    await settings(phone).row(row).click();
    await look(row);
    await settings(phone)
      .cancel.or(phone.getByRole('button', { name: 'Back' }))
      .last()
      .click();
  }

  await dashboard(phone).home.click();
  await checkIn(phone).open.click();
  await place.next.click();
  await checkIn(phone).datePicker.click();
  await look('days');
  await phone.keyboard.press('Escape');
  await look('check-in');
  await phone.getByRole('button', { name: 'Back' }).last().click();
  await place.close.click();
  await incidents(phone).open.click();
  await look('place of an incident');
  await incidents(phone).next.click();
  await look('incident');
  expectNothing();
});

const focused = (phone: Page) =>
  phone.evaluate(() => document.activeElement?.getAttribute('data-testid')?.replace(/.*:id\//, ''));

/** Presses the Tab key so often, and notes where it leads. Past the last control lies the browser itself. */
const tabThrough = async (phone: Page, times: number): Promise<Set<string | undefined>> => {
  const places = new Set<string | undefined>();
  for (let press = 0; press < times; press += 1) {
    await phone.keyboard.press('Tab');
    places.add(await focused(phone));
  }
  return places;
};

test('the keyboard reaches what is on top, and comes back to where it was', async ({ phone, backEnd }) => {
  const { heading, entry } = drawer(phone);
  const alert = alertScreen(phone);
  await startSignedIn(phone, backEnd);
  await expect(dashboard(phone).newAlert).toBeVisible();
  const home = await tabThrough(phone, 20);
  expect(home).toContain('imgBottomNavHamburger');
  expect(home).not.toContain('mnuInbox');
  await expect(dashboard(phone).newAlert).toBeInViewport();

  await byId(phone, 'imgBottomNavHamburger').focus();
  await phone.keyboard.press('Enter');
  await expect(heading).toBeFocused();
  expect([...(await tabThrough(phone, 8))].filter((id) => id && !id.startsWith('mnu'))).toEqual([]);
  await phone.keyboard.press('Escape');
  await expect(byId(phone, 'imgBottomNavHamburger')).toBeFocused();
  await expect(entry('Inbox')).not.toBeInViewport();

  await dashboard(phone).newAlert.click();
  await alert.replyButton.focus();
  await phone.keyboard.press('Enter');
  await expect(byId(phone, 'txtAlertResponseModalHeader')).toBeFocused();
  await byId(phone, 'grpAlertResponse0').press('Enter');
  await expect(alert.confirmTitle).toBeFocused();
  expect([...(await tabThrough(phone, 6))].filter(Boolean).sort()).toEqual(['btnBack', 'btnConfirm']);
  await alert.giveUp.press('Enter');
  await expect(alert.replyButton).toBeFocused();
});

test('the notice of a lost network covers nothing, and nothing covers it', async ({
  phone,
  backEnd,
  context,
}) => {
  const { banner } = offline(phone);
  const alert = alertScreen(phone);
  await startSignedIn(phone, backEnd);
  await dashboard(phone).newAlert.click();
  await alert.pickReply(0);
  await expect(alert.confirm).toBeVisible();
  await context.setOffline(true);
  // The press arrives: no dialog lies over it.
  await banner.click();
  const [notice, title] = [await placeAtRest(banner), await placeAtRest(alert.title)];
  expect(title.y).toBeGreaterThan(notice.y + notice.height);
});
