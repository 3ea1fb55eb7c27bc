/*
 * Plays a person who checks in at a place, checks out again and searches for places, while the
 * back end answers well or badly. The tests sign in through start, move through the screens by the
 * locators of checkIn and placeScreens, and prepare a failure with backEnd.reply before the tap
 * that meets it. The location is granted before each test, and the screen then opens on a London
 * address. The first test also reads the requests that were sent and compares the phone with the
 * sender's console.
 */
import type { Page } from '@playwright/test';

import { type BackEnd, byId, expect, grantLocation, test } from './fixtures';
import { checkIn, placeScreens } from './screens/checkIn';
import { mapScreen } from './screens/map';
import { openSenderConsole } from './screens/senderConsole';
import { startSignedIn } from './screens/startSignedIn';

// A day begins an hour before it does in UTC.
test.use({ timezoneId: 'Europe/Berlin', hasWorld: true });
test.beforeEach(({ context }) => grantLocation(context));

/**
 * Signs in, then hands back a function that lists the place and check-in requests made since.
 * Counting the log after sign-in and slicing from there keeps the requests of signing in out of
 * the result.
 */
const start = async (phone: Page, backEnd: BackEnd) => {
  await startSignedIn(phone, backEnd);
  const before = (await backEnd.requests()).length;
  return async () =>
    (await backEnd.requests())
      .slice(before)
      .filter(({ path }) => /place|checkin/.test(path))
      .map(({ method, path, query, body }) => ({ request: `${method} ${path}`, query, body }));
};

const pickOslo = async (phone: Page) => {
  const { searchBar, searchField, placeName, place } = placeScreens(phone);
  await searchBar.click();
  await searchField.pressSequentially('Oslo', { delay: 20 });
  // Suggestions for the first letters may already be listed, so the first row has to name Oslo
  // before it is tapped.
  await expect(placeName(0)).toContainText('Oslo');
  await place(0).click();
};

/** Three days from now, at its last moment in the phone's zone. */
const endOfStay = () => {
  const now = new Date();
  // Date.UTC carries days past the end of a month over, so the 30th plus 3 needs no special case.
  const inUtc = new Date(Date.UTC(now.getFullYear(), now.getMonth(), now.getDate() + 3, 23, 59, 59));
  const name = inUtc.toLocaleDateString('en-US', { dateStyle: 'long', timeZone: 'UTC' });
  const hour = inUtc.toLocaleString('en-US', { timeZone: 'Europe/Berlin', hour: 'numeric', hour12: false });
  // Turns the Berlin hour of 23:59:59 UTC into the offset. In winter it is 0, which some engines
  // print as 24: (24 + 1) % 24 = 1, so the moment is 22:59:59 UTC. In summer it is 1, which gives
  // 2 and 21:59:59 UTC.
  const hoursAhead = (Number(hour) + 1) % 24;
  return { name, moment: new Date(inUtc.getTime() - hoursAhead * 3_600_000).toISOString() };
};

test('a person checks in until a day, and is still checked in after a restart', async ({
  phone,
  backEnd,
  context,
}) => {
  const stay = checkIn(phone);
  const { title, next } = placeScreens(phone);
  const requests = await start(phone, backEnd);
  await stay.open.click();
  await expect(title).toHaveText('Check In');
  await expect(stay.address).toContainText('London');
  await pickOslo(phone);
  await expect(stay.address).toContainText('Oslo');
  await next.click();

  const { name, moment } = endOfStay();
  await stay.datePicker.click();
  await phone.getByRole('radio', { name }).click();
  await phone.getByRole('button', { name: 'SELECT' }).click();
  await stay.checkIn.click();
  // The dot matches no line break, so the question must be exactly three lines: the place,
  // "-until-", and a date such as "May 4th, 2025".
  await expect(stay.question).toHaveText(/^.*Oslo.*\n-until-\n\w+ \d+\w\w, \d{4}$/);
  await stay.confirm.click();
  await expect(stay.openCheckedIn).toBeVisible();
  const sent = await requests();
  // Where the address of the check-in lies is looked up in the same way.
  expect(sent.map(({ query }) => query)).toContainEqual({ input: 'Oslo' });
  expect(sent.find(({ request }) => request.startsWith('POST'))).toMatchObject({
    request: 'POST /api/checkin/enable/place',
    body: { placeId: expect.any(String), expiration: moment },
  });

  // With the profile unanswered after the reload, the check-in that is shown cannot come from a
  // fresh profile.
  await backEnd.reply({ method: 'GET', path: '/api/profile', drop: true, times: 20 });
  await phone.reload();
  await stay.openCheckedIn.click();
  await expect(title).toHaveText('View Location');
  await expect(stay.until).toContainText('Checked in until ');

  const address = await stay.address.innerText();
  const { page } = await openSenderConsole(context, backEnd);
  await expect(page.locator('article', { hasText: 'Ann Lee is checked in' })).toContainText(address);
});

