import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { createTestClient } from '../../../services/testClient';
import { passTime } from '../../../test/passTime';
import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { SessionEndedDialog } from '../../auth/session/SessionEndedDialog';
import { enterAccount } from '../../auth/shared/enterAccount';
import { logout } from '../../auth/shared/logout';
import { GlobalDialog } from '../../components/dialogs/GlobalDialog';
import { showModal } from '../../components/dialogs/showModal';
import { setPhonePosition } from '../../core/location/geoLocationReducer';
import { authorizationManager } from '../../core/network/authorizationManager';
import { followSent, resumeSent } from '../../core/sent/sent';
import { developerToggles } from '../../core/store/featuresReducer';
import { Time } from '../../core/utils/dayjs';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { askStatus } from '../panic/askStatus';
import { callNativeDialerRI } from '../panic/callNativeDialerRI';
import { findPanicNumber } from '../panic/findPanicNumber';
import { cancelCall, iAmSafe, needsHelp, senRIResponse } from '../panic/senRIResponse';
import { touchSOS } from '../state/sosReducer';
import { EmergencyNumbers } from './EmergencyNumbers';
import { readSOS } from './readSOS';
import { callForHelp } from './sendSOS';
import { SOSModal } from './SOSModal';
import { beginCall, getEmergencyNumbersByCountryCode, showSOSModal } from './sosService';

const paths = { sos: 'POST /api/sos', panic: 'PUT /beacon/1/users/_myself' } as const;
type Kind = keyof typeof paths;

/** Sam, whose phone takes its time to encipher what it writes down. */
const start = async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  app.dispatch(developerToggles.toggleRIPanicNumber(false));
  await app.dispatch(getEmergencyNumbersByCountryCode({ countryCode: 'FR', country: 'France' }));
  followSent();
  phone.secretsMs = 40;
  const dialog = () => app.getState().modalReducer.uiModalConfig;
  return {
    ...app,
    dialog,
    press: (place: number) => dialog().listButtons?.[place]?.onPressButton?.(),
    call: (kind: Kind) => app.dispatch(kind === 'sos' ? callForHelp('112') : callNativeDialerRI('112')),
    calls: (kind: Kind) => app.requests(paths[kind]),
  };
};

type App = Awaited<ReturnType<typeof start>>;

it.each([
  ['sos', 'the phone has no position yet', { isSearching: true }],
  ['panic', 'the phone has no position yet', { isSearching: true }],
  ['panic', 'the location is refused', { permissions: { location: 'blocked' } }],
  ['panic', 'the location is switched off', { isLocationOn: false }],
] as const)('the %s is on its way when the dialer opens, although %s', async (kind, _case, given) => {
  const app = await start();
  Object.assign(phone, given);
  await app.call(kind);
  expect([phone.events, phone.appState]).toMatchObject([[{ kind: 'dial' }], 'background']);
  await waitFor(async () => expect(await app.calls(kind)).toHaveLength(1));
});

it.each(['sos', 'panic'] as const)(
  'the %s goes out by itself when a network comes back late',
  async (kind) => {
    const app = await start();
    phone.setNetwork(false);
    await app.call(kind);
    await waitFor(() => expect(app.dialog().title).toBe('Not sent'));
    expect(app.dialog().description).toBe('It waits on this phone and is sent as soon as possible.');
    // The phone is in a pocket by now.
    passTime(50 * Time.minute);
    phone.setNetwork(true);
    await waitFor(() => expect(app.dialog().title).toBeUndefined());
    expect(await app.calls(kind)).toHaveLength(1);
  },
);

it.each(['sos', 'panic'] as const)('asks after an hour whether the %s is still wanted', async (kind) => {
  const app = await start();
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
  const app = await start();
  await app.reply({ method: 'PUT', path: '/users/_myself', status: 500, times: 3 });
  await app.call('panic');
  phone.setAppState('active');
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  app.press(1);
  await untilTried(() => expect(app.getState().panicAlertsRIReducer.isPanic).toBe(true));
  expect(await app.calls('panic')).toHaveLength(4);
});

