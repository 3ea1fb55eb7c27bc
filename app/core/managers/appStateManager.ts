import { applicationState } from '../../platform/applicationState';
import type { ApplicationStateName } from '../../platform/applicationState.types';
import { Constants } from '../config/Constants';
import { isIOS } from '../config/isIOS';
import { authorizationManager } from '../network/authorizationManager';
import { setAppState } from '../store/appReducer';
import { currentStore } from '../store/currentStore';
import { log } from '../utils/log';
import { checkFirstInstall } from './checkFirstInstall';
import { checkOnboardingStatus } from './checkOnboardingStatus';
import { createReachabilityFlag } from './createReachabilityFlag';
import { devicePermissionManager } from './devicePermissionManager';
import { runFirstActivation } from './runFirstActivation';
import { SharedGroupService } from './SharedGroupService';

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
