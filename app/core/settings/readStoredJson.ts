import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { StorageKey } from '../../platform/storage/keyValueStorage.types';
import { StorageKeys } from '../config/StorageKeys';
import { log } from '../utils/log';

/**
 * The record or list under a key. A text that can't be read counts as absent: one damaged entry must not
 * keep a person out. Pass `secureStorage` for a key that lives there.
 */
export const readStoredJson = async <Value>(
  key: StorageKey,
  storage: { get(key: StorageKey): Promise<string | null> } = keyValueStorage,
): Promise<Value | undefined> => {
  const text = await storage.get(key);
  if (!text) return undefined;
  try {
    return (JSON.parse(text) as Value | null) ?? undefined;
  } catch {
    log('STORAGE', 'unreadable entry', key);
    return undefined;
  }
};

/** A stored flag is on only when its text is exactly "true". */
export const storedFlag = {
  read: async (key: StorageKey): Promise<boolean> => (await keyValueStorage.get(key)) === 'true',
  write: (key: StorageKey, isOn: boolean): Promise<void> => keyValueStorage.set(key, isOn ? 'true' : 'false'),
};

/** For work in the background: whether the person hides. Nobody is shown who hasn't said so. */
export const readGhosting = async (): Promise<boolean> =>
  (await keyValueStorage.get(StorageKeys.SETTINGS.GHOST_LOCATION)) !== 'false';

/** The stored profile as JSON text; the text "null" when there is none that can be read. */
export const getSavedUserDetails = async (): Promise<string> =>
  JSON.stringify((await readStoredJson(StorageKeys.USER_DETAILS)) ?? null);

/** Whose phone this is, for what can't wait until the session is restored. The empty text when nobody was here. */
export const readAccountId = async (): Promise<string> =>
  (await readStoredJson<{ id?: string }>(StorageKeys.USER_DETAILS))?.id ?? '';
