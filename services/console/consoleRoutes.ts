import { once } from 'node:events';

import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { list, record, takes, text } from '../gateway/readBodies';
import { Refusal } from '../gateway/Refusal';
import { readBearer } from '../gateway/sessions';
import { requireIdentity } from '../identity/identityTokens';
import { raiseEndedTimers } from '../incident/sosTimers';
import type { PushChannel } from '../push/createPushChannel';
import { nameOf } from '../qarn/describeProfile';
import type { Store } from '../store/createStore';
import type { Account } from '../store/types';
import { readPageHost } from '../web/pageHosts';
import { describeIncidents, describeSosMessages, describeStays } from './describePeople';
import { describeReceivers, describeSentAlerts } from './describeSentAlerts';
import { answerOnConsole, describeReceivedAlerts } from './receivedAlerts';
import { type NewAlert, sendAlert } from './sendAlert';

const longestWait = 20000;
const newAlert = record({ title: text, message: text, options: list(text) });

/** The account of the signed-in person in the workspace whose console this is. */
const requireMember = (store: Store, request: FastifyRequest): Account => {
  const person = requireIdentity(store, readBearer(request));
  const host = readPageHost(request);
  const account = store.collections.accounts.find(
    ({ personId, workspace }) =>
      personId === person.id && host?.name === 'console' && workspace === host.workspace,
  );
  if (!account) throw new Refusal(403, 'Not a member of this workspace');
  return account;
};

/** Ends as soon as something is newer than what the page has, or after a while. */
const waitForChange = async (store: Store, known: number): Promise<void> => {
  if (store.revision !== known) return;
  await once(store.changes, 'change', { signal: AbortSignal.timeout(longestWait) }).catch(() => undefined);
};

/** What the sender's console page asks for. */
export const consoleRoutes =
  (store: Store, push: PushChannel): FastifyPluginAsync =>
  async (server) => {
    server.get<{ Querystring: { revision?: string } }>('/alerts', async (request) => {
      const account = requireMember(store, request as FastifyRequest);
      raiseEndedTimers(store);
      await waitForChange(store, Number(request.query.revision || NaN));
      return {
        revision: store.revision,
        isSender: account.isSender,
        receivers: describeReceivers(store, account.workspace),
        sosMessages: describeSosMessages(store, account.workspace),
        incidents: describeIncidents(store, account.workspace),
        stays: describeStays(store, account.workspace),
        alerts: describeSentAlerts(store, account.workspace),
        received: describeReceivedAlerts(store, account),
      };
    });
    server.post<{ Body: NewAlert }>('/alerts', takes(newAlert), async (request) => {
      const account = requireMember(store, request as FastifyRequest);
      if (!account.isSender) throw new Refusal(403, 'You may not send alerts');
      return {
        id: sendAlert(
          store,
          push,
          { name: nameOf(store, account.id), workspace: account.workspace },
          request.body,
        ),
      };
    });
    server.post<{ Params: { id: string }; Body: { option: string } }>(
      '/alerts/:id/answer',
      takes(record({ option: text })),
      async (request) => {
        const account = requireMember(store, request as FastifyRequest);
        answerOnConsole(store, account, request.params.id, request.body.option);
        return {};
      },
    );
  };
