import type { FastifyPluginAsync } from 'fastify';

import { requireAccount } from '../gateway/sessions';
import { requireIdentity } from '../identity/identityTokens';
import type { Store } from '../store/createStore';
import { listTimers, requireTimer, startTimer, type TimerStart } from './sosTimers';

export const timerRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.addHook(
      'preHandler',
      async ({ headers }) => void requireIdentity(store, headers['identity-token']),
    );
    server.get('/user/eventTimers', async (request) => {
      const timers = listTimers(store, requireAccount(store, request));
      return { result: { eventTimers: timers.map(({ timer }) => timer) } };
    });
    server.post<{ Body: TimerStart }>('/eventTimer/start', async (request) => ({
      result: { eventTimer: startTimer(store, requireAccount(store, request), request.body) },
    }));
    server.post<{ Body: { EventTimerId: string } }>('/eventTimer/stop', async (request) => {
      const stopped = requireTimer(store, requireAccount(store, request), request.body.EventTimerId);
      store.timers = store.timers.filter((each) => each !== stopped);
      return { result: true };
    });
    server.patch<{ Params: { id: string }; Body: { latitude: number; longitude: number } }>(
      '/eventTimer/:id',
      async (request) => {
        const { latitude, longitude } = request.body;
        Object.assign(requireTimer(store, requireAccount(store, request), request.params.id), {
          latitude,
          longitude,
        });
        return { result: true };
      },
    );
  };
