import type { FastifyPluginAsync } from 'fastify';

import { readBearer } from '../gateway/sessions';
import { requireIdentity } from '../identity/identityTokens';
import type { Store } from '../store/createStore';

/** The organisations that have subscribed to risk intelligence. */
const subscribers = ['acme', 'farovia'];

export const riskAccountRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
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
        id: `ri-${id}`,
        linked_to_halvern: account !== undefined,
        name: `${firstName} ${lastName}`,
        token: account ? rivoTokenOf(store, account.id) : null,
      };
    });
  };

const rivoTokenOf = (store: Store, accountId: string): string => {
  const token = store.rivoTokens.get(accountId) ?? crypto.randomUUID();
  store.rivoTokens.set(accountId, token);
  return token;
};
