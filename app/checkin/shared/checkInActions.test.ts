import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { untilPhoneIsRead } from '../../core/lifecycle/phoneFacts';
import { geoManager } from '../../core/places/CheckInApiService';
import { joinFeatures } from '../../start/joinFeatures';
import { checkIn, checkOut, getCheckedInRegion, loadCheckInStatus, loadLocations } from './checkInActions';

const tomorrow = new Date(Date.now() + 24 * 3600 * 1000).toISOString();
const munich = '8 Marienplatz, Munich, Germany';
const home = { address1: 'Home' };
const hotel = { address1: 'Hotel', isCheckInAddress: true };
const profile = { method: 'GET', path: '/api/profile' };
const withAddresses = (...addresses: object[]) => ({ body: { id: 'ann', addresses } });

const state = (app: App) => app.getState().checkInReducer;
const stored = () => phone.storage.get('CHECKIN_ADDRESS');

const checkInAt = async (app: App, text: string, expiration = tomorrow) => {
  await app.dispatch(loadLocations(text));
  const [place] = state(app).locations;
  if (!place) throw new Error(`Nothing is called ${text}`);
  return app.dispatch(checkIn({ placeId: place.id, expiration, address: place.description }));
};

it('checks in, knows it after a restart, and checks out', async () => {
  const app = await startApp();
  expect(await checkInAt(app, 'Oslo')).toMatchObject({ fate: 'taken' });
  expect(await app.requests('/checkin/enable/place')).toMatchObject([{ body: { expiration: tomorrow } }]);
  expect(state(app).address).toMatchObject({ city: 'Oslo', isCheckInAddress: true });
  expect(JSON.parse(String(stored()))).toEqual(state(app).address);

  expect(await app.dispatch(checkOut())).toMatchObject({ fate: 'taken' });
  expect(state(app).address).toBeNull();
  expect(stored()).toBe('');
  await app.dispatch(loadCheckInStatus());
  expect(state(app).address).toBeNull();
});

it.each([{ drop: true }, { status: 500 }, { body: {} }, withAddresses(home)])(
  'is checked in once the service has taken it, with the profile answering %j',
  async (reply) => {
    const app = await startApp();
    await app.reply({ ...profile, ...reply });
    expect(await checkInAt(app, 'Oslo')).toMatchObject({ fate: 'taken' });
    expect(state(app).address).toMatchObject({ expiration: tomorrow, isCheckInAddress: true });
    expect(state(app).address?.address1).toContain('Oslo');
  },
);

it.each([
  ['no answer', { drop: true }, 'unknown'],
  ['a refusal', { status: 400 }, 'refused'],
  ['a failure', { status: 500 }, 'unknown'],
])('tells %s from a success', async (_case, reply, fate) => {
  const app = await startApp();
  await app.reply({ method: 'POST', path: '/checkin/enable/place', ...reply });
  expect(await checkInAt(app, 'Oslo')).toMatchObject({ fate });
  expect(state(app).address).toBeNull();

  await app.reply({ ...profile, ...withAddresses(home, hotel, { ...hotel, address1: 'Second' }) });
  await app.dispatch(loadCheckInStatus());
  await app.reply({ method: 'GET', path: '/checkin/disable', ...reply });
  expect(await app.dispatch(checkOut())).toMatchObject({ fate });
  expect(state(app).address).toEqual(hotel);
});

it.each([{ drop: true }, { status: 500 }, { status: 204 }, { body: {} }, { body: 'none' }])(
  'keeps the known check-in when the status answers %j',
  async (reply) => {
    const app = await startApp();
    await checkInAt(app, 'Oslo');
    await app.reply({ ...profile, ...reply });
    await app.dispatch(loadCheckInStatus());
    expect(state(app).address?.city).toBe('Oslo');
    expect(stored()).toContain('Oslo');
  },
);

it.each(['silent', 'late to end it'])(
  'is checked out when the end has come, with a service %s',
  async (how) => {
    const app = await startApp();
    const end = new Date(Date.now() + 1500).toISOString();
    await checkInAt(app, 'Oslo', end);
    await waitFor(() => expect(app.getState().geoLocationReducer.checkedIn).toBeTruthy());
    const late = withAddresses({ ...hotel, expiration: end });
    await app.reply({ ...profile, ...(how === 'silent' ? { drop: true } : late), times: 99 });
    await waitFor(async () => {
      await app.dispatch(loadCheckInStatus());
      expect(state(app).address).toBeNull();
    });
    expect(stored()).toMatch(/^(null)?$/);
    // What happens there is no longer near.
    await waitFor(() => expect(app.getState().geoLocationReducer.checkedIn).toBeNull());
  },
);

