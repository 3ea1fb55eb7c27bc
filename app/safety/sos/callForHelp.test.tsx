import { waitFor } from '@testing-library/react-native';

import { passTime } from '../../../test/passTime';
import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { type Caller, startCaller } from '../../../test/startCaller';
import { StorageKeys } from '../../core/config/StorageKeys';
import { setPhonePosition } from '../../core/location/geoLocationReducer';
import { authorizationManager } from '../../core/network/authorizationManager';
import { resumeSent } from '../../core/sent/resumeSent';
import { Time } from '../../core/utils/dayjs';
import { sleep } from '../../core/utils/withTimeout';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import { needsHelp, senRIResponse } from '../panic/senRIResponse';
import { readSOS } from './readSOS';
import { callForHelp } from './sendSOS';
import { beginCall, showSOSModal } from './sosService';

it.each([
  ['sos', 'the phone has no position yet', { isSearching: true }],
  ['panic', 'the phone has no position yet', { isSearching: true }],
  ['panic', 'the location is refused', { permissions: { location: 'blocked' } }],
  ['panic', 'the location is switched off', { isLocationOn: false }],
] as const)('the %s is on its way when the dialer opens, although %s', async (kind, _case, given) => {
  const app = await startCaller();
  Object.assign(phone, given);
  await app.call(kind);
  expect([phone.events, phone.appState]).toMatchObject([[{ kind: 'dial' }], 'background']);
  await waitFor(async () => expect(await app.calls(kind)).toHaveLength(1));
});

it.each(['sos', 'panic'] as const)(
  'the %s goes out by itself when a network comes back late',
  async (kind) => {
    const app = await startCaller();
    phone.setNetwork(false);
    await app.call(kind);
    await waitFor(() => expect(app.dialog().title).toBe('Not sent'));
    expect(app.dialog().description).toBe('It waits on this phone and is sent as soon as possible.');
    // The phone is in a pocket by now, and doesn't find itself: its exact place would follow in a request of its own.
    phone.isSearching = true;
    passTime(50 * Time.minute);
    phone.setNetwork(true);
    await waitFor(() => expect(app.dialog().title).toBeUndefined());
    expect(await app.calls(kind)).toHaveLength(1);
  },
);

it.each(['sos', 'panic'] as const)('asks after an hour whether the %s is still wanted', async (kind) => {
  const app = await startCaller();
  phone.setNetwork(false);
  await app.call(kind);
  await waitFor(() => expect(app.dialog().title).toBe('Not sent'));
  phone.setAppState('active');
  app.press(1);
  passTime(2 * Time.hour);
  app.dispatch(setPhonePosition({ latitude: 52, longitude: 1, accuracy: 5, takenAt: Date.now() }));
  phone.setNetwork(true);
  await waitFor(() => expect(app.dialog()).toMatchObject({ title: 'Not sent', description: '2 hours ago' }));
  // Until then nobody hears where the person is, either.
  const kinds = () => app.getState().sentReducer.mine.map((sent) => sent.kind);
  await waitFor(() => expect(kinds()).toEqual([kind]));
  expect([await app.calls(kind), await app.requests('/locations/')]).toEqual([[], []]);
  app.press(0);
  await waitFor(async () => expect(await app.calls(kind)).toHaveLength(1));
  if (kind === 'panic') await waitFor(async () => expect(await app.requests('/locations/')).toHaveLength(1));
});

it.each([{ body: '' }, { status: 404 }])(
  'sends an SOS when nobody is left whom a panic could tell: %j',
  async (none) => {
    const app = await startCaller();
    // After the last sign-in the phone knows the number for a panic, and has no token yet.
    await authorizationManager.removeToken(StorageKeys.RIVO_TOKEN);
    await app.reply({ method: 'GET', path: '/authenticated', ...none, times: 9 });
    await app.call('panic');
    await waitFor(async () => expect(await app.calls('sos')).toHaveLength(1));
    await waitFor(() => expect(app.getState().sentReducer.mine.map(({ kind }) => kind)).toEqual(['sos']));
  },
);

const toContacts = { method: 'POST', path: '/emergencies/*' };

/** Ends when the phone has tried it once. */
const declarePanic = async (app: Caller) => (await app.dispatch(senRIResponse(needsHelp))).arrival;

