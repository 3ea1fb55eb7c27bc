import { randomUUID } from 'node:crypto';

import type { FastifyReply, FastifyRequest } from 'fastify';

import { readCookie } from '../gateway/sessions';
import type { Store } from '../store/createStore';
import type { Person } from '../store/types';
import { cookieScope } from '../web/pageHosts';
import { findIdentity, issueIdentityToken } from './identityTokens';

// Readable by scripts: the simulated phone clears the cookies of its web views as a real one does.
const cookie = 'qarn-session';

/** What a portal page keeps of its signed-in person. */
export interface OidcUser {
  access_token: string;
  id_token: string;
  token_type: 'Bearer';
  profile: { sub: string; name: string };
}

/** Signs a browser in at all portals. */
export const openPortalSession = (
  store: Store,
  request: FastifyRequest,
  reply: FastifyReply,
  person: Person,
): void => {
  const id = randomUUID();
  store.portalSessions.set(id, issueIdentityToken(store, person));
  reply.header('set-cookie', `${cookie}=${id}; ${cookieScope(request)}; SameSite=Lax`);
};

export const findPortalPerson = (store: Store, request: FastifyRequest): Person | undefined =>
  findIdentity(store, store.portalSessions.get(readCookie(request, cookie) ?? ''));

export const closePortalSession = (store: Store, request: FastifyRequest, reply: FastifyReply): void => {
  const id = readCookie(request, cookie) ?? '';
  store.identityTokens.delete(store.portalSessions.get(id) ?? '');
  store.portalSessions.delete(id);
  reply.header('set-cookie', `${cookie}=; ${cookieScope(request)}; Max-Age=0`);
};

/** The record for a page of this workspace; undefined unless the browser's person belongs to it. */
export const describePortalUser = (
  store: Store,
  request: FastifyRequest,
  workspace: string,
): OidcUser | undefined => {
  const person = findPortalPerson(store, request);
  const belongs = store.collections.accounts.some(
    (account) => account.personId === person?.id && account.workspace === workspace,
  );
  const token = store.portalSessions.get(readCookie(request, cookie) ?? '');
  if (!person || !belongs || !token) return undefined;
  const profile = { sub: person.id, name: `${person.firstName} ${person.lastName}` };
  return { access_token: token, id_token: token, token_type: 'Bearer', profile };
};
