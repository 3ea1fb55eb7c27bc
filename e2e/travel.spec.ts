import type { Page } from '@playwright/test';

import { invitations } from '../services/data/workspaces';
import { type BackEnd, expect, grantLocation, holdBack, test } from './fixtures';
import { mapScreen } from './screens/map';
import { settings } from './screens/settings';
import { startSignedIn } from './screens/startSignedIn';
import { ownTripOnMap, travel, tripOnMap } from './screens/travel';

const startTraveller = async (
  phone: Page,
  backEnd: BackEnd,
  more: Record<string, string> = {},
): Promise<void> => {
  const stored = {
    INVITATION_CODE_INFO: JSON.stringify(invitations[0]?.info),
    VYN_USER_CONTACT_ID: 'c-51',
    ...more,
  };
  const leo = { address: 'leo@farovia.test', consoleUser: 'leo', workspace: 'farovia', stored };
  await startSignedIn(phone, backEnd, leo);
  await travel(phone).open();
};

const asked = async (backEnd: BackEnd, method: string, path: string) =>
  (await backEnd.requests()).filter((request) => request.method === method && request.path.includes(path));

const fillFlight = async (phone: Page): Promise<void> => {
  const { entry, pick, pickDay, pickTime } = travel(phone);
  await entry('Record Locator').fill('AB12 CD');
  await pick('Airline', 'exa', 'Example Air');
  await entry('Flight Number').fill('1234');
  await pickDay('Departure Date', /December 27/);
  await pickTime('Departure Time', '08:15');
  await pick('Departure Airport', 'heath', 'Heathrow');
  await pickDay('Arrival Date', /December 27/);
  await pickTime('Arrival Time', '10:40');
  await pick('Arrival Airport', 'berl', 'Berlin');
};

