import { Constants } from '../../core/config/Constants';
import { QueryParams, RequestHeader } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { client } from '../../core/network/client';
import { joinPath } from '../../core/network/joinPath';
import type { LoginTokenResponse } from '../types';

const versioned = { headers: { [RequestHeader.X_VERSION]: Constants.X_VERSION } };

interface CodeRequest {
  success: boolean;
}

export const LoginApiService = {
  /** The address is an e-mail address, or a phone number with its dial code. */
  requestVerificationCode: (address: string, jailbroken = false) =>
    client().get<CodeRequest>(joinPath(RelativePathUrl.VerificationCode, address), {
      [QueryParams.JailBroken]: jailbroken,
    }),
  requestVerificationCodePOST: (address: string, jailbroken = false) =>
    client().post<CodeRequest>(RelativePathUrl.VerificationCode, { address, jailbroken }, versioned),
  login: (body: object) => client().post<LoginTokenResponse>(RelativePathUrl.LoginCode, body, versioned),
  loginWeb: (body: object) => client().post<LoginTokenResponse>(RelativePathUrl.LoginWeb, body, versioned),
};
