import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import { QueryParams, RequestHeader } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { client } from '../../core/network/client';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { joinPath } from '../../core/network/joinPath';
import { localeStrings } from '../../localization/localeStrings';
import type { LoginTokenResponse } from '../types';

const versioned = { headers: { [RequestHeader.X_VERSION]: Constants.X_VERSION } };

interface CodeRequest {
  success: boolean;
}

/** Whoever is signed in on the phone meanwhile has nothing to do with it. */
const service = () => client(undefined, { timeoutMs: longestAnswerMs, token: null });

/** Sends what proves who the person is, and which phone asks. */
const signIn = (path: string, proof: Record<string, unknown>) =>
  service().post<LoginTokenResponse>(
    path,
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
    service().get<CodeRequest>(joinPath(RelativePathUrl.VerificationCode, address), {
      [QueryParams.JailBroken]: jailbroken,
    }),
  login: (code: string) =>
    signIn(RelativePathUrl.LoginCode, { grant_type: Constants.LOGIN_GRANT_TYPECODE_CODE, username: code }),
  /** By the identity that a portal's page has confirmed. */
  loginWeb: (token?: string) =>
    signIn(RelativePathUrl.LoginWeb, { grant_type: 'identity_token', identity_token: token }),
};
