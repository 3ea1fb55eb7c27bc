import type { Page } from '@playwright/test';

import { invitations } from '../services/data/workspaces';
import { type BackEnd, expect, test } from './fixtures';
import { startSignedIn } from './screens/startSignedIn';
import { travel } from './screens/travel';

test.use({ brand: 'farovia' });

const startTraveller = async (phone: Page, backEnd: BackEnd): Promise<void> => {
  const stored = {
    INVITATION_CODE_INFO: JSON.stringify(invitations[0]?.info),
    VYN_USER_CONTACT_ID: 'c-51',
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

test('a new trip is put together, checked and kept; a failure loses nothing', async ({ phone, backEnd }) => {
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

test('a tab that fails to load says so, and keeps what it has', async ({ phone, backEnd }) => {
  const { rows, tab } = travel(phone);
  await startTraveller(phone, backEnd);
  await tab('COMPLETED').click();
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
