import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { StorageKey } from '../../platform/storage/keyValueStorage.types';
import { createLock } from '../utils/createLock';
import { readStoredJson } from './readStoredJson';

/** A list that stays on the phone. There is one change at a time, since each writes the whole list. */
export const createStoredList = <Entry>(key: StorageKey) => {
  const lock = createLock();
  const read = async (): Promise<Entry[]> => {
    const stored = await readStoredJson<Entry[]>(key);
    return Array.isArray(stored) ? stored : [];
  };
  return {
    read,
    change: async (update: (entries: Entry[]) => Entry[]): Promise<void> => {
      const release = await lock.acquire();
      try {
        const entries = update(await read());
        if (entries.length > 0) await keyValueStorage.set(key, JSON.stringify(entries));
        else await keyValueStorage.remove(key);
      } finally {
        release();
      }
    },
  };
};