test('a person checks out; what the service did not take is told', async ({ phone, backEnd }) => {
  const stay = checkIn(phone);
  const { title, next, longPress, searchBar, map } = placeScreens(phone);
  await start(phone, backEnd);
  await stay.open.click();
  await expect(stay.address).toContainText('London');
  const before = String(await stay.address.textContent());
  await longPress({ x: 60, y: 80 });
  // The digit rules out an address that is still empty, which alone would pass as different from
  // the old one.
  await expect(stay.address).toHaveText(/\d/);
  await expect(stay.address).not.toHaveText(before);
  await next.click();
  // No answer and a 500 both offer to send again, while a 400 is told as an error of the date.
  for (const [reply, told] of [
    [{ drop: true }, byId(phone, 'btnSendAgain')],
    [{ status: 500 }, byId(phone, 'btnSendAgain')],
    [{ status: 400 }, stay.dateError],
  ] as const) {
    await backEnd.reply({ method: 'POST', path: '/checkin/enable/place', ...reply });
    await stay.checkIn.click();
    await stay.confirm.click();
    await expect(told).toBeVisible();
    // The next round starts from the check-in button, so the notice is left first; the date error
    // needs no such tap.
    if (told !== stay.dateError) await stay.confirm.click();
  }
  await stay.datePicker.click();
  await phone.getByRole('button', { name: 'SELECT' }).click();
  await stay.checkIn.click();
  await stay.confirm.click();

  await stay.openCheckedIn.click();
  await expect(map).toBeVisible();
  await expect(searchBar).toBeHidden();
  // Fails a single request: the question stays open, and sending again gets through.
  await backEnd.reply({ method: 'GET', path: '/checkin/disable', status: 500 });
  await stay.checkOut.click();
  await stay.confirm.click();
  await expect(stay.question).toBeVisible();
  await expect(title).toHaveText('View Location');
  await byId(phone, 'btnSendAgain').click();
  await expect(title).toHaveText('Check In');
  await expect(searchBar).toBeVisible();
  await expect(stay.address).toHaveText(before);
  await mapScreen(phone).expectCameraAt({ latitude: 51.5074, longitude: -0.1278 }, 10.5);
});

test('a search that fails says so, and so does a place that cannot be read', async ({ phone, backEnd }) => {
  const { searchBar, searchField, nothingFound, loadAgain, place, title } = placeScreens(phone);
  const { open, address } = checkIn(phone);
  await start(phone, backEnd);
  await open.click();
  await expect(address).toContainText('London');
  await searchBar.click();
  await searchField.fill('qqqqqq');
  await expect(nothingFound).toBeVisible();
  await backEnd.reply({ method: 'GET', path: '/place/autocomplete', drop: true });
  await searchField.fill('Oslo');
  await loadAgain.click();
  await expect(place(0)).toBeVisible();
  // Prepared only once the suggestions are shown, so that it hits the reading of the chosen place
  // and not the search.
  await backEnd.reply({ method: 'GET', path: '/api/place/*', status: 500 });
  await place(0).click();
  await expect(phone.getByText('An error has occurred. Please try again.')).toBeVisible();
  await place(0).click();
  await expect(title).toHaveText('Check In');
  await expect(address).toContainText('Oslo');
});
