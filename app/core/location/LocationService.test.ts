import { phone } from '../../../test/phone';
import { joinFeatures } from '../../start/joinFeatures';
import { currentStore } from '../store/currentStore';
import { LocationService } from './LocationService';

const at = (latitude: number) => ({ latitude, longitude: 0 });
const read = async () => {
  const reading = LocationService.getPosition();
  if (phone.isSearching) await jest.advanceTimersByTimeAsync(5000);
  const result = await reading;
  if (!result.success) return result.error;
  const { latitude, longitude } = result.data.coords;
  return { latitude, longitude };
};

beforeAll(() => {
  jest.useFakeTimers();
  joinFeatures();
});
// No position of the last test is fresh any more.
beforeEach(() => jest.advanceTimersByTime(5000));

it('has nothing to fall back on before the first position', async () => {
  phone.isSearching = true;
  expect(await read()).toMatchObject({ code: 3 });
});

it('answers a burst of readers with one read of the phone', async () => {
  phone.position = at(2);
  expect(await Promise.all([read(), read(), read()])).toEqual([at(2), at(2), at(2)]);
  expect(phone.positionReads).toBe(1);
  await jest.advanceTimersByTimeAsync(2500);
  await read();
  expect(phone.positionReads).toBe(2);
});

it('takes the last position for two more seconds after a time-out, and lets the next reader on', async () => {
  Object.assign(phone, { position: at(3), isSearching: true });
  expect(await read()).toEqual(at(2));
  phone.isSearching = false;
  expect(await read()).toEqual(at(2));
  await jest.advanceTimersByTimeAsync(2500);
  expect(await read()).toEqual(at(3));
});

it('takes no position of hours ago for the present one', async () => {
  phone.position = at(7);
  expect(await read()).toEqual(at(7));
  await jest.advanceTimersByTimeAsync(3 * 3_600_000);
  phone.isSearching = true;
  expect(await read()).toMatchObject({ code: 3 });
});

it('keeps the time at which a position was taken, and lets nobody wait for the time-outs of others', async () => {
  phone.position = at(8);
  const { takenAt } = await LocationService.getDevicePositionPermission();
  await jest.advanceTimersByTimeAsync(60_000);
  phone.isSearching = true;
  const readers = Array.from({ length: 3 }, () => LocationService.getDevicePositionPermission());
  await jest.advanceTimersByTimeAsync(5000);
  expect(await Promise.all(readers)).toMatchObject(readers.map(() => ({ position: at(8), takenAt })));
});

it.each([
  ['finds it', false, at(24)],
  ['finds none in time', true, at(23)],
])(
  'asks the satellites when the remembered position names a street at best, and %s',
  async (_case, isSearching, found) => {
    await jest.advanceTimersByTimeAsync(3_600_000);
    const position = { ...at(24), accuracy: 8 };
    Object.assign(phone, { remembered: { ...at(23), accuracy: 120 }, position, isSearching });
    expect(await read()).toEqual(found);
  },
);

it('offers once to switch the location on', async () => {
  phone.isLocationOn = false;
  expect([await read(), await read()]).toEqual(['LOCATION_IS_OFF', 'LOCATION_IS_OFF']);
  expect(phone.questions).toEqual(['switchLocationOn']);
});

it('takes a location that nobody switches on for off, whatever position it remembers', async () => {
  Object.assign(phone, { isLocationOn: false, isSearching: true });
  expect(await read()).toBe('LOCATION_IS_OFF');
});

it.each([
  ['the services are off', { isLocationOn: false }, 'DISABLE', null],
  ['the person refused', { permissions: { ...phone.permissions, location: 'denied' } }, 'DENY', null],
  ['no position is found', { position: undefined }, null, null],
  ['a position is found', { position: at(5) }, 'ALLOW', at(5)],
] as const)('tells the permission when %s', async (_case, given, locationPermission, position) => {
  Object.assign(phone, given);
  expect(await LocationService.getDevicePositionPermission()).toMatchObject({ locationPermission, position });
});

describe('a phone that is followed', () => {
  const record = () => currentStore.getState().geoLocationReducer.phone;

  it('is known wherever it goes, and left alone afterwards', async () => {
    phone.position = at(10);
    const stop = LocationService.follow();
    await jest.advanceTimersByTimeAsync(100);
    expect(record()).toMatchObject(at(10));
    phone.moveTo(at(11));
    expect(record()).toMatchObject(at(11));
    stop();
    phone.moveTo(at(12));
    await jest.advanceTimersByTimeAsync(60_000);
    expect(record()).toMatchObject(at(11));
  });

  it('keeps a good position when a rough one follows, for a minute; and goes on from a rough one', async () => {
    phone.position = { ...at(20), accuracy: 2500 };
    const stop = LocationService.follow();
    await jest.advanceTimersByTimeAsync(100);
    expect(record()).toMatchObject({ ...at(20), accuracy: 2500 });
    phone.position = { ...at(21), accuracy: 8 };
    await jest.advanceTimersByTimeAsync(4000);
    expect(record()).toMatchObject({ ...at(21), accuracy: 8 });
    phone.moveTo({ ...at(22), accuracy: 2500 });
    expect(record()).toMatchObject(at(21));
    phone.position = { ...at(22), accuracy: 2500 };
    await jest.advanceTimersByTimeAsync(90_000);
    expect(record()).toMatchObject(at(22));
    stop();
  });

  it('stays for some minutes in the house into which the person has gone', async () => {
    phone.position = { ...at(25), accuracy: 8 };
    const stop = LocationService.follow();
    await jest.advanceTimersByTimeAsync(100);
    const street = { ...at(25.001), accuracy: 2500 };
    phone.position = street;
    await jest.advanceTimersByTimeAsync(4 * 60_000);
    expect(record()).toMatchObject(at(25));
    await jest.advanceTimersByTimeAsync(2 * 60_000);
    expect(record()).toMatchObject(street);
    stop();
  });

  it('is found as soon as the person allows it', async () => {
    phone.permissions.location = 'denied';
    phone.position = at(30);
    const stop = LocationService.follow();
    await jest.advanceTimersByTimeAsync(100);
    expect(record()).not.toMatchObject(at(30));
    expect(currentStore.getState().geoLocationReducer.locationPermission).toBe('DENY');
    phone.permissions.location = 'granted';
    await jest.advanceTimersByTimeAsync(4000);
    expect(record()).toMatchObject(at(30));
    stop();
  });
});

it('asks nobody to switch on what satellites can do without', async () => {
  phone.isWithoutMasts = true;
  const end = LocationService.follow();
  await jest.advanceTimersByTimeAsync(600_000);
  end();
  expect(phone.positionReads).toBeGreaterThan(5);
  expect(phone.questions).toEqual([]);
});
