import { secureStorage } from '../../platform/secureStorage';

type Store = typeof import('./authorizationManager').authorizationManager;

/** A store of a new run: nothing in memory, the same storage. */
const start = (): Store => {
  let store: Store | undefined;
  jest.isolateModules(() => {
    jest.doMock('../../platform/secureStorage', () => ({ secureStorage }));
    store =
      jest.requireActual<typeof import('./authorizationManager')>(
        './authorizationManager',
      ).authorizationManager;
  });
  if (!store) throw new Error('not loaded');
  return store;
};

const keys = ['jwt', 'access_token', 'refresh_token', 'fcmToken', 'RIVO_TOKEN', 'RISK_LINE'] as const;
const stored = () => Promise.all(keys.map((key) => secureStorage.get(key)));

beforeEach(() => Promise.all(keys.map((key) => secureStorage.remove(key))));
afterEach(() => jest.restoreAllMocks());

it('stores the key of the build and nothing else at the first start', async () => {
  const store = start();
  await store.restoreStorage();
  expect(await stored()).toEqual([null, null, null, null, null, 'local']);
  expect(store.riskLine).toBe('local');
});

it('replaces the stored key by a renewed one of the build', async () => {
  await secureStorage.set('RISK_LINE', 'old');
  const store = start();
  await store.restoreStorage();
  expect([store.riskLine, await secureStorage.get('RISK_LINE')]).toEqual(['local', 'local']);
});

it('restores every token, also when one was set before', async () => {
  await secureStorage.set('access_token', 'stored');
  await secureStorage.set('fcmToken', 'old device');
  const store = start();
  await store.setToken('fcmToken', 'new device');
  await store.restoreStorage();
  expect([store.accessToken, store.deviceToken]).toEqual(['stored', 'new device']);
});

it('reads storage once for all callers, and again after a failure', async () => {
  await secureStorage.set('jwt', 'stored');
  const read = jest.spyOn(secureStorage, 'get').mockRejectedValueOnce(new Error('locked'));
  const store = start();
  await expect(store.restoreStorage()).rejects.toThrow('locked');
  await Promise.all([store.restoreStorage(), store.restoreStorage()]);
  expect(store.jwtToken).toBe('stored');
  expect(read).toHaveBeenCalledTimes(2 * keys.length);
});

it('brings no token back that a sign-out removes meanwhile', async () => {
  await secureStorage.set('access_token', 'stored');
  const store = start();
  const restored = store.restoreStorage();
  await store.clearAll();
  await restored;
  expect([store.accessToken, await secureStorage.get('access_token')]).toEqual([undefined, null]);
});

it('forgets the session but not the phone, even when a removal fails', async () => {
  const store = start();
  await Promise.all(keys.map((key) => store.setToken(key, key)));
  jest.spyOn(secureStorage, 'remove').mockRejectedValueOnce(new Error('locked'));
  await expect(store.clearAll()).rejects.toThrow('locked');
  expect([store.jwtToken, store.accessToken, store.refreshToken, store.rivoToken]).toEqual(
    Array(4).fill(undefined),
  );
  expect([store.deviceToken, store.riskLine]).toEqual(['fcmToken', 'RISK_LINE']);
  expect(await stored()).toEqual(['jwt', null, null, 'fcmToken', null, 'RISK_LINE']);
});
