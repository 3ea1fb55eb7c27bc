import { StorageKeys } from '../config/StorageKeys';
import { readAccountId, storedFlag } from './readStoredJson';

/** Every person has a choice of their own; the key carries the id. */
const communityEventsKey = (userId: string | number = '') =>
  `${userId}${StorageKeys.SETTINGS.ALLOW_COMMUNITY_BASED_EVENTS}` as const;

export const savedCommunityEventsKey = async (): Promise<ReturnType<typeof communityEventsKey>> =>
  communityEventsKey(await readAccountId());

export const isCommunityEventOn = (userId: string | number = ''): Promise<boolean> =>
  storedFlag.read(communityEventsKey(userId));
