import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { record, takes, text } from '../gateway/readBodies';
import { Refusal } from '../gateway/Refusal';
import { readBearer, requireAccount } from '../gateway/sessions';
import { requireIdentity } from '../identity/identityTokens';
import type { Store } from '../store/createStore';
import type { Account } from '../store/types';
import { listCommunityAlerts } from './listCommunityAlerts';
import type { CommunityAlert } from './state';

const describe = ({ readBy, deliveredTo: _, ...alert }: CommunityAlert, account: Account) => ({
  ...alert,
  recipientId: `${alert.id}-${account.id}`,
  read: readBy.includes(account.id),
  deviceHistId: `${alert.id}-${account.id}`,
});

/** Everything sent to the communities of the token's person. */
const listReceived = (store: Store, request: FastifyRequest) => {
  const person = requireIdentity(store, readBearer(request));
  const accounts = store.collections.accounts.filter(({ personId }) => personId === person.id);
  return listCommunityAlerts(store).flatMap((alert) => {
    const account = accounts.find(({ workspace }) => workspace === alert.workspace);
    return account ? [describe(alert, account)] : [];
  });
};

export const receivedAlertRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.get('/receivedAlerts', async (request) => listReceived(store, request));
    server.get<{ Params: { id: string } }>('/receivedAlerts/:id', async (request) => {
      const alert = listReceived(store, request).find(({ id }) => id === request.params.id);
      if (!alert) throw new Refusal(404, 'No such alert');
      return alert;
    });
  };

const mark = (store: Store, request: FastifyRequest, list: 'readBy' | 'deliveredTo', id: string) => {
  const account = requireAccount(store, request);
  const alert = listCommunityAlerts(store).find(
    (each) => each.id === id && each.workspace === account.workspace,
  );
  if (!alert) throw new Refusal(404, 'No such alert');
  if (!alert[list].includes(account.id)) alert[list].push(account.id);
  store.tellChange();
  return { success: true };
};

const oneAlert = record({ notificationId: text });

/** Phones report on community alerts to the mobile service. */
export const communityStatusRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.post<{ Body: { notificationId: string } }>('/delivered', takes(oneAlert), async (request) =>
      mark(store, request, 'deliveredTo', request.body.notificationId),
    );
    server.post<{ Body: { notificationId: string } }>('/read', takes(oneAlert), async (request) =>
      mark(store, request, 'readBy', request.body.notificationId),
    );
  };
