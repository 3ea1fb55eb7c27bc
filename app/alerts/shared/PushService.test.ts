import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import { PushService, registerToken, TokenApiService } from './PushService';

const mockPhone = { token: '', delayMs: 0 };
jest.mock('../../platform/pushMessaging', () => ({
  pushMessaging: {
    getToken: () =>
      new Promise((resolve) => {
        setTimeout(() => resolve(mockPhone.token), mockPhone.delayMs);
      }),
  },
}));

const register = jest.spyOn(TokenApiService, 'registerDeviceToken');

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  register.mockReset().mockResolvedValue({ status: 200 });
  await authorizationManager.removeToken(StorageKeys.DEVICE_TOKEN);
  await authorizationManager.setToken(StorageKeys.ACCESS_TOKEN, 'session');
});
afterEach(() => jest.useRealTimers());

it('waits a second for the token and keeps one that comes later', async () => {
  jest.useFakeTimers();
  Object.assign(mockPhone, { token: 'late', delayMs: 5000 });
  let isWaiting = true;
  void PushService.getToken().then(() => {
    isWaiting = false;
  });
  await jest.advanceTimersByTimeAsync(1000);
  expect([isWaiting, authorizationManager.deviceToken]).toEqual([false, undefined]);
  await jest.advanceTimersByTimeAsync(4000);
  expect(authorizationManager.deviceToken).toBe('late');
  expect(register).toHaveBeenCalledWith('1201', 'late', 'Android', 'en_US');
});

it('tells the service of a new token, while somebody is signed in', async () => {
  await PushService.onFCMTokenRefresh('first');
  await PushService.onFCMTokenRefresh('first');
  expect(register).toHaveBeenCalledTimes(1);
  await authorizationManager.clearAll();
  await PushService.onFCMTokenRefresh('second');
  expect(register).toHaveBeenCalledTimes(1);
  expect(authorizationManager.deviceToken).toBe('second');
});

it.each([
  ['taken', () => Promise.resolve({ status: 200 }), true],
  ['an odd success', () => Promise.resolve({ status: 204 }), false],
  ['no reply', () => Promise.resolve(undefined), false],
  ['a failure', () => Promise.reject(new Error('broken')), false],
])('answers whether the phone is registered: %s', async (_case, outcome, isRegistered) => {
  expect(await registerToken()).toBe(true);
  expect(register).not.toHaveBeenCalled();
  await authorizationManager.setToken(StorageKeys.DEVICE_TOKEN, 'phone');
  register.mockImplementation(outcome);
  expect(await registerToken()).toBe(isRegistered);
});
