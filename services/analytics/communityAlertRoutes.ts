import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { record, takes, text } from '../gateway/readBodies';
import { Refusal } from '../gateway/Refusal';
import { readBearer, requireAccount } from '../gateway/sessions';
import { requireIdentity } from '../identity/identityTokens';
import type { Store } from '../store/createStore';
import type { Receipt } from '../store/types';
import { listCommunityReceipts } from './listCommunityAlerts';
import type { CommunityAlert } from './state';

const describe = ({ receipts: _, ...alert }: CommunityAlert, receipt: Receipt) => ({
  ...alert,
  recipientId: receipt.recipientId,
  read: receipt.read,
  responded: receipt.responses.length > 0,
  responses: receipt.responses,
  deviceHistId: `${alert.id}-${receipt.accountId}`,
});

/** Everything sent to the communities of the token's person. */
const listReceived = (store: Store, request: FastifyRequest) => {
  const person = requireIdentity(store, readBearer(request));
  return listCommunityReceipts(store, { personId: person.id }).map(({ alert, receipt }) =>
    describe(alert, receipt),
  );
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

const mark = (store: Store, request: FastifyRequest, what: 'read' | 'delivered', id: string) => {
  const received = listCommunityReceipts(store, requireAccount(store, request));
  const receipt = received.find(({ alert }) => alert.id === id)?.receipt;
  if (!receipt) throw new Refusal(404, 'No such alert');
  receipt[what] = true;
  store.tellChange();
  return { success: true };
};

const oneAlert = record({ notificationId: text });

/** Phones report on community alerts to the mobile service. */
export const communityStatusRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.post<{ Body: { notificationId: string } }>('/delivered', takes(oneAlert), async (request) =>
      mark(store, request, 'delivered', request.body.notificationId),
    );
    server.post<{ Body: { notificationId: string } }>('/read', takes(oneAlert), async (request) =>
      mark(store, request, 'read', request.body.notificationId),
    );
  };
