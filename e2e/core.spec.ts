/*
 * Walks through what holds the application together: tab bar, menu, loss of network, update
 * offers, background tasks, settings, attachments and the stored environment. Screens are driven
 * through their locator helpers, and effects that no screen shows are read in three ways:
 * requestsTo filters what the back end received, stored reads localStorage, and happened reads the
 * events recorded on window.phone. Since these effects arrive some time after a tap, they are
 * often polled. State that a test needs at startup, such as stored values or a store version, is
 * set before the sign-in or the reload that reads it.
 */
import type { Page } from '@playwright/test';

import { createTestClient } from '../services/testClient';
import { type BackEnd, byId, expect, grantLocation, test } from './fixtures';
import { alertScreen, countryPicker } from './screens/alert';
import { dashboard } from './screens/dashboard';
import { drawer } from './screens/drawer';
import { inbox } from './screens/inbox';
import { offline } from './screens/offline';
import { sos } from './screens/safety';
import { settings } from './screens/settings';
import { signIn } from './screens/signIn';
import { startSignedIn } from './screens/startSignedIn';

const sender = { address: 'sam@acme.test', consoleUser: 'sam' };

/**
 * Matches any part of the path, so a short path also gathers the longer ones that contain it.
 * Callers that need one exact resource filter further.
 */
const requestsTo = async (backEnd: BackEnd, path: string) =>
  (await backEnd.requests()).filter((request) => request.path.includes(path));
const stored = (phone: Page, key: string) => phone.evaluate((name) => localStorage.getItem(name), key);
/**
 * Gives the details of one kind of event in the order they were recorded; other kinds contribute
 * an empty list, which flatMap drops.
 */
const happened = (phone: Page, wanted: string) =>
  phone.evaluate(
    (kind) => window.phone.events.flatMap((event) => (event.kind === kind ? event.detail : [])),
    wanted,
  );

test('the tab bar counts, leads home, and gives way to a picker', async ({ phone, backEnd }) => {
  const { open, row, badge } = inbox(phone);
  const { home, newAlert, noAlerts } = dashboard(phone);
  const alert = alertScreen(phone);
  await startSignedIn(phone, backEnd);
  await expect(badge).toHaveText('3');
  await open();
  await row('Hail and gusts').click();
  await expect(alert.title).toBeVisible();
  // It is the phone's own button, which closes no screen, and the application neither.
  await phone.evaluate(
    () =>
      new Promise((resolve) => {
        // Going back is asynchronous. The listener is in place before the step, and the promise
        // waits for the entry whose state is 'phone'; otherwise the check of the title could pass
        // before anything had happened.
        window.addEventListener('popstate', () => history.state === 'phone' && resolve(undefined));
        history.back();
      }),
  );
  await expect(alert.title).toBeVisible();
  await home.click();
  // Either outcome will do here: what matters is that the dashboard shows, not whether it has an
  // alert to offer.
  await expect(newAlert.or(noAlerts)).toBeVisible();
  await expect(alert.title).toHaveCount(0);
  // Reading one alert takes the count from 3 to 2.
  await expect(badge).toHaveText('2');

  await newAlert.click();
  await alert.pickReply(2);
  await alert.countryCode.click();
  await expect(countryPicker(phone).search).toBeVisible();
  await expect(home).toBeHidden();
  await countryPicker(phone).done.click();
  await expect(home).toBeVisible();
});

test('a recipient finds the way through the menu', async ({ phone, backEnd }) => {
  const { open, heading, sides, entry } = drawer(phone);
  await startSignedIn(phone, backEnd);
  await open();
  await expect(heading).toHaveText('Halvern');
  await expect(sides).toBeHidden();
  await expect(entry('SOSTimer')).toBeHidden();
  // Counted while the menu is open, so that the one request more is the one that follows the
  // choice of an entry.
  const before = (await requestsTo(backEnd, '/permissions/sidebar')).length;
  await entry('Inbox').click();
  await expect(inbox(phone).list).toBeVisible();
  await expect(heading).not.toBeInViewport();
  await expect.poll(() => requestsTo(backEnd, '/permissions/sidebar')).toHaveLength(before + 1);
  expect(await stored(phone, 'USER_TYPE')).toBe('RECIPIENT');

  await open();
  await entry('AppSettings').click();
  await expect(heading).not.toBeInViewport();
  await expect(phone.getByText('Settings', { exact: true })).toBeVisible();
});