test.describe('a traveller', () => {
  test.use({ brand: 'farovia' });

  test('a new trip is put together, checked and kept; a failure loses nothing', async ({
    phone,
    backEnd,
  }) => {
    const { rows, done, start, entry } = travel(phone);
    await phone.clock.setSystemTime('2026-12-23T12:00:00Z');
    await startTraveller(phone, backEnd);
    await expect(rows).toHaveCount(1);
    await start('FLIGHT');
    await done.click();
    await expect(phone.getByRole('alert').filter({ hasText: 'This is a required field' })).toHaveCount(9);
    await expect(phone.getByText('Error in Travel Purpose')).toBeVisible();
    await entry('Record Locator').fill('AB-12');
    await done.click();
    await expect(phone.getByText('Only letters, digits and spaces are allowed')).toBeVisible();
    expect(await asked(backEnd, 'POST', '/itineraries')).toEqual([]);

    await fillFlight(phone);
    await expect(phone.getByRole('alert').filter({ hasText: 'This is a required field' })).toHaveCount(0);
    expect(await asked(backEnd, 'GET', '/beacon/3/objects')).toMatchObject([
      { query: { types: 'airlines', query: 'exa' } },
      { query: { types: 'airports', query: 'heath' } },
      { query: { types: 'airports', query: 'berl' } },
    ]);
    await backEnd.reply({ method: 'POST', path: '/itineraries', drop: true });
    await done.click();
    await expect(phone.getByText('Itinerary creation failed.')).toBeVisible();
    await expect(entry('Flight Number')).toHaveValue('1234');
    await done.click();
    await expect(phone.getByText('Itinerary successfully created.')).toBeVisible();
    await expect(rows.filter({ hasText: 'AB12 CD' })).toBeVisible();
    expect((await asked(backEnd, 'POST', '/itineraries')).at(-1)?.body).toMatchObject({
      recordLocator: 'AB12 CD',
      airSegments: [
        {
          carrierCode: 'EX',
          startLocationCode: 'LHR',
          stopLocationCode: 'BER',
          startDateTimeUTC: '2026-12-27T08:15:00+00:00',
          stopDateTimeUTC: '2026-12-27T10:40:00+00:00',
        },
      ],
    });
  });

  test('times in the wrong order are told at both ends; without any part there is no trip', async ({
    phone,
    backEnd,
  }) => {
    const { done, start, pickDay, entry, deletePart } = travel(phone);
    await phone.clock.setSystemTime('2026-12-23T12:00:00Z');
    await startTraveller(phone, backEnd);
    await start('FLIGHT');
    await entry('Record Locator').fill('AB12');
    await pickDay('Departure Date', /December 28/);
    await pickDay('Arrival Date', /December 26/);
    // The message stands at a field that is folded away.
    await phone.getByRole('button', { name: 'Flight A' }).click();
    await done.click();
    await expect(phone.getByText('Error in Flight segments')).toBeVisible();
    const wrongDay = phone.getByText('Departure date should be before the arrival date');
    await expect(wrongDay).toHaveCount(2);
    await deletePart();
    await done.click();
    await expect(phone.getByText('Empty Itinerary')).toBeVisible();
    expect(await asked(backEnd, 'POST', '/itineraries')).toEqual([]);
  });

  test('the keys reach every day of the calendar, and what stands behind it', async ({ phone, backEnd }) => {
    const { start } = travel(phone);
    await phone.clock.setSystemTime('2026-12-23T12:00:00Z');
    await startTraveller(phone, backEnd);
    await start('FLIGHT');
    const date = phone.getByRole('button', { name: 'Departure Date' });
    await date.focus();
    const press = async (...keys: string[]) => {
      for (const key of keys) await phone.keyboard.press(key);
    };
    await press('Enter');
    await expect(phone.getByRole('heading', { name: 'SELECT DATE' })).toBeFocused();
    await press('Tab', 'Tab', 'Tab', 'Tab');
    await expect(phone.getByRole('radio', { name: 'December 1, 2026' })).toBeFocused();
    await press('ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowRight', 'Enter');
    await expect(phone.getByRole('radio', { name: 'January 6, 2027' })).toBeChecked();
    await press('Tab', 'Tab', 'Enter');
    await expect(date).toHaveText(/01\/06\/2027/);
    await expect(date).toBeFocused();
  });

  test('a slow answer makes no second trip, and takes nothing that was typed after it', async ({
    phone,
    backEnd,
  }) => {
    const { rows, done, start, entry, search, loader } = travel(phone);
    await phone.clock.install({ time: '2026-12-23T12:00:00Z' });
    await startTraveller(phone, backEnd);
    await start('FLIGHT');
    await backEnd.reply({ method: 'GET', path: '/objects', status: 500 });
    await search('Airline', 'exa');
    await phone.getByText('TRY AGAIN', { exact: true }).click();
    await phone.getByRole('button', { name: 'Example Air' }).click();
    await fillFlight(phone);
    const letGo = await holdBack(phone, '**/itineraries');
    await done.click();
    await expect(loader).toBeVisible();
    await phone.clock.fastForward(20_000);
    await entry('Travel Purpose').fill('Typed while waiting');
    await expect(done).toBeDisabled();
    letGo();
    await expect(phone.getByText('Itinerary successfully created.')).toBeVisible();
    await expect(entry('Travel Purpose')).toHaveValue('Typed while waiting');
    await done.click();
    await expect(phone.getByText('Itinerary successfully updated.')).toBeVisible();
    await expect(rows.filter({ hasText: 'Typed while waiting' })).toBeVisible();
    expect(await asked(backEnd, 'POST', '/itineraries')).toHaveLength(1);
  });

  test('whom no service knew at the start finds airports, and is the passenger of the trip', async ({
    phone,
    backEnd,
  }) => {
    const { rows, done, start, tab } = travel(phone);
    await phone.clock.setSystemTime('2026-12-23T12:00:00Z');
    await backEnd.reply({ method: 'GET', path: '/authenticated', status: 503 });
    await backEnd.reply({ method: 'GET', path: '/contact', status: 503 });
    await startTraveller(phone, backEnd, { VYN_USER_CONTACT_ID: '' });
    await expect(tab('UPCOMING')).toBeVisible();
    await start('FLIGHT');
    await fillFlight(phone);
    await done.click();
    await expect(phone.getByText('Itinerary successfully created.')).toBeVisible();
    await expect(rows.filter({ hasText: 'AB12 CD' })).toBeVisible();
    expect((await asked(backEnd, 'POST', '/itineraries')).at(-1)?.body).toMatchObject({
      passengers: [{ id: 'c-51', firstName: 'Leo Duarte', email: 'leo@farovia.test' }],
    });
  });

  test('a lost answer makes no second trip, and what is deleted is gone', async ({ phone, backEnd }) => {
    const { rows, done, start } = travel(phone);
    const { panel, choose, confirmDelete } = ownTripOnMap(phone);
    await phone.clock.setSystemTime('2026-12-23T12:00:00Z');
    await startTraveller(phone, backEnd);
    await start('FLIGHT');
    await fillFlight(phone);
    await backEnd.reply({ method: 'POST', path: '/itineraries', isLost: true });
    await backEnd.reply({ method: 'GET', path: '/itineraries', drop: true });
    await done.click();
    await expect(phone.getByText('Itinerary creation failed.')).toBeVisible();
    await done.click();
    await expect(phone.getByText('Itinerary successfully created.')).toBeVisible();
    await expect(rows.filter({ hasText: 'AB12 CD' })).toHaveCount(1);

    await rows.filter({ hasText: 'AB12 CD' }).click();
    await backEnd.reply({ method: 'DELETE', path: '/itineraries/*', isLost: true });
    await choose('Delete Itinerary');
    await confirmDelete.click();
    await expect(phone.getByText('Itinerary deletion failed')).toBeVisible();
    await expect(panel).toBeVisible();
    await choose('Delete Itinerary');
    await confirmDelete.click();
    await expect(phone.getByText('Itinerary successfully deleted.')).toBeVisible();
    await expect(rows).toHaveCount(1);
  });

  test('a tab that fails to load says so, and keeps what it has', async ({ phone, backEnd }) => {
    const { rows, tab, loader, empty } = travel(phone);
    await startTraveller(phone, backEnd);
    const letGo = await holdBack(phone, '**/itineraries?*');
    await tab('COMPLETED').click();
    await expect(loader).toBeVisible();
    await expect(empty).toBeHidden();
    letGo();
    await expect(rows).toContainText(['LB40XM']);
    await backEnd.reply({ method: 'GET', path: '/itineraries', status: 500 });
    await tab('COMPLETED').click();
    await expect(phone.getByText('Failed to get itineraries')).toBeVisible();
    await expect(rows).toContainText(['LB40XM']);
    await backEnd.reply({ method: 'GET', path: '/itineraries', status: 400, body: 'Closed for the night' });
    await tab('UPCOMING').click();
    await expect(phone.getByText('Closed for the night')).toBeVisible();
    await expect(rows).toContainText(['FR7K2Q']);
  });

  test('a trip of which the portal knows little is shown with the others, and opens', async ({
    phone,
    backEnd,
  }) => {
    const { rows } = travel(phone);
    const flight = {
      startLocationCode: 'AKL',
      startLocation: null,
      stopDateTimeUTC: null,
      startDateTimeUTC: '2027-01-05T10:00:00.0000000Z',
      carrier: null,
    };
    const sparse = { id: 'sparse', recordLocator: 'GAPS', tripName: null, hotelSegments: null };
    const result = [
      { ...sparse, airSegments: [null, flight], railSegments: null, carSegments: [{ carCompany: null }] },
      { id: 'whole', recordLocator: 'WHOLE', tripName: 'Fair' },
    ];
    await backEnd.reply({ method: 'GET', path: '/itineraries', status: 200, body: { result }, times: 9 });
    await startTraveller(phone, backEnd);
    await expect(rows).toHaveText([/GAPS.*01\/05\/2027.*---/, /WHOLE/]);
    await rows.first().click();
    await expect(ownTripOnMap(phone).panel).toContainText('AKL');
  });

  test('a trip is read on the map, changed and deleted there', async ({ phone, backEnd, context }) => {
    const { rows, done, entry, empty } = travel(phone);
    const { panel, choose, confirmDelete } = ownTripOnMap(phone);
    await grantLocation(context);
    await startTraveller(phone, backEnd);
    await rows.click();
    // The service names the way back first.
    await expect(panel).toContainText(/LHR - BER 980.*BER - LHR 981/);
    // By whose clock it is.
    await expect(panel).toContainText(/Departure Time\d\d:\d\d GMT/);
    await choose('Edit Itinerary');
    await entry('Travel Purpose').fill('Winter fair');
    await done.click();
    await expect(phone.getByText('Itinerary successfully updated.')).toBeVisible();
    await rows.filter({ hasText: 'Winter fair' }).click();
    await expect(panel.getByLabel('Travel Purpose')).toHaveValue('Winter fair');

    await backEnd.reply({
      method: 'DELETE',
      path: '/itineraries/*',
      status: 400,
      body: 'Already ticketed',
    });
    await choose('Delete Itinerary');
    await confirmDelete.click();
    await expect(phone.getByText('Already ticketed')).toBeVisible();
    await expect(panel).toBeVisible();
    await choose('Delete Itinerary');
    await confirmDelete.click();
    await expect(phone.getByText('Itinerary successfully deleted.')).toBeVisible();
    await expect(rows).toHaveCount(0);
    await expect(empty).toBeVisible();
  });
});

