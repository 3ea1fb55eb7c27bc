import { createTestClient } from '../../services/testClient';
import { phone } from '../../test/phone';
import { type App, startApp } from '../../test/startApp';
import type * as Config from '../core/config/AppConfig';
import type * as Facts from '../core/lifecycle/phoneFacts';
import { authorizationManager } from '../core/network/authorizationManager';
import type * as Places from '../core/places/CheckInApiService';
import type * as Ports from '../core/ports';
import { networkTaskId } from '../platform/device/networkTask';
import type * as Files from '../platform/storage/files';
import { getProfileRI } from '../risk-intelligence/shared/getProfileRI';
import type * as Start from './joinFeatures';

const task = 'com.halvern.updateVizeZiduvLocationTask';
const minute = 60_000;

/** The phone wakes the application for a task: no screen is ever drawn, and memory is empty. */
const wake = async (prepare?: () => void) => {
  jest.resetModules();
  prepare?.();
  jest.requireActual<typeof Start>('./joinFeatures').joinFeatures();
  jest.requireActual<typeof Ports>('../core/ports').ports.initBackgroundHandler();
  await phone.runBackgroundTask(task, { closed: true });
};

it('does the work of a wake-up without a screen, and ends it when nobody answers, too', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  const { accessToken = '', jwtToken: identity = '' } = authorizationManager;
  // The clocks of the place where the timer was started: the phone may have travelled since.
  const timeZone = 'Pacific/Pago_Pago';
  const timer = await createTestClient(app.port).startTimer({
    accessToken,
    identity,
    end: Date.now() + minute,
    timeZone,
  });
  phone.storage.set('USERS_WITH_LOCATION_REPORTING_ON', JSON.stringify([phone.storage.get('RI_ID')]));
  phone.storage.set('GHOST_LOCATION', 'true');
  phone.storage.set('VIZE_ZIDUV_TIMER', JSON.stringify(timer));
  const place = { latitude: 51.5, longitude: -0.25 };
  phone.position = place;

  await wake();
  expect(Object.values(await app.locations())).toMatchObject([{ ...place, ghosted: true }]);
  expect(await app.requests('PATCH')).toMatchObject([
    {
      path: `/api/eventTimer/${timer.eventTimerId}`,
      status: 200,
      body: { ...place, savedIncidentAlertId: timer.notificationUUID },
    },
  ]);

  expect(phone.backgroundTasks).toHaveProperty([task]);

  await app.stop();
  await wake();
});

const area = (Latitude: number, Longitude: number) => [
  { Shapes: [{ Coordinates: [{ Latitude, Longitude }] }] },
];

it('shows a closed application’s person what happens near them, and all while nobody knows where they are', async () => {
  await startApp({ brand: 'ardenix' });
  phone.storage.set('IS_NOTIFICATION_RANGE_ON', 'true');
  phone.storage.set('ALLOW_LOCATION_BASED_ALERTS', 'true');
  const receive = async (id: string, Boundaries: object[]) => {
    await wake(() => {
      jest.requireActual<typeof Config>('../core/config/AppConfig').AppConfig.Brand = 'ardenix';
    });
    const alert = { AlertDetailId: id, AlertType: 'ArdenixEmergency', Message: id, Boundaries };
    await phone.push({ alert: JSON.stringify(alert) });
  };
  await receive('near', area(51.51, -0.13));
  await receive('far', area(40, -74));
  phone.position = phone.remembered = undefined;
  await receive('who knows', area(40, -74));
  expect(phone.notifications.map(({ message }) => message)).toEqual(['who knows', 'near']);
});

