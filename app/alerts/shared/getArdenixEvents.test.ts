import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { getLocationPermission } from '../../core/location/geoLocationReducer';
import { restoreSettings } from '../../core/settings/settingsService';
import { goToAlertDetail } from '../push/handleNotificationTap';
import { getArdenixEvents } from './getArdenixEvents';

const around = (latitude: number, longitude: number) => [
  {
    shapes: [
      {
        coordinates: [
          { latitude, longitude },
          { latitude: latitude + 0.01, longitude },
          { latitude, longitude: longitude + 0.01 },
        ],
      },
    ],
  },
];
const alert = (id: string, latitude: number, longitude: number) => ({
  id,
  title: id,
  message: id,
  alertType: 'Emergency',
  sentOn: new Date().toISOString(),
  boundaries: around(latitude, longitude),
});
const leak = alert('leak', 51.51, -0.13);
const fire = alert('fire', 51.52, -0.12);
const strike = alert('strike', 48.86, 2.35);
const paris = { latitude: 48.8566, longitude: 2.3522 };

const start = async (communityAlerts: object[]): Promise<App> => {
  const app = await startApp({ brand: 'ardenix' });
  await app.dispatch(restoreSettings());
  await app.data('communityAlerts', communityAlerts);
  return app;
};

const load = async (app: App) => {
  await app.dispatch(getArdenixEvents());
  const { eventFeedReducer, mapReducer } = app.getState();
  const listed = Object.keys(eventFeedReducer.feedEvents).sort();
  expect(Object.keys(mapReducer.polygonData.marker).sort()).toEqual(listed);
  return { listed, areFromEverywhere: eventFeedReducer.areFromEverywhere };
};

it('shows every event, and says so, as long as nobody knows where the person is', async () => {
  const app = await start([leak, strike]);
  phone.position = undefined;
  expect(await load(app)).toEqual({ listed: ['leak', 'strike'], areFromEverywhere: true });
  const near = { listed: ['strike'], areFromEverywhere: false };
  phone.position = paris;
  expect(await load(app)).toEqual(near);
  phone.position = undefined;
  expect(await load(app)).toEqual(near);
});

it('shows what happens near the phone and near the place of the check-in', async () => {
  const app = await start([leak, strike, alert('flood', 40.4, -3.7)]);
  app.dispatch(getLocationPermission({ checkedIn: { ...paris, address: 'Paris' } }));
  expect((await load(app)).listed).toEqual(['leak', 'strike']);
});

it('lists neither what was withdrawn nor what happens where the person was before', async () => {
  const app = await start([leak, fire, strike]);
  expect((await load(app)).listed).toEqual(['fire', 'leak']);
  await app.data('communityAlerts', [fire, strike]);
  expect((await load(app)).listed).toEqual(['fire']);
  phone.position = paris;
  expect((await load(app)).listed).toEqual(['strike']);
});

it('keeps an event that was opened while an older list was on its way', async () => {
  const app = await start([leak, fire]);
  await app.reply({ method: 'GET', path: '/receivedAlerts', delayMs: 300, body: [leak] });
  const loading = load(app);
  await goToAlertDetail({ id: 'fire', isPushService: true });
  expect((await loading).listed).toEqual(['fire', 'leak']);
});
