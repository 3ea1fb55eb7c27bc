import { randomBytes } from 'node:crypto';

import type { FastifyRequest } from 'fastify';

import type { Session, Store } from '../store/createStore';
import type { Account, Region } from '../store/types';
import { clock } from './clock';
import { Refusal } from './Refusal';
import { regionOf } from './servicePath';

export const sessionSeconds = 28800;

export const readBearer = ({ headers }: FastifyRequest): string =>
  /^Bearer (.+)$/.exec(headers.authorization ?? '')?.[1] ?? '';

export const readCookie = ({ headers }: FastifyRequest, name: string): string | undefined =>
  headers.cookie
    ?.split('; ')
    .find((pair) => pair.startsWith(`${name}=`))
    ?.slice(name.length + 1);

export const openSession = (
  store: Store,
  { id }: Account,
  { region, deviceToken }: { region: Region; deviceToken?: string },
): Session => {
  const expires = clock.now() + sessionSeconds * 1000;
  const session = { token: randomBytes(24).toString('hex'), accountId: id, region, expires, deviceToken };
  store.sessions.set(session.token, session);
  return session;
};

/** From now on messages for this account go to the session's phone, and none for an account used before. */
export const rememberPhone = (store: Store, { token, deviceToken }: Session): void => {
  if (!deviceToken || store.phones.get(deviceToken) === token) return;
  store.phones.set(deviceToken, token);
  store.tellChange();
};

export const closeSession = (store: Store, { token, deviceToken }: Session): void => {
  store.sessions.delete(token);
  if (deviceToken && store.phones.get(deviceToken) === token) store.phones.delete(deviceToken);
  store.tellChange();
};

export const findSession = (store: Store, request: FastifyRequest): Session | undefined => {
  const session = store.sessions.get(readBearer(request));
  const isLive = session && session.expires > clock.now() && session.region === regionOf(request);
  return isLive ? session : undefined;
};

/** The session of a request that needs an access token. */
export const requireSession = (store: Store, request: FastifyRequest): Session => {
  const session = findSession(store, request);
  if (!session) throw new Refusal(401, 'The access token is not valid');
  rememberPhone(store, session);
  return session;
};

export const requireAccount = (store: Store, request: FastifyRequest): Account => {
  const { accountId } = requireSession(store, request);
  const account = store.collections.accounts.find(({ id }) => id === accountId);
  if (!account) throw new Refusal(401, 'The account is gone');
  return account;
};
