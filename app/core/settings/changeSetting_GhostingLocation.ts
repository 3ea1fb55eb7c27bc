import { isIOS } from '../config/isIOS';
import { SharedGroupService } from '../managers/SharedGroupService';
import { trackLocation } from '../managers/trackLocation';
import { ports } from '../ports';
import type { AppThunk } from '../store/types';

/** The service hears of the new choice at once, with a report that carries it. */
export const changeSetting_GhostingLocation =
  (isGhosting: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(ports.changeGhostingLocation(isGhosting));
    await trackLocation();
    if (isIOS) await SharedGroupService.saveRIConfig();
  };
