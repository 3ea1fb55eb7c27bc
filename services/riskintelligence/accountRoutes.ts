import type { FastifyPluginAsync } from 'fastify';

import { readBearer } from '../gateway/sessions';
import { requireIdentity } from '../identity/identityTokens';
import type { Store } from '../store/createStore';
import { feedRoutes } from './events/feedRoutes';
import { recentAlertRoutes } from './events/recentAlertRoutes';
import { facilityRoutes } from './facilityRoutes';
import { itineraryRoutes } from './itineraries/itineraryRoutes';
import { objectRoutes } from './itineraries/objectRoutes';
import { panicRoutes } from './panicRoutes';
import { riskPersonRoutes } from './personRoutes';
import { reportRoutes } from './reports/reportRoutes';
import { findRiskAccount, riskAccountIdOf, riskFilterIdOf } from './riskAccounts';
import { riskUserIdOf, rivoTokenOf } from './rivoTokens';
import { streamRoutes } from './streams/streamRoutes';

const parts = [
  riskPersonRoutes,
  panicRoutes,
  feedRoutes,
  recentAlertRoutes,
  streamRoutes,
  facilityRoutes,
  itineraryRoutes,
  objectRoutes,
];

export const riskAccountRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    for (const routes of parts) await server.register(routes(store));
    await server.register(reportRoutes(store), { prefix: '/risk-reports/v1' });
    server.get('/beacon/3/authenticated', async (request) => {
      const { id, firstName, lastName, email } = requireIdentity(store, readBearer(request));
      const account = findRiskAccount(store, id);
      return {
        account_id: account ? riskAccountIdOf(account) : null,
        account_name: account?.organization ?? null,
        default_filter: account ? { id: riskFilterIdOf(account) } : null,
        email: email ?? null,
        id: riskUserIdOf({ personId: id }),
        linked_to_halvern: account !== undefined,
        name: `${firstName} ${lastName}`,
        token: account ? rivoTokenOf(store, account.id) : null,
      };
    });
  };