const seconds = (text: string): number => Date.parse(text) / 1000;
const at = ({ latitude, longitude }: { latitude: number; longitude: number }) => ({
  n: String(longitude),
  t: String(latitude),
});
const [london, berlin, newYork, madrid] = [
  { latitude: 51.5, longitude: -0.5 },
  { latitude: 52.3, longitude: 13.5 },
  { latitude: 40.76, longitude: -73.98 },
  { latitude: 40.5, longitude: -3.5 },
];
const flightTo = (id: string, day: string, city: string, place: typeof london) => ({
  id,
  name: `To ${city}`,
  bounds: {
    n: Math.max(london.latitude, place.latitude),
    s: Math.min(london.latitude, place.latitude),
    e: Math.max(london.longitude, place.longitude),
    w: Math.min(london.longitude, place.longitude),
  },
  flights: [
    {
      id: `${id}-out`,
      itinerary_id: id,
      departure_ts: seconds(`${day}T08:00:00Z`),
      arrival_ts: seconds(`${day}T10:00:00Z`),
      departure_name: 'Heathrow Airport',
      arrival_name: `${city} Airport`,
      departure_location: at(london),
      arrival_location: at(place),
    },
  ],
  hotel_stays: [],
});
/** A trip that stays in one place, and has no flights. */
const stay = {
  id: 'stay',
  name: 'Days off in New York',
  bounds: { n: newYork.latitude, s: newYork.latitude, e: newYork.longitude, w: newYork.longitude },
  hotel_stays: [
    {
      id: 'elms',
      hotel_id: 'h-1',
      name: 'Hotel Eleven Elms',
      address: '211 West 54th Street, New York',
      start_ts: seconds('2027-01-04T14:00:00Z'),
      end_ts: seconds('2027-01-06T10:00:00Z'),
      location: at(newYork),
    },
  ],
};
const trips = [
  flightTo('madrid', '2027-01-10', 'Madrid', madrid),
  stay,
  flightTo('berlin', '2027-01-02', 'Berlin', berlin),
];

