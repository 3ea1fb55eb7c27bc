import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { replyOf } from '../../../test/replyOf';
import { startApp } from '../../../test/startApp';
import { StorageKeys } from '../../core/config/StorageKeys';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { LocationService } from '../../core/location/LocationService';
import type { Reply } from '../../core/network/judgeReply';
import { ports } from '../../core/ports';
import { Time } from '../../core/utils/dayjs';
import { sleep } from '../../core/utils/withTimeout';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { NotificationApiService } from '../api/NotificationApiService';
import type { AlertDetailRecord, PushPayload } from '../types';
import { checkIfInBoundary, GeoFenceService, readPolygon } from './GeoFenceService';
import { geofenceStore } from './geofenceStore';

const checkPermission = jest.spyOn(LocationService, 'checkLocationPermission');
const readPosition = jest.spyOn(LocationService, 'getPosition');
const getAlertDetail = jest.spyOn(NotificationApiService, 'getAlertDetail');
const unhide = jest.spyOn(NotificationApiService, 'unhideNotification');
jest.spyOn(NotificationApiService, 'markDelievered').mockResolvedValue(true);
jest.spyOn(NotificationApiService, 'getAllAlerts').mockResolvedValue(replyOf(200, []));

/** About 0.009 degrees each way from the equator's beginning. */
const here = 'POLYGON ((0 0, 1000 0, 1000 1000, 0 1000, 0 0))';
const elsewhere = 'POLYGON ((50000 50000, 51000 50000, 51000 51000, 50000 51000))';
const [inside, outside] = [[{ latitude: 0.005, longitude: 0.005 }], [{ latitude: 5, longitude: 5 }]];

const payload: PushPayload = { notificationId: 4, isGeofence: true, message: 'Leave', shapes: here };
type Detail = Reply<AlertDetailRecord>;
const open: Detail = replyOf(200, { id: 4, closed: false });
const closed: Detail = replyOf(200, { id: 4, closed: true });
const silence: Detail = { fate: 'unknown' };
const stand = ([coords = { latitude: 0, longitude: 0 }]: typeof inside) =>
  readPosition.mockResolvedValue({ success: true, data: { coords, timestamp: 0 } });
const shownAlerts = () => phone.notifications.map(({ message }) => message);
const waiting = async () => JSON.parse((await keyValueStorage.get(StorageKeys.GEOFENCES)) ?? '[]').length;

beforeEach(async () => {
  await startApp();
  checkPermission.mockResolvedValue(true);
  readPosition.mockClear();
  stand(inside);
  getAlertDetail.mockResolvedValue(open);
  unhide.mockReset().mockResolvedValue(true);
  await GeoFenceService.clearMonitoredGeofences();
  await keyValueStorage.remove(StorageKeys.CURRENT_POS);
  await keyValueStorage.set('ALLOW_LOCATION_BASED_ALERTS', 'true');
});

it('reads areas in Web Mercator', () => {
  expect(readPolygon('POLYGON ((0 0, 20037508.34 20037508.34))')).toEqual([
    [0, 0],
    [180, expect.closeTo(85.0511287798, 10)],
  ]);
  expect(readPolygon('CIRCLE (0 0)')).toEqual([]);
});

it.each([
  ['the second of two areas', `${elsewhere};${here}`, inside, true],
  ['no area around the phone', `${elsewhere};${here}`, outside, false],
  ['no areas', undefined, inside, false],
  ['no position', here, [], false],
  [
    'a phone that knows only roughly where it is',
    here,
    [{ latitude: 0.02, longitude: 0.005, accuracy: 2000 }],
    true,
  ],
])('knows whether the phone is inside: %s', (_case, shapes, positions, isInside) => {
  expect(checkIfInBoundary({ shapes }, positions)).toBe(isInside);
});

it.each<[string, Detail, Partial<PushPayload>, boolean, number]>([
  // It stays until it has been shown and the inbox has it.
  ['inside', open, {}, true, 1],
  ['outside', open, { shapes: elsewhere }, false, 1],
  ['closed', closed, {}, false, 0],
  ['deleted', replyOf(404), {}, false, 0],
  ['inside, service in trouble', replyOf(500), {}, true, 1],
  ['inside, session over', replyOf(401), {}, true, 1],
  ['outside, no reply', silence, { shapes: elsewhere }, false, 1],
])('decides on arrival: %s', async (_case, detail, more, isShown, kept) => {
  getAlertDetail.mockResolvedValue(detail);
  expect(await GeoFenceService.handleGeoFencePush({ ...payload, ...more })).toBe(isShown);
  expect(await waiting()).toBe(kept);
});

it('keeps an alert before it asks anybody, and shows it although the service never answers', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  getAlertDetail.mockReturnValue(new Promise(() => undefined));
  const arrival = GeoFenceService.handleGeoFencePush(payload);
  await jest.advanceTimersByTimeAsync(100);
  expect(await waiting()).toBe(1);
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
  expect(await arrival).toBe(true);
});

