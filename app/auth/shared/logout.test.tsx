import { screen, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { type App, startApp } from '../../../test/startApp';
import { showToast, toasts } from '../../components/toast/toasts';
import { isRootResetDropped } from '../../core/navigation/dispatchNavigation';
import { authorizationManager } from '../../core/network/authorizationManager';
import { connectionManager } from '../../core/network/connectionManager';
import { beginRequest, send, sentKinds } from '../../core/sent/sent';
import type { SentWork } from '../../core/sent/types';
import { cookies } from '../../platform/storage/cookies';
import { setPanicStatus } from '../../safety/panic/panicAlertsRIReducer';
import { setSOSTimerRun } from '../../safety/state/sosTimerReducer';
import { LoginApiService } from '../api/LoginApiService';
import { loginWithCode } from '../code/loginWithCode';
import { reportSignOuts } from '../session/reportSignOuts';
import { SessionEndedDialog } from '../session/SessionEndedDialog';
import { setVynInvitationCode } from '../state/vynReducer';
import type { LoginAccount } from '../types';
import { enterAccount, switchAccount } from './enterAccount';
import { userSetWorkSpace } from './loginReducer';
import { logout } from './logout';
import { isValidToken } from './sessionExpiration';
import { signInAgain } from './signInAgain';

let app: App;

beforeEach(async () => {
  app = await startApp();
  phone.storage.set('CHECKIN_ADDRESS', '{}');
});

const signIn = async (address: string) => {
  await LoginApiService.requestVerificationCode(address);
  await app.dispatch(loginWithCode('123456'));
};

const remains = () => ({
  tokens: [authorizationManager.accessToken, authorizationManager.refreshToken],
  accounts: phone.secrets.get('account_list'),
  place: phone.storage.get('CHECKIN_ADDRESS') || undefined,
  storedFlag: phone.storage.get('IS_LOGGED_IN'),
  reportsPosition: phone.storage.get('FEATURE_LOCATION_REPORTING'),
  isLoggedIn: app.getState().loginReducer.isLoggedIn,
});
const nothing = {
  tokens: [undefined, undefined],
  accounts: undefined,
  place: undefined,
  storedFlag: 'false',
  reportsPosition: 'false',
  isLoggedIn: false,
};

/** How often the service was told of the sign-out, and with which token. */
const reports = async () =>
  (await app.requests('GET /api/logout/phone-1/c-17')).map(({ headers }) => headers.authorization);

it('tells the service of a sign-out until it has heard of it, also after a restart', async () => {
  const token = `Bearer ${authorizationManager.accessToken}`;
  await app.reply({ method: 'GET', path: '/api/logout/*', status: 503 });
  await app.dispatch(logout());
  expect(remains()).toEqual(nothing);
  await waitFor(async () => expect(await reports()).toEqual([token]));
  // What the next start does.
  await reportSignOuts();
  expect(await reports()).toEqual([token, token]);
  await reportSignOuts();
  expect(await reports()).toHaveLength(2);
  expect([...phone.secrets.keys()].sort()).toEqual(['RISK_LINE', 'fcmToken']);
});

it('keeps a sign-out to itself that the same person has taken back', async () => {
  await app.reply({ method: 'GET', path: '/api/logout/*', drop: true });
  await app.dispatch(logout());
  await waitFor(async () => expect(await reports()).toHaveLength(1));
  await signIn('ann@acme.test');
  await reportSignOuts();
  expect(await reports()).toHaveLength(1);
});

it('tells the service of the phone once more when a sign-out comes after the next sign-in', async () => {
  const told = async () => (await app.requests('/push/registerToken')).length;
  await app.reply({ method: 'GET', path: '/api/logout/*', delayMs: 1500 });
  await app.dispatch(logout());
  await waitFor(async () => expect(await reports()).toHaveLength(1));
  await signIn('ann@acme.test');
  await waitFor(async () => expect(await told()).toBe(1));
  await waitFor(async () => expect(await told()).toBe(2), { timeout: 5000 });
});

it.each([
  ['the profile is missing', () => phone.storage.delete('USER_DETAILS')],
  ['the profile is damaged', () => phone.storage.set('USER_DETAILS', '{')],
  ['the service gives no answer', () => app.reply({ method: 'GET', path: '/api/logout/*', drop: true })],
  ['the service refuses', () => app.reply({ method: 'GET', path: '/api/logout/*', status: 401 })],
  ['the cookies stay', () => jest.spyOn(cookies, 'clearAll').mockRejectedValueOnce(new Error())],
  [
    'the secure storage fails once',
    () => jest.spyOn(authorizationManager, 'changeSession').mockRejectedValueOnce(new Error()),
  ],
])('signs out although %s', async (name, disturb) => {
  await disturb();
  await app.dispatch(logout());
  const left = remains();
  expect(name.startsWith('the secure') ? { ...left, tokens: nothing.tokens } : left).toEqual(nothing);
});

/** An alert in the tray, and one that waits until the person comes into its area. */
const receiveAlerts = () => {
  phone.notifications = [{ id: '1', message: 'Storm', channelId: 'a', userInfo: {} }];
  phone.storage.set('geofences', '[{"id":"A1"}]');
};
const alertsLeft = () =>
  phone.notifications.length + JSON.parse(phone.storage.get('geofences') ?? '[]').length;

it('takes the alerts of a person off the phone when they sign out', async () => {
  receiveAlerts();
  await app.dispatch(logout());
  expect(alertsLeft()).toBe(0);
});

it('keeps them after an expired session, for the same person alone', async () => {
  const expire = () => app.dispatch(logout({ hasExpired: true }));
  receiveAlerts();
  await expire();
  await signIn('ann@acme.test');
  expect(alertsLeft()).toBe(2);
  await expire();
  await signIn('sam@acme.test');
  expect(alertsLeft()).toBe(0);
});

/** Something that never gets an answer, and what is left of it on the phone. */
const sendOne = () => {
  const never = new Promise<never>(() => undefined);
  const work: SentWork<'checkOut'> = {
    send:
      ({ id }) =>
      (dispatch) =>
        dispatch(beginRequest(id)).then(() => never),
    ask: () => () => Promise.resolve({ fate: 'unknown' }),
  };
  sentKinds.fill({ checkOut: () => Promise.resolve(work) });
  void app.dispatch(send('checkOut', { what: 'One', content: null }));
};
const isSentKept = () => app.getState().sentReducer.all.length > 0;

it.each([
  ['the same person', 'ann@acme.test', 'One'],
  ['somebody else', 'sam@acme.test', undefined],
])('keeps what was sent after a sign-out, until %s signs in', async (_name, address, asked) => {
  sendOne();
  await app.dispatch(logout());
  expect([isSentKept(), app.getState().modalReducer.uiModals]).toEqual([true, []]);
  await signIn(address);
  const told = () => app.getState().modalReducer.uiModalConfig.description2;
  await waitFor(() => expect([isSentKept(), told()]).toEqual([asked !== undefined, asked]));
});

it('keeps what was sent with its account, and nothing else of one organisation for the next', async () => {
  app = await startApp({ person: null });
  await signIn('kim@globex.test');
  const accounts = app.getState().selectAccountReducer.accounts ?? [];
  const [first, second] = accounts;
  await app.dispatch(enterAccount(first as LoginAccount, { accounts }));
  sendOne();
  phone.storage.set('CHECKIN_ADDRESS', '{}');
  phone.storage.set('@CUSTOM_EMERGENCY_NUMBER', '{}');
  showToast('success', 'SOS Alert Sent');
  await app.dispatch(switchAccount(second as LoginAccount));
  expect(toasts.current.get()).toBeUndefined();
  expect([isSentKept(), app.getState().sentReducer.mine]).toEqual([true, []]);
  expect(['CHECKIN_ADDRESS', '@CUSTOM_EMERGENCY_NUMBER'].map((key) => phone.storage.get(key))).toEqual([
    '',
    '',
  ]);
});

it('tells whose session has ended what runs on, and what has not arrived', async () => {
  const end = new Date(Date.now() + 600_500).toISOString();
  app.dispatch(
    setSOSTimerRun({
      eventTimerId: 't',
      timeStampStart: end,
      timeStampEnd: end,
      timeZoneStr: '',
      eventTimerType: 1,
    }),
  );
  sendOne();
  app.dispatch(setPanicStatus(true));
  await app.dispatch(logout({ hasExpired: true }));
  render(<SessionEndedDialog onClose={() => undefined} />);
  expect(
    screen.getByText(
      /^Emergency SOS Active Emergency SOS will activate in: \d+ Minutes.* Not confirmed: One /,
    ),
  ).toBeTruthy();
});

it.each([
  ['farovia', () => setVynInvitationCode('TRAVEL1'), /\/\/account\..*\/TRAVEL1$/],
  ['halvern', () => userSetWorkSpace('acme'), /\/\/acme\.console\./],
] as const)(
  'opens the sign-in of %s again, and leaves the session alone until then',
  async (brand, know, URL) => {
    app = await startApp({ brand });
    app.dispatch(know());
    const before = remains();
    const screenToNavigate = { screenName: 'AlertDetail', id: 'c-51', props: {} };
    await app.dispatch(signInAgain(screenToNavigate));
    const params = { URL: expect.stringMatching(URL), screenToNavigate };
    expect(app.screens).toMatchObject([{ screen: 'SenderDashboardWeb', params }]);
    expect(remains()).toEqual(before);
  },
);

it('shuts nobody in who wants to sign in again without a network', async () => {
  connectionManager.isNetworkConnected = false;
  await app.dispatch(signInAgain());
  connectionManager.isNetworkConnected = true;
  expect(app.screens).toMatchObject([{ screen: 'Offline' }]);
  expect(isRootResetDropped()).toBe(false);
});

it.each([
  [{ status: 200, body: { succeeded: false } }, true],
  [{ status: 400 }, false],
  [{ status: 403 }, false],
  [{ status: 500 }, true],
  [{ drop: true }, true],
])('after %j the portal session counts as valid: %s', async (reply, isValid) => {
  await app.reply({ method: 'POST', path: '/auth/token/identity', ...reply });
  expect(await isValidToken()).toBe(isValid);
});
