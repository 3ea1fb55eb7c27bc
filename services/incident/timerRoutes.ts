import type { FastifyPluginAsync } from 'fastify';

import { number, record, takes, text } from '../gateway/readBodies';
import { requireAccount } from '../gateway/sessions';
import { requireIdentity } from '../identity/identityTokens';
import type { Store } from '../store/createStore';
import { listTimers, requireTimer, startTimer, type TimerStart } from './sosTimers';

const timerStart = record({
  TimeStampStart: text,
  TimeStampEnd: text,
  TimeZone: text,
  Latitude: number,
  Longitude: number,
});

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
    server.post<{ Body: TimerStart }>('/eventTimer/start', takes(timerStart), async (request) => ({
      result: { eventTimer: startTimer(store, requireAccount(store, request), request.body) },
    }));
    server.post<{ Body: { EventTimerId: string } }>(
      '/eventTimer/stop',
      takes(record({ EventTimerId: text })),
      async (request) => {
        const stopped = requireTimer(store, requireAccount(store, request), request.body.EventTimerId);
        store.timers = store.timers.filter((each) => each !== stopped);
        return { result: true };
      },
    );
    server.patch<{ Params: { id: string }; Body: { latitude: number; longitude: number } }>(
      '/eventTimer/:id',
      takes(record({ latitude: number, longitude: number })),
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
