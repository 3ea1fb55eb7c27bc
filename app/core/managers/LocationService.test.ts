import type { DevicePosition, PositionError, PositionOptions } from '../../platform/position.types';
import { LocationService } from './LocationService';

type Answer = DevicePosition | PositionError;

/** A phone that answers its position, or an error, and counts how often it was asked. */
const mockPhone = { servicesOn: true, answer: {} as Answer, reads: [] as PositionOptions[] };

jest.mock('../../platform/position', () => ({
  position: {
    current: async (options: PositionOptions) => {
      mockPhone.reads.push(options);
      const { answer } = mockPhone;
      await new Promise((resolve) => setTimeout(resolve, 50));
      return 'coords' in answer ? answer : Promise.reject(answer);
    },
  },
}));
jest.mock('../../platform/deviceSettings', () => ({
  deviceSettings: { locationServicesOn: () => Promise.resolve(mockPhone.servicesOn) },
}));

const at = (latitude: number): DevicePosition => ({ coords: { latitude, longitude: 0 }, timestamp: 0 });
const timeout = { code: 3, message: 'time-out' };
const refused = { code: 1, message: 'refused', PERMISSION_DENIED: 1 } as const;

const read = async (answer: Answer = mockPhone.answer) => {
  mockPhone.answer = answer;
  const reading = LocationService.getPosition();
  await jest.advanceTimersByTimeAsync(100);
  return reading;
};

beforeAll(() => jest.useFakeTimers());
beforeEach(async () => {
  Object.assign(mockPhone, { servicesOn: true, reads: [] });
  await jest.advanceTimersByTimeAsync(5000);
});

it('has nothing to fall back on before the first position', async () => {
  expect(await read(timeout)).toEqual({ success: false, error: timeout });
  await read(at(1));
  expect(mockPhone.reads.map(({ showLocationDialog }) => showLocationDialog)).toEqual([true, false]);
});

it('answers a burst of readers with one read of the phone', async () => {
  mockPhone.answer = at(2);
  const readings = [1, 2, 3].map(() => LocationService.getPosition());
  await jest.advanceTimersByTimeAsync(100);
  const latitudes = (await Promise.all(readings)).map(
    (result) => result.success && result.data.coords.latitude,
  );
  expect(latitudes).toEqual([2, 2, 2]);
  expect(mockPhone.reads).toHaveLength(1);
  await jest.advanceTimersByTimeAsync(2500);
  await read(at(3));
  expect(mockPhone.reads).toHaveLength(2);
});

it('takes the last position for two more seconds after a time-out, and lets the next reader on', async () => {
  expect(await read(timeout)).toEqual({ success: true, data: at(3) });
  expect(await read(at(4))).toEqual({ success: true, data: at(3) });
  await jest.advanceTimersByTimeAsync(5000);
  expect(await read({ code: 5, message: 'off' })).toEqual({ success: false, error: 'LOCATION_IS_OFF' });
  expect(await read(at(4))).toEqual({ success: true, data: at(4) });
});

it.each([
  ['the services are off', { servicesOn: false }, 'DISABLE', null],
  ['the person refused', { answer: refused }, 'DENY', null],
  ['no position is found', { answer: { code: 2, message: 'none' } }, null, null],
  ['a position is found', { answer: at(5) }, 'ALLOW', at(5).coords],
])('tells the permission when %s', async (_case, phone, locationPermission, position) => {
  Object.assign(mockPhone, phone);
  const asking = LocationService.getDevicePositionPermission();
  await jest.advanceTimersByTimeAsync(100);
  expect(await asking).toEqual({ locationPermission, position });
});
