import { waitFor } from '@testing-library/react-native';

import { phone } from '../../test/phone';
import { startApp } from '../../test/startApp';
import type * as Inbox from '../alerts/shared/loadNewAlerts';
import { logout } from '../auth/shared/logout';
import type * as Followers from '../core/lifecycle/followers';
import type * as Ports from '../core/ports';
import type * as Store from '../core/store/currentStore';
import { localNotifications } from '../platform/messages/localNotifications';
import type { Beginning } from '../shell/RootNavigator';
import type * as Join from './joinFeatures';
import type * as Start from './startUp';

let running: Promise<void> | undefined;

/** Swiped away and opened again, the application may find its process as it was. */
const openScreens = async () => {
  const { startUp } = jest.requireActual<typeof Start>('./startUp');
  const { screens } = await new Promise<Beginning>((draw) => {
    running = startUp(draw);
  });
  return screens;
};

/** Starts the application anew on the phone as it is, up to its first screen. */
const launch = async () => {
  jest.resetModules();
  jest.requireActual<typeof Join>('./joinFeatures').joinFeatures();
  const { currentStore: store } = jest.requireActual<typeof Store>('../core/store/currentStore');
  const { ports } = jest.requireActual<typeof Ports>('../core/ports');
  ports.initPushNotification();
  ports.initBackgroundHandler();
  const screens = await openScreens();
  /** The first screen loads its content; the rest of the start follows. */
  const finish = async () => {
    const { loadNewAlerts } = jest.requireActual<typeof Inbox>('../alerts/shared/loadNewAlerts');
    if (store.getState().loginReducer.isLoggedIn) await store.dispatch(loadNewAlerts());
    await running;
  };
  return { store, screens, names: screens.map(({ name }) => name), finish };
};

afterEach(async () => {
  await running;
  jest.requireActual<typeof Followers>('../core/lifecycle/followers').followers.endAll();
});

const done = { NOTIFICATION_ONBOARDING_DONE: 'true', LOCATION_ONBOARDING_DONE: 'true' };
const sameVersion = { FIRST_INSTALL_KEY: '5.1.1.1_AP1A.240305.019' };

it('begins with the alert whose notification was tapped, and asks for that first', async () => {
  const app = await startApp();
  await localNotifications.post({ channelId: 'alerts', message: 'Fire', userInfo: { notificationId: 'A7' } });
  phone.tapNotification();
  const { screens, finish } = await launch();
  expect(screens).toMatchObject([{ name: 'Dashboard' }, { name: 'AlertDetail', params: { alertId: 'A7' } }]);
  await finish();
  const paths = (await app.requests()).map(({ path }) => path);
  expect(paths[0]).toContain('/richdetails/A7/');
  expect(paths).toContain('/api/permissions/sidebar');

  const { handlers } = phone;
  const followed = () => [handlers.appState.size, handlers.network.size, handlers.tokens.size];
  const before = followed();
  expect(await openScreens()).toMatchObject([{ name: 'Dashboard' }]);
  await running;
  expect(followed()).toEqual(before);
});

it('loads what the person may do with the first network', async () => {
  const app = await startApp({ person: 'sam' });
  phone.isConnected = false;
  const { names, store, finish } = await launch();
  expect(names).toEqual(['Dashboard']);
  // The push token is told at any time.
  expect(await app.requests('GET')).toEqual([]);
  phone.setNetwork(true);
  await finish();
  const { permissionsReducer, profileRIReducer } = store.getState();
  expect(permissionsReducer.permissions).toMatchObject({ Alerts: true });
  expect(profileRIReducer.accountBelongsToRI).toBe(true);
});

it('tells the service of a push token that was renewed while the application was closed', async () => {
  const app = await startApp();
  phone.pushToken = 'phone-2';
  const { finish } = await launch();
  await finish();
  await waitFor(async () =>
    expect((await app.requests('registerToken')).at(-1)).toMatchObject({
      status: 200,
      body: { DeviceToken: 'phone-2' },
    }),
  );
});

it('deals with what comes during a slow start as it does afterwards', async () => {
  const app = await startApp({ brand: 'ardenix' });
  phone.position = { latitude: 51.5, longitude: -0.1 };
  phone.secretsMs = 100;
  const starting = launch();
  await new Promise(setImmediate);
  phone.renewPushToken('phone-2');
  const area = [{ Shapes: [{ Coordinates: [{ Latitude: 51.5, Longitude: -0.1 }] }] }];
  const alert = { AlertDetailId: 'e1', AlertType: 'ArdenixEmergency', Message: 'Leave', Boundaries: area };
  await phone.push({ alert: JSON.stringify(alert) });
  await waitFor(() => expect(phone.notifications).toMatchObject([{ message: 'Leave' }]));
  await (await starting).finish();
  await waitFor(() => expect(phone.secrets.get('TOLD_PHONE')).toContain('phone-2'));
  expect((await app.requests('registerToken')).at(-1)?.body).toMatchObject({ DeviceToken: 'phone-2' });
});

