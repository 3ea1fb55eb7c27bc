import { isIOS } from '../../core/config/isIOS';
import { StorageKeys } from '../../core/config/StorageKeys';
import { locationManager } from '../../core/managers/locationManager';
import type { AppThunk } from '../../core/store/types';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { secureStorage } from '../../platform/secureStorage';
import { RiskIntelligenceApiService } from '../api/RiskIntelligenceApiService';
import { setContentKey } from '../shared/profileRIReducer';
import { watchSession } from './watchSession';

/** Loads the key that enciphers location reports, and keeps it for those of the background. */
export const getContentKey =
  (userId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    const key = (await RiskIntelligenceApiService.getRegistrationData(userId))?.data?.content_key;
    if (!key || !isSameSession()) return;
    dispatch(setContentKey(key));
    await keyValueStorage.set(StorageKeys.RI.ID, userId);
    await secureStorage.set(StorageKeys.RI.CONTENT_KEY, key);
    if (isIOS) await locationManager.setup();
  };
