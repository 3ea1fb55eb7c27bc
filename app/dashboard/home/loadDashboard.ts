import { loadNewAlerts, refreshAlerts, refreshNewAlertsCount } from '../../alerts/shared/loadNewAlerts';
import { devicePermissionManager } from '../../core/managers/devicePermissionManager';
import { ports } from '../../core/ports';
import { featureManager } from '../../core/store/featureManager';
import type { AppDispatch, AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { getCheckingRequests } from '../../risk-intelligence/shared/getCheckingRequests';

/** Joins the check-in requests to the alerts. Every load of the alerts drops them, so they come after it. */
const loadCheckInRequests = (): AppThunk<Promise<void>> => (dispatch, getState) =>
  dispatch(getCheckingRequests(getState().profileRIReducer.defaultFilter?.id));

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

const permissions: Step = { name: 'permissions', run: () => ports.checkPermissions() };
const location: Step = { name: 'location permission', run: devicePermissionManager.checkLocationAllowed };

/** Alerts wait neither for a slow profile nor for a position; only a community's events are chosen by distance. */
const checkRights = (dispatch: AppDispatch): Promise<void> | undefined => {
  void attempt(permissions, dispatch);
  const locating = attempt(location, dispatch);
  return featureManager.IsArdenixApp ? locating : undefined;
};

const steps: readonly Step[] = [
  { name: 'rights', run: checkRights },
  { name: 'alerts', run: (dispatch) => dispatch(refreshNewAlertsCount()) },
  { name: 'check-in requests', run: (dispatch) => dispatch(loadCheckInRequests()) },
];

/** Loads what the cards show, one after the other. A step that fails leaves the others to run. */
export const loadDashboard = (): AppThunk<Promise<void>> => async (dispatch) => {
  for (const step of steps) await attempt(step, dispatch);
};

/** Brings the cards up to date after a push message. */
export const refreshPage = (): AppThunk<Promise<void>> => async (dispatch) => {
  await Promise.all([dispatch(refreshAlerts()), dispatch(loadNewAlerts())]);
  await dispatch(loadCheckInRequests());
};
