import { clock } from '../gateway/clock';
import type { Account, Alert, GivenAnswer, Receipt } from './types';

/** An alert as a person writes it down: what is left out is as usual, and the same at every receiver. */
export type AlertFacts = Pick<Alert, 'id' | 'title' | 'message'> &
  Partial<Omit<Alert, 'receipts'>> & {
    /** Accounts that get it; everybody of the workspace when left out. */
    accountIds?: string[];
    /** A phone has shown it. */
    delivered?: boolean;
    read?: boolean;
    responses?: GivenAnswer[];
  };

export const makeReceipt = (facts: AlertFacts, accountId: string, sentOn: string): Receipt => {
  const responses = facts.responses ?? [];
  return {
    accountId,
    recipientId: `${facts.id}-${accountId}`,
    delivered: facts.delivered ?? facts.read ?? false,
    read: facts.read ?? false,
    hidden: false,
    responses: [...responses],
    respondedOn: responses.length ? sentOn : null,
  };
};

export const completeAlert = (facts: AlertFacts, accounts: Account[]): Alert => {
  const { accountIds, delivered, read, responses, ...given } = facts;
  const sentOn = given.sentOn ?? new Date(clock.now()).toISOString();
  const workspace = given.workspace ?? 'acme';
  const receivers =
    accountIds ?? accounts.filter((account) => account.workspace === workspace).map(({ id }) => id);
  return {
    initiator: 'Sam Ortiz',
    context: `context-${facts.id}`,
    closed: false,
    options: [],
    vaultelAttachments: [],
    ...given,
    sentOn,
    workspace,
    receipts: receivers.map((accountId) => makeReceipt(facts, accountId, sentOn)),
  };
};