test('whoever goes to and fro leaves nothing behind in memory', async ({ phone, backEnd, context }) => {
  await startSignedIn(phone, backEnd);
  // A DevTools session exists in Chromium only, and the listener count is read through it.
  const browser = await context.newCDPSession(phone);
  await browser.send('Performance.enable');
  /** A covered screen is taken down, and the next ones are fetched, when the new one has come to rest. */
  const rest = () => phone.waitForTimeout(1000);
  const goRound = async (times: number): Promise<number> => {
    for (let left = times; left > 0; left -= 1) {
      await inbox(phone).open();
      await rest();
      await dashboard(phone).home.click();
      await rest();
    }
    // Listeners on removed elements count until they are collected, so a reading without this
    // would show garbage as a leak.
    await browser.send('HeapProfiler.collectGarbage');
    const { metrics } = await browser.send('Performance.getMetrics');
    // A missing metric becomes NaN, which is not less than 30, so the test fails instead of
    // passing without a measurement.
    return metrics.find(({ name }) => name === 'JSEventListeners')?.value ?? NaN;
  };
  // The first round is the baseline, as it includes whatever is set up once. Four more rounds may
  // add up to 29 listeners: seven left behind per round make 28 and pass, eight make 32 and fail.
  const before = await goRound(1);
  expect((await goRound(4)) - before).toBeLessThan(30);
});

test('a sender looks at both menus, and the choice counts with the first entry', async ({
  phone,
  backEnd,
}) => {
  const { open, closeButton, sides, entry, text } = drawer(phone);
  await startSignedIn(phone, backEnd, { ...sender, stored: { LOGIN_TYPE: 'INITIATOR' } });
  await open();
  await expect(text('Dashboard')).toHaveText('DASHBOARD');
  await sides.click();
  await expect(text('Dashboard')).toHaveText('CONTROL CENTER');
  await expect(entry('ScenarioLibrary')).toBeHidden();
  await entry('AlertsChevron').click();
  await expect(entry('ScenarioLibrary')).toBeVisible();

  // The menu is closed without an entry being chosen, so the switch to the other side must be
  // forgotten: it opens on the first side again, and the stored type is still that of a recipient.
  await closeButton.click();
  await open();
  await expect(text('Dashboard')).toHaveText('DASHBOARD');
  await expect(entry('ScenarioLibrary')).toBeHidden();
  expect(await stored(phone, 'USER_TYPE')).toBe('RECIPIENT');
});

test('without a network nothing opens, and the way back leads where the person was', async ({
  phone,
  backEnd,
  context,
}) => {
  const { banner, title, tryAgain, openSettings } = offline(phone);
  const { newAlert } = dashboard(phone);
  await startSignedIn(phone, backEnd);
  await expect(newAlert).toBeVisible();
  await context.setOffline(true);
  await expect(banner).toBeVisible();
  await byId(phone, 'imgBottomNavInbox').click();
  await expect(title).toBeVisible();
  await tryAgain.click();
  await openSettings.click();
  // The tap must reach the settings of the device exactly once, and the offline screen must still
  // be there afterwards.
  await expect.poll(() => happened(phone, 'settings')).toEqual(['device']);
  await expect(title).toBeVisible();

  await context.setOffline(false);
  await expect(banner).toBeHidden();
  await expect(newAlert).toBeVisible();
  await expect(title).toBeHidden();
  // The tap on the inbox was made offline and must not be caught up on: the person is back on the
  // dashboard, and no inbox has been opened.
  await expect(inbox(phone).list).toHaveCount(0);
});

test('what was typed is still there when the network comes back', async ({ phone, backEnd, context }) => {
  const screen = signIn(phone);
  const { tryAgain, banner } = offline(phone);
  await screen.open();
  await screen.enterWorkspace('acme');
  await screen.email.fill('ann@acme.te');
  await context.setOffline(true);
  await expect(banner).toBeVisible();
  // Opening the countries without a network brings up the offline screen over the form, which has
  // to keep the address typed so far.
  await screen.openCountries.click();
  await expect(tryAgain).toBeVisible();
  await context.setOffline(false);
  await expect(banner).toBeHidden();
  await expect(screen.email).toHaveValue('ann@acme.te');

  await startSignedIn(phone, backEnd);
  const alert = alertScreen(phone);
  await dashboard(phone).newAlert.click();
  await alert.pickReply(1);
  await alert.choice(0).click();
  await alert.freeText.fill('on my w');
  await context.setOffline(true);
  await expect(banner).toBeVisible();
  // Puts the caret behind the text that is there, so that "on my w" and "ay" join to "on my way"
  // wherever the caret stood.
  await alert.freeText.press('End');
  await alert.freeText.pressSequentially('ay');
  await context.setOffline(false);
  await expect(banner).toBeHidden();
  await expect(alert.freeText).toHaveValue('on my way');
});

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();

