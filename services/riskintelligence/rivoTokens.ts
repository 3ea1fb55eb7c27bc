import type { FastifyRequest } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import type { Store } from '../store/createStore';
import type { Account } from '../store/types';

/** How this service names a person. */
export const riskUserIdOf = ({ personId }: Pick<Account, 'personId'>): string => `ri-${personId}`;

/** From now on the service knows nobody by the token that they have. The account brings another one. */
export const endRivoTokens = ({ rivoTokens }: Store): void =>
  [...rivoTokens.keys()].forEach((accountId) => rivoTokens.set(accountId, crypto.randomUUID()));

/** One token for each account, issued when the person's account is first read. */
export const rivoTokenOf = (store: Store, accountId: string): string => {
  const token = store.rivoTokens.get(accountId) ?? crypto.randomUUID();
  store.rivoTokens.set(accountId, token);
  return token;
};

export const findRivoAccount = (store: Store, { headers }: FastifyRequest): Account | undefined => {
  const token = /^RivoTok1 (.+)$/.exec(headers.authorization ?? '')?.[1];
  const [accountId] = [...store.rivoTokens].find(([, issued]) => issued === token) ?? [];
  return store.collections.accounts.find(({ id }) => id === accountId);
};

/** The account behind a request that carries the service's own kind of token. */
export const requireRivoAccount = (store: Store, request: FastifyRequest): Account => {
  const account = findRivoAccount(store, request);
  if (!account) throw new Refusal(401, 'The Rivo token is not valid');
  return account;
};