it('sends one SOS for a panic that nobody takes any more, and no second one for the contacts', async () => {
  const app = await startCaller();
  await app.reply({ method: 'GET', path: '/authenticated', body: '', times: 9 });
  await app.reply({ method: 'PUT', path: '/users/_myself', status: 401, times: 9 });
  await app.reply({ ...toContacts, status: 401, times: 9 });
  await declarePanic(app);
  await app.dispatch(getProfileRI());
  await app.dispatch(resumeSent());
  await waitFor(() =>
    expect(app.getState().sentReducer.mine).toMatchObject([{ kind: 'sos', fate: 'taken' }]),
  );
  expect(await app.calls('sos')).toHaveLength(1);
});

it('declares a panic also where the service had no account for the person before', async () => {
  const app = await startApp({ person: 'sam' });
  await app.reply({ method: 'GET', path: '/authenticated', status: 404 });
  await app.dispatch(getProfileRI());
  await app.dispatch(senRIResponse(needsHelp));
  await waitFor(() => expect(app.getState().panicAlertsRIReducer.isPanic).toBe(true));
});

it('looks for nobody whose panic was ended elsewhere while a contact still waited', async () => {
  const app = await startCaller();
  await app.reply({ ...toContacts, status: 503, times: 9 });
  await declarePanic(app);
  await RiskIntelligenceApiService.checkIn();
  phone.isSearching = true;
  passTime(20 * Time.minute);
  void app.dispatch(resumeSent());
  await waitFor(() => expect(app.dialog().title).toBe('Emergency SOS: Ended'));
  await sleep(500);
  expect(app.getState().sentReducer.mine).toEqual([]);
});

/** The next looks of the phone come at once, and not when it is their time. */
const untilTried = async (isSo: () => unknown) => {
  await waitFor(
    async () => {
      passTime(2 * Time.minute);
      await isSo();
    },
    { timeout: 40_000, interval: 2000 },
  );
};

it('goes on with a panic until a broken service works again, whatever the person has read', async () => {
  const app = await startCaller();
  await app.reply({ method: 'PUT', path: '/users/_myself', status: 500, times: 3 });
  await app.call('panic');
  phone.setAppState('active');
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  app.press(1);
  await untilTried(() => expect(app.getState().panicAlertsRIReducer.isPanic).toBe(true));
  expect(await app.calls('panic')).toHaveLength(4);
});

it('tells where the person is by now when a panic arrives late', async () => {
  const app = await startCaller();
  const declaring = { method: 'PUT', path: '/users/_myself' };
  await app.reply({ ...declaring, status: 500, times: 99 });
  await app.call('panic');
  phone.setAppState('active');
  const place = () => app.getState().sentReducer.mine.find(({ kind }) => kind === 'panicPlace');
  await waitFor(() => expect(place()?.fate).toBe('taken'));
  passTime(20 * Time.minute);
  phone.moveTo({ latitude: 43.6, longitude: 5.9, accuracy: 5 });
  await app.reply({ ...declaring, times: 0 });
  await app.dispatch(resumeSent());
  await waitFor(async () =>
    expect(Object.values(await app.locations())).toMatchObject([{ latitude: 43.6, longitude: 5.9 }]),
  );
});

it('repeats an SOS without an answer three times, and then asks the person', async () => {
  const app = await startCaller();
  await app.reply({ method: 'POST', path: '/api/sos', status: 500, times: 9 });
  await app.call('sos');
  phone.setAppState('active');
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  app.press(1);
  expect(app.dialog().title).toBeUndefined();
  await untilTried(() => expect(app.dialog().title).toBe('Not confirmed'));
  expect(await app.calls('sos')).toHaveLength(4);
  expect(app.getState().sentReducer.mine.map(({ next }) => next)).toEqual([undefined]);
});

it('repeats an SOS no more often when a busy service refuses some of the tries', async () => {
  const app = await startCaller();
  for (const status of [504, 503, 504, 503, 504, 503, 504, 503, 504, 503])
    await app.reply({ method: 'POST', path: '/api/sos', status });
  void app.dispatch(callForHelp());
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  app.press(1);
  await untilTried(() =>
    expect(app.getState().sentReducer.mine.map(({ next }) => next)).toEqual([undefined]),
  );
  const mayHaveArrived = (await app.calls('sos')).filter(({ status }) => status === 504);
  expect(mayHaveArrived.length).toBeLessThanOrEqual(4);
});