test('a new version is offered, and after a month it is the only way on', async ({ phone, backEnd }) => {
  const title = byId(phone, 'txtPopupTitle');
  const [openStore, dismiss] = [byId(phone, 'txt0'), byId(phone, 'txt1')];
  // The offer is configured before the reload because the application has to find it as it starts.
  // Waiting for the dashboard makes sure that the start is over before a test looks for the popup.
  const restartWith = async (storeVersion: { version: string; currentVersionReleaseDate: string } | null) => {
    await phone.evaluate((offer) => window.phone.configure({ storeVersion: offer }), storeVersion);
    await phone.reload();
    await expect(dashboard(phone).newAlert).toBeVisible();
  };
  await startSignedIn(phone, backEnd);
  await restartWith({ version: '5.2.0', currentVersionReleaseDate: daysAgo(3) });
  await expect(title).toHaveText('Update Available');
  await expect(dismiss).toHaveText('Dismiss');
  await openStore.click();
  await expect.poll(() => happened(phone, 'store')).toEqual(['market://details?id=com.halvern.alerting']);
  await dismiss.click();
  await expect(title).toBeHidden();

  // At 3 days the offer could be dismissed; at 31 days only the way to the store is left.
  await restartWith({ version: '5.2.0', currentVersionReleaseDate: daysAgo(31) });
  await expect(openStore).toHaveText('Open App Store');
  await expect(dismiss).toBeHidden();
  // Help comes before every update.
  const { dialog, country, pickCountry, cancel } = sos(phone);
  await byId(phone, 'btnSOS').click();
  await country.click();
  await pickCountry('DE');
  await expect(dialog).toContainText('Germany');
  await cancel.click();
  await expect(dialog).toBeHidden();
  await openStore.click();

  await restartWith(null);
  // A popup that has yet to come also counts as hidden, so the person first moves on to another
  // screen.
  await inbox(phone).open();
  await expect(title).toBeHidden();
});

test('a running timer follows the person in the background, to its end', async ({ phone, backEnd }) => {
  const task = 'com.halvern.updateVizeZiduvLocationTask';
  // Runs the task by its id, either with the application open or as if it were closed.
  const run = (closed: boolean) =>
    phone.evaluate(([id, isClosed]) => window.phone.runBackgroundTask(id, { closed: isClosed }), [
      task,
      closed,
    ] as const);
  const keep = (timer: object) =>
    phone.evaluate((text) => localStorage.setItem('VIZE_ZIDUV_TIMER', text), JSON.stringify(timer));
  await grantLocation(phone.context());
  await startSignedIn(phone, backEnd, sender);
  // The timer is started with the tokens the phone itself holds, so that it belongs to the
  // signed-in person. A missing token becomes an empty string.
  const [accessToken = '', identity = ''] = await phone.evaluate(() =>
    Promise.all(
      ['access_token', 'jwt'].map(async (key) => (await window.phone.secureStorage.get(key)) ?? ''),
    ),
  );
  // Ten minutes ahead, so the timer is still running during both of the runs that follow.
  const end = Date.now() + 600_000;
  const timer = await createTestClient(backEnd.port).startTimer({ accessToken, identity, end });
  await keep(timer);
  await run(false);
  await run(true);
  // One update for each run: the task must report with the application open and with it closed.
  const updates = await requestsTo(backEnd, `/eventTimer/${timer.eventTimerId}`);
  expect(updates.map(({ method, status }) => [method, status])).toEqual([
    ['PATCH', 200],
    ['PATCH', 200],
  ]);
  expect(updates[0]?.headers['identity-token']).toBe(identity);
  // Sorting makes the comparison independent of the order of the fields; a field too many fails as
  // well as one that is lacking.
  expect(Object.keys(updates[0]?.body as object).sort()).toEqual([
    'eventTimerType',
    'latitude',
    'longitude',
    'savedIncidentAlertId',
    'timeStampEnd',
    'timeStampStart',
    'timeZone',
  ]);

  // The same timer with an end that has gone by: the next run has to remove it from the storage.
  await keep({ ...timer, timeStampEnd: '2026-01-01T10:00:00Z' });
  await run(false);
  expect(await stored(phone, 'VIZE_ZIDUV_TIMER')).toBeNull();
  await run(true);
  expect(await requestsTo(backEnd, '/eventTimer/')).toHaveLength(3);
});

