import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { AppThunk } from '../../core/store/types';
import { RiskIntelligenceApiService } from '../api/RiskIntelligenceApiService';
import { storeGhostingSetting } from '../profile/storeGhostingSetting';
import { watchSession } from '../profile/watchSession';

/** Hides the person from the map of the organisation, or shows them again. The switch goes back unless the service takes it. */
export const changeGhostingLocation =
  (isGhosting: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    await storeGhostingSetting(isGhosting, dispatch);
    const reply = await RiskIntelligenceApiService.changeGhostingLocation(isGhosting ? 1 : 0);
    const isTaken = reply?.status === HttpStatusCode.SUCCESS;
    if (!isTaken && isSameSession()) await storeGhostingSetting(!isGhosting, dispatch);
  };
