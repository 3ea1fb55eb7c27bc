import { byId, expect, grantLocation, test } from './fixtures';
import { alertScreen } from './screens/alert';
import { checkIn, placeScreens } from './screens/checkIn';
import { dashboard } from './screens/dashboard';
import { inbox } from './screens/inbox';
import { pocket } from './screens/pocket';
import { startSignedIn } from './screens/startSignedIn';
import { travel } from './screens/travel';

// The test itself chooses where the phone is.
test.use({ timezoneId: '' });

const hour = 3_600_000;

/** The next evening, at a quarter past nine in London's winter. */
const nextEvening = (): number => {
  const now = new Date();
  return Date.UTC(now.getUTCFullYear(), now.getUTCMonth(), now.getUTCDate() + 1, 21, 15);
};

const stayIn = (town: string, from: number, hours: number) => ({
  id: town,
  name: `Days in ${town}`,
  flights: [],
  hotel_stays: [{ id: town, name: town, start_ts: from / 1000, end_ts: from / 1000 + hours * 3600 }],
});

test('a phone that is taken up after a night, a week and a flight tells nothing that was so before', async ({
  phone,
  backEnd,
  context,
}) => {
  const evening = nextEvening();
  const clockOf = (time: number, timeZone: string) =>
    new Date(time).toLocaleTimeString('en-US', { timeZone, hour: 'numeric', minute: '2-digit' });
  const sentAt = clockOf(evening, 'Europe/London');
  const { newAlert, eventTitles } = dashboard(phone);
  const { title, sentOn, replyButton, back } = alertScreen(phone);
  const stay = checkIn(phone);
  const place = placeScreens(phone);
  const sentTime = byId(phone, 'txtNewAlertCardSentTime');
  const trip = byId(phone, 'txtTripCardName');
  const screen = phone.locator('body');

  await grantLocation(context);
  const { move, setZone, putAway } = await pocket(phone, backEnd);
  await setZone('Europe/London');
  await move(evening - Date.now());
  const answer = { optionHistoryId: 'yes', text: 'I am out', index: 1, optionType: 0 };
  const leak = { id: 'leak', title: 'Gas leak', message: 'Leave the building now', options: [answer] };
  const sent = new Date(evening).toISOString();
  await backEnd.data('alerts', [{ ...leak, sentOn: sent }]);
  await backEnd.data('riskEvents', [{ id: 'fire', title: 'Fire at the station' }]);
  const trips = [stayIn('Madrid', evening - 48 * hour, 50), stayIn('Oslo', evening + 20 * hour, 48)];
  await backEnd.reply({ method: 'GET', path: '/itineraries', body: trips, times: 999 });
  await startSignedIn(phone, backEnd, { address: 'sam@acme.test', consoleUser: 'sam' });
  await expect(trip).toHaveText('Days in Madrid');
  await expect(eventTitles).toHaveText(['Fire at the station']);
  await stay.open.click();
  await place.next.click();
  await stay.checkIn.click();
  await stay.confirm.click();
  await expect(stay.openCheckedIn).toBeVisible();
  await newAlert.click();
  await expect(replyButton).toBeVisible();
  await expect(sentOn).toHaveText(`Today at ${sentAt}`);

  const old = new RegExp(`Today at ${sentAt}|Leave the building now|Madrid|Fire at the station`);
  await putAway(11 * hour, async () => {
    const closed = { ...leak, title: 'Gas leak: all clear', message: 'The leak is closed', closed: true };
    const ice = { id: 'ice', title: 'Ice on the roads', message: 'Start later' };
    // No push message tells of either.
    await backEnd.data('alerts', [
      { ...closed, sentOn: sent, read: true },
      { ...ice, sentOn: new Date(evening + hour).toISOString() },
    ]);
  });
  await expect(title).toHaveText('Gas leak: all clear');
  await expect(sentOn).toHaveText(`Yesterday at ${sentAt}`);
  await expect(replyButton).toBeHidden();
  await back.click();
  await expect(newAlert).toContainText('Ice on the roads');
  await expect(sentTime).toHaveText(/^Yesterday at/);
  await expect(trip).toHaveText('Days in Oslo');
  await expect(screen).not.toContainText(old);
  await stay.openCheckedIn.click();
  await expect(stay.until).toContainText('Checked in until');

  await putAway(7 * 24 * hour);
  await expect(place.title).toHaveText('Check In');
  await expect(stay.address).toContainText('London');
  await place.close.click();
  await expect(stay.open).toBeVisible();
  await expect(sentTime).toHaveText(/^\d\d\/\d\d\/\d{4} at/);
  await expect(trip).toBeHidden();
  await travel(phone).open();
  await expect(travel(phone).empty).toBeVisible();

  const { open, row } = inbox(phone);
  await open();
  await expect(row('Start later')).toBeVisible();
  await setZone('Asia/Tokyo');
  const newest = evening + (7 * 24 + 12) * hour;
  const wave = { ...leak, message: 'Stay inside', sentOn: new Date(newest).toISOString() };
  await putAway(2 * hour, () => backEnd.data('alerts', [wave]));
  await expect(row('Stay inside')).toContainText(clockOf(newest, 'Asia/Tokyo'));
});
