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

/** The checks of a return to the application, which the person may have left for the phone's settings. */
const checkPermissions = async (): Promise<void> => {
  await devicePermissionManager.checkLocationAllowed();
  await devicePermissionManager.checkLocationAlwaysAllowed();
  // Both belong to the start-up, which this can overtake.
  await checkFirstInstall();
  await authorizationManager.restoreStorage();
  await devicePermissionManager.getNotificationPermissions();
};

const activate = async (): Promise<void> => {
  const previous = currentStore.getState().appReducer.appState;
  await checkPermissions();
  callbacks.forEach((callback) => void callback());
  if (!previous || previous === Constants.UNKNOWN) await runFirstActivation();
};

const onAppState = async (state: ApplicationStateName): Promise<void> => {
  log('nextAppState =', state);
  if (isIOS) await SharedGroupService.synchronize(state);
  if (state === Constants.ACTIVE) await activate();
  currentStore.dispatch(setAppState(state));
};

const listen = async (state: ApplicationStateName): Promise<void> => {
  const isActive = state === Constants.ACTIVE;
  // A permission prompt of the checks takes the application from the front: its end is no new return.
  if (isActive && isActivating) return;
  isActivating ||= isActive;
  try {
    await onAppState(state);
  } catch (error) {
    log('APP STATE', 'failed', String(error));
  } finally {
    if (isActive) isActivating = false;
  }
};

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