it('forgets a status that was asked for before the check-in', async () => {
  const app = await startApp();
  await app.reply({ ...profile, ...withAddresses(), delayMs: 400 });
  const status = app.dispatch(loadCheckInStatus());
  await checkInAt(app, 'Oslo');
  await status;
  expect(state(app).address?.city).toBe('Oslo');
});

it('tells each who asks at the same time what the service has said', async () => {
  const app = await startApp();
  await app.reply({ ...profile, ...withAddresses(hotel), delayMs: 300 });
  const first = app.dispatch(loadCheckInStatus());
  await waitFor(async () => expect(await app.requests('/api/profile')).toHaveLength(1));
  await app.reply({ ...profile, ...withAddresses(hotel), delayMs: 700 });
  const second = app.dispatch(loadCheckInStatus());
  expect([await first, await second]).toEqual([hotel, hotel]);
});

const descriptions = (app: App) => state(app).locations.map(({ description }) => description);

it('shows the places of the newest text, whichever answer comes last', async () => {
  const app = await startApp();
  const path = '/place/autocomplete';
  await app.reply({ method: 'GET', path, body: [{ id: '1', description: 'Old' }], delayMs: 300 });
  const older = app.dispatch(loadLocations('B&B #1'));
  await waitFor(async () => expect(await app.requests(path)).toHaveLength(1));
  await app.dispatch(loadLocations('Oslo'));
  await older;
  expect(descriptions(app)).toContainEqual(expect.stringContaining('Oslo'));
  expect((await app.requests(path)).map(({ query }) => query)).toEqual([
    { input: 'B&B #1' },
    { input: 'Oslo' },
  ]);

  await app.reply({ method: 'GET', path, status: 500 });
  await app.dispatch(loadLocations('Rome'));
  expect(state(app)).toMatchObject({ isLoading: false, error: 'Invalid status code' });
  await app.dispatch(loadLocations(''));
  expect(state(app)).toMatchObject({ locations: [] });
  expect(state(app)).not.toHaveProperty('error');
  expect(await app.requests(path)).toHaveLength(3);
});

it('finds where an address lies', async () => {
  const app = await startApp();
  expect(await geoManager.geocodeAddress(munich)).toMatchObject({ lat: 48.1374, lng: 11.5755 });
  expect(await geoManager.geocodeAddress('qqqqqq')).toBeNull();
  await app.reply({ method: 'GET', path: '/place/autocomplete', status: 503 });
  expect(await geoManager.geocodeAddress(munich)).toBeUndefined();
  await expect(geoManager.geocodeAddress('')).rejects.toThrow('address is null');
});

it('knows after a restart where the check-in lies, or that there is none, though nobody answers', async () => {
  const app = await startApp();
  const restart = async () => {
    const next = joinFeatures();
    await untilPhoneIsRead();
    const { geoLocationReducer, knownReducer } = next.getState();
    return [geoLocationReducer.checkedIn, knownReducer.checkIn?.isKnown];
  };
  const isKept = (text: string) => waitFor(() => expect(phone.secrets.get('KNOWN')).toContain(text));
  await checkInAt(app, 'Oslo');
  await isKept('Oslo');
  await app.reply({ method: 'GET', path: '/place/autocomplete', status: 503, times: 20 });
  expect(await restart()).toMatchObject([{ latitude: expect.closeTo(59.9, 0) as number }, true]);
  await app.dispatch(checkOut());
  await isKept('"checkInPlace":null');
  expect(await restart()).toEqual([null, true]);
});

it('keeps the part of the map around a check-in', async () => {
  const app = await startApp();
  const region = { latitude: 1, longitude: 2, latitudeDelta: 0.1, longitudeDelta: 0.1 };
  expect(app.dispatch(getCheckedInRegion(region))).toEqual({ status: 'success' });
  expect(state(app).region).toEqual(region);
});
