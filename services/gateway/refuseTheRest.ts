import type { FastifyInstance } from 'fastify';

import { Refusal } from './Refusal';

const groups = ['qarn', 'incident', 'namespace', 'identity', 'selfportal', 'analytics', 'vaultel'];

/** What no route above has taken: unknown requests of finished services, and services still to come. */
export const refuseTheRest = (server: FastifyInstance): void => {
  server.all<{ Params: { group: string } }>('/services/:environment/:group/*', async ({ params }) => {
    if (groups.includes(params.group.toLowerCase())) throw new Refusal(404, 'No such request');
    throw new Refusal(501, `The local back end has no ${params.group} yet`);
  });
};
