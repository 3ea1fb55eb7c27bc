import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { LoginApiService } from '../api/LoginApiService';
import { getAccountList } from '../shared/storeLoginData';
import { loginWithCode } from './loginWithCode';

let app: App;

beforeEach(async () => {
  app = await startApp({ person: null });
});

const signIn = async (address: string, code = '123456') => {
  await LoginApiService.requestVerificationCode(address);
  return app.dispatch(loginWithCode(code));
};
const login = () => app.getState().loginReducer;

it('signs a person with one account in, to receive alerts', async () => {
  expect(await signIn('ann@acme.test')).toBe('signedIn');
  expect(login()).toMatchObject({ isLoggedIn: true, loginType: 'RECIPIENT', userType: 'RECIPIENT' });
  expect(authorizationManager.accessToken).toBeTruthy();
  expect(phone.storage.get('IS_LOGGED_IN')).toBe('true');
  expect(JSON.parse(phone.storage.get('USER_DETAILS') ?? '')).toMatchObject({ id: 'c-17' });
  expect(app.getState().permissionsReducer.featurePermissions.isSOSOn).toBe(true);
});

it('lets a person with several accounts choose, and stores no token before', async () => {
  expect(await signIn('kim@globex.test')).toBe('hasToChoose');
  expect(app.screens).toMatchObject([{ screen: 'SelectAccount' }]);
  const organizations = (await getAccountList())?.map(({ profile }) => profile.organization);
  expect(organizations).toEqual(['acme', 'Plant 2', 'Plant 10']);
  expect(app.getState().selectAccountReducer.count).toBe(3);
  expect(authorizationManager.accessToken).toBeUndefined();
  expect(login().isLoggedIn).toBe(false);
});

it.each([
  ['a wrong code', { status: 400 }, 'refused', null],
  ['a failing service', { status: 500 }, 'failed', null],
  ['an expired session', { status: 401 }, 'failed', null],
  ['an answer without success', { status: 200, body: { succeeded: false } }, 'failed', null],
  ['an answer without accounts', { status: 200, body: { succeeded: true, result: [] } }, 'failed', null],
  ['no answer', { drop: true }, 'noReply', false],
  ["the page of a hotel's network", { body: '<html>Welcome to our Wi-Fi</html>' }, 'noReply', false],
])('after %s nobody is signed in and the code can be sent again', async (_name, reply, outcome, flag) => {
  await app.reply({ method: 'POST', path: '/auth/token', ...reply });
  expect(await signIn('ann@acme.test')).toBe(outcome);
  expect(login()).toMatchObject({ isLoggedIn: flag, isValidateBtnDisabled: false });
  expect(app.getState().appReducer.isLoading).toBe(false);
  expect(phone.storage.get('IS_LOGGED_IN')).not.toBe('true');
});

it('signs nobody in when the phone cannot keep the tokens', async () => {
  jest.spyOn(authorizationManager, 'setToken').mockRejectedValueOnce(new Error('full'));
  expect(await signIn('ann@acme.test')).toBe('failed');
  expect(login().isLoggedIn).toBeNull();
  expect(authorizationManager.accessToken).toBeUndefined();
  expect(phone.storage.get('IS_LOGGED_IN')).toBe('false');
});
