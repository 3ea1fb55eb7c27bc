import { waitFor } from '@testing-library/react-native';

import { passTime } from '../../../test/passTime';
import { phone } from '../../../test/phone';
import { startCaller } from '../../../test/startCaller';
import { setPhonePosition } from '../../core/location/geoLocationReducer';
import { resumeSent } from '../../core/sent/resumeSent';
import { Time } from '../../core/utils/dayjs';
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
