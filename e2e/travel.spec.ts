import type { Page } from '@playwright/test';

import { invitations } from '../services/data/workspaces';
import { type BackEnd, byId, expect, grantLocation, holdBack, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { pocket } from './screens/pocket';
import { startSignedIn } from './screens/startSignedIn';
import { ownTripOnMap, travel } from './screens/travel';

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

/** By the clocks of its ticket it lands before it has left: it goes over the date line. */
const fillFlight = async (phone: Page): Promise<void> => {
  const { entry, pick, pickDay, pickTime } = travel(phone);
  await entry('Record Locator').fill('AB12 CD');
  await pick('Airline', 'brit', 'British Airways');
  await entry('Flight Number').fill('1234');
  await pickDay('Departure Date', /December 27/);
  await pickTime('Departure Time', '18:15');
  await pick('Departure Airport', 'auck', 'Auckland');
  await pickDay('Arrival Date', /December 27/);
  await pickTime('Arrival Time', '10:40');
  await pick('Arrival Airport', 'los ang', 'Los Angeles');
};

/** An alert that comes over what the person does. */
const readAlert = async (phone: Page, backEnd: BackEnd): Promise<void> => {
  const { message, back } = alertScreen(phone);
  const notificationId = 'fire';
  const text = 'Leave the building';
  await backEnd.data('alerts', [{ id: notificationId, workspace: 'farovia', title: 'Fire', message: text }]);
  await backEnd.push({ pushPayload: { notificationId, message: text } });
  await expect.poll(() => phone.evaluate(() => window.phone.notifications.length)).toBe(1);
  await phone.evaluate(() => window.phone.tapNotification(0));
  await expect(message).toHaveText(text);
  // What is covered is taken down.
  await expect(byId(phone, 'ItineraryButton')).toHaveCount(0);
  await back.click();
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
      { query: { types: 'airlines', query: 'brit' } },
      { query: { types: 'airports', query: 'auck' } },
      { query: { types: 'airports', query: 'los ang' } },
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
          carrierCode: 'BA',
          startLocationCode: 'AKL',
          stopLocationCode: 'LAX',
          startDateTimeUTC: '2026-12-27T05:15:00+00:00',
          stopDateTimeUTC: '2026-12-27T18:40:00+00:00',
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

  test('what is typed outlives an alert that is read meanwhile; its parts stay in sight', async ({
    phone,
    backEnd,
    context,
  }) => {
    const { start, pickDay, entry, deletePart, tab } = travel(phone);
    const kind = (name: string) => phone.getByRole('tab', { name });
    await phone.clock.setSystemTime('2026-12-23T12:00:00Z');
    await startTraveller(phone, backEnd);
    await start('FLIGHT');
    await pickDay('Departure Date', /February 15/);
    await phone.getByRole('button', { name: 'Arrival Date' }).click();
    await expect(phone.getByText('February 2027')).toBeInViewport();
    await phone.getByText('CANCEL', { exact: true }).last().click();

    await phone.getByText('+ ADD').click();
    await byId(phone, 'createItineraryNavigation').filter({ hasText: 'TRAIN' }).click();
    await entry('Train Number').fill('ICE 123');
    await readAlert(phone, backEnd);
    await expect(entry('Train Number')).toHaveValue('ICE 123');

    await kind('FLIGHT').click();
    await deletePart();
    await expect(kind('FLIGHT')).toHaveCount(0);
    await expect(kind('TRAIN')).toHaveAttribute('aria-selected', 'true');
    await expect(entry('Train Number')).toBeVisible();

    await context.setOffline(true);
    await byId(phone, 'TouchableOpacityCreateItineraryBackPress').click();
    await phone.getByText('DISCARD', { exact: true }).click();
    await expect(tab('UPCOMING')).toBeVisible();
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
    await search('Airline', 'brit');
    await phone.getByText('TRY AGAIN', { exact: true }).click();
    await phone.getByRole('button', { name: 'British Airways' }).click();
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
      passengers: [{ id: 'c-51', firstName: 'Leo', lastName: 'Duarte', email: 'leo@farovia.test' }],
    });
  });

  test('a lost answer makes no second trip, and what is deleted is gone', async ({ phone, backEnd }) => {
    const { rows, done, start } = travel(phone);
    const { panel, choose, confirmDelete } = ownTripOnMap(phone);
    await phone.clock.setSystemTime('2026-12-23T12:00:00Z');
    await startTraveller(phone, backEnd);
    await start('FLIGHT');
    await fillFlight(phone);
    await backEnd.reply({ method: 'POST', path: '/itineraries', isDone: true, drop: true });
    await backEnd.reply({ method: 'GET', path: '/itineraries', drop: true });
    await done.click();
    await expect(phone.getByText('Itinerary creation failed.')).toBeVisible();
    await done.click();
    await expect(phone.getByText('Itinerary successfully created.')).toBeVisible();
    await expect(rows.filter({ hasText: 'AB12 CD' })).toHaveCount(1);

    await rows.filter({ hasText: 'AB12 CD' }).click();
    await backEnd.reply({ method: 'DELETE', path: '/itineraries/*', isDone: true, drop: true });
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
    await expect(rows).toContainText(['FR7K2Q']);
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

    await tab('COMPLETED').click();
    await rows.filter({ hasText: 'LB40XM' }).click();
    await expect(ownTripOnMap(phone).panel).toBeVisible();
    await expect(rows).toHaveCount(0);
    await byId(phone, 'btnMapBack').click();
    await expect(tab('COMPLETED')).toHaveAttribute('aria-selected', 'true');
    await expect(rows).toContainText(['LB40XM']);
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
    await readAlert(phone, backEnd);
    await expect(panel).toBeVisible();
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

  test.describe('who flies with an open trip', () => {
    // The test itself chooses where the phone is.
    test.use({ timezoneId: '' });

    test('finds the times of the ticket as they were, and saves them so', async ({ phone, backEnd }) => {
      const { rows, done, entry, pickDay } = travel(phone);
      const { choose } = ownTripOnMap(phone);
      const { setZone, putAway } = await pocket(phone, backEnd);
      await setZone('Europe/London');
      const flight = {
        carrier: 'British Airways',
        flightNumber: '179',
        startLocationCode: 'LHR',
        startDateTimeUTC: '2027-01-03T10:05:00Z',
        stopLocationCode: 'JFK',
        stopDateTimeUTC: '2027-01-03T18:10:00Z',
      };
      const trip = { id: 'fair', recordLocator: 'AB12', tripName: 'Fair', airSegments: [flight] };
      await backEnd.reply({ method: 'GET', path: '/itineraries', body: { result: [trip] }, times: 9 });
      await startTraveller(phone, backEnd);
      await rows.click();
      await choose('Edit Itinerary');
      const departure = phone.getByRole('button', { name: 'Departure Time' });
      await expect(departure).toContainText('10:05 GMT');
      await pickDay('Departure Date', /January 2/);
      await setZone('America/New_York');
      await putAway(60_000);
      await expect(departure).toContainText('10:05 GMT');
      await entry('Travel Purpose').fill('Winter fair');
      await done.click();
      await expect.poll(() => asked(backEnd, 'PUT', '/itineraries/fair')).toHaveLength(1);
      const [{ body } = { body: undefined }] = await asked(backEnd, 'PUT', '/itineraries/fair');
      expect(body).toMatchObject({
        airSegments: [
          { startDateTimeUTC: '2027-01-02T10:05:00+00:00', stopDateTimeUTC: '2027-01-03T18:10:00+00:00' },
        ],
      });
    });
  });
});