test('a person chooses whether the location is reported, and who sees it', async ({ phone, backEnd }) => {
  const { open, switchOf } = settings(phone);
  const [reporting, ghosting] = [switchOf('locationReporting'), switchOf('ghost')];
  const place = { latitude: 51.5074, longitude: -0.1278 };
  const reported = async () => (await backEnd.locations())['ri-p-sam'];
  await grantLocation(phone.context());
  await startSignedIn(phone, backEnd, sender);
  await open();
  // Nothing may have been reported before the person switches it on, although the location is
  // already granted.
  expect(await reported()).toBeUndefined();
  await reporting.click();
  await expect.poll(reported).toMatchObject({ ...place, ghosted: false });
  const tasks = () => phone.evaluate(() => window.phone.backgroundTasks);
  // Exactly one task may be scheduled, and it comes round after 600,000 ms, which is ten minutes.
  await expect.poll(tasks).toEqual([{ taskId: 'com.halvern.locationTrackingTask', delayMs: 600_000 }]);

  // When the service refuses the change, the switch has to go back and the stored value has to be
  // the text 'false'. The second tap meets no prepared failure and goes through.
  await backEnd.reply({ method: 'PUT', path: '/users/_myself', status: 500 });
  await ghosting.click();
  await expect(ghosting).not.toBeChecked();
  await expect.poll(() => stored(phone, 'GHOST_LOCATION')).toBe('false');
  await ghosting.click();
  await expect.poll(reported).toMatchObject({ ...place, ghosted: true });
  await expect(ghosting).toBeChecked();
});

test('a file opens for the person alone, and an unreadable one leads back to the alert', async ({
  phone,
  backEnd,
  logged,
}) => {
  const { attachment, message, title } = alertScreen(phone);
  const back = byId(phone, 'btnNavBackButtonBack');
  const loadAgain = byId(phone, 'btnLoadAgain');
  const link = phone.getByRole('link', { name: 'https://safety.acme.example/stairs' });
  await backEnd.data('alerts', [
    { id: 'A1', title: 'Stairs', message: 'Read this.', vaultelAttachments: [{ fileId: 'guide' }] },
  ]);
  await startSignedIn(phone, backEnd, sender);
  await dashboard(phone).newAlert.click();
  await attachment(0).click();
  await expect(phone.getByText('emergency-guide.pdf')).toBeVisible();
  await link.click();
  // A link inside the document must not lead out of the application, so no such event may be
  // recorded.
  expect(await happened(phone, 'link')).toEqual([]);
  const identity = await phone.evaluate(() => window.phone.secureStorage.get('jwt'));
  // The path filter also lets through longer paths that contain this one, so only those ending in
  // the file's id are kept.
  const downloads = (await requestsTo(backEnd, '/Files/guide')).filter(({ path }) => path.endsWith('guide'));
  expect(downloads[0]?.headers.authorization).toBe(`Bearer ${identity}`);
  await back.click();
  await expect(message).toBeVisible();

  // A file that is not found, one that is no document, and no answer at all end alike: loading can
  // be tried again, nothing of the document shows, and the way back leads to the alert.
  for (const reply of [{ status: 404 }, { body: 'This is no document.' }, { drop: true }]) {
    await backEnd.reply({ method: 'GET', path: '/Files/guide', ...reply });
    await attachment(0).click();
    await expect(loadAgain).toBeVisible();
    await expect(link).toBeHidden();
    await back.click();
    await expect(title).toHaveText('Stairs');
  }
  const log = logged.join('\n');
  // Shows that the log was really captured; without this, the check that the token is absent would
  // also pass on an empty log.
  expect(log).toContain('[ViewView];');
  expect(log).not.toContain(`${identity}`);
});

test('the stored environment is in force from the first request on', async ({ phone, backEnd }) => {
  // Tom's organisation is in Europe alone.
  const stored = { current_environment: 'ProdEU' };
  await startSignedIn(phone, backEnd, { address: 'tom@initech.test', stored });
  await expect(dashboard(phone).newAlert).toBeVisible();
  await phone.evaluate(() => window.phone.renewPushToken());
  const registrations = () => requestsTo(backEnd, '/push/registerToken');
  await expect.poll(registrations).not.toHaveLength(0);
  const environments = (await requestsTo(backEnd, '/api/')).map(({ environment }) => environment);
  // Looks at the requests from the first one for ProdEU on: none after it may go elsewhere. If
  // there is none, indexOf gives -1 and slice(-1) leaves just the last request, which is for
  // another environment, so the test fails.
  expect(new Set(environments.slice(environments.indexOf('ProdEU')))).toEqual(new Set(['ProdEU']));
});
