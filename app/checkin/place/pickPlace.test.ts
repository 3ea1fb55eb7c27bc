import { passTime } from '../../../test/passTime';
import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { Time } from '../../core/utils/dayjs';
import { mapManager } from '../../map/shared/mapManager';
import {
  isFormerPlace,
  pickState,
  setLocationByAddress,
  setLocationByCoords,
  setLocationByDevice,
  setLocationById,
} from './pickPlace';

const reverse = { method: 'GET', path: '/place/reverse/*' };
const picked = () => {
  const { position, address, placeId } = mapManager;
  return { position, address, placeId };
};

beforeEach(() => mapManager.reset());

it('picks the pressed point with the address that the service knows', async () => {
  const app = await startApp();
  const place = { place_id: 'p1', formattedAddress: 'Gate 4', location: { lat: 1, lng: 2 } };
  await app.reply({ ...reverse, body: place });
  expect(await setLocationByCoords([11.5, 48.1])).toBe('picked');
  expect(picked()).toEqual({ position: [11.5, 48.1], address: 'Gate 4', placeId: 'p1' });
  const before = picked();
  for (const reply of [{ drop: true }, { status: 420 }, { status: 500 }, { body: '<html>Wi-Fi</html>' }]) {
    await app.reply({ ...reverse, ...reply });
    expect(await setLocationByCoords([10, 50])).toBe('failed');
    await app.reply({ method: 'GET', path: '/api/place/x', ...reply });
    expect(await setLocationById('x')).toBe('failed');
  }
  expect(picked()).toEqual(before);
});

it('keeps the id of a place with its address, and with no other', async () => {
  await startApp();
  const idAfter = async (address: string) => {
    expect(await setLocationByAddress(address)).toBe('picked');
    return mapManager.placeId;
  };
  await idAfter('8 Marienplatz, Munich, Germany');
  mapManager.setPlaceId('p1');
  expect(await idAfter('8 Marienplatz, Munich, Germany')).toBe('p1');
  expect(await idAfter('Oslo, Norway')).toBe('');
});

it('keeps the newest pick when an older answer comes late, and none after the way home', async () => {
  const app = await startApp();
  await app.reply({ ...reverse, delayMs: 300 });
  const older = setLocationByDevice();
  expect(await setLocationByAddress('8 Marienplatz, Munich, Germany')).toBe('picked');
  expect(await older).toBe('outdated');
  expect(mapManager.address).toContain('Marienplatz');

  const last = setLocationByCoords([11.5, 48.1]);
  mapManager.reset();
  expect(await last).toBe('outdated');
  expect(picked()).toEqual({ position: undefined, address: '', placeId: '' });
});

it('shows a pressed point at once, and lets an incident happen where nobody knows the address', async () => {
  const app = await startApp();
  await app.reply({ ...reverse, delayMs: 100, status: 500, times: 2 });
  const picking = setLocationByCoords([11.5, 48.1], { needsAddress: false });
  expect(pickState.get()).toEqual({ step: 'lookingUp', point: [11.5, 48.1] });
  expect(await picking).toBe('picked');
  expect(picked()).toEqual({ position: [11.5, 48.1], address: '48.10000, 11.50000', placeId: '' });
  // The place that was picked before is better than one without an address.
  expect(await setLocationByCoords([12, 49], { needsAddress: false })).toBe('failed');
  expect(picked().position).toEqual([11.5, 48.1]);
});

it('is at the former place until the new one is found, and never reports an incident there', async () => {
  const app = await startApp();
  phone.position = { latitude: 51.5, longitude: -0.1 };
  expect(await setLocationByDevice()).toBe('picked');
  passTime(2 * Time.minute);
  phone.position = { latitude: 48.8, longitude: 2.3 };
  await app.reply({ ...reverse, status: 500, times: 2 });
  expect(await setLocationByDevice()).toBe('failed');
  expect([picked().position, isFormerPlace()]).toEqual([[-0.1, 51.5], true]);
  expect(await setLocationByDevice(undefined, { needsAddress: false })).toBe('picked');
  expect([picked().position, isFormerPlace()]).toEqual([[2.3, 48.8], false]);
});
