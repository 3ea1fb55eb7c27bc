import { StorageKeys } from '../../core/config/StorageKeys';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { RecentTimer } from '../types';

/** They fill the places of a list that is still short. */
const defaults: readonly RecentTimer[] = [
  { hour: 1, minute: 45 },
  { hour: 16, minute: 15 },
  { hour: 0, minute: 45 },
];

/** The last three lengths, newest first. */
export const getRecentTimer = async (): Promise<RecentTimer[]> => {
  const stored = await readStoredJson<RecentTimer[]>(StorageKeys.RECENT_TIMER);
  const used = Array.isArray(stored) ? stored : [];
  return [...used, ...defaults.slice(used.length)].slice(0, defaults.length);
};

export const cashRecentTimer = async (time: RecentTimer): Promise<void> => {
  const timers = [time, ...(await getRecentTimer())].slice(0, defaults.length);
  await keyValueStorage.set(StorageKeys.RECENT_TIMER, JSON.stringify(timers));
};
