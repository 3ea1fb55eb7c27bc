import type { FastifyInstance, FastifyRequest } from 'fastify';

import { Refusal } from './Refusal';

/** The hosts of the application and its portals, and the loopback address. */
const own = /^(([\w-]+\.)+alerts\.localhost|localhost|127\.0\.0\.1|\[::1\])$/;

export const isOwnPage = (address: string | undefined): boolean => {
  if (address === undefined || !URL.canParse(address)) return false;
  const { protocol, hostname } = new URL(address);
  return /^https?:$/.test(protocol) && own.test(hostname);
};

/**
 * For what nobody signs in to. Any page in this machine's browser can reach it, also by a host name of its own that
 * leads here.
 */
export const refuseForeignPages = async ({ hostname, headers }: FastifyRequest): Promise<void> => {
  const isOwn = own.test(hostname) && (headers.origin === undefined || isOwnPage(headers.origin));
  if (!isOwn) throw new Refusal(403, 'Only for the pages of this application');
};

/** Pages of this machine may call every host of the back end, portals and simulated phones each other. */
export const allowOwnPages = (server: FastifyInstance): void => {
  server.addHook('onRequest', async (request, reply) => {
    const { origin } = request.headers;
    if (!isOwnPage(origin)) return;
    reply.headers({
      'access-control-allow-origin': origin,
      'access-control-allow-credentials': 'true',
      vary: 'Origin',
    });
    const asked = request.headers['access-control-request-method'];
    if (request.method !== 'OPTIONS' || !asked) return;
    reply.headers({
      'access-control-allow-methods': asked,
      'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '',
      'access-control-max-age': '600',
    });
    return reply.code(204).send();
  });
};
