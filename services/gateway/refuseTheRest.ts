import type { FastifyInstance } from 'fastify';

import { Refusal } from './Refusal';

/** Requests that no service takes, and services that are still to come: map, places, risk data. */
export const refuseTheRest = (server: FastifyInstance): void => {
  server.all('/services/*', async ({ method, url }) => {
    throw new Refusal(501, `The local back end doesn't answer ${method} ${url.replace(/\?.*/s, '')}`);
  });
};
