import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import { authorizationManager } from '../../core/network/authorizationManager';
import { localeStrings } from '../../localization/localeStrings';

const describe = (proof: Record<string, unknown>) => ({
  ...proof,
  devicetoken: authorizationManager.deviceToken,
  locale: localeStrings.getLanguage(),
  appId: AppConfig.AppId,
  mobiletype: AppConfig.RuntimeUserAgent,
  jailbroken: AppConfig.IsDeviceJailBroken,
});

/** The body of a sign-in request: what proves who the person is, and which phone asks. */
export const describeSignIn = {
  byCode: (code: string) => describe({ grant_type: Constants.LOGIN_GRANT_TYPECODE_CODE, username: code }),
  byIdentity: (token?: string) => describe({ grant_type: 'identity_token', identity_token: token }),
};
