import { createHash, randomBytes } from 'node:crypto';

import { isOwnPage } from '../gateway/allowOwnPages';
import { Refusal } from '../gateway/Refusal';
import type { Store } from '../store/createStore';
import type { Person } from '../store/types';
import { issueIdentityToken } from './identityTokens';

/** Returns where the browser goes with its code. */
export const authorize = (store: Store, members: URLSearchParams, person: Person): string => {
  const redirectUri = members.get('redirect_uri') ?? '';
  const challenge = members.get('code_challenge') ?? '';
  if (!isOwnPage(redirectUri)) {
    throw new Refusal(400, 'The redirect address is not registered');
  }
  if (members.get('code_challenge_method') !== 'S256' || !/^[\w-]{43}$/.test(challenge)) {
    throw new Refusal(400, 'The code challenge is not valid');
  }
  const code = randomBytes(16).toString('hex');
  const clientId = members.get('client_id') ?? '';
  store.authorizationCodes.set(code, { personId: person.id, clientId, challenge, redirectUri });
  const target = new URL(redirectUri);
  target.searchParams.set('code', code);
  ['scope', 'state'].forEach((name) => {
    const value = members.get(name);
    if (value !== null) target.searchParams.set(name, value);
  });
  return target.href;
};

export type TokenRequest = Record<
  'grant_type' | 'client_id' | 'code_verifier' | 'code' | 'redirect_uri',
  string
>;

/** A code works once, and only for the client that knows the text behind its challenge. */
export const redeemCode = (store: Store, request: TokenRequest) => {
  const known = store.authorizationCodes.get(request.code);
  store.authorizationCodes.delete(request.code);
  const challenge = createHash('sha256')
    .update(request.code_verifier ?? '')
    .digest('base64url');
  const person = store.collections.people.find(({ id }) => id === known?.personId);
  const isSame =
    known?.challenge === challenge &&
    known.clientId === request.client_id &&
    known.redirectUri === request.redirect_uri;
  if (request.grant_type !== 'authorization_code' || !person || !isSame) {
    throw new Refusal(400, 'invalid_grant');
  }
  const token = issueIdentityToken(store, person);
  return { access_token: token, id_token: token, token_type: 'Bearer' };
};
