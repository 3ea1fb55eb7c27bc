import type { Locator } from '@playwright/test';

import { type BackEnd, byId, expect, grantLocation, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { dashboard } from './screens/dashboard';
import { drawer } from './screens/drawer';
import { events } from './screens/events';
import { inbox } from './screens/inbox';
import { mapScreen } from './screens/map';
import { flick, pointOf, pull, restingTop } from './screens/panel';
import { placeReports } from './screens/placeReports';
import { placeSearch } from './screens/placeSearch';
import { portalPage } from './screens/portalPage';
import { startSignedIn } from './screens/startSignedIn';

const sam = { address: 'sam@acme.test', consoleUser: 'sam' };

const pathsWith = async (backEnd: BackEnd, text: string): Promise<string[]> =>
  (await backEnd.requests()).filter(({ path }) => path.includes(text)).map(({ path }) => path);

test('live events reach the map of whoever belongs to risk intelligence, with their sources', async ({
  phone,
  backEnd,
  context,
}) => {
  const { eventCard, press, sources } = placeReports(phone);
  const { open, tap } = mapScreen(phone);
  const article = { id: 'a', title: 'Marchers fill the Mall', url: 'https://news.example/mall' };
  const sourceList = [{ id: 's', name: 'City news', articles: [article] }];
  const march = { id: 'march', title: 'March on the Mall', description: 'Expect <b>closed</b> roads.' };
  await grantLocation(context);
  await backEnd.data('riskEvents', [{ ...march, sources: sourceList }]);
  await startSignedIn(phone, backEnd, sam);
  await open();
  await tap('march');
  await expect(eventCard).toContainText('March on the Mall');
  await expect(eventCard).toContainText('Expect closed roads.');
  await press('btnSeeSource');
  await expect(sources).toContainText('City news');
  await expect(sources.getByRole('link')).toHaveText('Marchers fill the Mall');
  await byId(phone, 'btnDone').click();

  // A change arrives by itself, over the same connection, on the open card, too.
  await backEnd.data('riskEvents', [
    { ...march, severity: 'extreme', description: 'Leave the Mall at once.' },
  ]);
  await expect(eventCard).toContainText('Leave the Mall at once.');
  await expect(eventCard).toContainText('Extreme');
  await backEnd.data('riskEvents', [{ id: 'fire', title: 'Fire in Soho' }]);
  await expect(eventCard).toContainText('Ended');
  await tap('fire');
  await expect(eventCard).toContainText('Fire in Soho');
});

test('home lists what begins nearby as soon as the map shows it, and no longer than that', async ({
  phone,
  backEnd,
  context,
}) => {
  const title = byId(phone, 'txtEventTitle');
  await grantLocation(context);
  await backEnd.data('riskEvents', []);
  await startSignedIn(phone, backEnd, sam);
  await expect(byId(phone, 'txtEmptyEventList')).toBeAttached();
  await backEnd.data('riskEvents', [{ id: 'fire', title: 'Fire in Soho' }]);
  await expect(title).toHaveText('Fire in Soho');
  await backEnd.data('riskEvents', []);
  await expect(title).toBeHidden();
});

test('nobody reads that nothing happens while their account can’t be had', async ({
  phone,
  backEnd,
  context,
}) => {
  const { empty, row } = events(phone);
  const { open, entry } = drawer(phone);
  await grantLocation(context);
  await backEnd.data('riskEvents', [{ id: 'fire', title: 'Fire in Soho' }]);
  await phone.route('**/beacon/3/authenticated', (route) => route.abort());
  await startSignedIn(phone, backEnd, sam);
  await open();
  await entry('EventFeed').click();
  const tryAgain = byId(phone, 'btnLoadAgain').last();
  await expect(tryAgain).toBeVisible();
  await expect(empty).toHaveCount(0);
  await phone.unroute('**/beacon/3/authenticated');
  // It may have come by itself before anybody presses.
  await expect(async () => {
    if (await tryAgain.isVisible()) await tryAgain.click({ timeout: 1000 });
    await expect(row('Fire in Soho').last()).toBeVisible({ timeout: 2000 });
  }).toPass();
});

test.describe('without a link to risk intelligence', () => {
  for (const status of [200, 500])
    test(`nothing of it is there (${status})`, async ({ phone, backEnd }) => {
      const body = { id: 'r', account_id: 'a', linked_to_halvern: false, token: 'x' };
      await backEnd.reply({ method: 'GET', path: '/authenticated', status, body, times: 5 });
      await startSignedIn(phone, backEnd, sam);
      await expect(placeSearch(phone).button).toBeHidden();
      expect(await pathsWith(backEnd, '/beacon/1/')).toEqual([]);
      expect(await pathsWith(backEnd, '/realtime_filters/')).toEqual([]);
    });
});

test('who is asked for a sign of life and needs help raises the alarm with every contact', async ({
  phone,
  backEnd,
  context,
}) => {
  const { pickReply, title } = alertScreen(phone);
  await grantLocation(context);
  await startSignedIn(phone, backEnd, sam);
  await inbox(phone).open();
  await inbox(phone).row('A storm has damaged').click();
  await expect(title).toHaveText('Are you safe?');
  await pickReply(1);
  const alarms = () => pathsWith(backEnd, '/emergencies/');
  await expect.poll(alarms).toHaveLength(2);
  const position = async () => (await backEnd.locations())['ri-p-sam'];
  await expect.poll(position).toMatchObject({ latitude: 51.5074, ghosted: false });
});

test('a country is read, opened in detail, and found again; its latest event leads away from it', async ({
  phone,
  backEnd,
  context,
}) => {
  const report = placeReports(phone);
  const { find, button, placeOfInterest } = placeSearch(phone);
  await grantLocation(context);
  await startSignedIn(phone, backEnd, sam);
  await find('Mali', /^Mali$/);
  await expect(report.level).toHaveText('Extreme');
  await expect(report.summary).toContainText('travel to Mali');
  await report.bookmark.click();
  await expect(report.bookmark).toBeChecked();

  await report.press('conCountryRisks0');
  await expect(report.riskDetails).toContainText('Political Overview');
  await report.closeRiskDetails.click();
  await report.press('concovidCardCard');
  await expect(report.covidDetails).toContainText('Active Cases');
  await report.closeCovidDetails.click();

  const event = byId(phone, 'txtRecentEvents0Title');
  const wanted = String(await event.textContent());
  await report.press('conRecentEvents0');
  await expect(report.eventCard).toContainText(wanted);
  await expect(report.eventCard).toBeInViewport({ ratio: 0.9 });
  await expect(report.summary).toBeHidden();

  await phone.reload();
  await button.click();
  await placeOfInterest(0).click();
  await expect(report.level).toHaveText('Extreme');
});

test('a city without a report of its own has that of its place, and a quick second choice its own', async ({
  phone,
  backEnd,
  context,
}) => {
  const { summary, risks, level } = placeReports(phone);
  const { find } = placeSearch(phone);
  await grantLocation(context);
  await backEnd.reply({ method: 'GET', path: '/cities/PAR', status: 404 });
  await startSignedIn(phone, backEnd, sam);
  await find('Paris', /^Paris, .*France$/);
  await expect(summary).toContainText('Paris');
  await expect(level).not.toBeEmpty();
  await expect(risks.first()).toHaveText('Health');
  await expect(phone.locator('[data-testid*="CountryRisks"][data-testid$="Level"]')).toHaveCount(0);
  const asked = await pathsWith(backEnd, '/risk-reports/');
  expect(asked.map((path) => path.replace(/.*v1/, ''))).toEqual(['/countries/FRA/cities/PAR', '/cities']);

  await backEnd.reply({ method: 'GET', path: '/countries/MLI', delayMs: 3000 });
  const late = phone.waitForResponse((response) => response.url().endsWith('/countries/MLI'));
  await find('Mali', /^Mali$/);
  await find('Norway', /^Norway$/);
  await expect(summary).toContainText('Norway');
  await expect(level).toHaveText('Low');
  await late;
  await expect(level).toHaveText('Low');
  await expect(summary).not.toContainText('Mali');
});

test('every card comes to its place, whatever was dragged before, also by a quick pull on a row', async ({
  phone,
  backEnd,
  context,
}) => {
  const { summary, risks } = placeReports(phone);
  const { find } = placeSearch(phone);
  await grantLocation(context);
  await startSignedIn(phone, backEnd, sam);
  const top = async (card: Locator) => Math.round((await card.boundingBox())?.y ?? Infinity);
  await find('Berlin', /^Berlin, .*Germany$/);
  await expect.poll(() => top(summary)).toBe(restingTop);
  await pull(phone, await pointOf(summary), 400);
  await expect(summary).toBeHidden();

  await find('Paris', /^Paris, .*France$/);
  await expect.poll(() => top(summary)).toBe(restingTop);
  await expect(risks.first()).toBeVisible();
  await flick(phone, await pointOf(risks.first()), -150);
  await expect.poll(() => top(summary)).toBeLessThan(restingTop - 100);
  await find('Norway', /^Norway$/);
  await expect(summary).toContainText('Norway');
  await expect.poll(() => top(summary)).toBe(restingTop);
  // The mouse is over the map at its second step.
  await pull(phone, await pointOf(summary), -200);
  await expect.poll(() => top(summary)).toBeLessThan(restingTop - 100);
});

test('whom risk intelligence no longer knows finds the way to the sign-in in a country’s card', async ({
  phone,
  backEnd,
  context,
}) => {
  const { summary } = placeReports(phone);
  const { find } = placeSearch(phone);
  await grantLocation(context);
  await startSignedIn(phone, backEnd, { ...sam, stored: { CURRENTWORKSPACE: 'acme' } });
  await backEnd.expireIdentity();
  await backEnd.expireRisk();
  await phone.reload();
  await find('France', /^France$/);
  await byId(summary, 'btnSignIn').click();
  await portalPage(phone).signIn('sam');
  await expect(byId(phone, 'webPageView')).toBeHidden();
  await find('France', /^France$/);
  await expect(summary).toContainText('Moderate');
});

test('whoever asks for more events goes on with the first new one', async ({ phone, backEnd, context }) => {
  const { recentEvent, press } = placeReports(phone);
  await grantLocation(context);
  await startSignedIn(phone, backEnd, sam);
  await placeSearch(phone).find('France', /^France$/);
  await press('btnRecentEventsViewMore');
  await expect(recentEvent(5)).toBeFocused();
});

test('what happens far away stays out of sight, also while the profile can’t be had', async ({
  phone,
  backEnd,
  context,
}) => {
  await grantLocation(context);
  await backEnd.data('riskEvents', [
    { id: 'near', title: 'Fire in Soho' },
    { id: 'far', title: 'Storm in Manila', latitude: 14.6, longitude: 121 },
  ]);
  await startSignedIn(phone, backEnd, sam);
  await backEnd.reply({ method: 'GET', path: '/api/profile', status: 503, times: 50 });
  await phone.reload();
  await expect(dashboard(phone).eventTitles).toHaveText(['Fire in Soho']);
});
