import { applicationState } from '../../platform/device/applicationState';
import type { ApplicationStateName } from '../../platform/device/applicationState.types';
import { isIOS } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { devicePermissionManager } from '../location/devicePermissionManager';
import { attempt } from '../utils/attempt';
import { log } from '../utils/log';
import { SharedGroupService } from './SharedGroupService';

const tag = 'APP STATE';

type Callback = () => void | Promise<void>;

let callbacks: Callback[] = [];
let remove: (() => void) | undefined;
let isActivating = false;
let hasReturnedMeanwhile = false;

/** The person may come back from the phone's settings. */
const checkLocation = async (): Promise<void> => {
  await devicePermissionManager.checkLocationAllowed();
  await devicePermissionManager.checkLocationAlwaysAllowed();
};

const tellScreens = (): void => callbacks.forEach((callback) => void attempt(tag, callback));

const activate = async (): Promise<void> => {
  await attempt(tag, checkLocation);
  // The screens wait for the location alone: a push token takes its time, or never comes.
  tellScreens();
  await attempt(tag, devicePermissionManager.getNotificationPermissions);
};

const onAppState = async (state: ApplicationStateName): Promise<void> => {
  log('nextAppState =', state);
  if (isIOS) await SharedGroupService.synchronize(state);
  if (state === Constants.ACTIVE) await activate();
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
  await attempt(tag, () => onAppState(Constants.ACTIVE));
  while (hasReturnedMeanwhile) await attempt(tag, lookAgain);
  isActivating = false;
};

const listen = (state: ApplicationStateName): Promise<void> =>
  state === Constants.ACTIVE ? comeBack() : onAppState(state);

/** Reacts to the application coming to the front and leaving it. */
export const appStateManager = {
  subscribe: (): void => {
    remove?.();
    // A question of the system that went with the last screens gets no answer.
    isActivating = false;
    remove = applicationState.subscribe((state) => void attempt(tag, () => listen(state)));
  },
  unSubscribe: (): void => {
    remove?.();
    remove = undefined;
  },
  /** Runs each time the application comes to the front. Returns how to end that. */
  addAppStateListener: (callback: Callback): (() => void) => {
    callbacks = [...callbacks, callback];
    return () => appStateManager.removeAppStateListener(callback);
  },
  removeAppStateListener: (callback: Callback): void => {
    callbacks = callbacks.filter((other) => other !== callback);
  },
};
