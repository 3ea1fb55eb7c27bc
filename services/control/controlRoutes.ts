import type { FastifyPluginAsync } from 'fastify';

import { type NewAlert, sendAlert } from '../console/sendAlert';
import { refuseForeignPages } from '../gateway/allowOwnPages';
import { clock } from '../gateway/clock';
import { list, number, record, takes, text } from '../gateway/readBodies';
import { Refusal } from '../gateway/Refusal';
import { endIdentities } from '../identity/identityTokens';
import type { PushChannel } from '../push/createPushChannel';
import { endRivoTokens } from '../riskintelligence/rivoTokens';
import type { Collections, Store } from '../store/createStore';
import { describeAccounts } from './describeAccounts';
import { type PreparedReply, takeBackReplies } from './preparedReplies';
import { replaceCollection } from './replaceCollection';

const loopback = ['127.0.0.1', '::1', '::ffff:127.0.0.1'];

/** Levers for tests; nobody but this machine may pull them. */
export const controlRoutes =
  (store: Store, push: PushChannel): FastifyPluginAsync =>
  async (server) => {
    server.addHook('onRequest', refuseForeignPages);
    server.addHook('onRequest', async ({ ip }) => {
      if (!loopback.includes(ip)) throw new Refusal(403, 'Only for this machine');
    });
    server.post('/reset', async () => {
      clock.reset();
      store.reset();
      return {};
    });
    server.get('/requests', async () => store.requests);
    server.get('/accounts', () => describeAccounts(store));
    server.get('/locations', async () => Object.fromEntries(store.locations));
    server.post<{ Body: PreparedReply }>(
      '/reply',
      takes(record({ method: text, path: text })),
      async ({ body }) => {
        const { path, times = 1 } = body;
        if (times > 0) store.preparedReplies.push({ ...body, times });
        else takeBackReplies(store, path);
        return {};
      },
    );
    // A night, for instance. Nobody is signed out by it.
    server.post<{ Body: { ms: number } }>(
      '/pass',
      takes(record({ ms: number })),
      async ({ body: { ms } }) => {
        clock.advance(ms);
        store.sessions.forEach((session) => Object.assign(session, { expires: session.expires + ms }));
        return {};
      },
    );
    // Every access token grows old at once.
    server.post('/expire', async () => {
      store.sessions.forEach((session) => Object.assign(session, { expires: 0 }));
      return {};
    });
    server.post('/expireIdentity', async () => {
      endIdentities(store);
      return {};
    });
    server.post('/expireRisk', async () => {
      endRivoTokens(store);
      return {};
    });
    server.post<{ Body: { data: Record<string, unknown> } }>(
      '/push',
      takes(record({ data: record({}) })),
      async ({ body }) => {
        push.sendToAll(body.data);
        return {};
      },
    );
    // From a colleague, as the console would send it.
    server.post<{ Body: NewAlert & { workspace?: string } }>(
      '/alert',
      takes(record({ title: text, message: text })),
      async ({ body: { workspace = 'acme', ...alert } }) => ({
        id: sendAlert(store, push, { name: 'Sam Ortiz', workspace }, alert),
      }),
    );
    // As the risk service would send them to every phone that listens.
    server.post<{ Body: { frames: object[] } }>(
      '/frames',
      takes(record({ frames: list(record({})) })),
      async ({ body }) => {
        const frames = body.frames.map((frame) => JSON.stringify(frame));
        store.changes.emit('riskFrames', frames);
        return {};
      },
    );
    server.post<{ Body: { collection: keyof Collections; value: unknown } }>(
      '/data',
      takes(record({ collection: text })),
      async ({ body }) => {
        replaceCollection(store, body.collection, body.value);
        return {};
      },
    );
  };