it('gives up no SOS over tries that have never left the phone', async () => {
  const app = await startCaller();
  await app.reply({ method: 'POST', path: '/api/sos', status: 504, times: 2 });
  void app.dispatch(callForHelp());
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  phone.setNetwork(false);
  for (const pause of [1, 2, 3, 4]) {
    passTime(pause * Time.minute);
    await app.dispatch(resumeSent());
  }
  phone.setNetwork(true);
  await untilTried(async () => expect((await app.calls('sos')).at(-1)?.status).toBe(200));
});

it('asks about an SOS that the service has declined in a success, and repeats none by itself', async () => {
  const app = await startCaller();
  await app.reply({ method: 'POST', path: '/api/sos', body: { success: false, errors: ['No route'] } });
  await app.call('sos');
  phone.setAppState('active');
  await waitFor(() => expect(app.dialog().title).toBe('Not sent'));
  expect(readSOS(app.getState()).isSOSTaken).toBe(false);
  passTime(10 * Time.minute);
  await app.dispatch(resumeSent());
  expect(await app.calls('sos')).toHaveLength(1);
  app.press(0);
  await waitFor(() => expect(readSOS(app.getState()).isSOSTaken).toBe(true));
});

it('believes no success that names an error', async () => {
  const app = await startCaller();
  await app.reply({ method: 'POST', path: '/api/sos', body: { errors: ['No route'] } });
  await app.call('sos');
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  expect(readSOS(app.getState()).isSOSTaken).toBe(false);
});

it('repeats no SOS that the service has declined after a failure', async () => {
  const app = await startCaller();
  await app.reply({ method: 'POST', path: '/api/sos', status: 500 });
  await app.reply({ method: 'POST', path: '/api/sos', body: { success: false }, times: 9 });
  await app.call('sos');
  phone.setAppState('active');
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  app.press(1);
  for (let look = 0; look < 3; look += 1) await app.dispatch(resumeSent());
  expect(app.dialog().title).toBe('Not confirmed');
  expect(await app.calls('sos')).toHaveLength(2);
});

it('goes on with an SOS, and says that it has arrived, although the clock was set back', async () => {
  const app = await startCaller();
  app.dispatch(beginCall());
  passTime(-30 * Time.minute);
  await app.reply({ method: 'POST', path: '/api/sos', status: 503 });
  await app.call('sos');
  phone.setAppState('active');
  await waitFor(() => expect(app.dialog().title).toBe('Not sent'));
  passTime(-30 * Time.minute);
  await waitFor(() => expect(readSOS(app.getState()).isSOSTaken).toBe(true));
  app.dispatch(beginCall());
  expect(readSOS(app.getState()).isSOSTaken).toBe(false);
});

it.each([
  ['that was open all the while', false],
  ['that was opened anew meanwhile', true],
])('says in a dialog %s that the SOS has arrived after all', async (_case, isNew) => {
  const app = await startCaller();
  phone.setNetwork(false);
  void app.dispatch(callForHelp());
  await waitFor(() => expect(app.dialog().title).toBe('Not sent'));
  app.press(1);
  if (isNew) app.dispatch(showSOSModal(true));
  phone.setNetwork(true);
  await waitFor(() => expect(readSOS(app.getState())).toMatchObject({ isSOSTaken: true, isOpen: false }));
  await app.dispatch(callForHelp());
  expect(await app.calls('sos')).toHaveLength(1);
});

it('sends no second SOS while the first is tried again over a slow line', async () => {
  const app = await startCaller();
  phone.setNetwork(false);
  void app.dispatch(callForHelp());
  await waitFor(() => expect(app.dialog().title).toBe('Not sent'));
  await app.reply({ method: 'POST', path: '/api/sos', delayMs: 1500 });
  phone.setNetwork(true);
  await waitFor(async () => expect(await app.calls('sos')).toHaveLength(1));
  const wait = 'Not sent. It waits on this phone and is sent as soon as possible.';
  expect(readSOS(app.getState())).toMatchObject({ isCalling: true, isOpen: true, wait });
  await app.dispatch(callForHelp());
  await waitFor(() => expect(readSOS(app.getState()).isSOSTaken).toBe(true));
  expect(await app.calls('sos')).toHaveLength(1);
});
