import { byId, expect, grantLocation, test } from './fixtures';
import { aboveMiddle, covers, mapScreen } from './screens/map';
import { portalPage } from './screens/portalPage';
import { settings } from './screens/settings';
import { startSignedIn } from './screens/startSignedIn';
import { travel, tripOnMap } from './screens/travel';

const inDays = (days: number): number => Math.round(Date.now() / 1000) + days * 24 * 3600;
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
const flightTo = (id: string, day: number, city: string, place: typeof london) => ({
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
      departure_ts: inDays(day),
      arrival_ts: inDays(day) + 7200,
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
      start_ts: inDays(11),
      end_ts: inDays(13),
      location: at(newYork),
    },
  ],
};
const trips = [flightTo('madrid', 17, 'Madrid', madrid), stay, flightTo('berlin', 9, 'Berlin', berlin)];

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
  await expectCameraAt(newYork, 10, aboveMiddle(covers.trips));
  await swipe('next');
  await expectInMiddle({ latitude: 46, longitude: -2 });
  await swipe('next');
  await expectInMiddle({ latitude: 52, longitude: 6.5 });
  await swipe('previous');
  await swipe('previous');
  await expectCameraAt(newYork, 10, aboveMiddle(covers.trips));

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
    hotel_stays: [{ ...stay.hotel_stays[0], start_ts: inDays(11) + night }],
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

test('who has signed in with a code finds booked trips after a sign-in at the console', async ({
  phone,
  backEnd,
}) => {
  const { empty, open } = travel(phone);
  await startSignedIn(phone, backEnd, { address: 'sam@acme.test', stored: { CURRENTWORKSPACE: 'acme' } });
  await open();
  await expect(byId(phone, 'txtProtectedTravelTitle')).toBeVisible();
  await expect(empty).toBeHidden();
  await byId(phone, 'btnSignIn').click();
  await portalPage(phone).signIn('sam');
  await expect(phone.getByText('Conference in New York')).toBeVisible();
});
