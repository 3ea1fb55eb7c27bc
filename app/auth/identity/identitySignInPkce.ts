import { Constants } from '../../core/config/Constants';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { dataOf } from '../../core/network/judgeReply';
import { IdentityApiService } from '../api/IdentityApiService';
import { faultOf, problemOf, type SignInProblem } from '../api/problemOf';
import { createCodeChallenge, createCodeVerifier } from './pkce';
import { buildMobileReturnUrl } from './returnUrls';

export interface Credentials {
  username: string;
  password: string;
}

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
  const redirectUrl = dataOf(known);
  if (!redirectUrl) return { problem: problemOf(known) };

  const end = await IdentityApiService.authorize(redirectUrl);
  const code = end.fate === 'taken' ? readCode(end.address) : undefined;
  if (!code) return { problem: faultOf(end) };

  const reply = await IdentityApiService.token({
    grant_type: Constants.IDENTITY.GRANT_TYPE,
    client_id: Constants.IDENTITY.CLIENT_ID,
    code_verifier: verifier,
    code,
    redirect_uri: globalBaseUrls.currentIdentityRedirectUri,
  });
  return reply.fate === 'taken' ? { token: reply.data } : { problem: faultOf(reply) };
};
