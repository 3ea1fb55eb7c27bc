import { loadNewAlerts } from '../../alerts/shared/loadNewAlerts';
import { loadSupportNumber } from '../../auth/shared/supportService';
import { loadCheckInStatus } from '../../checkin/shared/checkInActions';
import { devicePermissionManager } from '../../core/location/devicePermissionManager';
import { ports } from '../../core/ports';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';

/** Loads what the cards show, but for the events. Alerts wait neither for a slow profile nor for a position. */
export const loadDashboard = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Who needs it has no time to wait for the rest.
  if (featureManager.IsVynApp) void dispatch(loadSupportNumber());
  // The community brand has events in place of an inbox.
  const alerts =
    !featureManager.IsArdenixApp && attempt('DASHBOARD: alerts', () => dispatch(loadNewAlerts()));
  void attempt('DASHBOARD: permissions', () => ports.checkPermissions());
  await attempt('DASHBOARD: location', devicePermissionManager.checkLocationAllowed);
  const checkIn = attempt('DASHBOARD: check-in', () => dispatch(loadCheckInStatus()));
  await alerts;
  await checkIn;
};
