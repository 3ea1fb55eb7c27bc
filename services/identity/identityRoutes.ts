import type { FastifyPluginAsync } from 'fastify';

import { isOwnPage } from '../gateway/allowOwnPages';
import { record, takes, text } from '../gateway/readBodies';
import { Refusal } from '../gateway/Refusal';
import type { Store } from '../store/createStore';
import type { Person } from '../store/types';
import { renderPage } from '../web/renderPage';
import { authorize, redeemCode, type TokenRequest } from './authorize';
import { closePortalSession, findPortalPerson, openPortalSession } from './portalSession';
import { findTenant, readReturnUrl } from './readReturnUrl';

interface Credentials {
  Username: string;
  Password: string;
  ReturnUrl: string;
}

const credentials = record({ Username: text, Password: text, ReturnUrl: text });

const shortestPassword = 8;

const findByCredentials = (store: Store, { Username, Password }: Credentials) =>
  store.collections.people.find(
    ({ username, password }) =>
      username !== undefined && username === Username.trim().toLowerCase() && password === Password,
  );

const belongsTo = (store: Store, { id }: Person, tenant: string | undefined): boolean =>
  store.collections.accounts.some(({ personId, workspace }) => personId === id && workspace === tenant);

export const identityRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.post<{ Body: Credentials }>('/api/v1/Authenticate', takes(credentials), async (request, reply) => {
      const person = findByCredentials(store, request.body);
      const tenant = findTenant(store, readReturnUrl(request.body.ReturnUrl));
      if (!person || !belongsTo(store, person, tenant)) {
        throw new Refusal(400, 'User name or password is not right.');
      }
      openPortalSession(store, request, reply, person);
      return { result: { redirectUrl: request.body.ReturnUrl } };
    });
    server.get('/connect/authorize/callback', async (request, reply) => {
      const returnUrl = request.url.slice(request.url.indexOf('/connect/'));
      const person = findPortalPerson(store, request);
      const signIn = `${request.url.split('/connect/')[0]}/SignIn?ReturnUrl=${encodeURIComponent(returnUrl)}`;
      return reply.redirect(person ? authorize(store, readReturnUrl(returnUrl), person) : signIn);
    });
    server.get('/SignIn', async (_, reply) => renderPage(reply, 'signIn', {}));
    server.post<{ Body: TokenRequest }>('/connect/token', takes(record({ code: text })), async ({ body }) =>
      redeemCode(store, body),
    );
    server.get<{ Querystring: Record<string, string | undefined> }>(
      '/connect/endsession',
      async (request, reply) => {
        closePortalSession(store, request, reply);
        store.identityTokens.delete(request.query.id_token_hint ?? '');
        const back = request.query.post_logout_redirect_uri ?? '';
        if (!isOwnPage(back)) return { result: true };
        return reply.redirect(back);
      },
    );
    server.get<{ Querystring: { returnUrl?: string } }>('/api/v1/ClientContext', async ({ query }) => {
      const members = readReturnUrl(query.returnUrl);
      const division = members.get('division_uuid');
      const invitation = store.collections.invitations.find(({ info }) => info.division === division);
      const allowSignUp = invitation?.allowSignUp ?? findTenant(store, members) === 'ardenix';
      const passwordValidationRules = { minLength: shortestPassword };
      return { isSuccessful: true, result: { allowSignUp, passwordValidationRules } };
    });
  };
