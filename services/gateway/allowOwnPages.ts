import type { FastifyInstance } from 'fastify';

const own = /^https?:\/\/([\w-]+\.)*(localhost|127\.0\.0\.1)(:\d+)?$/;

export const isOwnPage = (origin: string | undefined): boolean => origin === undefined || own.test(origin);

/** Pages of this machine may call every host of the back end, portals and simulated phones each other. */
export const allowOwnPages = (server: FastifyInstance): void => {
  server.addHook('onRequest', async (request, reply) => {
    const { origin } = request.headers;
    if (origin === undefined || !isOwnPage(origin)) return;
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
