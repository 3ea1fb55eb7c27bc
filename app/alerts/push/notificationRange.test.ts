import { getLocationPermission } from '../../core/location/geoLocationReducer';
import { LocationService } from '../../core/location/LocationService';
import { currentStore } from '../../core/store/currentStore';
import { Time } from '../../core/utils/dayjs';
import type { LngLat } from '../../core/utils/geodesy';
import { position } from '../../platform/location/position';
import { joinFeatures } from '../../start/joinFeatures';
import { isEventNearUser } from './notificationRange';

const square = (longitude: number, latitude: number, half: number): LngLat[] => [
  [longitude - half, latitude - half],
  [longitude + half, latitude - half],
  [longitude + half, latitude + half],
  [longitude - half, latitude + half],
];
const range = { measurementDistance: '25', measurement: 'miles' };

const alert = (...shapes: LngLat[][]) => ({
  Boundaries: [
    {
      Shapes: shapes.map((shape) => ({
        Coordinates: shape.map(([Longitude, Latitude]) => ({ Longitude, Latitude })),
      })),
    },
  ],
});
const state = (own = range, isNotificationRange = true, isNotificationRangeOn = true) => ({
  featuresReducer: { isNotificationRange },
  permissionsReducer: { featurePermissions: { isNotificationRangeOn } },
  settingsReducer: own,
});

let read: jest.SpyInstance;
afterEach(() => jest.restoreAllMocks());
beforeEach(() => {
  joinFeatures();
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  read = jest.spyOn(position, 'currentInBackground').mockResolvedValue({ latitude: 0, longitude: 0 });
});

it.each<[string, LngLat[], typeof range, boolean]>([
  ['a point in range', [[0.3, 0]], range, true],
  ['a point out of range', [[0.4, 0]], range, false],
  ['the same point in kilometres', [[0.3, 0]], { ...range, measurement: 'km' }, false],
  ['an area around the whole range', square(0, 0, 5), range, true],
  [
    'two far points',
    [
      [-5, 0.01],
      [5, 0.01],
    ],
    range,
    false,
  ],
  ['an unknown unit', [[0, 0]], { ...range, measurement: 'feet' }, false],
])('decides on %s', async (_, area, own, isNear) => {
  expect(await isEventNearUser(state(own), alert(area))).toBe(isNear);
});

it('is near without an area, and as long as nobody knows where the person is', async () => {
  read.mockRejectedValue({ code: 3 });
  expect(await isEventNearUser(state(), alert())).toBe(true);
  expect(read).not.toHaveBeenCalled();
  expect(await isEventNearUser(state(), alert([[0, 0]]))).toBe(true);
});

it('counts as near when the phone was found too long ago to know where it is, wherever the person has checked in', async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() - Time.hour);
  await LocationService.getPositionBackground();
  clock.mockRestore();
  read.mockRejectedValue({ code: 3 });
  const checkedIn = { latitude: 0, longitude: 0, address: 'Here' };
  currentStore.dispatch(getLocationPermission({ checkedIn }));
  expect(await isEventNearUser(state(), alert(square(9, 9, 1)))).toBe(true);
  read.mockResolvedValue({ latitude: 0, longitude: 0 });
  expect(await isEventNearUser(state(), alert(square(9, 9, 1)))).toBe(false);
});

describe('an alert', () => {
  it.each([
    ['one near shape of two', alert(square(9, 9, 1), square(0, 0, 0.1)), true],
    ['the phone between two far shapes', alert(square(-3, 0, 1), square(3, 0, 1)), false],
    ['no shape', alert(), true],
    ['no boundaries', { Boundaries: null }, true],
  ])('with %s', async (_, value, isNear) => {
    expect(await isEventNearUser(state(), value)).toBe(isNear);
    expect(read.mock.calls.length).toBeLessThan(2);
  });

  it('is near everyone without the feature', async () => {
    expect(await isEventNearUser(state(range, false), alert(square(9, 9, 1)))).toBe(true);
    expect(await isEventNearUser(state(range, true, false), alert(square(9, 9, 1)))).toBe(true);
    expect(read).not.toHaveBeenCalled();
  });
});
