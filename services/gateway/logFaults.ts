import type { FastifyInstance } from 'fastify';

import { Refusal } from './Refusal';

/** The terminal tells where a route has failed, and which requests nobody answers. */
export const logFaults = (server: FastifyInstance): void => {
  server.addHook('onError', async (_request, _reply, error) => {
    if ((error.statusCode ?? 500) >= 500) console.error(error instanceof Refusal ? error.message : error);
  });
};
