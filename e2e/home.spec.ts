import { byId, expect, grantLocation, test } from './fixtures';
import { dashboard } from './screens/dashboard';
import { aboveMiddle, covers, mapScreen } from './screens/map';
import { drawUp } from './screens/panel';
import { placeSearch } from './screens/placeSearch';
import { pocket } from './screens/pocket';
import { startSignedIn } from './screens/startSignedIn';
import { tripOnMap } from './screens/travel';

const mia = { address: 'mia@ardenix.test', consoleUser: 'mia', workspace: 'ardenix' };

test.describe('the home of a community', () => {
  test.use({ brand: 'ardenix' });

  test('tells what happens nearby, how bad it is and until when', async ({ phone, backEnd, context }) => {
    const { events, eventStates, map } = dashboard(phone);
    await grantLocation(context);
    await startSignedIn(phone, backEnd, mia);
    await expect(events.filter({ hasText: 'London' }).first()).toBeInViewport();
    await expect(eventStates.first()).toHaveText(/^(Low|Moderate|High|Extreme|Emergency) · Expires /);
    await expect(map).toBeVisible();
  });

  test('says that nothing happens only when it knows', async ({ phone, backEnd, context }) => {
    const { noEvents, home } = dashboard(phone);
    await grantLocation(context);
    const request = { method: 'GET', path: '/receivedAlerts' };
    await backEnd.reply({ ...request, status: 500, times: 99 });
    await backEnd.data('communityAlerts', []);
    await startSignedIn(phone, backEnd, mia);
    await expect(phone.getByText('An error has occurred. Please try again.')).toBeVisible();
    await expect(noEvents).toBeHidden();
    await backEnd.reply({ ...request, times: 0 });
    await home.click();
    await expect(noEvents).toBeVisible();
  });

  test('tells a person who comes back what holds now', async ({ phone, backEnd, context }) => {
    const { eventTitles } = dashboard(phone);
    await grantLocation(context);
    const { putAway } = await pocket(phone, backEnd);
    await backEnd.data('communityAlerts', [{ id: 'fog', title: 'Dense fog' }]);
    await startSignedIn(phone, backEnd, mia);
    await expect(eventTitles).toHaveText(['Dense fog']);
    await putAway(120_000, () => backEnd.data('communityAlerts', [{ id: 'sun', title: 'Clear roads' }]));
    await expect(eventTitles).toHaveText(['Clear roads']);
  });

  test('asks for the location that the events are chosen by', async ({ phone, backEnd }) => {
    const { turnOnLocation, moreEvents } = dashboard(phone);
    await startSignedIn(phone, backEnd, mia);
    await expect(turnOnLocation).toBeVisible();
    await expect(moreEvents).toBeDisabled();
    // On the map, between its buttons and the cards, where a press reaches it.
    await mapScreen(phone).turnOn.first().click();
    const opened = () => phone.evaluate(() => window.phone.events.map(({ kind }) => kind));
    await expect.poll(opened).toContain('settings');
  });
});

test.describe('the home of a traveller', () => {
  test.use({ brand: 'farovia' });

  test('calls the assistance that their division pays for', async ({ phone, backEnd }) => {
    const info = { division: '0b9d3c52-7a41-4e0e-8f63-5c2e9a7d1002' };
    const leo = { address: 'leo@farovia.test', consoleUser: 'leo', workspace: 'farovia' };
    await startSignedIn(phone, backEnd, { ...leo, stored: { INVITATION_CODE_INFO: JSON.stringify(info) } });
    await dashboard(phone).callSupport.click();
    const dialled = () => phone.evaluate(() => window.phone.events.map(({ detail }) => detail));
    await expect.poll(dialled).toContain('tel://+18005550120');
  });
});

test('no button of the map looks out between the cards of the home screen, unless the person turns to it', async ({
  phone,
  backEnd,
  context,
}) => {
  const { settings, viewAll } = dashboard(phone);
  await grantLocation(context);
  await startSignedIn(phone, backEnd);
  const button = settings.locator('..');
  await expect(button).toHaveCSS('opacity', '1');
  await drawUp(phone, viewAll);
  await expect(button).toHaveCSS('opacity', '0');
  await settings.focus();
  await expect(button).toHaveCSS('opacity', '1');
});

test('after a look at a trip, the home screen shows the surroundings as it did before', async ({
  phone,
  backEnd,
  context,
}) => {
  const trip = byId(phone, 'conDashboardTripCard');
  /** Degrees from the person, and how closely the map looks. */
  const view = async () => {
    const { center: [east = NaN, north = NaN] = [], zoom = NaN } = await mapScreen(phone).camera();
    return { isNear: Math.hypot(east + 0.1278, north - 51.5074) < 0.2, zoom: Math.round(zoom) };
  };
  await grantLocation(context);
  await startSignedIn(phone, backEnd, { address: 'sam@acme.test', consoleUser: 'sam' });
  await expect.poll(view).toEqual({ isNear: true, zoom: 10 });
  await drawUp(phone, trip);
  await trip.click();
  await expect(tripOnMap(phone).details).toBeVisible();
  await byId(phone, 'btnMapBack').click();
  await expect(trip).toBeVisible();
  await expect.poll(view).toEqual({ isNear: true, zoom: 10 });
});

test('a country is searched, shown whole on the map, and found again after a restart', async ({
  phone,
  backEnd,
  context,
}) => {
  const { button, field, results, nothingRecent, recent } = placeSearch(phone);
  await grantLocation(context);
  await startSignedIn(phone, backEnd, { address: 'sam@acme.test', consoleUser: 'sam' });
  await button.click();
  await expect(nothingRecent).toHaveText('NO RECENT SEARCH HISTORY');
  await field.click();
  // Nothing was asked yet that could have no result.
  await expect(nothingRecent).toBeVisible();
  // The text stays as it is typed, with its blank.
  await field.pressSequentially('Fr ');
  await expect(field).toHaveValue('Fr ');
  await field.press('Backspace');
  await field.pressSequentially('ance');
  await results.filter({ hasText: /^France$/ }).click();
  await expect(button.filter({ hasText: 'France' })).toBeVisible();
  await mapScreen(phone).expectCameraAt(
    { latitude: 46.2276, longitude: 2.2137 },
    3.8,
    aboveMiddle(covers.panel),
  );
  const searches = (await backEnd.requests()).filter(({ path }) => path.includes('mapbox.places'));
  expect(searches.map(({ path }) => path.split('/').pop())).toEqual(
    expect.arrayContaining(['F.json', 'Fr.json', 'France.json']),
  );
  expect(searches.filter(({ headers }) => headers.authorization)).toEqual([]);

  await phone.reload();
  await button.click();
  await expect(recent(0)).toHaveText('France');
});