it('repeats an SOS without an answer three times, and then asks the person', async () => {
  const app = await start();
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

it('asks about an SOS that the service has declined in a success, and repeats none by itself', async () => {
  const app = await start();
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
  const app = await start();
  await app.reply({ method: 'POST', path: '/api/sos', body: { errors: ['No route'] } });
  await app.call('sos');
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  expect(readSOS(app.getState()).isSOSTaken).toBe(false);
});

it('repeats no SOS that the service has declined after a failure', async () => {
  const app = await start();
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
  const app = await start();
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
  const app = await start();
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
  const app = await start();
  phone.setNetwork(false);
  void app.dispatch(callForHelp());
  await waitFor(() => expect(app.dialog().title).toBe('Not sent'));
  await app.reply({ method: 'POST', path: '/api/sos', delayMs: 1500 });
  phone.setNetwork(true);
  await waitFor(async () => expect(await app.calls('sos')).toHaveLength(1));
  const wait = 'Not sent. It waits on this phone and is sent as soon as possible.';
  expect(readSOS(app.getState())).toMatchObject({ isSOSSent: true, isOpen: true, wait });
  await app.dispatch(callForHelp());
  await waitFor(() => expect(readSOS(app.getState()).isSOSTaken).toBe(true));
  expect(await app.calls('sos')).toHaveLength(1);
});

it.each([
  ['CLOSE says nothing', 'CLOSE', []],
  ['CANCEL says that no help is wanted', 'CANCEL', [{ ci: '1' }]],
])('%s while a panic is under way', async (_case, button, said) => {
  const app = await start();
  await app.reply({ method: 'PUT', path: '/users/_myself', delayMs: 1000 });
  await app.call('panic');
  phone.setAppState('active');
  render(<SOSModal isVisible panicNumber emergencyNumbers={null} onCancel={jest.fn()} />);
  fireEvent.press(screen.getByText(button));
  const sayings = async () => (await app.calls('panic')).slice(1).map(({ query }) => query);
  await waitFor(async () => expect(await sayings()).toEqual(said));
  await waitFor(() => expect(app.getState().sentReducer.mine.at(-1)?.fate).toBe('taken'));
  expect(await sayings()).toEqual(said);
});

it('CLOSE leaves a panic standing that a broken service may have', async () => {
  const app = await start();
  await app.reply({ method: 'PUT', path: '/users/_myself', status: 500 });
  await app.call('panic');
  phone.setAppState('active');
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  app.press(1);
  render(<SOSModal isVisible panicNumber emergencyNumbers={null} onCancel={jest.fn()} />);
  fireEvent.press(screen.getByText('CLOSE'));
  await app.dispatch(resumeSent());
  expect((await app.calls('panic')).map(({ body }) => body)).toEqual([{ panicked: '1' }, { panicked: '1' }]);
});

const cancel = async () => {
  render(<SOSModal isVisible emergencyNumbers={null} onCancel={jest.fn()} />);
  expect(screen.getByText('CLOSE')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('CANCEL'));
};

/** Its one button stops the timer: nobody may think that it only puts the dialog away. */
const cancelTimer = async () => {
  render(<SOSModal isVisible countdown={9} emergencyNumbers={null} onCancel={jest.fn()} />);
  expect(screen.queryByText('CLOSE')).toBeNull();
  fireEvent.press(screen.getByText('CANCEL'));
};

it.each([
  ['CANCEL', cancel],
  ['CANCEL in the last seconds of a timer', cancelTimer],
  ['"I am safe"', (app: App) => void app.dispatch(senRIResponse(iAmSafe))],
])('%s ends a call that nobody has heard yet', async (_case, end) => {
  const app = await start();
  phone.setNetwork(false);
  await app.call('sos');
  await waitFor(() => expect(app.dialog().title).toBe('Not sent'));
  phone.setAppState('active');
  await end(app);
  phone.setNetwork(true);
  await waitFor(async () => expect((await app.requests()).length).toBeGreaterThan(0));
  expect(await app.calls('sos')).toEqual([]);
});

it('CANCEL ends a panic that may have arrived', async () => {
  const app = await start();
  await app.reply({ method: 'PUT', path: '/users/_myself', drop: true });
  await app.call('panic');
  phone.setAppState('active');
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  app.press(1);
  render(<SOSModal isVisible panicNumber emergencyNumbers={null} onCancel={jest.fn()} />);
  fireEvent.press(screen.getByText('CANCEL'));
  // Until then it may have gone out once more.
  await waitFor(async () => expect((await app.calls('panic')).at(-1)?.query).toEqual({ ci: '1' }));
});

it('calls nothing "not sent" that may have arrived at an earlier try, and CANCEL ends that, too', async () => {
  const app = await start();
  await app.reply({ method: 'PUT', path: '/users/_myself', status: 500, isDone: true });
  await app.call('panic');
  phone.setAppState('active');
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  phone.setNetwork(false);
  await app.dispatch(resumeSent());
  expect(app.dialog().title).toBe('Not confirmed');
  await app.dispatch(cancelCall());
  phone.setNetwork(true);
  await waitFor(async () => expect((await app.calls('panic')).at(-1)?.query).toEqual({ ci: '1' }));
});

it('says that an SOS has arrived which CANCEL could not call back', async () => {
  const app = await start();
  await app.reply({ method: 'POST', path: '/api/sos', delayMs: 1000 });
  await app.call('sos');
  await waitFor(async () => expect(await app.calls('sos')).toHaveLength(1));
  await app.dispatch(cancelCall());
  expect(app.dialog().title).toBeUndefined();
  await waitFor(() => expect(app.dialog().title).toBe('SOS Alert Sent'));
  app.press(0);
  expect(app.dialog().title).toBeUndefined();
});

it('keeps what is lighter than a call for help away from the finger on the slider', async () => {
  const app = await start();
  app.dispatch(showModal({ id: 'photos', title: 'Photos', weight: 'notSent' }));
  app.dispatch(touchSOS(true));
  render(<GlobalDialog />);
  expect(screen.queryByText('Photos')).toBeNull();
  act(() => void app.dispatch(touchSOS(false)));
  expect(screen.getByText('Photos')).toBeVisible();
});

it('declares a panic anew when the last one was ended on another phone', async () => {
  const app = await start();
  const findPanic = () => app.getState().sentReducer.mine.find(({ kind }) => kind === 'panic');
  await app.call('panic');
  await waitFor(() => expect(findPanic()?.fate).toBe('taken'));
  await app.call('panic');
  expect(await app.calls('panic')).toHaveLength(1);
  await app.reply({ method: 'GET', path: '/users/_myself', body: { panicked: 0 }, times: 9 });
  await app.dispatch(askStatus());
  await app.call('panic');
  await waitFor(async () => expect(await app.calls('panic')).toHaveLength(2));
});

it('goes out after the sign-in that the end of the session asks for', async () => {
  const app = await start();
  await app.reply({ method: 'POST', path: '/api/sos', status: 401 });
  await app.call('sos');
  await waitFor(() => expect(app.getState().sessionReducer.who).toBe('nobody'));
  const [account] = await createTestClient(app.port).signIn({ address: 'sam@acme.test' });
  if (account) await app.dispatch(enterAccount(account as never));
  await waitFor(async () => expect(await app.calls('sos')).toHaveLength(2));
  await waitFor(() => expect(app.dialog().title).toBeUndefined());
});

it('a panic gets a new token below the dialer', async () => {
  const app = await start();
  passTime(Time.hour);
  await authorizationManager.setToken('RIVO_TOKEN', 'ended');
  app.dispatch(setPhonePosition({ latitude: 51, longitude: 0, takenAt: Date.now() }));
  await app.call('panic');
  await waitFor(() => expect(app.getState().sentReducer.mine.at(-1)?.fate).toBe('taken'));
  expect([app.getState().panicAlertsRIReducer.isPanic, app.dialog().title]).toEqual([true, undefined]);
});

it.each([
  ['with the panic', false],
  ['before it', true],
])(
  'a panic alerts the organisation once when the identity has ended, as shows %s',
  async (_case, isKnown) => {
    const app = await start();
    app.dispatch(developerToggles.toggleRIPanicNumber(true));
    expect(findPanicNumber(app.getState())).toBe('+15550100999');
    await authorizationManager.removeToken('jwt');
    await authorizationManager.setToken('RIVO_TOKEN', 'ended');
    // The place goes out first, and needs the same token.
    if (isKnown) await authorizationManager.removeToken('RIVO_TOKEN');
    await app.call('panic');
    const description = 'It waits on this phone until you sign in again.';
    await waitFor(() => expect(app.dialog()).toMatchObject({ title: 'Not sent', description }));
    expect(app.dialog().description2).toContain('✓ NOT SAFE, NEED ASSISTANCE\n✗');
    await app.dispatch(resumeSent());
    expect(await app.calls('sos')).toHaveLength(1);
    // The next call is an SOS, as of everybody who has signed in with a code.
    expect(findPanicNumber(app.getState())).toBeNull();
  },
);

it('alerts nobody by an SOS when the service refuses a panic that "I am safe" has ended', async () => {
  const app = await start();
  await authorizationManager.removeToken('jwt');
  const refused = { method: 'PUT', path: '/users/_myself', status: 401 };
  await app.reply({ ...refused, delayMs: 1000 });
  await app.reply({ ...refused, times: 9 });
  const { arrival } = await app.dispatch(senRIResponse(needsHelp));
  await waitFor(async () => expect(await app.calls('panic')).toHaveLength(1));
  await app.dispatch(senRIResponse(iAmSafe));
  await arrival;
  expect(await app.calls('sos')).toEqual([]);
});

it('has the numbers for somebody whose session has ended, and alarms nobody in their name', async () => {
  const app = await start();
  await app.dispatch(logout({ hasExpired: true }));
  const before = (await app.requests()).length;
  render(<SessionEndedDialog onClose={jest.fn()} />);
  fireEvent.press(screen.getByText('Emergency SOS'));
  await waitFor(() => expect(app.getState().sosReducer.isSOSModalVisible).toBe(true));
  render(<EmergencyNumbers onPress={(number) => app.dispatch(callForHelp(number))} />);
  fireEvent.press(await screen.findByText('EMERGENCY SERVICES'));
  await waitFor(() => expect(phone.events).toMatchObject([{ kind: 'dial' }]));
  expect(screen.queryByText('SEND SOS ALERT ONLY')).toBeNull();
  expect((await app.requests()).slice(before).filter(({ method }) => method !== 'GET')).toEqual([]);
});
