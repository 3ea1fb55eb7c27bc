/*
 * Lets people read, hide and answer the alerts they received. An alert counts as received when it
 * holds a receipt for the account, and the handlers reach alerts through that receipt, so one sent
 * to others looks like one that doesn't exist. Reading, hiding, delivery and answers are written
 * into the receipt itself and told to the store.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { listCommunityReceipts } from '../analytics/listCommunityAlerts';
import { clock } from '../gateway/clock';
import { list, record, takes } from '../gateway/readBodies';
import { Refusal } from '../gateway/Refusal';
import { requireAccount, requireSession } from '../gateway/sessions';
import { requireIdentity } from '../identity/identityTokens';
import type { Store } from '../store/createStore';
import type { Account, Alert, Receipt } from '../store/types';
import { describeDetail, describeListItem } from './describeAlert';
import { type ChosenResponse, readAnswers } from './readAnswers';

interface Received {
  alert: Alert;
  receipt: Receipt;
}

interface Answer {
  notificationId: string;
  recipientId: string;
  context?: string;
  chosenResponses: ChosenResponse[];
}

const listReceived = (store: Store, account: Account): Received[] =>
  store.collections.alerts.flatMap((alert) => {
    // One receipt per account is expected: if there were more, only the first would be seen.
    const receipt = alert.receipts.find(({ accountId }) => accountId === account.id);
    return receipt ? [{ alert, receipt }] : [];
  });

/**
 * Ids from a body may be numbers, as the lists are taken without a check of their items, so the id
 * is compared as text.
 */
const findReceived = (store: Store, account: Account, id: unknown): Received => {
  const received = listReceived(store, account).find(({ alert }) => alert.id === String(id));
  if (!received) throw new Refusal(404, 'No such alert');
  return received;
};

const change = (store: Store, receipt: Receipt, news: Partial<Receipt>): void => {
  Object.assign(receipt, news);
  store.tellChange();
};

/**
 * Finds the receipts for the whole list before it changes the first, so a single unknown id
 * refuses the request with nothing changed. An empty list succeeds and changes nothing.
 */
const changeAll = (store: Store, request: FastifyRequest, ids: unknown[], news: Partial<Receipt>) => {
  const account = requireAccount(store, request);
  const receipts = ids.map((id) => findReceived(store, account, id).receipt);
  receipts.forEach((receipt) => change(store, receipt, news));
  return { success: true };
};

/** Answers to community alerts come here, too; those have no context. */
const findAnswered = (store: Store, account: Account, { notificationId, recipientId }: Answer) =>
  listCommunityReceipts(store, account).find(
    ({ alert, receipt }) => alert.id === notificationId && receipt.recipientId === recipientId,
  ) ?? findReceived(store, account, notificationId);

const takeAnswer = (store: Store, account: Account, answer: Answer) => {
  // An unknown alert is refused with 404 here, while an answer that doesn't fit a known alert gets
  // success: false below.
  const { alert, receipt } = findAnswered(store, account, answer);
  // The fallback finds an alert by its id alone, so the recipient has to be compared here. The
  // context counts only where the alert has one.
  const isOwn =
    answer.recipientId === receipt.recipientId && (!('context' in alert) || answer.context === alert.context);
  const responses = readAnswers(alert.options, answer.chosenResponses);
  if (alert.closed || !isOwn || !responses?.length) return { success: false };
  // A later answer replaces the earlier one and its time, as long as the alert isn't closed.
  change(store, receipt, { responses, respondedOn: new Date(clock.now()).toISOString() });
  return { success: true };
};

const someAlerts = record({ notificationIds: list({}) });

export const notificationRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    // Newest first. The times are compared as texts, which gives the order in time only while
    // sentOn has one sortable form, such as ISO in UTC.
    server.get('/visible', async (request) =>
      listReceived(store, requireAccount(store, request))
        .filter(({ receipt }) => !receipt.hidden)
        .map(({ alert, receipt }) => describeListItem(alert, receipt))
        .sort((one, other) => other.sentOn.localeCompare(one.sentOn)),
    );
    server.get<{ Params: { id: string; token: string } }>('/richdetails/:id/:token', async (request) => {
      const account = requireAccount(store, request);
      const { id, token } = request.params;
      // The token in the path must be that of the session making the request; another valid
      // session's token is refused as well.
      if (token !== requireSession(store, request).token) throw new Refusal(401, 'Another session’s token');
      const { alert, receipt } = findReceived(store, account, id);
      return describeDetail(alert, receipt);
    });
    server.put<{ Body: Answer }>(
      '/response',
      takes(record({ chosenResponses: list(record({})) })),
      async (request) => takeAnswer(store, requireAccount(store, request), request.body),
    );
    server.put<{ Params: { id: string } }>('/:id/read', async (request) =>
      changeAll(store, request, [request.params.id], { read: true }),
    );
    // Hiding only marks the receipt and takes the alert off the visible list. It can still be
    // opened by its id, and unhide brings it back.
    server.post<{ Body: string[] }>('/hide', takes(list({})), async (request) =>
      changeAll(store, request, request.body, { hidden: true }),
    );
    server.post<{ Body: string[] }>('/unhide', takes(list({})), async (request) =>
      changeAll(store, request, request.body, { hidden: false }),
    );
    server.post<{ Body: { notificationIds: string[] } }>(
      '/inbox/clear',
      takes(someAlerts),
      async (request) => {
        // Clearing the inbox asks for an identity token on top of the session that changeAll
        // requires, and checks it before any receipt changes.
        requireIdentity(store, request.headers['identity-token']);
        return changeAll(store, request, request.body.notificationIds, { hidden: true });
      },
    );
    server.post<{ Body: { notificationIds: string[] } }>('/status', takes(someAlerts), async (request) =>
      changeAll(store, request, request.body.notificationIds, { delivered: true }),
    );
  };
