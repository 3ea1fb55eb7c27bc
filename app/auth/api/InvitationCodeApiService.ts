import { globalBaseUrls } from '../../core/config/HostUrl';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { client } from '../../core/network/client';
import { longestLookUpMs } from '../../core/network/HttpClient';
import type { Read } from '../../core/utils/readers';
import { isRecord, withoutNulls } from '../../core/utils/readRecord';
import type { InvitationCodeInfo } from '../types';

const readInfo: Read<InvitationCodeInfo> = (body) => (isRecord(body) ? withoutNulls(body) : {});

const validateInvitationcodeForEnv = (code: string, host: string) =>
  // As JSON text: a code of digits would otherwise go out as a number.
  client(host, { timeoutMs: longestLookUpMs, token: null }).post(
    RelativePathUrl.ValidateInvitationCode,
    readInfo,
    JSON.stringify(code),
  );

/** Knows the invitation codes of the travellers' organisations. */
export const InvitationCodeApiService = {
  validateInvitationcodeForEnv,
  validateInvitationCode: (code: string) =>
    validateInvitationcodeForEnv(code, globalBaseUrls.currentEnvironment),
};
