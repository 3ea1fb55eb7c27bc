import { Constants } from '../../core/config/Constants';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { mobileServiceClientNoLogout } from '../../core/network/client';
import type { HttpClientOptions } from '../../core/network/HttpClient.types';
import { joinPath } from '../../core/network/joinPath';
import { storedFlag } from '../../core/settings/readStoredJson';
import { attemptEach } from '../../core/utils/attempt';
import { cookies } from '../../platform/cookies';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { secureStorage } from '../../platform/secureStorage';

const nothing = (): undefined => undefined;
const options: HttpClientOptions = {
  tokenType: 'accessToken',
  params: { responseInterceptors: [nothing, nothing] },
};

export const LogoutApiService = {
  /** Ends the session at the service. It doesn't matter what the service says to it. */
  logOut: (deviceToken: string, contactId: string): Promise<void> =>
    mobileServiceClientNoLogout(undefined, options).get(
      joinPath(RelativePathUrl.LogOut, deviceToken, contactId),
    ),
  /** Takes everything off the phone that signs a person in, or tells background runs who it was. */
  removeAsyncCredentials: (): Promise<void> =>
    attemptEach('LOGOUT', [
      () => authorizationManager.clearAll(),
      () => storedFlag.write(Constants.IS_LOGGED_IN, false),
      () => cookies.clearAll(),
      () => keyValueStorage.set(Constants.LOGIN_TYPE, Constants.INITIATOR),
      () => storedFlag.write(Constants.IS_AUTH_VIEW, false),
      () => storedFlag.write(Constants.IS_SESSION_EXPIRED, true),
      () => storedFlag.write(Constants.RI.FEATURE_LOCATION_REPORTING, false),
      () => keyValueStorage.remove(Constants.RI.ID),
      () => secureStorage.remove(Constants.RI.CONTENT_KEY),
    ]),
};
