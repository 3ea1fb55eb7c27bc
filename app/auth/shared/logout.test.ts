import '../mockPhone';

import { navigation } from '../../core/navigation/navigation';
import { authorizationManager } from '../../core/network/authorizationManager';
import { toggleSessionExpiration } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';
import { cookies } from '../../platform/cookies';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { secureStorage } from '../../platform/secureStorage';
import { LoginApiService } from '../api/LoginApiService';
import { loginWithCode } from '../signIn/loginWithCode';
import { startAuthBench } from '../startAuthBench';
import type { WebPageParams } from '../types';
import { isValidToken } from './isValidToken';
import { userSetWorkSpace } from './loginReducer';
import { logout, senderLogout } from './logout';

let bench: Awaited<ReturnType<typeof startAuthBench>>;

beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  bench = await startAuthBench();
});
afterAll(() => bench.stop());
const signIn = async (address: string) => {
  await LoginApiService.requestVerificationCode(address);
  await currentStore.dispatch(loginWithCode('123456'));
};
beforeEach(async () => {
  await bench.restart();
  await signIn('ann@acme.test');
  bench.cleared.length = 0;
  await keyValueStorage.set('CHECKIN_ADDRESS', '{}');
});

const remains = async () => ({
  tokens: [authorizationManager.accessToken, authorizationManager.refreshToken],
  accounts: await secureStorage.get('account_list'),
  place: await keyValueStorage.get('CHECKIN_ADDRESS'),
  storedFlag: await keyValueStorage.get('IS_LOGGED_IN'),
  reportsPosition: await keyValueStorage.get('FEATURE_LOCATION_REPORTING'),
  isLoggedIn: currentStore.getState().loginReducer.isLoggedIn,
});
const nothing = {
  tokens: [undefined, undefined],
  accounts: null,
  place: null,
  storedFlag: 'false',
  reportsPosition: 'false',
  isLoggedIn: false,
};

it('ends the session at the service, with the token that it then forgets', async () => {
  const token = authorizationManager.accessToken;
  await currentStore.dispatch(logout());
  expect(await remains()).toEqual(nothing);
  expect(await bench.requests()).toContainEqual(expect.stringMatching(/^GET Prod \/api\/logout\/.+\/c-17$/));
  await authorizationManager.setToken('access_token', token ?? '');
  expect((await LoginApiService.loginWeb({}))?.status).not.toBe(200);
});

it.each([
  ['the profile is missing', () => keyValueStorage.remove('USER_DETAILS')],
  ['the profile is damaged', () => keyValueStorage.set('USER_DETAILS', '{')],
  ['the service gives no answer', () => bench.reply({ method: 'GET', path: '/api/logout/*', drop: true })],
  ['the service refuses', () => bench.reply({ method: 'GET', path: '/api/logout/*', status: 401 })],
  ['the cookies stay', async () => void jest.mocked(cookies.clearAll).mockRejectedValueOnce(new Error())],
  [
    'the secure storage fails once',
    async () => void jest.spyOn(authorizationManager, 'clearAll').mockRejectedValueOnce(new Error()),
  ],
])('signs out although %s', async (name, disturb) => {
  await disturb();
  await currentStore.dispatch(logout());
  const left = await remains();
  expect(name.startsWith('the secure') ? { ...left, tokens: nothing.tokens } : left).toEqual(nothing);
});

it('takes the alerts of a person off the phone when they sign out', async () => {
  await currentStore.dispatch(logout());
  expect(bench.cleared).toEqual(['geofences', 'tray']);
});

it('keeps them after an expired session, for the same person alone', async () => {
  const expire = () => {
    currentStore.dispatch(toggleSessionExpiration(true));
    return currentStore.dispatch(logout());
  };
  await expire();
  await signIn('ann@acme.test');
  expect(bench.cleared).toEqual([]);
  await expire();
  await signIn('sam@acme.test');
  expect(bench.cleared).toEqual(['geofences', 'tray']);
});

it('opens the sign-in page of the console only when nothing of the old session is left', async () => {
  currentStore.dispatch(userSetWorkSpace('acme'));
  const left: unknown[] = [];
  const open = jest.spyOn(navigation, 'reset').mockImplementation((screen, params) => {
    left.push(screen, (params as WebPageParams).URL, authorizationManager.accessToken);
  });
  await senderLogout();
  expect(left).toEqual(['SenderDashboardWeb', expect.stringContaining('//acme.console.'), undefined]);
  expect(await remains()).toEqual(nothing);
  open.mockRestore();
});

it.each([
  [{ status: 200, body: { succeeded: false } }, true],
  [{ status: 400 }, false],
  [{ status: 403 }, false],
  [{ status: 500 }, true],
  [{ drop: true }, true],
])('after %j the portal session counts as valid: %s', async (reply, isValid) => {
  await bench.reply({ method: 'POST', path: '/auth/token/identity', ...reply });
  expect(await isValidToken()).toBe(isValid);
});
