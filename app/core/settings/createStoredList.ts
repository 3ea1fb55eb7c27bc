import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { KeyValueStorage, StorageKey } from '../../platform/storage/keyValueStorage.types';
import { createLock } from '../utils/createLock';
import { readStoredJson } from './readStoredJson';

/**
 * A list that stays on the phone. There is one change at a time, since each writes the whole list. Pass `secureStorage` for
 * one with secrets.
 */
export const createStoredList = <Entry>(key: StorageKey, storage: KeyValueStorage = keyValueStorage) => {
  const lock = createLock();
  const read = async (): Promise<Entry[]> => {
    const stored = await readStoredJson<Entry[]>(key, storage);
    return Array.isArray(stored) ? stored : [];
  };
  return {
    read,
    change: (update: (entries: Entry[]) => Entry[]): Promise<void> =>
      lock.run(async () => {
        const former = await read();
        const entries = update(former);
        const isSame = entries.length === former.length && entries.every((entry, i) => entry === former[i]);
        if (isSame) return;
        if (entries.length > 0) await storage.set(key, JSON.stringify(entries));
        else await storage.remove(key);
      }),
  };
};
