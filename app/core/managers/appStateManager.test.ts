import type { ApplicationStateName } from '../../platform/applicationState.types';
import { keyValueStorage } from '../../platform/keyValueStorage';
import type { ReachabilityReport } from '../../platform/reachability.types';
import { navigation } from '../navigation/navigation';
import { screenTracking } from '../navigation/screenTracking';
import { fillPorts } from '../ports';
import { fillTestStore } from '../store/fillTestStore';
import { appStateManager } from './appStateManager';

type Listener<Report> = (report: Report) => void;

/** A phone whose permission prompt takes the application from the front while it is up. */
const mockPhone = {
  location: 'denied',
  prompts: 0,
  report: (() => undefined) as Listener<ApplicationStateName>,
  network: (() => undefined) as Listener<ReachabilityReport>,
};

jest.mock('../../platform/applicationState', () => ({
  applicationState: {
    subscribe: (listener: Listener<ApplicationStateName>) => {
      mockPhone.report = listener;
      return () => undefined;
    },
  },
}));
jest.mock('../../platform/reachability', () => ({
  reachability: {
    subscribe: (listener: Listener<ReachabilityReport>) => {
      mockPhone.network = listener;
      return () => undefined;
    },
  },
}));
jest.mock('../../platform/permissions', () => ({
  permissions: {
    check: () => Promise.resolve(mockPhone.location),
    request: () => {
      mockPhone.prompts += 1;
      mockPhone.report('background');
      mockPhone.report('active');
      return Promise.resolve(mockPhone.location);
    },
  },
}));
jest.mock('../../platform/applicationInfo', () => ({
  applicationInfo: {
    os: 'android',
    bundleId: 'com.halvern.alerting',
    version: '5.1.1',
    buildNumber: '7',
    osBuildId: () => Promise.resolve('AP1A'),
    webUserAgent: () => Promise.resolve('agent'),
  },
}));
jest.mock('../../platform/pushMessaging', () => ({
  pushMessaging: { permissionStatus: () => Promise.resolve('AUTHORIZED') },
}));
jest.mock('../../platform/deviceSettings', () => ({ deviceSettings: {} }));

const settle = () => jest.advanceTimersByTimeAsync(1000);
const opened = () => jest.mocked(navigation.dispatch).mock.calls.map(([{ payload }]) => payload);

const session = { isLoggedIn: true, isSessionExpired: true, loginType: 'INITIATOR', userType: 'RECIPIENT' };
const userTypes: string[][] = [];

beforeAll(() => jest.useFakeTimers());
beforeEach(() => {
  jest.spyOn(navigation, 'dispatch').mockReset();
  fillPorts({
    getPushToken: () => Promise.resolve(),
    restoreSessionInfo: () => Promise.resolve(),
    setUserAgent: () => undefined,
    setUserType: (...types) => void userTypes.push(types),
  });
});

it('asks once on a return, and looks again at what has changed behind its own prompt', async () => {
  const { getState } = fillTestStore({ loginReducer: session });
  const callback = jest.fn();
  appStateManager.subscribe();
  appStateManager.addAppStateListener(callback);
  mockPhone.report('active');
  await settle();
  expect(mockPhone.prompts).toBe(1);
  expect(callback).toHaveBeenCalledTimes(2);
  expect(getState().appReducer).toMatchObject({ appState: 'active', isFirstInstall: true });

  // The first activation found an expired sender who only receives.
  expect(userTypes).toEqual([['RECIPIENT', 'RECIPIENT']]);
  expect(await keyValueStorage.get('LOGIN_TYPE')).toBe('RECIPIENT');

  mockPhone.report('background');
  mockPhone.report('active');
  await settle();
  expect(mockPhone.prompts).toBe(2);
  expect(callback).toHaveBeenCalledTimes(4);
  expect(userTypes).toHaveLength(1);
  appStateManager.removeAppStateListener(callback);
  mockPhone.report('active');
  await settle();
  expect(callback).toHaveBeenCalledTimes(4);
});

it('keeps the network of the last report, and an unknown one as it came', () => {
  const { getState } = fillTestStore();
  appStateManager.subscribe();
  expect(appStateManager.isNetworkConnected).toBe(true);
  mockPhone.network({ isConnected: null });
  expect(appStateManager.isNetworkConnected).toBe(false);
  expect(getState().networkReducer.isConnected).toBeNull();
});

it('opens the location onboarding above the sign-in entry, once', async () => {
  fillTestStore({ loginReducer: { isLoggedIn: false } });
  await keyValueStorage.set('NOTIFICATION_ONBOARDING_DONE', 'true');
  await appStateManager.checkOnboardingStatus();
  await settle();
  expect(opened()).toEqual([]);
  screenTracking.setCurrentScreenName('WorkSpace', null);
  await settle();
  expect(opened()).toMatchObject([{ name: 'OnboardingLocation' }]);
  await appStateManager.checkOnboardingStatus();
  await settle();
  expect(opened()).toHaveLength(1);
});
