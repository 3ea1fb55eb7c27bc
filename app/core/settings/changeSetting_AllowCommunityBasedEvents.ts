import type { AppThunk } from '../store/types';
import { savedCommunityEventsKey } from './communityEventsKey';
import { changeAllowCommunityBasedEvents } from './settingsReducer';
import { storedFlag } from './storedFlag';

export const changeSetting_AllowCommunityBasedEvents =
  (allow: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await storedFlag.write(await savedCommunityEventsKey(), allow);
    dispatch(changeAllowCommunityBasedEvents(allow));
  };
