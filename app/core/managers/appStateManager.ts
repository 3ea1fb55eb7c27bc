import { applicationInfo } from '../../platform/applicationInfo';
import { applicationState } from '../../platform/applicationState';
import type { ApplicationStateName } from '../../platform/applicationState.types';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { isIOS } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { globalBaseUrls } from '../config/HostUrl';
import { WebViewConstants } from '../config/WebViewConstants';
import { navigation } from '../navigation/navigation';
import { authorizationManager } from '../network/authorizationManager';
import { ports } from '../ports';
import { restoreSettings } from '../settings/restoreSettings';
import { setAppState, setIsFirstInstall } from '../store/appReducer';
import { currentStore } from '../store/currentStore';
import { featureManager } from '../store/featureManager';
import type { RootState } from '../store/types';
import { log } from '../utils/log';
import { createReachabilityFlag } from './connectionManager';
import { devicePermissionManager } from './devicePermissionManager';
import { checkOnboardingStatus } from './openOnboarding';
import { SharedGroupService } from './SharedGroupService';

let running: Promise<void> | undefined;

const compareVersions = async (): Promise<void> => {
  const { version, buildNumber } = applicationInfo;
  const key = `${version}.${buildNumber}_${await applicationInfo.osBuildId()}`;
  const isFirst = (await keyValueStorage.get(Constants.FIRST_INSTALL_KEY)) !== key;
  if (isFirst) await keyValueStorage.set(Constants.FIRST_INSTALL_KEY, key);
  currentStore.dispatch(setIsFirstInstall(isFirst));
};

/** Once a run: a second comparison would find the version that the first one has stored. */
const checkFirstInstall = (): Promise<void> => {
  running ??= compareVersions().catch((error: unknown) => {
    running = undefined;
    throw error;
  });
  return running;
};

const later = (move: () => void): void => void setTimeout(move, Constants.WEBVIEW_NAVIGATION_TIMEOUT);

const becomeRecipient = async (): Promise<void> => {
  ports.setUserType(Constants.RECIPIENT, Constants.RECIPIENT);
  await keyValueStorage.set(Constants.LOGIN_TYPE, Constants.RECIPIENT);
  await keyValueStorage.set(Constants.USER_TYPE, Constants.RECIPIENT);
};

/** A sender signs in again on the console; whoever only receives alerts goes on without it. */
const routeExpiredSession = async ({ loginType, userType }: RootState['loginReducer']): Promise<void> => {
  if (loginType === Constants.INITIATOR) {
    if (userType !== Constants.INITIATOR) return becomeRecipient();
    return later(() => navigation.navigateWebTab(WebViewConstants.WV_TAB_DASHBOARD));
  }
  if (featureManager.IsArdenixApp)
    await keyValueStorage.set(Constants.URL_KEY, globalBaseUrls.currentArdenixLoginEnvironment);
  if (featureManager.IsArdenixApp || featureManager.IsVynApp) later(() => navigation.resetRootToTabBar());
  return undefined;
};

/** The work of the first time that the application comes to the front. */
const runFirstActivation = async (): Promise<void> => {
  // As it was on coming to the front: a start that is still restoring the session routes by itself.
  const login = currentStore.getState().loginReducer;
  await currentStore.dispatch(restoreSettings());
  await checkOnboardingStatus();
  if (login.isSessionExpired && login.isLoggedIn) await routeExpiredSession(login);
};

type Callback = () => void | Promise<void>;

const network = createReachabilityFlag();
let callbacks: Callback[] = [];
let remove: (() => void) | undefined;
let isActivating = false;
let hasReturnedMeanwhile = false;

/** The person may come back from the phone's settings. */
const checkLocation = async (): Promise<void> => {
  await devicePermissionManager.checkLocationAllowed();
  await devicePermissionManager.checkLocationAlwaysAllowed();
};

const checkNotifications = async (): Promise<void> => {
  // Both belong to the start-up, which this can overtake.
  await checkFirstInstall();
  await authorizationManager.restoreStorage();
  await devicePermissionManager.getNotificationPermissions();
};

const attempt = async (work: Callback): Promise<void> => {
  try {
    await work();
  } catch (error) {
    log('APP STATE', 'failed', String(error));
  }
};

const tellScreens = (): void => callbacks.forEach((callback) => void attempt(callback));

const activate = async (): Promise<void> => {
  const previous = currentStore.getState().appReducer.appState;
  await attempt(checkLocation);
  // The screens wait for the location alone: a push token takes its time, or never comes.
  tellScreens();
  await attempt(checkNotifications);
  if (!previous || previous === Constants.UNKNOWN) await runFirstActivation();
};

const onAppState = async (state: ApplicationStateName): Promise<void> => {
  log('nextAppState =', state);
  if (isIOS) await SharedGroupService.synchronize(state);
  if (state === Constants.ACTIVE) await activate();
  currentStore.dispatch(setAppState(state));
};

/**
 * The work of a return takes its time, and its own permission prompts take the application from the front. What
 * the person has changed in the meantime is read once more at the end, without asking anything again.
 */
const lookAgain = async (): Promise<void> => {
  hasReturnedMeanwhile = false;
  await devicePermissionManager.rereadLocationAllowed();
  tellScreens();
};

const comeBack = async (): Promise<void> => {
  if (isActivating) {
    hasReturnedMeanwhile = true;
    return;
  }
  isActivating = true;
  await attempt(() => onAppState(Constants.ACTIVE));
  while (hasReturnedMeanwhile) await attempt(lookAgain);
  isActivating = false;
};

const listen = (state: ApplicationStateName): Promise<void> =>
  state === Constants.ACTIVE ? comeBack() : attempt(() => onAppState(state));

/** Reacts to the application coming to the front and leaving it. */
export const appStateManager = {
  get isNetworkConnected(): boolean {
    return network.isNetworkConnected;
  },
  set isNetworkConnected(value: boolean) {
    network.isNetworkConnected = value;
  },
  subscribe: (): void => {
    network.subscribe();
    remove?.();
    remove = applicationState.subscribe((state) => void listen(state));
  },
  unSubscribe: (): void => {
    network.unSubscribe();
    remove?.();
    remove = undefined;
  },
  checkFirstInstall,
  checkOnboardingStatus,
  /** Runs each time the application comes to the front. */
  addAppStateListener: (callback: Callback): void => {
    callbacks = [...callbacks, callback];
  },
  removeAppStateListener: (callback: Callback): void => {
    callbacks = callbacks.filter((other) => other !== callback);
  },
};
