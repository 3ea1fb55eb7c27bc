import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import type { ApiResult } from '../../core/network/ApiResult';
import { client } from '../../core/network/client';

/** Tells the mobile service to which phone a person's alerts go. */
export class TokenApiService {
  static registerDeviceToken(
    AppId: string,
    DeviceToken: string,
    AppType: string,
    Locale: string,
  ): Promise<ApiResult | undefined> {
    return client().post(RelativePathUrl.RegisterDeviceToken, { AppId, DeviceToken, AppType, Locale });
  }
}
