import { globalBaseUrls } from '../../core/config/HostUrl';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { client } from '../../core/network/client';
import { longestLookUpMs } from '../../core/network/HttpClient';
import type { InvitationCodeInfo } from '../types';

const validateInvitationcodeForEnv = (code: string, host: string) =>
  // As JSON text: a code of digits would otherwise go out as a number.
  client(host, { timeoutMs: longestLookUpMs }).post<InvitationCodeInfo>(
    RelativePathUrl.ValidateInvitationCode,
    JSON.stringify(code),
  );

/** Knows the invitation codes of the travellers' organisations. */
export const InvitationCodeApiService = {
  validateInvitationcodeForEnv,
  validateInvitationCode: (code: string) =>
    validateInvitationcodeForEnv(code, globalBaseUrls.currentEnvironment),
};
