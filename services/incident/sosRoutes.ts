import type { FastifyPluginAsync } from 'fastify';

import { clock } from '../gateway/clock';
import { number, record, takes } from '../gateway/readBodies';
import { requireAccount, requireSession } from '../gateway/sessions';
import type { Store } from '../store/createStore';

const listVersion = 7;
const position = record({ latitude: number, longitude: number });

/** What an organisation wants its people to call instead of the public numbers. */
const ownNumbers: Record<string, string> = { acme: '+15550100911' };

export const sosRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.addHook('preHandler', async (request) => void requireSession(store, request));
    server.get('/emergencyNumbers/version', async () => ({ result: listVersion }));
    server.get('/emergencyNumbers', async () => ({ result: store.collections.emergencyNumbers }));
    server.get('/emergencyNumber', async (request) => ({
      result: ownNumbers[requireAccount(store, request).workspace] ?? null,
    }));
    server.post<{ Body: { latitude: number; longitude: number } }>('/', takes(position), async (request) => {
      const { latitude, longitude } = request.body;
      const { id: accountId } = requireAccount(store, request);
      const sentOn = new Date(clock.now()).toISOString();
      store.sosMessages.push({ accountId, sentOn, latitude, longitude, automatic: false });
      store.tellChange();
      return { result: true };
    });
  };
