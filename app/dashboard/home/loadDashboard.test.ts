import { fillPorts } from '../../core/ports';
import { fillTestStore } from '../../core/store/fillTestStore';
import { loadDashboard } from './loadDashboard';

const mockLoadAlerts = jest.fn();
const mockNeverEnds = new Promise(() => undefined);
jest.mock('../../alerts/shared/loadNewAlerts', () => ({
  refreshNewAlertsCount: () => () => mockLoadAlerts(),
}));
jest.mock('../../core/managers/devicePermissionManager', () => ({
  devicePermissionManager: { checkLocationAllowed: () => mockNeverEnds },
}));

it('loads the alerts though the profile fails and no position comes', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  fillPorts({ checkPermissions: () => Promise.reject(new Error('no profile')) });
  await fillTestStore().dispatch(loadDashboard());
  expect(mockLoadAlerts).toHaveBeenCalledTimes(1);
});
