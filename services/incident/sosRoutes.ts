import type { FastifyPluginAsync } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import { requireAccount, requireSession } from '../gateway/sessions';
import type { Store } from '../store/createStore';

const listVersion = 7;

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
    server.post<{ Body: { latitude: number; longitude: number } }>('/', async (request) => {
      const { latitude, longitude } = request.body;
      if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) throw new Refusal(400, 'No position');
      const { id: accountId } = requireAccount(store, request);
      const sentOn = new Date().toISOString();
      store.sosMessages.push({ accountId, sentOn, latitude, longitude, automatic: false });
      store.tellChange();
      return { result: true };
    });
  };