it('sends the photos that a closed application has left, and lets the phone sleep then', async () => {
  const app = await startApp();
  const { accountId } = app.getState().sentReducer;
  const times = { sentAt: 0, triedSince: 0, lastsMs: Number.MAX_SAFE_INTEGER, tries: 0 };
  const facts = { ...times, accountId, kind: 'photo', fate: 'underWay', next: 'ask', what: 'Photos 2/3' };
  const photos = [1, 2].map((index) => {
    const content = { path: `/${index}.jpg`, incidentId: 'i1', index };
    return { ...facts, id: String(index), subject: String(index), content };
  });
  phone.secrets.set('SENT', JSON.stringify(photos));
  const sent: unknown[] = [];
  const answer = (status: number) => () => {
    const { files } = jest.requireActual<typeof Files>('../platform/storage/files');
    jest.spyOn(files, 'find').mockImplementation((path) => Promise.resolve(path));
    jest.spyOn(files, 'upload').mockImplementation(({ path }) => {
      sent.push([path, phone.notifications.map(({ message }) => message)]);
      return Promise.resolve({ status: path === '/1.jpg' ? status : 200, data: '' });
    });
  };
  await wake(answer(503));
  expect(phone.backgroundTasks).toHaveProperty([networkTaskId]);
  await wake(answer(200));
  const notice = ['Photos 2/3'];
  expect(sent).toEqual(['/1.jpg', '/2.jpg', '/1.jpg'].map((path) => [path, notice]));
  expect([phone.secrets.has('SENT'), phone.notifications]).toEqual([false, []]);
  expect(phone.backgroundTasks).not.toHaveProperty([networkTaskId]);
});

/** What a run has left that was ended over a call for help. */
const leaveCall = (app: App, left: object) => {
  const { accountId } = app.getState().sentReducer;
  const place = { position: phone.position, takenAt: Date.now(), isHere: true };
  const now = Date.now();
  const facts = { id: 's1', accountId, subject: 'sos', what: 'Emergency SOS', isUrgent: true, tries: 1 };
  const times = { sentAt: now - 20 * minute, triedSince: now - 20 * minute, lastsMs: 60 * minute };
  const sos = { ...facts, ...times, kind: 'sos', content: { place }, fate: 'refused', next: 'send', ...left };
  phone.secrets.set('SENT', JSON.stringify([sos]));
};

it('sends the SOS that a closed application has left, and says when it has arrived or been given up', async () => {
  const app = await startApp();
  const told = () => phone.notifications.map(({ title, message }) => `${title}: ${message}`);
  leaveCall(app, {});
  await app.reply({ method: 'POST', path: '/api/sos', status: 503 });
  await wake();
  expect(phone.backgroundTasks).toHaveProperty([networkTaskId]);
  expect(told()).toEqual([]);
  await wake();
  expect(await app.requests('POST /api/sos')).toMatchObject([{ status: 503 }, { status: 200 }]);
  expect(told()).toEqual(['Sent: Emergency SOS']);
  expect(phone.backgroundTasks).not.toHaveProperty([networkTaskId]);

  leaveCall(app, { sentAt: Date.now() - 61 * minute });
  await wake();
  expect(await app.requests('POST /api/sos')).toHaveLength(2);
  expect(told()).toEqual(['Not sent: Emergency SOS']);
  expect(phone.backgroundTasks).not.toHaveProperty([networkTaskId]);
});

it('lets the SOS that a closed application has left wait for no other service', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  phone.storage.set('USERS_WITH_LOCATION_REPORTING_ON', JSON.stringify([phone.storage.get('RI_ID')]));
  await app.reply({ method: 'POST', path: '/locations/*', delayMs: 3000 });
  leaveCall(app, {});
  await wake();
  const paths = (await app.requests('POST')).map(({ path }) => path);
  expect(paths.indexOf('/api/sos')).toBeLessThan(paths.findIndex((path) => path.includes('/locations/')));
});

it('leaves a session that the service refuses to the next start, which can say so', async () => {
  const app = await startApp();
  await app.reply({ method: 'GET', path: '/api/profile', status: 401 });
  jest.resetModules();
  jest.requireActual<typeof Start>('./joinFeatures').joinFeatures();
  await jest.requireActual<typeof Facts>('../core/lifecycle/phoneFacts').untilPhoneIsRead();
  await jest.requireActual<typeof Places>('../core/places/CheckInApiService').getUserProfile();
  expect(await app.requests('/api/profile')).toMatchObject([{ status: 401 }]);
  expect(await app.requests('/api/logout/')).toEqual([]);
  expect([phone.storage.get('IS_LOGGED_IN'), phone.secrets.has('access_token')]).toEqual(['true', true]);
});
