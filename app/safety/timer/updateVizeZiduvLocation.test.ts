import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { hideUIModal } from '../../components/dialogs/modalReducer';
import { setPhonePosition } from '../../core/location/geoLocationReducer';
import { startMonitoringAndroid } from '../../core/location/LocationTrackingService';
import { formatLongDateAndTime } from '../../core/utils/dateTimeUtils';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { clearTimer } from '../shared/endSOSTimer';
import { runTimer, showStoredTimer } from './sosTimerService';
import { getReportPause } from './timerTime';
import { updateVizeZiduvLocation } from './updateVizeZiduvLocation';

const timerTask = 'com.halvern.updateVizeZiduvLocationTask';

it('follows a timer to its end, then stops; the person reads so at the next start', async () => {
  const app = await startApp({ person: 'sam' });
  phone.position = { latitude: 10, longitude: 20 };
  const times = {
    timeStampStart: '2026-01-01T10:00:00Z',
    timeStampEnd: new Date(Date.now() + 60_000).toJSON(),
  };
  const timer = {
    ...times,
    eventTimerId: 'timer-1',
    notificationUUID: 'alert-1',
    timeZoneStr: 'Europe/Paris',
    eventTimerType: 1,
  };
  await startMonitoringAndroid(timerTask);
  phone.storage.set('VIZE_ZIDUV_TIMER', JSON.stringify(timer));
  await phone.runBackgroundTask(timerTask);
  const body = {
    ...times,
    ...phone.position,
    timeZone: 'Europe/Paris',
    eventTimerType: 1,
    savedIncidentAlertId: 'alert-1',
  };
  expect(await app.requests('eventTimer')).toMatchObject([{ path: '/api/eventTimer/timer-1', body }]);

  phone.storage.set('VIZE_ZIDUV_TIMER', JSON.stringify({ ...timer, timeStampEnd: '2026-01-01T10:10:00Z' }));
  await phone.runBackgroundTask(timerTask);
  expect(phone.storage.has('VIZE_ZIDUV_TIMER')).toBe(false);
  expect(phone.backgroundTasks).toHaveProperty([timerTask]);
  await phone.runBackgroundTask(timerTask);
  expect(phone.backgroundTasks).toEqual({});
  expect(await app.requests('eventTimer')).toHaveLength(1);

  await app.dispatch(showStoredTimer());
  const { uiModalConfig } = app.getState().modalReducer;
  expect(uiModalConfig).toMatchObject({
    title: 'Emergency SOS Active',
    description2: formatLongDateAndTime(Date.UTC(2026, 0, 1, 10, 10)),
  });
  // Whatever takes the dialog away: it comes back until the person has read it.
  app.dispatch(hideUIModal());
  await app.dispatch(showStoredTimer());
  app.getState().modalReducer.uiModalConfig.listButtons?.[0]?.onPressButton?.();
  await app.dispatch(showStoredTimer());
  expect(app.getState().modalReducer.shouldUIModalBeShown).toBe(false);
});

it('names the alert, also when the name did not come before the application was closed', async () => {
  const app = await startApp({ person: 'sam' });
  await app.reply({ method: 'GET', path: '/sosOption', drop: true });
  await app.reply({ method: 'PATCH', path: '/eventTimer/*', status: 200, times: 2 });
  const timeStampEnd = new Date(Date.now() + 60_000).toJSON();
  phone.storage.set('VIZE_ZIDUV_TIMER', JSON.stringify({ eventTimerId: 't', timeStampEnd }));
  await updateVizeZiduvLocation();
  await updateVizeZiduvLocation();
  const names = (await app.requests('PATCH')).map(({ body }) => Object(body).savedIncidentAlertId as unknown);
  expect(names).toEqual([undefined, expect.any(String)]);
});

it('says nothing of a timer that was stopped elsewhere', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(runTimer({ hour: 1, minute: 0 }));
  await app.reply({ method: 'PATCH', path: '/eventTimer/*', status: 404 });
  await phone.runBackgroundTask(timerTask);
  expect([phone.storage.has('VIZE_ZIDUV_TIMER'), phone.storage.has('ENDED_TIMER')]).toEqual([false, false]);
  expect([app.getState().sosTimerReducer.isRun, phone.scheduled, phone.backgroundTasks]).toEqual([
    false,
    [],
    {},
  ]);
});

