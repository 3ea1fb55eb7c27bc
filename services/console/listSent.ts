import { riskUserIdOf } from '../riskintelligence/rivoTokens';
import type { RiskNotification } from '../riskintelligence/state';
import type { Store } from '../store/createStore';
import type { Account, Alert, Receipt } from '../store/types';
import { toOptions } from './toOptions';

export type SentAlert = Pick<
  Alert,
  'id' | 'title' | 'message' | 'sentOn' | 'initiator' | 'options' | 'receipts'
> & {
  /** The service hears of answers alone. Nobody knows whether the phones have it. */
  hasNoReceipts?: boolean;
};

/** What somebody has last told risk intelligence answers all that it has asked before. */
const readSafety = (store: Store, account: Account, { id, created_on }: RiskNotification): Receipt => {
  const { panicked = 0, answeredOn = 0 } = store.riskSettings.get(riskUserIdOf(account)) ?? {};
  const hasAnswered = answeredOn >= created_on;
  return {
    accountId: account.id,
    recipientId: account.id,
    delivered: hasAnswered,
    read: hasAnswered,
    hidden: false,
    responses: hasAnswered ? [{ id: `${id}-${panicked + 1}`, data: null }] : [],
    respondedOn: hasAnswered ? new Date(answeredOn * 1000).toISOString() : null,
  };
};

const readQuestion = (store: Store, question: RiskNotification): SentAlert => ({
  id: question.id,
  title: question.title,
  message: question.description,
  sentOn: new Date(question.created_on * 1000).toISOString(),
  initiator: question.created_by_name,
  options: toOptions(question.id, ['I am safe', 'I need help']),
  hasNoReceipts: true,
  receipts: store.collections.accounts
    .filter(({ workspace }) => workspace === question.workspace)
    .map((account) => readSafety(store, account, question)),
});

/** What the workspace's senders have written, by whichever service, newest first. */
export const listSent = (store: Store, workspace: string): SentAlert[] => {
  const isOwn = (sent: { workspace: string }): boolean => sent.workspace === workspace;
  const { alerts, riskNotifications } = store.collections;
  return [
    ...alerts.filter(isOwn),
    ...store.sentCommunityAlerts.filter(isOwn),
    ...riskNotifications.filter(isOwn).map((question) => readQuestion(store, question)),
  ].sort((one, other) => other.sentOn.localeCompare(one.sentOn));
};
