import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import { QueryParams, RequestHeader } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { client } from '../../core/network/client';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { joinPath } from '../../core/network/joinPath';
import { list, nothing, type Read, text } from '../../core/utils/readers';
import { isRecord } from '../../core/utils/readRecord';
import { localeStrings } from '../../localization/localeStrings';
import type { LoginAccount } from '../types';

const versioned = { headers: { [RequestHeader.X_VERSION]: Constants.X_VERSION } };

/** Whoever is signed in on the phone meanwhile has nothing to do with it. */
const service = () => client(undefined, { timeoutMs: longestAnswerMs, token: null });

/** The profile stays as it came: the phone keeps it. */
const readAccount: Read<LoginAccount> = (body) => {
  if (!isRecord(body) || !isRecord(body.profile)) return undefined;
  return text(body.access_token) && text(body.profile.id) ? (body as unknown as LoginAccount) : undefined;
};

const readAccounts: Read<readonly LoginAccount[]> = (body) =>
  isRecord(body) ? list(readAccount)(body.result) : [];

/** Sends what proves who the person is, and which phone asks. The accounts that it opens come back. */
const signIn = (path: string, proof: Record<string, unknown>) =>
  service().post(
    path,
    readAccounts,
    {
      ...proof,
      devicetoken: authorizationManager.deviceToken,
      locale: localeStrings.getLanguage(),
      appId: AppConfig.AppId,
      mobiletype: AppConfig.RuntimeUserAgent,
      jailbroken: AppConfig.IsDeviceJailBroken,
    },
    versioned,
  );

export const LoginApiService = {
  /** The address is an e-mail address, or a phone number with its dial code. */
  requestVerificationCode: (address: string, jailbroken = false) =>
    service().get(joinPath(RelativePathUrl.VerificationCode, address), nothing, {
      [QueryParams.JailBroken]: jailbroken,
    }),
  /** The same, with the address out of the way of logs and caches. */
  requestVerificationCodePOST: (address: string, jailbroken = false) =>
    service().post(RelativePathUrl.VerificationCode, nothing, { address, jailbroken }, versioned),
  login: (code: string) =>
    signIn(RelativePathUrl.LoginCode, { grant_type: Constants.LOGIN_GRANT_TYPECODE_CODE, username: code }),
  /** By the identity that a portal's page has confirmed. */
  loginWeb: (token?: string) =>
    signIn(RelativePathUrl.LoginWeb, { grant_type: 'identity_token', identity_token: token }),
};
