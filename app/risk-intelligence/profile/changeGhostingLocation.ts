import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import { storedFlag } from '../../core/settings/readStoredJson';
import { changeGhostLocation } from '../../core/settings/settingsReducer';
import type { AppDispatch, AppThunk } from '../../core/store/types';
import { createLock } from '../../core/utils/createLock';
import { RiskIntelligenceApiService } from '../shared/RiskIntelligenceApiService';

/** Keeps the ghosting choice on the phone: the settings show it, the location reports read it. */
export const storeGhostingSetting = (
  ghosting: boolean | number | undefined,
  dispatch: AppDispatch,
): Promise<void> => {
  dispatch(changeGhostLocation({ ghosting }));
  return storedFlag.write(StorageKeys.SETTINGS.GHOST_LOCATION, Boolean(ghosting));
};

const lock = createLock();

/**
 * Hides the person from the map of the organisation, or shows them again. The switch goes back unless the service takes
 * it. Quick changes reach the service one after the other: what the phone shows last is what holds.
 */
export const changeGhostingLocation =
  (isGhosting: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = authorizationManager.watchSession();
    await storeGhostingSetting(isGhosting, dispatch);
    const release = await lock.acquire();
    try {
      if (!isSameSession()) return;
      const reply = await RiskIntelligenceApiService.changeGhostingLocation(isGhosting ? 1 : 0);
      const isTaken = reply?.status === HttpStatusCode.SUCCESS;
      if (isSameSession()) await storeGhostingSetting(isTaken === isGhosting, dispatch);
    } finally {
      release();
    }
  };
