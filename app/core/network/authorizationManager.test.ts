import { phone } from '../../../test/phone';
import type * as Manager from './authorizationManager';

/** A store of a new run: nothing in memory, the same phone. */
const start = () => {
  jest.resetModules();
  return jest.requireActual<typeof Manager>('./authorizationManager').authorizationManager;
};

const keys = ['jwt', 'access_token', 'refresh_token', 'fcmToken', 'RIVO_TOKEN', 'RISK_LINE'] as const;
const stored = () => keys.map((key) => phone.secrets.get(key));

it('stores the key of the build and nothing else at the first start', async () => {
  const store = start();
  await store.restoreStorage();
  expect([...phone.secrets]).toEqual([['RISK_LINE', 'local']]);
  expect(store.riskLine).toBe('local');
});

it('replaces the stored key by a renewed one of the build', async () => {
  phone.secrets.set('RISK_LINE', 'old');
  const store = start();
  await store.restoreStorage();
  expect([store.riskLine, phone.secrets.get('RISK_LINE')]).toEqual(['local', 'local']);
});

it('restores every token, also when one was set before', async () => {
  phone.secrets.set('access_token', 'stored');
  phone.secrets.set('fcmToken', 'old device');
  const store = start();
  await store.setToken('fcmToken', 'new device');
  await store.restoreStorage();
  expect([store.accessToken, store.deviceToken]).toEqual(['stored', 'new device']);
});

it('takes over what an earlier version has kept readable, but nothing older than its own', async () => {
  const readable = ['access_token', 'jwt', 'account_list', 'RI_CONTENT_KEY'];
  readable.forEach((key) => phone.storage.set(key, `readable ${key}`));
  phone.secrets.set('jwt', 'newer');
  const store = start();
  await store.restoreStorage();
  expect([store.accessToken, store.jwtToken]).toEqual(['readable access_token', 'newer']);
  expect(phone.secrets.get('account_list')).toBe('readable account_list');
  expect(phone.secrets.get('RI_CONTENT_KEY')).toBe('readable RI_CONTENT_KEY');
  expect(readable.filter((key) => phone.storage.has(key))).toEqual([]);
});

it('reads storage once for all callers; a token that the phone cannot decipher is none', async () => {
  ['jwt', 'access_token', 'RISK_LINE'].forEach((key) => phone.secrets.set(key, 'stored'));
  phone.unreadable = ['jwt', 'RISK_LINE'];
  const store = start();
  const read = jest.spyOn(phone.secrets, 'get');
  await Promise.all([store.restoreStorage(), store.restoreStorage()]);
  expect([store.jwtToken, store.accessToken, store.riskLine]).toEqual([undefined, 'stored', 'local']);
  expect(read).toHaveBeenCalledTimes(keys.length - 2);
});

it('brings no token back that a sign-out removes meanwhile', async () => {
  phone.secrets.set('access_token', 'stored');
  const store = start();
  const restored = store.restoreStorage();
  await store.clearAll();
  await restored;
  expect([store.accessToken, phone.secrets.get('access_token')]).toEqual([undefined, undefined]);
});

it('forgets the session but not the phone, even when a removal fails', async () => {
  const store = start();
  await Promise.all(keys.map((key) => store.setToken(key, key)));
  jest.spyOn(phone.secrets, 'delete').mockImplementationOnce(() => {
    throw new Error('locked');
  });
  await expect(store.clearAll()).rejects.toThrow('locked');
  expect([store.jwtToken, store.accessToken, store.refreshToken, store.rivoToken]).toEqual(
    Array(4).fill(undefined),
  );
  expect([store.deviceToken, store.riskLine]).toEqual(['fcmToken', 'RISK_LINE']);
  expect(stored()).toEqual(['jwt', undefined, undefined, 'fcmToken', undefined, 'RISK_LINE']);
});
