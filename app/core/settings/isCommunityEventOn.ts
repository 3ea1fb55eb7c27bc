import { Constants } from '../config/Constants';
import { readStoredJson, storedFlag } from './readStoredJson';

/** Every person has a choice of their own; the key carries the id. */
const communityEventsKey = (userId: string | number = ''): string =>
  `${userId}${Constants.SETTINGS.ALLOW_COMMUNITY_BASED_EVENTS}`;

export const savedCommunityEventsKey = async (): Promise<string> => {
  const profile = await readStoredJson<{ id?: string | number }>(Constants.USER_DETAILS);
  return communityEventsKey(profile?.id);
};

export const isCommunityEventOn = (userId: string | number = ''): Promise<boolean> =>
  storedFlag.read(communityEventsKey(userId));
