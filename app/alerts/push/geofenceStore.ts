import { StorageKeys } from '../../core/config/StorageKeys';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { createLock } from '../../core/utils/createLock';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { AlertId, PushPayload } from '../types';

/** An alert that waits for the person to come into one of its areas. */
export interface GeofenceEntry {
  key: AlertId | undefined;
  value: PushPayload;
  /** Was shown; only the inbox of the service still hides it. */
  isShown?: boolean;
}

const lock = createLock();

const get = async (): Promise<GeofenceEntry[]> => {
  const stored = await readStoredJson<GeofenceEntry[]>(StorageKeys.GEOFENCES);
  return Array.isArray(stored) ? stored : [];
};

/** One change at a time: each writes the whole list. */
const change = async (update: (entries: GeofenceEntry[]) => GeofenceEntry[]): Promise<void> => {
  const release = await lock.acquire();
  try {
    await keyValueStorage.set(StorageKeys.GEOFENCES, JSON.stringify(update(await get())));
  } finally {
    release();
  }
};

export const geofenceStore = {
  get,
  add: (payload: PushPayload): Promise<void> =>
    change((entries) => [...entries, { key: payload.notificationId, value: payload }]),
  markShown: (key: AlertId): Promise<void> =>
    change((entries) => entries.map((entry) => (entry.key === key ? { ...entry, isShown: true } : entry))),
  delete: (key: AlertId | undefined): Promise<void> =>
    change((entries) => entries.filter((entry) => entry.key !== key)),
  reset: (): Promise<void> => change(() => []),
};
