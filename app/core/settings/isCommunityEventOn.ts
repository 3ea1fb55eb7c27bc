import { communityEventsKey } from './communityEventsKey';
import { storedFlag } from './storedFlag';

export const isCommunityEventOn = (userId: string | number = ''): Promise<boolean> =>
  storedFlag.read(communityEventsKey(userId));
