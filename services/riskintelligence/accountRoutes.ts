import type { FastifyPluginAsync } from 'fastify';

import { readBearer } from '../gateway/sessions';
import { requireIdentity } from '../identity/identityTokens';
import type { Store } from '../store/createStore';
import { riskPersonRoutes } from './personRoutes';
import { riskUserIdOf, rivoTokenOf } from './rivoTokens';

/** The organisations that have subscribed to risk intelligence. */
const subscribers = ['acme', 'farovia'];

export const riskAccountRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    await server.register(riskPersonRoutes(store));
    server.get('/beacon/3/authenticated', async (request) => {
      const { id, firstName, lastName, email } = requireIdentity(store, readBearer(request));
      const account = store.collections.accounts.find(
        ({ personId, workspace }) => personId === id && subscribers.includes(workspace),
      );
      return {
        account_id: account ? `ri-${account.workspace}` : null,
        account_name: account?.organization ?? null,
        default_filter: account ? { id: `filter-${account.workspace}` } : null,
        email: email ?? null,
        id: riskUserIdOf({ personId: id }),
        linked_to_halvern: account !== undefined,
        name: `${firstName} ${lastName}`,
        token: account ? rivoTokenOf(store, account.id) : null,
      };
    });
  };
