import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import type { ApiResult } from '../../core/network/ApiResult';
import { alertClient } from './alertClient';

/** Tells the mobile service to which phone a person's alerts go. */
export class TokenApiService {
  static registerDeviceToken(
    AppId: string,
    DeviceToken: string,
    AppType: string,
    Locale: string,
  ): Promise<ApiResult | undefined> {
    return alertClient().post(RelativePathUrl.RegisterDeviceToken, { AppId, DeviceToken, AppType, Locale });
  }
}
