import type { FastifyRequest } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import { readBearer } from '../gateway/sessions';
import { findIdentity } from '../identity/identityTokens';
import type { Store } from '../store/createStore';
import type { Account } from '../store/types';
import { findRivoAccount } from './rivoTokens';

/** The organisations that have subscribed to risk intelligence. */
const subscribers = ['acme', 'farovia'];

/** How this service names an organisation, and the events that it follows. */
export const riskAccountIdOf = ({ workspace }: Pick<Account, 'workspace'>): string => `ri-${workspace}`;
export const riskFilterIdOf = ({ workspace }: Pick<Account, 'workspace'>): string => `filter-${workspace}`;

/** The person's account in an organisation that has subscribed. */
export const findRiskAccount = ({ collections }: Store, personId: string): Account | undefined =>
  collections.accounts.find((each) => each.personId === personId && subscribers.includes(each.workspace));

/** Reports take either kind of token. */
export const requireSubscriber = (store: Store, request: FastifyRequest): Account => {
  const person = findIdentity(store, readBearer(request));
  const account = person ? findRiskAccount(store, person.id) : findRivoAccount(store, request);
  if (!account) throw new Refusal(401, 'Neither token is valid');
  return account;
};