it('leaves the next timer alone when the service no longer knows the last one', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(runTimer({ hour: 1, minute: 0 }));
  await app.reply({ method: 'PATCH', path: '/eventTimer/*', status: 404, delayMs: 500 });
  const telling = updateVizeZiduvLocation();
  await waitFor(async () => expect(await app.requests('PATCH')).toHaveLength(1));
  const { timeStampEnd } = app.getState().sosTimerReducer;
  phone.storage.set('VIZE_ZIDUV_TIMER', JSON.stringify({ eventTimerId: 'next', timeStampEnd }));
  await telling;
  expect(phone.storage.get('VIZE_ZIDUV_TIMER')).toContain('next');
  expect(phone.backgroundTasks).toHaveProperty([timerTask]);
});

const summit = { latitude: 47.57, longitude: 12.93, accuracy: 8 };
const valley = { latitude: 47.595, longitude: 12.96, accuracy: 5000 };

/** A timer in the mountains. The phone has forgotten where it was at the start. */
const startOnSummit = async () => {
  const app = await startApp({ person: 'sam' });
  phone.position = summit;
  await app.dispatch(runTimer({ hour: 1, minute: 0 }));
  app.dispatch(setPhonePosition({ ...summit, takenAt: 0 }));
  const told = async () => {
    const places = (await app.requests('PATCH')).map(({ body }) => Object(body) as typeof summit);
    return places.map(({ latitude }) => latitude);
  };
  return { ...app, told };
};

it.each([
  ['not to the middle of a district in which they are', valley, undefined, []],
  ['to a place that the phone finds by satellites alone', { ...summit, latitude: 47.58 }, valley, [47.58]],
  ['to a district in which they were not before', { ...valley, accuracy: 500 }, undefined, [47.595]],
])('sends help to where the person is: %s', async (_case, position, positionByMasts, latitudes) => {
  const { told } = await startOnSummit();
  Object.assign(phone, { position, positionByMasts });
  await phone.runBackgroundTask(timerTask);
  expect(await told()).toEqual(latitudes);
});

it('begins with the place for which the last run had no network any more', async () => {
  const { told, reply } = await startOnSummit();
  await reply({ method: 'PATCH', path: '/eventTimer/*', drop: true });
  for (const latitude of [47.58, 47.59]) {
    phone.position = { ...summit, latitude };
    await phone.runBackgroundTask(timerTask);
  }
  expect(await told()).toEqual([47.58, 47.58, 47.59]);
});

it('says once that only a sign-in lets the service hear of new places again', async () => {
  const { getState, expireIdentity } = await startOnSummit();
  await expireIdentity();
  phone.setAppState('background');
  for (const latitude of [47.58, 47.59]) {
    phone.position = { ...summit, latitude };
    await phone.runBackgroundTask(timerTask);
  }
  expect(phone.notifications.map(({ message }) => message)).toEqual([
    'Please sign in again to continue using the app.',
  ]);
  expect(getState().loginReducer.showDialog).toBe(true);
  await clearTimer();
  expect(phone.notifications).toEqual([]);
});

it.each([
  ['switched off', { isLocationOn: false }],
  ['taken back', { permissions: { ...phone.permissions, location: 'blocked' as const } }],
])('says once that the service hears of no new place with the location %s', async (_case, refusal) => {
  await startOnSummit();
  phone.setAppState('background');
  Object.assign(phone, refusal);
  await phone.runBackgroundTask(timerTask);
  await phone.runBackgroundTask(timerTask);
  expect(phone.notifications.map(({ title, message }) => [title, message])).toEqual([
    ['Vize Ziduv', 'Location must be enabled to utilize this feature.'],
  ]);
});

it('tells the service where the person is, also when the phone is too full to keep it', async () => {
  const { told } = await startOnSummit();
  phone.position = { ...summit, latitude: 47.58 };
  const write = jest.spyOn(keyValueStorage, 'set').mockRejectedValue(new Error('full'));
  await phone.runBackgroundTask(timerTask);
  write.mockRestore();
  expect(await told()).toEqual([47.58]);
});

it('hears of the timer at each wake-up while nobody looks at the application, and never only once', async () => {
  const { told } = await startOnSummit();
  await phone.runBackgroundTask();
  expect(await told()).toEqual([]);
  phone.setAppState('background');
  await phone.runBackgroundTask();
  expect(await told()).toEqual([47.57]);
  phone.isSearching = true;
  void phone.runBackgroundTask(timerTask);
  phone.endBackgroundTask(timerTask);
  await waitFor(() => expect(phone.backgroundTasks).toHaveProperty([timerTask]));
});

it.each([
  [60, 5],
  [6, 5],
  [4, 3],
  [1, 5],
])('with %d minutes left, looks for the person again in %d', (left, pause) => {
  const timeStampEnd = new Date(Date.now() + left * 60_000).toJSON();
  expect(Math.round(getReportPause({ timeStampEnd, timeZoneStr: '' }) / 60_000)).toBe(pause);
});
