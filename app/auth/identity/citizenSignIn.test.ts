import axios from 'axios';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { citizenSignIn } from './citizenSignIn';

/** Phones and browsers keep cookies by themselves, Node doesn't. */
const keepCookies = (): (() => void) => {
  let kept: string | undefined;
  const writing = axios.interceptors.request.use((request) => {
    if (kept) request.headers.set('Cookie', kept);
    return request;
  });
  const reading = axios.interceptors.response.use((reply) => {
    kept = reply.headers['set-cookie']?.[0]?.split(';')[0] ?? kept;
    return reply;
  });
  return () => {
    axios.interceptors.request.eject(writing);
    axios.interceptors.response.eject(reading);
  };
};

const mia = { username: 'mia', password: 'Password1!' };
const authenticate = { method: 'POST', path: '/api/v1/Authenticate' };

it('signs a member of the community in as a recipient, also when no push message can come', async () => {
  const app = await startApp({ brand: 'ardenix', person: null });
  globalBaseUrls.currentIdentityRedirectUri = `${phone.origin}/callback`;
  const forgetCookies = keepCookies();
  await app.reply({ method: 'POST', path: '/api/push/registerToken', status: 500 });
  expect(await app.dispatch(citizenSignIn(mia))).toBe('signedIn');
  forgetCookies();
  expect(authorizationManager.jwtToken).toBeTruthy();
  expect(phone.storage.get('USER_TYPE')).toBe('RECIPIENT');
  expect(JSON.stringify([...phone.storage])).not.toContain(mia.password);
});

it('signs nobody in who has left meanwhile', async () => {
  const app = await startApp({ brand: 'ardenix', person: null });
  globalBaseUrls.currentIdentityRedirectUri = `${phone.origin}/callback`;
  const forgetCookies = keepCookies();
  expect(await app.dispatch(citizenSignIn(mia, () => false))).toBe('left');
  forgetCookies();
  expect(await app.requests('/connect/token')).toHaveLength(1);
  expect(app.getState().loginReducer.isLoggedIn).toBe(false);
});

it.each([
  ['a wrong password', 'refused', {}],
  ['a failing service', 'failed', { status: 500 }],
  ['no reply', 'noReply', { drop: true }],
  ['a sign-in that leads elsewhere', 'failed', { body: { result: { redirectUrl: '/connect?code=1' } } }],
] as const)('tells %s from the rest, and keeps nothing', async (_, outcome, reply) => {
  const app = await startApp({ brand: 'ardenix', person: null });
  if (Object.keys(reply).length) await app.reply({ ...authenticate, ...reply });
  expect(await app.dispatch(citizenSignIn({ ...mia, password: 'wrong' }))).toBe(outcome);
  expect(authorizationManager.jwtToken).toBeUndefined();
  expect(await app.requests('/connect/token')).toEqual([]);
});
