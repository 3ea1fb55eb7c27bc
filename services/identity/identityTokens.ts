import { createHmac, randomBytes } from 'node:crypto';

import { clock } from '../gateway/clock';
import { Refusal } from '../gateway/Refusal';
import { sessionSeconds } from '../gateway/sessions';
import type { Store } from '../store/createStore';
import type { Person } from '../store/types';

const key = randomBytes(32);
const encode = (part: object): string => Buffer.from(JSON.stringify(part)).toString('base64url');

/** From now on the services know nobody by the token that they have. */
export const endIdentities = ({ identityTokens }: Store): void => identityTokens.clear();

/** A signed JSON web token. It holds until its person signs out or a test ends it. */
export const issueIdentityToken = (store: Store, { id, firstName, lastName }: Person): string => {
  const issued = Math.floor(clock.now() / 1000);
  const claims = {
    sub: id,
    name: `${firstName} ${lastName}`,
    iat: issued,
    exp: issued + sessionSeconds,
    jti: randomBytes(8).toString('hex'),
  };
  const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  const token = `${content}.${createHmac('sha256', key).update(content).digest('base64url')}`;
  store.identityTokens.set(token, id);
  return token;
};

export const findIdentity = (store: Store, token: string | undefined): Person | undefined => {
  const personId = token && store.identityTokens.get(token);
  return store.collections.people.find(({ id }) => id === personId);
};

export const requireIdentity = (store: Store, token: string | string[] | undefined): Person => {
  const person = findIdentity(store, String(token));
  if (!person) throw new Refusal(401, 'The identity token is not valid');
  return person;
};