it('shows an alert although the phone is too full to keep it', async () => {
  const write = jest.spyOn(keyValueStorage, 'set').mockRejectedValue(new Error('full'));
  const isShown = await GeoFenceService.handleGeoFencePush(payload).finally(() => write.mockRestore());
  expect(isShown).toBe(true);
});

it('watches over waiting alerts from when the location is allowed', async () => {
  await keyValueStorage.set(StorageKeys.LOCATION_ONBOARDING_DONE, 'true');
  checkPermission.mockClear().mockResolvedValueOnce(false);
  appStateManager.subscribe();
  ports.subscribeNotifications();
  await waitFor(() => expect(checkPermission).toHaveBeenCalled());
  await geofenceStore.add(payload);
  phone.position = { latitude: 0.005, longitude: 0.005 };
  phone.setAppState('active');
  await waitFor(() => expect(shownAlerts()).toEqual(['Leave']));
});

it('drops an alert that may not follow the phone', async () => {
  checkPermission.mockResolvedValue(false);
  expect(await GeoFenceService.handleGeoFencePush(payload)).toBe(false);
  expect(await waiting()).toBe(0);
});

describe('a waiting alert', () => {
  beforeEach(async () => {
    stand(outside);
    await GeoFenceService.handleGeoFencePush({ ...payload, shapes: `${elsewhere};${here}` });
  });

  it.each<[string, Detail, typeof inside, number, number]>([
    ['is shown inside', open, inside, 1, 0],
    ['waits outside', open, outside, 0, 1],
    ['goes when it is closed', closed, inside, 0, 0],
    ['goes when it was meant for somebody else', replyOf(403), inside, 0, 0],
    ['is shown inside though the service fails', replyOf(500), inside, 1, 0],
    ['is shown inside after the end of the session', replyOf(401), inside, 1, 0],
    ['is shown inside without a network', silence, inside, 1, 0],
    ['outlives a lost packet outside', silence, outside, 0, 1],
  ])('%s', async (_case, detail, positions, shown, kept) => {
    getAlertDetail.mockResolvedValue(detail);
    await GeoFenceService.processGeoFences(positions);
    expect([shownAlerts().length, await waiting()]).toEqual([shown, kept]);
  });

  it('is shown once, however many passes meet it, and stays until the inbox has it', async () => {
    unhide.mockRejectedValue(new Error('no reply'));
    await GeoFenceService.handleGeoFencePush({ ...payload, shapes: here });
    expect(await waiting()).toBe(2);
    await Promise.all([1, 2, 3].map(() => GeoFenceService.processGeoFences(inside)));
    expect([shownAlerts(), await waiting()]).toEqual([['Leave'], 2]);
    unhide.mockResolvedValue(true);
    await GeoFenceService.processGeoFences(outside);
    expect([shownAlerts(), await waiting()]).toEqual([['Leave'], 0]);
  });
});

it('asks about no alert from elsewhere, and forgets one whose time is over', async () => {
  const inDays = (days: number) => new Date(Date.now() + days * 24 * Time.hour).toISOString();
  const old = { ...payload, notificationId: 5, expiration: inDays(-1) };
  const far = { ...payload, notificationId: 6, shapes: elsewhere, expiration: inDays(1) };
  await geofenceStore.add(old);
  await geofenceStore.add(far);
  getAlertDetail.mockClear();
  await GeoFenceService.processGeoFences(inside);
  expect([shownAlerts(), getAlertDetail.mock.calls, await waiting()]).toEqual([[], [], 1]);
});

it('shows alerts that have waited in their order, also when the service is slow about the first', async () => {
  for (const [notificationId, message] of [
    [4, 'Leave'],
    [5, 'Come back'],
  ] as const)
    await GeoFenceService.handleGeoFencePush({ ...payload, notificationId, message, shapes: elsewhere });
  const stored = await keyValueStorage.get(StorageKeys.GEOFENCES);
  await keyValueStorage.set(StorageKeys.GEOFENCES, String(stored).replaceAll(elsewhere, here));
  getAlertDetail.mockImplementation(async (id) => {
    if (id === 4) await sleep(100);
    return open;
  });
  await GeoFenceService.processGeoFences(inside);
  expect(shownAlerts()).toEqual(['Come back', 'Leave']);
});

it.each([
  [59, 1],
  [60, 2],
])('asks for a position again after a minute: %i seconds later', async (seconds, reads) => {
  jest.useFakeTimers({ now: new Date('2026-12-20T02:35:00Z'), doNotFake: ['nextTick', 'setImmediate'] });
  await GeoFenceService.handleGeoFencePush({ ...payload, shapes: elsewhere });
  expect(JSON.parse((await keyValueStorage.get(StorageKeys.CURRENT_POS)) ?? '')).toEqual({
    point: inside[0],
    time: 'Sun, 20 Dec 2026 02:35:00 GMT',
  });
  jest.setSystemTime(Date.now() + seconds * 1000);
  await GeoFenceService.backgroundListner();
  jest.useRealTimers();
  expect(readPosition).toHaveBeenCalledTimes(reads);
});
