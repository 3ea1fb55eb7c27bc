import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { PushService, registerToken, tellPhone } from './PushService';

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
  ['another success', { status: 204 }, true],
  ['no reply', { drop: true }, false],
  ['a failure', { status: 500 }, false],
])('answers whether the phone is registered: %s', async (_case, reply, isRegistered) => {
  await app.reply({ method: 'POST', path: '/push/registerToken', ...reply });
  expect(await registerToken()).toBe(isRegistered);
});

it('tells the service until it knows the phone, and again what has changed while the application was closed', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  await authorizationManager.setToken('fcmToken', 'phone-2');
  await app.reply({ method: 'POST', path: '/push/registerToken', status: 429 });
  await tellPhone();
  expect(phone.secrets.get('TOLD_PHONE')).not.toContain('phone-2');
  jest.advanceTimersByTime(6000);
  jest.useRealTimers();
  await waitFor(() => expect(phone.secrets.get('TOLD_PHONE')).toContain('phone-2'));
  const { length } = await registered();
  await tellPhone();
  expect(await registered()).toHaveLength(length);
});
