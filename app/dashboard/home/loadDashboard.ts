import { refreshNewAlertsCount } from '../../alerts/shared/loadNewAlerts';
import { loadSupportNumber } from '../../auth/shared/supportService';
import { loadCheckInStatus } from '../../checkin/shared/checkInActions';
import { devicePermissionManager } from '../../core/location/devicePermissionManager';
import { ports } from '../../core/ports';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';

/**
 * Loads what the cards show. Alerts wait neither for a slow profile nor for a position; only a community's events are
 * chosen by distance.
 */
export const loadDashboard = (): AppThunk<Promise<void>> => async (dispatch) => {
  const loadAlerts = () => attempt('DASHBOARD: alerts', () => dispatch(refreshNewAlertsCount()));
  const alerts = featureManager.IsArdenixApp ? undefined : loadAlerts();
  void attempt('DASHBOARD: permissions', () => ports.checkPermissions());
  await attempt('DASHBOARD: location', devicePermissionManager.checkLocationAllowed);
  await (alerts ?? loadAlerts());
  await attempt('DASHBOARD: check-in', () => dispatch(loadCheckInStatus()));
  if (featureManager.IsVynApp) await attempt('DASHBOARD: support', () => dispatch(loadSupportNumber()));
};