it('asks nobody to sign in again because of one secret that cannot be deciphered', async () => {
  const app = await startApp();
  phone.unreadable = ['fcmToken', 'RISK_LINE', 'account_list'];
  phone.pushToken = 'phone-2';
  const { names, finish } = await launch();
  expect(names).toEqual(['Dashboard']);
  await finish();
  expect(await app.requests('registerToken')).toMatchObject([{ body: { DeviceToken: 'phone-2' } }]);
  expect((await app.requests()).map(({ status }) => status)).not.toContain(401);
});

it('has somebody sign in again whose secret cannot be deciphered', async () => {
  await startApp();
  Object.entries({ ...done, ...sameVersion }).forEach(([key, value]) => phone.storage.set(key, value));
  phone.unreadable = ['access_token'];
  expect((await launch()).screens).toEqual([{ name: 'WorkSpace', params: { sessionExpired: true } }]);
  // The next start may succeed.
  phone.unreadable = [];
  expect((await launch()).names).toEqual(['Dashboard']);
});

it('asks a traveller again for the profile that completes the registration', async () => {
  await startApp();
  phone.storage.set('IS_REGISTRATION_IN_PROGRESS', 'true');
  const { screens } = await launch();
  expect(screens).toMatchObject([{ name: 'EditProfile', params: { fromScreen: 'REGISTRATION_SCREEN' } }]);
});

it('leads home without a network, where nothing else could be shown', async () => {
  await startApp({ person: 'sam' });
  phone.storage.set('IS_REGISTRATION_IN_PROGRESS', 'true');
  phone.storage.set('USER_TYPE', 'INITIATOR');
  phone.isConnected = false;
  const { names, finish } = await launch();
  expect(names).toEqual(['Dashboard']);
  phone.setNetwork(true);
  await finish();
});

it.each([
  ['the first start', 'granted', {}, ['OnboardingLocation']],
  ['a start that is to ask for notifications', 'denied', {}, ['OnboardingNotifications']],
  ['a start after both questions', 'granted', { ...done, ...sameVersion }, []],
  ['a start in the middle of the questions', 'granted', sameVersion, ['OnboardingLocation']],
  ['a new version', 'granted', done, ['OnboardingLocation']],
] as const)('signed out, %s begins above the sign-in', async (_name, notifications, stored, pages) => {
  await startApp({ person: null });
  phone.permissions.notifications = notifications;
  Object.entries(stored).forEach(([key, value]) => phone.storage.set(key, value));
  expect((await launch()).names).toEqual(['WorkSpace', ...pages]);
});

it('asks for notifications with their page alone, also at a later start', async () => {
  await startApp({ person: null });
  phone.permissions.notifications = 'denied';
  // The phone ends the application on that page, or restarts it for a language that runs from right to left.
  for (const start of [launch, launch]) {
    const { names, finish } = await start();
    expect(names).toEqual(['WorkSpace', 'OnboardingNotifications']);
    await finish();
  }
  expect(phone.questions).toEqual([]);
});

it('tells somebody whose session has ended so, and what runs on, until they sign in again', async () => {
  const app = await startApp();
  const timer = { eventTimerId: 't', timeStampEnd: new Date(Date.now() + 600_000).toISOString() };
  const stored = { ...done, ...sameVersion, VIZE_ZIDUV_TIMER: JSON.stringify(timer) };
  Object.entries(stored).forEach(([key, value]) => phone.storage.set(key, value));
  await app.dispatch(logout({ hasExpired: true }));
  const { screens, store } = await launch();
  expect(screens).toEqual([{ name: 'WorkSpace', params: { sessionExpired: true } }]);
  expect(store.getState().loginReducer.leftTimer).toEqual(timer);
  expect(store.getState().sentReducer.lastAccountId).toBe('c-17');
});

it.each([
  ['the console', 'INITIATOR', 'SenderDashboardWeb'],
  ['home', 'RECIPIENT', 'Dashboard'],
])(
  'a sender whose session on the console has ended begins at %s, and reads so there',
  async (_name, userType, home) => {
    await startApp({ person: 'sam' });
    const began = new Date(Date.now() - 2 * 3_600_000).toUTCString();
    const stored = { LOGIN_TYPE: 'INITIATOR', USER_TYPE: userType, SESSION_START_TIME: began };
    Object.entries(stored).forEach(([key, value]) => phone.storage.set(key, value));
    const { names, store, finish } = await launch();
    expect(names).toEqual([home]);
    await finish();
    expect(store.getState().loginReducer).toMatchObject({ loginType: 'INITIATOR', userType });
  },
);
