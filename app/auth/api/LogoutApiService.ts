import { Constants } from '../../core/config/Constants';
import { AcceptType, HttpStatusCode, RequestHeader } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import { HttpClient } from '../../core/network/HttpClient';
import { joinPath } from '../../core/network/joinPath';
import { storedFlag } from '../../core/settings/readStoredJson';
import { attemptEach } from '../../core/utils/attempt';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { secureStorage } from '../../platform/storage/secureStorage';
import type { LeftSession } from '../types';

/** After these the service may still end the session another time. */
const notNow: readonly number[] = [HttpStatusCode.NO_NETWORK_CONNECTION, HttpStatusCode.TOO_MANY_REQUEST];

export const LogoutApiService = {
  /** Ends a session that the phone has forgotten. Returns whether the service knows of it: a refusal won't change. */
  logOut: async ({ baseUrl, accessToken, deviceToken, contactId }: LeftSession): Promise<boolean> => {
    const headers = {
      [RequestHeader.ACCEPT]: AcceptType.JSON,
      [RequestHeader.AUTHORIZATION]: `Bearer ${accessToken}`,
    };
    const service = new HttpClient(baseUrl, { tokenType: 'none', headers });
    const reply = await service.get(joinPath(RelativePathUrl.LogOut, deviceToken, contactId));
    return reply !== undefined && reply.status < 500 && !notNow.includes(reply.status);
  },
  /** Takes everything off the phone that signs a person in, or tells background runs who it was. */
  removeAsyncCredentials: (): Promise<void> =>
    attemptEach('LOGOUT', [
      () => authorizationManager.clearAll(),
      () => storedFlag.write(StorageKeys.IS_LOGGED_IN, false),
      () => keyValueStorage.set(StorageKeys.LOGIN_TYPE, Constants.INITIATOR),
      () => storedFlag.write(StorageKeys.IS_AUTH_VIEW, false),
      () => storedFlag.write(StorageKeys.IS_SESSION_EXPIRED, true),
      () => storedFlag.write(StorageKeys.RI.FEATURE_LOCATION_REPORTING, false),
      () => keyValueStorage.remove(StorageKeys.RI.ID),
      () => secureStorage.remove(StorageKeys.RI.CONTENT_KEY),
    ]),
};
