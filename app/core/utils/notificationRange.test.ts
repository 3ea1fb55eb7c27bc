/*
 * Tests the way from an alert's shapes to the answer of isEventNearUser, and the geometry beneath
 * it. A mock puts the phone at 0, 0 before each test; the code under test reads it through
 * LocationService and takes the places from currentStore. At the equator one degree is about 111
 * km, so the expected answers can be checked by hand.
 */
import { position } from '../../platform/location/position';
import { joinFeatures } from '../../start/joinFeatures';
import { getLocationPermission } from '../location/geoLocationReducer';
import { LocationService } from '../location/LocationService';
import { currentStore } from '../store/currentStore';
import { Time } from './dayjs';
import { circleToPolygon, getAverageCoordinate, getDistance, type LngLat } from './geodesy';
import { isEventNearUser } from './notificationRange';

/**
 * Corners in degrees, `half` to each side of the centre. The ring is left open: the first corner
 * isn't repeated.
 */
const square = (longitude: number, latitude: number, half: number): LngLat[] => [
  [longitude - half, latitude - half],
  [longitude + half, latitude - half],
  [longitude + half, latitude + half],
  [longitude - half, latitude + half],
];
/**
 * 25 miles are 40.2 km, about 0.36 degrees: 0.3 lies inside and 0.4 outside. 25 km are only 0.22
 * degrees, so there 0.3 is outside too.
 */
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

// The large square has no corner in the circle and counts only because the circle lies within it.
// Two points enclose nothing, though the line between them passes close to the phone. An unknown
// unit makes the radius NaN, so even the phone's own place is out of range.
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
  // Without shapes the answer is given before any position is read.
  expect(read).not.toHaveBeenCalled();
  expect(await isEventNearUser(state(), alert([[0, 0]]))).toBe(true);
});

it('counts as near when the phone was found too long ago to know where it is, wherever the person has checked in', async () => {
  // The clock is set back for one reading only, so that the position found is an hour old once
  // real time returns.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() - Time.hour);
  await LocationService.getPositionBackground();
  clock.mockRestore();
  read.mockRejectedValue({ code: 3 });
  const checkedIn = { latitude: 0, longitude: 0, address: 'Here' };
  currentStore.dispatch(getLocationPermission({ checkedIn }));
  expect(await isEventNearUser(state(), alert(square(9, 9, 1)))).toBe(true);
  read.mockResolvedValue({ latitude: 0, longitude: 0 });
  // The same square is now out of range: its nearest corner is 8 degrees away in both directions.
  expect(await isEventNearUser(state(), alert(square(9, 9, 1)))).toBe(false);
});

describe('an alert', () => {
  // The two far squares must be tested one by one: joined into a single ring, their corners would
  // enclose the phone.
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
    // The square is far away, so only a flag that is off can make it near; either one is enough.
    expect(await isEventNearUser(state(range, false), alert(square(9, 9, 1)))).toBe(true);
    expect(await isEventNearUser(state(range, true, false), alert(square(9, 9, 1)))).toBe(true);
    expect(read).not.toHaveBeenCalled();
  });
});

it('measures distances', () => {
  const origin = { latitude: 0, longitude: 0 };
  const quarter = { latitude: 0, longitude: 90 };
  expect(getDistance(origin, origin)).toBe(0);
  // A quarter of the equator is half pi times the radius, 3958.8 miles or 6371 km.
  expect(getDistance(origin, quarter)).toBeCloseTo(6218.47, 1);
  expect(getDistance(origin, quarter, 'km')).toBeCloseTo(10007.54, 1);
  expect(getDistance(origin, quarter, 'feet')).toBeNaN();
  expect(
    getAverageCoordinate([
      [0, 1],
      [4, 3],
    ]),
  ).toEqual([2, 2]);
});

it('draws a circle as a closed ring, every vertex at the radius', () => {
  const ring = circleToPolygon([10, 50], 5000, 62);
  // 62 edges give 63 points, as the first is repeated at the end.
  expect(ring).toHaveLength(63);
  expect(ring[62]).toEqual(ring[0]);
  ring.forEach(([longitude, latitude]) => {
    const distance = getDistance({ longitude: 10, latitude: 50 }, { longitude, latitude }, 'km');
    expect(distance).toBeCloseTo(5, 1);
  });
  expect(circleToPolygon([10, 50], 5000)).toHaveLength(33);
  // 5 km are about 0.045 degrees; the walk starts in the east and goes on to the south.
  const [start, next] = circleToPolygon([0, 0], 5000, { numberOfEdges: 4, rightHandRule: true, bearing: 90 });
  expect(start?.[0]).toBeGreaterThan(0.04);
  expect(next?.[1]).toBeLessThan(-0.04);
});