test('the trips that an agency has booked go round on the map, each with its details', async ({
  phone,
  backEnd,
  context,
}) => {
  const { open, expectCameraAt, camera } = mapScreen(phone);
  const { carousel, swipe, details, closeDetails, inCalendar, copyAddress } = tripOnMap(phone);
  const expectInMiddle = ({ latitude, longitude }: typeof london) =>
    expect
      .poll(async () => (await camera()).center?.map((degrees) => Math.round(degrees)))
      .toEqual([Math.round(longitude), expect.closeTo(latitude, -1)]);
  await backEnd.reply({ method: 'GET', path: '/itineraries', status: 200, body: trips, times: 9 });
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await grantLocation(context);
  await startSignedIn(phone, backEnd, { address: 'sam@acme.test', consoleUser: 'sam' });
  await open();
  await expectInMiddle({ latitude: 52, longitude: 6.5 });
  await swipe('next');
  await expectCameraAt(newYork, 10);
  await swipe('next');
  await expectInMiddle({ latitude: 46, longitude: -2 });
  await swipe('next');
  await expectInMiddle({ latitude: 52, longitude: 6.5 });
  await swipe('previous');
  await swipe('previous');
  await expectCameraAt(newYork, 10);

  await carousel.getByRole('button', { name: stay.name }).first().press('Enter');
  await expect(details).toContainText('Hotel Eleven Elms');
  await expect(carousel).toBeHidden();
  await phone.evaluate(() => window.phone.configure({ calendarPermission: 'DENIED' }));
  await inCalendar.press('Enter');
  await expect(phone.getByText('Calendar access must be enabled')).toBeVisible();
  await phone.getByText('CANCEL').click();
  await phone.evaluate(() => window.phone.configure({ calendarPermission: 'AUTHORIZED' }));
  await inCalendar.press('Enter');
  await expect(phone.getByText('Added to Calendar')).toBeVisible();
  await copyAddress.press('Enter');
  await expect(phone.getByText('Copied to clipboard')).toBeVisible();
  expect(await phone.evaluate(() => navigator.clipboard.readText())).toBe('211 West 54th Street, New York');
  const entries = await phone.evaluate(() => window.phone.events.filter(({ kind }) => kind === 'calendar'));
  expect(entries).toMatchObject([
    { detail: 'Hotel Eleven Elms', data: { location: '211 West 54th Street, New York' } },
  ]);
  await closeDetails.press('Enter');
  await expect(carousel).toBeVisible();
});

