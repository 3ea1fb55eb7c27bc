import { StorageKeys } from '../../core/config/StorageKeys';
import { changeGhostLocation } from '../../core/settings/settingsReducer';
import { storedFlag } from '../../core/settings/storedFlag';
import type { AppDispatch } from '../../core/store/types';

/** Keeps the ghosting choice on the phone: the settings show it, the location reports read it. */
export const storeGhostingSetting = (
  ghosting: boolean | number | undefined,
  dispatch: AppDispatch,
): Promise<void> => {
  dispatch(changeGhostLocation({ ghosting }));
  return storedFlag.write(StorageKeys.SETTINGS.GHOST_LOCATION, Boolean(ghosting));
};
