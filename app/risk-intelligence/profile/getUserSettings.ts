import type { AppThunk } from '../../core/store/types';
import { RiskIntelligenceApiService } from '../api/RiskIntelligenceApiService';
import { setPanicStatus } from '../shared/panicAlertsRIReducer';
import { setUserOwnConfig } from '../shared/profileRIReducer';
import { storeGhostingSetting } from './storeGhostingSetting';
import { watchSession } from './watchSession';

/** Loads the person's own settings. Without an answer the ghosting choice on the phone stays in force. */
export const getUserSettings = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isSameSession = watchSession();
  const settings = (await RiskIntelligenceApiService.getUserSettings())?.data;
  if (!settings || !isSameSession()) return;
  dispatch(setUserOwnConfig(settings));
  dispatch(setPanicStatus(Boolean(settings.panicked)));
  await storeGhostingSetting(settings.ghosting, dispatch);
};
