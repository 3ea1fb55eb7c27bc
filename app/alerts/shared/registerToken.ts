import { AppConfig } from '../../core/config/AppConfig';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { authorizationManager } from '../../core/network/authorizationManager';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { TokenApiService } from '../api/TokenApiService';

/** Connects this phone with the signed-in person. A phone without a push token has nothing to connect. */
export const registerToken = async (): Promise<boolean> => {
  const { deviceToken } = authorizationManager;
  if (!deviceToken) {
    log('PUSH', 'nothing to register');
    return true;
  }
  const { AppId, RuntimeUserAgent } = AppConfig;
  const locale = localeStrings.getLanguage();
  try {
    const reply = await TokenApiService.registerDeviceToken(AppId, deviceToken, RuntimeUserAgent, locale);
    return reply?.status === HttpStatusCode.SUCCESS;
  } catch (error) {
    log('PUSH', 'not registered', String(error));
    return false;
  }
};
