import { keyValueStorage } from '../../platform/keyValueStorage';
import { secureStorage } from '../../platform/secureStorage';
import { authorizationManager } from '../network/authorizationManager';
import { fillPorts } from '../ports';
import { setupLocationTracking } from '../settings/setupLocationTracking';
import { fillTestStore } from '../store/fillTestStore';
import { devicePermissionManager } from './devicePermissionManager';
import { SharedGroupService } from './SharedGroupService';

const mockPhone = {
  permissions: {} as Record<string, string>,
  accuracy: 'reduced',
  accuracyRequests: 0,
  error: undefined as { code: number } | undefined,
  monitor: [] as string[],
  group: {} as Record<string, { text: string; secret?: boolean }>,
};

jest.mock('../../platform/applicationInfo', () => ({
  applicationInfo: { os: 'ios', osVersion: '17.2', bundleId: 'com.halvern.alerting' },
}));
jest.mock('../../platform/permissions', () => ({
  permissions: {
    check: (name: string) => Promise.resolve(mockPhone.permissions[name] ?? 'denied'),
    request: () => Promise.reject(new Error('Nobody may be asked here')),
    accuracy: () => Promise.resolve(mockPhone.accuracy),
    requestFullAccuracy: () => {
      mockPhone.accuracyRequests += 1;
      return Promise.resolve('reduced');
    },
  },
}));
jest.mock('../../platform/position', () => ({
  position: {
    current: () =>
      mockPhone.error ? Promise.reject(mockPhone.error) : Promise.resolve({ coords: {}, timestamp: 0 }),
  },
}));
jest.mock('../../platform/nativeLocationMonitor', () => ({
  nativeLocationMonitor: {
    startMonitoring: () => Promise.resolve(void mockPhone.monitor.push('start')),
    stopMonitoring: () => Promise.resolve(void mockPhone.monitor.push('stop')),
  },
}));
jest.mock('../../platform/appGroup', () => ({
  appGroup: {
    write: (_group: string, key: string, text: string, options?: { secret: boolean }) =>
      Promise.resolve(void (mockPhone.group[key] = { text, ...options })),
  },
}));
jest.mock('../../platform/deviceSettings', () => ({ deviceSettings: {} }));
jest.mock('../../platform/backgroundTasks', () => ({ backgroundTasks: {} }));
jest.mock('../../platform/pushMessaging', () => ({ pushMessaging: {} }));

const reminders: boolean[] = [];
const record = (key: string) => JSON.parse(mockPhone.group[key]?.text ?? 'null') as Record<string, unknown>;
const signedIn = (isLoggedIn: boolean) => ({
  loginReducer: { isLoggedIn },
  profileRIReducer: { configuration: { reportingRate: 600, sampleRate: 60 } },
});

beforeEach(() => {
  reminders.length = 0;
  fillPorts({ showLocationSharingDialog: (isVisible) => void reminders.push(isVisible) });
});

it('counts the location as allowed only while the phone finds it', async () => {
  const { getState } = fillTestStore(signedIn(false));
  expect(await devicePermissionManager.checkLocationAllowed()).toBe(false);
  mockPhone.permissions = { locationWhenInUse: 'granted' };
  mockPhone.error = { code: 5 };
  expect(await devicePermissionManager.checkLocationAllowed()).toBe(false);
  expect(getState().geoLocationReducer.locationPermission).toBe(false);
  mockPhone.error = { code: 2 };
  expect(await devicePermissionManager.checkLocationAllowed()).toBe(true);
  expect(getState().geoLocationReducer.locationPermission).toBe('ALLOW');
  expect(devicePermissionManager.isLocationAlwaysAllowed).toBe(false);

  // The precise location is asked for once; the refusal is kept.
  await devicePermissionManager.checkLocationAllowed();
  expect(mockPhone.accuracyRequests).toBe(1);
  expect(await keyValueStorage.get('SAVED_ACCURACY_VALUE')).toBe('"reduced"');
  expect(getState().settingsReducer.isPreciseLocation).toBe(false);
});

it.each([
  ['none yet', null, 1],
  ['three days ahead', 3 * 24 * 60, 0],
  ['a minute ago', -1, 1],
])('reminds of the location sharing once a week: stamp %s', async (_case, minutes, shown) => {
  const key = 'LOCATION_SHARING_ONE_WEEK_TIMESTAMP';
  const stamp = minutes === null ? '' : new Date(Date.now() + minutes * 60_000).toISOString();
  await keyValueStorage.set(key, stamp);
  await devicePermissionManager.checkLocationAlwaysAllowed();
  expect(reminders).toHaveLength(shown);
  const days = (Date.parse((await keyValueStorage.get(key)) ?? '') - Date.now()) / 86_400_000;
  expect(Math.round(days)).toBe(shown ? 7 : 3);
});

it('hands the native monitor its records, and takes the secrets back at a sign-out', async () => {
  fillTestStore(signedIn(true));
  await authorizationManager.setToken('access_token', 'access');
  await secureStorage.set('RI_CONTENT_KEY', 'content');
  await SharedGroupService.synchronize('active');
  expect(Object.keys(mockPhone.group)).toEqual(['halvernAppState']);
  await SharedGroupService.synchronize('background');
  expect(record('halvernData')).toMatchObject({ isLoggedIn: true, accessToken: 'access' });
  expect(mockPhone.group.halvernData?.secret).toBe(true);
  await keyValueStorage.set('FEATURE_LOCATION_REPORTING', 'true');
  await setupLocationTracking('true');
  expect(record('appRiConfigKey')).toMatchObject({ contentKey: 'content', reportingRate: 600 });

  fillTestStore(signedIn(false));
  await authorizationManager.clearAll();
  await secureStorage.remove('RI_CONTENT_KEY');
  await setupLocationTracking(false);
  expect(mockPhone.monitor).toEqual(['start', 'stop']);
  expect(record('halvernData')).toMatchObject({ isLoggedIn: false, accessToken: null });
  expect(record('appRiConfigKey')).toMatchObject({ contentKey: null, token: null });
  expect(record('appVizeZiduvConfigKey')).toMatchObject({ isVizeZiduvRunning: false, jwtToken: null });
});
