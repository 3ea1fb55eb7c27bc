import websocket from '@fastify/websocket';
import fastify, { type FastifyInstance, type FastifyPluginAsync } from 'fastify';

import { communityStatusRoutes, receivedAlertRoutes } from './analytics/communityAlertRoutes';
import { consoleRoutes } from './console/consoleRoutes';
import { controlRoutes } from './control/controlRoutes';
import { givePreparedReplies } from './control/preparedReplies';
import { recordRequests } from './control/recordRequests';
import { allowOwnPages, refuseForeignPages } from './gateway/allowOwnPages';
import { clock } from './gateway/clock';
import { logFaults } from './gateway/logFaults';
import { readBodies } from './gateway/readBodies';
import { refuseTheRest } from './gateway/servicePath';
import { identityRoutes } from './identity/identityRoutes';
import { signUpRoutes } from './identity/signUpRoutes';
import { incidentRoutes } from './incident/incidentRoutes';
import { sosRoutes } from './incident/sosRoutes';
import { timerRoutes } from './incident/timerRoutes';
import { tileRoutes } from './map/tileRoutes';
import { namespaceRoutes } from './namespace/namespaceRoutes';
import { placeSearchRoutes } from './places/placeSearchRoutes';
import { createPushChannel } from './push/createPushChannel';
import { accountRoutes } from './qarn/accountRoutes';
import { notificationRoutes } from './qarn/notificationRoutes';
import { placeRoutes } from './qarn/placeRoutes';
import { signInRoutes } from './qarn/signInRoutes';
import { riskAccountRoutes } from './riskintelligence/accountRoutes';
import { providerRoutes } from './riskline/providerRoutes';
import { contactRoutes } from './selfportal/contactRoutes';
import { tripRoutes } from './selfportal/trips/tripRoutes';
import { createStore, type Store } from './store/createStore';
import { fileRoutes } from './vaultel/fileRoutes';
import { forwardToMetro } from './web/forwardToMetro';
import { webRoutes } from './web/webRoutes';

const megabyte = 1024 * 1024;

/** By the path below /services/{environment}. */
const serviceRoutes: Record<string, (store: Store) => FastifyPluginAsync> = {
  qarn: signInRoutes,
  'qarn/api': accountRoutes,
  'qarn/api/notifications': notificationRoutes,
  'qarn/api/ardenix/status': communityStatusRoutes,
  'qarn/api/place': placeRoutes,
  namespace: namespaceRoutes,
  identity: identityRoutes,
  'identity/api/v1/Signup': signUpRoutes,
  'incident/api': timerRoutes,
  'incident/api/sos': sosRoutes,
  'incident/api/sentrels': incidentRoutes,
  'analytics/api/v1': receivedAlertRoutes,
  'vaultel/api/Files': fileRoutes,
  'actions/attachments': fileRoutes,
  'selfportal/api/portal/:portalId': contactRoutes,
  'selfportal/api/travel': tripRoutes,
  riskintelligence: riskAccountRoutes,
  riskline: providerRoutes,
  places: placeSearchRoutes,
};

export interface ServerOptions {
  /** Where Metro builds the application; without it the exported files are sent. */
  metroPort?: number;
}

export const createServer = async ({ metroPort }: ServerOptions = {}): Promise<FastifyInstance> => {
  const store = createStore();
  const push = createPushChannel(store);
  const server = fastify({
    forceCloseConnections: true,
    bodyLimit: 64 * megabyte,
    // A missing position must not become 0, 0.
    ajv: { customOptions: { coerceTypes: false, removeAdditional: false } },
    routerOptions: { caseSensitive: false, maxParamLength: 2000 },
  });
  server.addHook('onRequest', async (_request, reply) => {
    // Phones hear from it whether their own clock is right.
    if (clock.isAhead()) reply.header('date', new Date(clock.now()).toUTCString());
  });
  readBodies(server);
  logFaults(server);
  allowOwnPages(server);
  recordRequests(server, store);
  givePreparedReplies(server, store);
  await server.register(websocket);
  if (metroPort) forwardToMetro(server, metroPort);
  for (const [path, routes] of Object.entries(serviceRoutes)) {
    await server.register(routes(store), { prefix: `/services/:environment/${path}` });
  }
  await server.register(tileRoutes, { prefix: '/tiles' });
  refuseTheRest(server);
  server.get('/push', { websocket: true, onRequest: refuseForeignPages }, (socket) => push.connect(socket));
  await server.register(controlRoutes(store, push), { prefix: '/control' });
  await server.register(consoleRoutes(store, push), { prefix: '/console/api' });
  await server.register(webRoutes(store));
  return server;
};
