import { extendAlertsAlerts } from '../../alerts/shared/alertListReducer';
import type { AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { RiskIntelligenceApiService } from '../api/RiskIntelligenceApiService';
import { RICheckInRequestsToAlerts } from '../feed/RICheckInRequestsToAlerts';

/** Adds the check-in requests and reports of a person's filter to the inbox. Without them it stays as it is. */
export const getCheckingRequests =
  (filterId?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!filterId) return;
    try {
      const items = (await RiskIntelligenceApiService.getCheckinRequests(filterId))?.data;
      if (Array.isArray(items)) dispatch(extendAlertsAlerts(RICheckInRequestsToAlerts(items)));
    } catch (error) {
      log('CHECK-IN REQUESTS', 'not loaded', String(error));
    }
  };
