import { refreshNewAlertsCount } from '../../alerts/shared/refreshNewAlertsCount';
import { devicePermissionManager } from '../../core/managers/devicePermissionManager';
import { ports } from '../../core/ports';
import { featureManager } from '../../core/store/featureManager';
import { closeGenericError } from '../../core/store/modalActions';
import type { AppDispatch, AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { loadCheckInRequests } from './loadCheckInRequests';

interface Step {
  name: string;
  run: (dispatch: AppDispatch) => unknown;
}

const attempt = async ({ name, run }: Step, dispatch: AppDispatch): Promise<void> => {
  try {
    await run(dispatch);
  } catch (error) {
    log('DASHBOARD', name, 'failed', String(error));
  }
};

const location: Step = { name: 'location permission', run: devicePermissionManager.checkLocationAllowed };

/** Only the events of a community are chosen by distance: other alerts don't wait for a position. */
const checkLocation = (dispatch: AppDispatch): Promise<void> | undefined => {
  const checking = attempt(location, dispatch);
  return featureManager.IsArdenixApp ? checking : undefined;
};

/** Loads the alerts and counts what is unread. An earlier failure is over: the cards tell of this load. */
const loadAlerts = (dispatch: AppDispatch): Promise<void> => {
  dispatch(closeGenericError());
  return dispatch(refreshNewAlertsCount());
};

const steps: readonly Step[] = [
  { name: 'permissions', run: () => ports.checkPermissions() },
  { name: location.name, run: checkLocation },
  { name: 'alerts', run: loadAlerts },
  { name: 'check-in requests', run: (dispatch) => dispatch(loadCheckInRequests()) },
];

/** Loads what the cards show, one after the other. A step that fails leaves the others to run. */
export const loadDashboard = (): AppThunk<Promise<void>> => async (dispatch) => {
  for (const step of steps) await attempt(step, dispatch);
};
