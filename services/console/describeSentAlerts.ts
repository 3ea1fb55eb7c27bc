import { nameOf } from '../qarn/describeProfile';
import type { Store } from '../store/createStore';
import type { AnswerOption, FollowUp, Receipt } from '../store/types';
import { listSent, type SentAlert } from './listSent';

/** Every choice below these options, and those behind their questions, with its text. */
const listTexts = (options: AnswerOption[]): [id: string, text: string][] =>
  options.flatMap(({ optionHistoryId, text, followup }) => [
    [optionHistoryId, text],
    ...listFollowUpTexts(followup),
  ]);

const listFollowUpTexts = (followup: FollowUp | null): [id: string, text: string][] =>
  followup ? [...listTexts(followup.options), ...listFollowUpTexts(followup.freeForm?.followup ?? null)] : [];

export const describeAnswer = ({ options }: SentAlert, { responses }: Receipt): string => {
  const texts = new Map(listTexts(options));
  return responses.map(({ id, data }) => texts.get(id) ?? data ?? '').join(' · ');
};

const stateOf = ({ hasNoReceipts }: SentAlert, { respondedOn, read, delivered }: Receipt): string => {
  if (respondedOn) return 'answered';
  if (hasNoReceipts) return 'asked';
  if (read) return 'read';
  return delivered ? 'delivered' : 'sent';
};

const describeReceipt = (store: Store, alert: SentAlert, receipt: Receipt) => ({
  name: nameOf(store, receipt.accountId),
  state: stateOf(alert, receipt),
  answer: describeAnswer(alert, receipt),
  answeredOn: receipt.respondedOn,
});

/** Who gets the next alert. */
export const describeReceivers = (store: Store, workspace: string) => {
  const reached = [...store.phones.values()].map((token) => store.sessions.get(token)?.accountId);
  return store.collections.accounts
    .filter((account) => account.workspace === workspace)
    .map(({ id }) => ({ name: nameOf(store, id), hasPhone: reached.includes(id) }));
};

/** Newest first, with what each recipient did with it. */
export const describeSentAlerts = (store: Store, workspace: string) =>
  listSent(store, workspace).map((alert) => ({
    id: alert.id,
    title: alert.title,
    message: alert.message,
    sentOn: alert.sentOn,
    initiator: alert.initiator,
    asks: alert.options.length > 0,
    people: alert.receipts.map((receipt) => describeReceipt(store, alert, receipt)),
  }));
