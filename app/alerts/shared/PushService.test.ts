import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { PushService, registerToken } from './PushService';

let app: App;

beforeEach(async () => {
  app = await startApp();
});

const registered = async () => (await app.requests('/push/registerToken')).map(({ body }) => body);

it('waits a second for the token and keeps one that comes later', async () => {
  phone.pushToken = '';
  jest.useFakeTimers();
  const waiting = PushService.getToken();
  await jest.advanceTimersByTimeAsync(1000);
  await waiting;
  jest.useRealTimers();
  expect(authorizationManager.deviceToken).toBe('phone-1');
  phone.renewPushToken('late');
  const body = { AppId: '1201', DeviceToken: 'late', AppType: 'Android', Locale: 'en_US' };
  await waitFor(async () => expect(await registered()).toEqual([body]));
  expect(authorizationManager.deviceToken).toBe('late');
});

it('tells the service of a new token, while somebody is signed in', async () => {
  await PushService.onFCMTokenRefresh('first');
  await PushService.onFCMTokenRefresh('first');
  await authorizationManager.clearAll();
  await PushService.onFCMTokenRefresh('second');
  expect(await registered()).toMatchObject([{ DeviceToken: 'first' }]);
  expect(authorizationManager.deviceToken).toBe('second');
});

it('has nothing to register without a token', async () => {
  await authorizationManager.removeToken('fcmToken');
  expect(await registerToken()).toBe(true);
  expect(await registered()).toEqual([]);
});

it.each([
  ['taken', { status: 200 }, true],
  ['an odd success', { status: 204 }, false],
  ['no reply', { drop: true }, false],
  ['a failure', { status: 500 }, false],
])('answers whether the phone is registered: %s', async (_case, reply, isRegistered) => {
  await app.reply({ method: 'POST', path: '/push/registerToken', ...reply });
  expect(await registerToken()).toBe(isRegistered);
});
