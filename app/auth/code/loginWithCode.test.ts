/*
 * Runs loginWithCode against a started test app with nobody signed in, and checks the outcome
 * together with what the store, the phone's storage and its secrets hold afterwards. The helper
 * signIn requests a code first and then signs in with it. Where a case needs another reply from
 * the service, app.reply sets it up before that, and failing storage is played by spies that
 * reject.
 */
import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { secureStorage } from '../../platform/storage/secureStorage';
import { LoginApiService } from '../api/LoginApiService';
import { loginWithCode } from './loginWithCode';

let app: App;

beforeEach(async () => {
  app = await startApp({ person: null });
});

/**
 * loginWithCode takes no address, so the code has to be requested for one first. The screen is
 * left out, hence nothing is written by keepRequestedCode.
 */
const signIn = async (address: string, code = '123456') => {
  await LoginApiService.requestVerificationCode(address);
  return app.dispatch(loginWithCode(code));
};
/**
 * A function, so that each call reads the state as it is after the dispatch.
 */
const login = () => app.getState().loginReducer;

it('signs a person with one account in, to receive alerts', async () => {
  expect(await signIn('ann@acme.test')).toBe('signedIn');
  expect(login()).toMatchObject({ isLoggedIn: true, loginType: 'RECIPIENT', userType: 'RECIPIENT' });
  expect(authorizationManager.accessToken).toBeTruthy();
  expect(phone.storage.get('IS_LOGGED_IN')).toBe('true');
  expect(JSON.parse(phone.storage.get('USER_DETAILS') ?? '')).toMatchObject({ id: 'c-17' });
  expect(app.getState().permissionsReducer.featurePermissions.isSOSOn).toBe(true);
});

it('has a code sent to an address that stays out of the request’s own', async () => {
  await LoginApiService.requestVerificationCodePOST('ann@acme.test');
  expect(await app.requests('request')).toMatchObject([
    { method: 'POST', body: { address: 'ann@acme.test' } },
  ]);
  expect(await app.dispatch(loginWithCode('123456'))).toBe('signedIn');
});

// Missing organisations are compared as empty texts. Here first and last names tie as well, so the
// sort has nothing to go by and must still not throw.
it.each([null, undefined])('takes an account whose organisation is %s', async (organization) => {
  const profile = (id: string) => ({ id, organization, firstName: 'Kim', lastName: null });
  const result = ['1', '2'].map((id) => ({
    access_token: id,
    refresh_token: id,
    expires_in: 1,
    profile: profile(id),
  }));
  await app.reply({ method: 'POST', path: '/auth/token', body: { succeeded: true, result } });
  expect(await signIn('kim@globex.test')).toBe('hasToChoose');
});

it('lets a person with several accounts choose, and stores no token before', async () => {
  expect(await signIn('kim@globex.test')).toBe('hasToChoose');
  expect(app.screens).toMatchObject([{ screen: 'SelectAccount' }]);
  const { accounts } = app.getState().selectAccountReducer;
  // Letter by letter 'Plant 10' would come before 'Plant 2', as 1 is less than 2; the numeric
  // comparison turns that round.
  expect(accounts?.map(({ profile }) => profile.organization)).toEqual(['acme', 'Plant 2', 'Plant 10']);
  expect([...phone.secrets.keys()]).toEqual([]);
  expect(login().isLoggedIn).toBe(false);
});

// Only the 400 counts as a word on the code itself and gives 'refused'. The empty result gets as
// far as handleLoginResponse, which finds no first account and so answers 'failed'.
it.each([
  ['a wrong code', { status: 400 }, 'refused'],
  ['a failing service', { status: 500 }, 'failed'],
  ['an expired session', { status: 401 }, 'failed'],
  ['an answer without success', { status: 200, body: { succeeded: false } }, 'failed'],
  ['an answer without accounts', { status: 200, body: { succeeded: true, result: [] } }, 'failed'],
  ['no answer', { drop: true }, 'noReply'],
  ["the page of a hotel's network", { body: '<html>Welcome to our Wi-Fi</html>' }, 'noReply'],
])('after %s nobody is signed in and the code can be sent again', async (_name, reply, outcome) => {
  await app.reply({ method: 'POST', path: '/auth/token', ...reply });
  expect(await signIn('ann@acme.test')).toBe(outcome);
  expect(login()).toMatchObject({ isLoggedIn: false, isValidateBtnDisabled: false });
  expect(app.getState().appReducer.isLoading).toBe(false);
  expect(phone.storage.get('IS_LOGGED_IN')).not.toBe('true');
});

it('signs a person in although the phone cannot note that it has cleared up after the last one', async () => {
  jest.spyOn(keyValueStorage, 'set').mockRejectedValue(new Error('full'));
  expect(await signIn('ann@acme.test')).toBe('signedIn');
});

it('signs nobody in when the phone cannot keep the tokens', async () => {
  // Rejects the first write only. Whether enterAccount then gives false or throws, loginWithCode
  // turns it into 'failed'.
  jest.spyOn(secureStorage, 'set').mockRejectedValueOnce(new Error('full'));
  expect(await signIn('ann@acme.test')).toBe('failed');
  expect(login().isLoggedIn).toBe(false);
  expect(authorizationManager.accessToken).toBeUndefined();
  expect(phone.storage.get('IS_LOGGED_IN')).toBeUndefined();
});
