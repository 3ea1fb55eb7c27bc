import { Constants } from '../../core/config/Constants';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { ApiResult } from '../../core/network/HttpClient.types';
import { IdentityApiService } from '../api/IdentityApiService';
import { createCodeChallenge, createCodeVerifier } from './pkce';
import { buildMobileReturnUrl } from './returnUrls';

export interface Credentials {
  username: string;
  password: string;
}

/** Why a person could not go on. "refused": by what they have typed; "failed": the service is at fault. */
export type SignInProblem = 'refused' | 'failed' | 'noReply';

const refusals: readonly number[] = [
  HttpStatusCode.BAD_REQUEST,
  HttpStatusCode.UNAUTHORIZED,
  HttpStatusCode.FORBIDDEN,
];

export const problemOf = (reply?: ApiResult): SignInProblem => {
  if (!reply) return 'noReply';
  return refusals.includes(reply.status) ? 'refused' : 'failed';
};

/** The code of an address that the service has led to, if that is the application's own one. */
const readCode = (address = ''): string | undefined =>
  address.startsWith(globalBaseUrls.currentIdentityRedirectUri)
    ? /[?&]code=([^&#]+)/.exec(address)?.[1]
    : undefined;

/** Returns the token of the sign-in, or why there is none. Without a namespace people of the community sign in. */
export const identitySignInPkce = async (
  { username, password }: Credentials,
  namespace?: string,
): Promise<{ token: string } | { problem: SignInProblem }> => {
  const verifier = createCodeVerifier();
  const ReturnUrl = buildMobileReturnUrl(await createCodeChallenge(verifier), namespace);
  const entry = { Username: username, Password: password, RememberLogin: false, ReturnUrl } as const;
  const known = await IdentityApiService.authenticate(entry);
  const redirectUrl = known?.data?.result?.redirectUrl;
  if (!redirectUrl) return { problem: problemOf(known) };

  const end = await IdentityApiService.authorize(redirectUrl);
  const code = readCode(end?.arguments);
  if (!code) return { problem: end ? 'failed' : 'noReply' };

  const reply = await IdentityApiService.token({
    grant_type: Constants.IDENTITY.GRANT_TYPE,
    client_id: Constants.IDENTITY.CLIENT_ID,
    code_verifier: verifier,
    code,
    redirect_uri: globalBaseUrls.currentIdentityRedirectUri,
  });
  const token = reply?.data?.access_token;
  return token ? { token } : { problem: reply ? 'failed' : 'noReply' };
};