test('lists come back where they were left, and as they were searched', async ({ phone, backEnd }) => {
  const { open, row } = settings(phone);
  const { closeDetails } = tripOnMap(phone);
  const search = phone.getByPlaceholder('Search...');
  const many = Array.from({ length: 40 }, (_, night) => ({
    ...stay,
    id: `night ${night}`,
    name: `Night ${night}`,
    hotel_stays: [{ ...stay.hotel_stays[0], start_ts: seconds('2027-01-04T14:00:00Z') + night }],
  }));
  await backEnd.reply({ method: 'GET', path: '/itineraries', status: 200, body: many, times: 9 });
  await startSignedIn(phone, backEnd, { address: 'sam@acme.test', consoleUser: 'sam' });
  await open();
  await row('Copyright').click();
  await phone.getByText('EXIT').click();
  await expect(row('Copyright')).toBeInViewport();

  await travel(phone).open();
  await expect(phone.getByText('Night 2', { exact: true })).toBeVisible();
  await search.fill('night 1');
  await expect(phone.getByText('Night 2', { exact: true })).toBeHidden();
  await phone.getByText('Night 10').hover();
  await phone.mouse.wheel(0, 5000);
  await phone.getByText('Night 19').click();
  await closeDetails.press('Enter');
  await expect(phone.getByText('Night 19')).toBeInViewport();
  await expect(search).toHaveValue('night 1');
});
