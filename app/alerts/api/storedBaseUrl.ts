import { StorageKeys } from '../../core/config/StorageKeys';
import { keyValueStorage } from '../../platform/keyValueStorage';

/** The mobile service's address as the last run left it: a message may wake the phone before any is set. */
export const storedBaseUrl = async (): Promise<string | undefined> =>
  (await keyValueStorage.get(StorageKeys.CURRENT_URL)) ?? undefined;
