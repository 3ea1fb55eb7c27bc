import { applicationState } from '../../platform/device/applicationState';
import type { ApplicationStateName } from '../../platform/device/applicationState.types';
import { isIOS } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { devicePermissionManager } from '../location/devicePermissionManager';
import { attempt } from '../utils/attempt';
import { log } from '../utils/log';
import { followers } from './followers';
import { SharedGroupService } from './SharedGroupService';

const tag = 'APP STATE';

type Callback = () => void | Promise<void>;

let callbacks: Callback[] = [];

/** The person may come back from the phone's settings. */
const checkLocation = async (): Promise<void> => {
  await devicePermissionManager.checkLocationAllowed();
  await devicePermissionManager.checkLocationAlwaysAllowed();
};

const tellScreens = (): void => callbacks.forEach((callback) => void attempt(tag, callback));

/**
 * The system's question for the location takes the application from the front. Its end is another return, which asks nothing
 * more and reads what the person has answered.
 */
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

/** Reacts to the application coming to the front and leaving it. */
export const appStateManager = {
  subscribe: (): void =>
    followers.add(applicationState.subscribe((state) => void attempt(tag, () => onAppState(state)))),
  /** Runs each time the application comes to the front. Returns how to end that. */
  addAppStateListener: (callback: Callback): (() => void) => {
    callbacks = [...callbacks, callback];
    return () => appStateManager.removeAppStateListener(callback);
  },
  removeAppStateListener: (callback: Callback): void => {
    callbacks = callbacks.filter((other) => other !== callback);
  },
};
