import { invitations } from '../services/data/workspaces';
import { expect, grantLocation, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { dashboard } from './screens/dashboard';
import { startInCommunity } from './screens/events';
import { aboveMiddle, covers, mapScreen } from './screens/map';
import { pocket } from './screens/pocket';
import { portalPage } from './screens/portalPage';
import { settings } from './screens/settings';
import { signIn } from './screens/signIn';
import { startSignedIn } from './screens/startSignedIn';
import { travel } from './screens/travel';

test.use({ hasWorld: true });

const london = { latitude: 51.5074, longitude: -0.1278 };
const corners = [
  [-1, -1],
  [1, -1],
  [1, 1],
  [-1, 1],
] as const;
const side = 0.04;
const square = corners.map(([east, north]) => ({
  latitude: london.latitude + north * side,
  longitude: london.longitude + east * side,
}));
const leak = {
  id: 'leak',
  title: 'Gas leak',
  message: 'Leave the area on foot.',
  alertType: 'Emergency',
  ...london,
  boundaries: [{ shapes: [{ coordinates: square }] }],
};
const minute = 60_000;
const hour = 60 * minute;

test.describe('a community', () => {
  test.use({ brand: 'ardenix' });

  test('an emergency nearby is found at home and read on the map, which goes there', async ({
    phone,
    backEnd,
  }) => {
    const { eventCard, closeEvent, expectCameraAt, camera } = mapScreen(phone);
    // With so long a text the map ends at the same place, whether it goes before the card has been measured or after that.
    const [message, card] = [`${leak.message} `.repeat(20).trim(), 414];
    await backEnd.data('communityAlerts', [{ ...leak, message }]);
    await startInCommunity(phone, backEnd);
    await dashboard(phone).eventTitles.filter({ hasText: leak.title }).click();
    await expect(eventCard).toContainText(leak.message);
    // The square fills what can be seen of the map between its buttons and the card.
    const [screen, tabBar, room] = [892, 55, 40];
    const degreesPerPoint = (2 * side) / (screen - tabBar - covers.buttons - card - room);
    const zoom = Math.log2((360 * Math.cos((london.latitude * Math.PI) / 180)) / (512 * degreesPerPoint));
    await expectCameraAt(london, zoom, aboveMiddle(card));
    await closeEvent.click();
    await expect(eventCard).toBeHidden();

    const { center: [longitude = NaN, latitude = NaN] = [], zoom: before = NaN } = await camera();
    await phone.mouse.click(150, 300);
    await expect(eventCard).toContainText(leak.message);
    await expectCameraAt({ latitude, longitude }, before);
  });

  test('an event that is over says so when it is tapped', async ({ phone, backEnd }) => {
    const { open, tap, eventCard } = mapScreen(phone);
    const expiration = new Date(Date.now() - hour).toISOString();
    await backEnd.data('communityAlerts', [{ ...leak, expiration }]);
    await startInCommunity(phone, backEnd);
    await open();
    await tap('leak');
    await expect(phone.getByText('Weather Event Unavailable')).toBeVisible();
    await expect(eventCard).toBeHidden();
  });

  test('an emergency that the phone only knows by its notification opens on the map', async ({
    phone,
    backEnd,
  }) => {
    const { putAway } = await pocket(phone, backEnd);
    await backEnd.data('communityAlerts', []);
    await startInCommunity(phone, backEnd);
    await backEnd.data('communityAlerts', [leak]);
    const pushPayload = { notificationId: leak.id, message: leak.message, alertType: 'ArdenixEmergency' };
    await backEnd.push({ pushPayload: { ...pushPayload, isPushService: true } });
    await phone.waitForFunction(() => window.phone.notifications.length > 0);
    await phone.evaluate(() => window.phone.tapNotification(0));
    await expect(mapScreen(phone).eventCard).toContainText(leak.message);
    // It comes back when the session turns out to have ended.
    await putAway(2 * minute, () => backEnd.expire());
    await signIn(phone).ok.click();
    await portalPage(phone).signIn('mia');
    await expect(mapScreen(phone).eventCard).toContainText(leak.message);
  });

  test('without a location the map leads to the settings, and comes when it is allowed', async ({
    phone,
    backEnd,
    context,
  }) => {
    const { open, noLocation, turnOn, tap, eventCard } = mapScreen(phone);
    await backEnd.data('communityAlerts', [leak]);
    const mia = { address: 'mia@ardenix.test', consoleUser: 'mia', workspace: 'ardenix' };
    await startSignedIn(phone, backEnd, mia);
    await open();
    // The button on the map leads there, and so does the map around it.
    await turnOn.last().click();
    await noLocation.click({ position: { x: 200, y: 150 } });
    const opened = () =>
      phone.evaluate(() => window.phone.events.filter(({ kind }) => kind === 'settings').length);
    await expect.poll(opened).toBe(2);
    await grantLocation(context);
    await expect(noLocation).toBeHidden();
    await tap('leak');
    await expect(eventCard).toContainText(leak.title);
  });
});

test('an alert is read and answered on the map, for those who want it there', async ({
  phone,
  backEnd,
  context,
}) => {
  const { alertCard, closeAlert } = mapScreen(phone);
  const { pickReply, confirm, replySubmitted } = alertScreen(phone);
  const options = [{ optionHistoryId: 'o1', text: 'Safe', index: 1, optionType: 0 }];
  const drill = { id: 'A7', title: 'Fire drill', message: 'Meet at gate 4.', options };
  const storm = { id: 'A8', title: 'Storm', message: 'Stay inside.', sentOn: '2026-01-01T10:00:00Z' };
  await backEnd.data('alerts', [drill, storm]);
  await grantLocation(context);
  await startSignedIn(phone, backEnd, { features: ['IS_MAP_ALERT_DETAILS_ON'] });
  await dashboard(phone).openRecentAlert(0);
  await expect(alertCard).toContainText('Meet at gate 4.');
  await pickReply(0);
  await confirm.click();
  await expect(replySubmitted).toBeVisible();

  await backEnd.push({ pushPayload: { notificationId: 'A8', message: storm.message } });
  await expect.poll(() => phone.evaluate(() => window.phone.notifications.length)).toBeGreaterThan(0);
  await phone.evaluate(() => window.phone.tapNotification(0));
  await expect(alertCard).toContainText('Stay inside.');
  await closeAlert.click();
  await expect(alertCard).toBeHidden();
});

test.describe('a traveller', () => {
  test.use({ brand: 'farovia' });

  test('sees the whole of a trip on the map', async ({ phone, backEnd, context }) => {
    const { camera, map } = mapScreen(phone);
    await grantLocation(context);
    await startSignedIn(phone, backEnd, {
      address: 'leo@farovia.test',
      consoleUser: 'leo',
      workspace: 'farovia',
      stored: { INVITATION_CODE_INFO: JSON.stringify(invitations[0]?.info), VYN_USER_CONTACT_ID: 'c-51' },
    });
    await travel(phone).open();
    await travel(phone).rows.filter({ hasText: 'Berlin' }).first().click();
    // For a moment the map of the screen before it is there, too.
    await expect(map.last()).toBeVisible();
    // The phone is in London; the middle of a flight to Berlin lies on the Dutch border.
    await expect.poll(async () => Math.round((await camera()).center?.[0] ?? 0)).toBe(7);
  });
});

test('the phone can be put into another city', async ({ phone, backEnd, context }) => {
  await grantLocation(context);
  await startSignedIn(phone, backEnd);
  await phone.getByTestId('phoneTrayHandle').click();
  await phone.getByLabel('Where the phone is').selectOption('Berlin');
  await expect.poll(async () => Math.round((await mapScreen(phone).camera()).center?.[0] ?? 0)).toBe(13);
});

test('the scale counts in the unit that the person has chosen', async ({ phone, backEnd, context }) => {
  const { open, row, kilometres } = settings(phone);
  const { scale } = mapScreen(phone);
  await grantLocation(context);
  await startSignedIn(phone, backEnd);
  await expect(scale).toHaveText(/mi$/);
  await open();
  await row('Measurement').click();
  await kilometres.click();
  await dashboard(phone).home.click();
  await expect(scale).toHaveText(/km$/);
  await phone.reload();
  await expect(scale).toHaveText(/km$/);
});
