import { Constants } from '../../core/config/Constants';
import { globalBaseUrls } from '../../core/config/HostUrl';
import type { InvitationCodeInfo } from '../types';
import { createCodeChallenge, createCodeVerifier } from './pkce';

const { IDENTITY, IDENTITY_VYN } = Constants;

/** The service reads the members in any order, and compares the fixed ones as they were registered. */
const toReturnUrl = (...members: string[]): string => `/connect/authorize/callback?${members.join('&')}`;

const member = (name: string, value: unknown = ''): string => `${name}=${encodeURIComponent(String(value))}`;

/** Where a sign-in without a page leads. */
export const buildMobileReturnUrl = (challenge: string, namespace: string = IDENTITY.WORKSPACE): string =>
  toReturnUrl(
    `client_id=${IDENTITY.CLIENT_ID}`,
    'response_type=code',
    `scope=${IDENTITY.SCOPE}`,
    `redirect_uri=${globalBaseUrls.currentIdentityRedirectUri}`,
    `code_challenge=${challenge}`,
    'code_challenge_method=S256',
    member('namespace', namespace),
  );

/** Tells the identity service for which organisation a traveller registers. Nobody redeems a code of it. */
export const getVynReturnUrl = async (info: InvitationCodeInfo, invitationCode: string): Promise<string> => {
  const portal = globalBaseUrls.currentAccountPortalEnvironment;
  return toReturnUrl(
    `client_id=${IDENTITY_VYN.CLIENT_ID}`,
    member('redirect_uri', portal + IDENTITY_VYN.CALLBACK_PATH),
    'response_type=code',
    member('scope', IDENTITY_VYN.SCOPE),
    `code_challenge=${await createCodeChallenge(createCodeVerifier())}`,
    'code_challenge_method=S256',
    'response_mode=query',
    member('branding_descriptor', info.brandingDescriptor),
    member('organization_uuid', info.organizationUUID),
    member('division_uuid', info.division),
    'ui_lang',
    member('origin', `${portal}/${invitationCode}`),
  );
};
