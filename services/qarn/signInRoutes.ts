import { randomUUID } from 'node:crypto';

import type { FastifyPluginAsync, FastifyReply, FastifyRequest } from 'fastify';

import { record, takes, text } from '../gateway/readBodies';
import { Refusal } from '../gateway/Refusal';
import { regionOf } from '../gateway/servicePath';
import {
  closeSession,
  findSession,
  openSession,
  readCookie,
  rememberPhone,
  sessionSeconds,
} from '../gateway/sessions';
import { findIdentity } from '../identity/identityTokens';
import type { Store } from '../store/createStore';
import { describeProfile } from './describeProfile';

const verificationCode = '123456';
const ticketCookie = 'verification';

interface SignIn {
  devicetoken?: string;
}

/** One account for each organisation of the person, with tokens of its own. */
const signIn = (store: Store, request: FastifyRequest, personId: string, { devicetoken }: SignIn) => {
  const region = regionOf(request);
  const accounts = store.collections.accounts.filter(
    (account) => account.personId === personId && account.regions.includes(region),
  );
  if (!accounts.length) throw new Refusal(400, 'Nobody of this region');
  const sessions = accounts.map((account) =>
    openSession(store, account, { region, deviceToken: devicetoken }),
  );
  // With several accounts the phone still has to choose; its first request tells which one it took.
  if (sessions.length === 1) sessions.forEach((session) => rememberPhone(store, session));
  const result = accounts.map((account, at) => ({
    access_token: sessions[at]?.token,
    refresh_token: randomUUID(),
    expires_in: sessionSeconds,
    profile: describeProfile(store, account),
  }));
  return { succeeded: true, result };
};

const sendCode = (store: Store, request: FastifyRequest, reply: FastifyReply, address: string) => {
  const wanted = address.trim().toLowerCase();
  const person = store.collections.people.find(({ email, phone }) => [email, phone].includes(wanted));
  const ticket = randomUUID();
  store.requestedCodes.push({ ticket, personId: person?.id, region: regionOf(request) });
  // Unknown addresses get the same answer: nobody learns who is registered.
  return reply.header('set-cookie', `${ticketCookie}=${ticket}; Path=/; HttpOnly`).send({ success: true });
};

/** The code carries no name: it belongs to whom this phone asked for, else to the last request of all. */
const takeCode = (store: Store, request: FastifyRequest, code: unknown): string => {
  const [region, ticket] = [regionOf(request), readCookie(request, ticketCookie)];
  const open = store.requestedCodes.filter((each) => each.region === region);
  const asked = open.find((each) => each.ticket === ticket) ?? open.at(-1);
  if (code !== verificationCode || !asked?.personId) throw new Refusal(400, 'The code is not valid');
  store.requestedCodes = store.requestedCodes.filter((each) => each !== asked);
  return asked.personId;
};

export const signInRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.get<{ Params: { address: string } }>(
      '/api/verificationcode/request/:address',
      async (request, reply) => sendCode(store, request, reply, request.params.address),
    );
    server.post<{ Body: { address: string } }>(
      '/api/verificationcode/request',
      takes(record({ address: text })),
      async (request, reply) => sendCode(store, request, reply, request.body.address),
    );
    server.post<{ Body: SignIn & { username?: string } }>('/auth/token', takes(record({})), async (request) =>
      signIn(store, request, takeCode(store, request, request.body.username), request.body),
    );
    server.post<{ Body: SignIn & { identity_token?: string } }>(
      '/auth/token/identity',
      takes(record({ identity_token: text })),
      async (request) => {
        const person = findIdentity(store, request.body.identity_token);
        if (!person) throw new Refusal(400, 'The identity token is not valid');
        return signIn(store, request, person.id, request.body);
      },
    );
    server.get('/api/logout/:deviceToken/:profileId', async (request) => {
      const session = findSession(store, request);
      if (session) closeSession(store, session);
      return { success: true };
    });
  };
