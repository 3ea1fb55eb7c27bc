import { setupLocationTracking } from '../../core/settings/setupLocationTracking';
import type { AppThunk } from '../../core/store/types';
import { RiskIntelligenceApiService } from '../api/RiskIntelligenceApiService';
import { setRIConfiguration } from '../shared/profileRIReducer';
import { watchSession } from './watchSession';

/** Loads the panic number, the rate of the location reports and what else the account decides. */
export const getAccountConfiguration =
  (accountId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const reply = await RiskIntelligenceApiService.getAccountConfiguration(accountId);
    if (!reply?.data || !isSameSession()) return;
    dispatch(setRIConfiguration(reply.data));
    // Reports that have begun without knowing their rate begin anew.
    if (getState().settingsReducer.isLocationReporting) await setupLocationTracking(true);
  };
