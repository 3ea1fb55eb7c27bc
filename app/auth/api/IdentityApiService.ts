import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { nothing, type Read, text } from '../../core/utils/readers';
import { isRecord } from '../../core/utils/readRecord';
import { identityClient } from '../identity/identityClient';
import type { ClientContext } from '../types';

interface AuthenticateRequest {
  Username: string;
  Password: string;
  RememberLogin: false;
  ReturnUrl: string;
}

const form = { headers: { 'Content-Type': 'application/x-www-form-urlencoded' } };

const toForm = (fields: Readonly<Record<string, string>>): string =>
  Object.entries(fields)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');

const fieldOf = (body: unknown, field: string): unknown => (isRecord(body) ? body[field] : undefined);

/** Where the sign-in goes on. */
const readRedirect: Read<string> = (body) => text(fieldOf(fieldOf(body, 'result'), 'redirectUrl'));
const readToken: Read<string> = (body) => text(fieldOf(body, 'access_token'));
const readContext: Read<ClientContext> = (body) => {
  const result = fieldOf(body, 'isSuccessful') === true ? fieldOf(body, 'result') : undefined;
  return isRecord(result) ? result : {};
};

/** The identity service: it knows people by user name and password, and gives the tokens of their sign-in. */
export const IdentityApiService = {
  authenticate: (request: AuthenticateRequest) =>
    identityClient().post(RelativePathUrl.Authenticate, readRedirect, request),
  /** Follows the service to where the sign-in ends. The reply's address has the code. */
  authorize: (redirectUrl: string) =>
    identityClient().request({ path: redirectUrl, isForPage: true }, nothing),
  token: (fields: Readonly<Record<string, string>>) =>
    identityClient().post(RelativePathUrl.IdentityToken, readToken, toForm(fields), form),
  /** What a registration with that return address allows. */
  GetClientContext: (returnUrl: string) =>
    identityClient().get(RelativePathUrl.GETClientContext, readContext, { returnUrl }),
};
