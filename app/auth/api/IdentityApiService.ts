import { RelativePathUrl } from '../../core/config/RelativePathUrl';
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

/** The identity service: it knows people by user name and password, and gives the tokens of their sign-in. */
export const IdentityApiService = {
  authenticate: (request: AuthenticateRequest) =>
    identityClient().post<{ result?: { redirectUrl?: string } }>(RelativePathUrl.Authenticate, request),
  /** Follows the service to where the sign-in ends. The reply's address has the code. */
  authorize: (redirectUrl: string) => identityClient().request({ path: redirectUrl, isForPage: true }),
  token: (fields: Readonly<Record<string, string>>) =>
    identityClient().post<{ access_token?: string }>(RelativePathUrl.IdentityToken, toForm(fields), form),
  /** What a registration with that return address allows. */
  GetClientContext: (returnUrl: string) =>
    identityClient().get<{ isSuccessful?: boolean; result?: ClientContext }>(
      RelativePathUrl.GETClientContext,
      { returnUrl },
    ),
};
