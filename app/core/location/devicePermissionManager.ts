import { applicationInfo } from '../../platform/device/applicationInfo';
import { permissions } from '../../platform/device/permissions';
import type { LocationAccuracy, PermissionName } from '../../platform/device/permissions.types';
import { pushMessaging } from '../../platform/messages/pushMessaging';
import type { PushPermission } from '../../platform/messages/pushMessaging.types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { isIOS } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { StorageKeys } from '../config/StorageKeys';
import { authorizationManager } from '../network/authorizationManager';
import { ports } from '../ports';
import { isSignedIn } from '../session/sessionReducer';
import { readStoredJson } from '../settings/readStoredJson';
import { changeSetting_PreciseLocation } from '../settings/settingsService';
import { currentStore } from '../store/currentStore';
import { attempt } from '../utils/attempt';
import { addTimeToDate, compareDates } from '../utils/dateTimeUtils';
import { log, logFault } from '../utils/log';
import { setLocationPermission } from './geoLocationReducer';
import { LocationService } from './LocationService';

let hasAsked = false;

const ask = async (question: () => Promise<LocationAccuracy>): Promise<LocationAccuracy | undefined> => {
  try {
    return await question();
  } catch (error) {
    logFault('checkAccuracy', error);
    return undefined;
  }
};

const keepSetting = (accuracy?: LocationAccuracy): Promise<void> =>
  currentStore.dispatch(changeSetting_PreciseLocation(accuracy === Constants.ACCURACY_FULL));

const requestFull = async (): Promise<void> => {
  hasAsked = true;
  const answer = await ask(() => permissions.requestFullAccuracy('AccuracyFeature'));
  if (answer) await keyValueStorage.set(StorageKeys.SAVED_ACCURACY_VALUE, JSON.stringify(answer));
  await keepSetting(answer);
};

/** Asks for the precise location on iOS: once a run, and never again after a refusal. */
const checkAccuracy = async (isLocationAllowed: boolean): Promise<void> => {
  if (!isIOS || !isLocationAllowed || hasAsked) return;
  const answered = await readStoredJson<LocationAccuracy>(StorageKeys.SAVED_ACCURACY_VALUE);
  const accuracy = await ask(() => permissions.accuracy());
  await keepSetting(accuracy);
  const isReduced = accuracy === Constants.ACCURACY_REDUCED;
  if (isReduced && answered !== Constants.ACCURACY_REDUCED) await requestFull();
};

const { NOTIFICATION_ONBOARDING_DONE, LOCATION_ONBOARDING_DONE, NOTIFICATIONS_ALLOWED } = StorageKeys;

/** For whoever looks for why a phone gets no alerts. */
const logMarks = async (facts: Readonly<Record<string, string | boolean>>): Promise<void> => {
  const lines = Object.entries(facts).map(([name, value]) => `${name}: ${value}`);
  for (const key of [NOTIFICATION_ONBOARDING_DONE, LOCATION_ONBOARDING_DONE, NOTIFICATIONS_ALLOWED])
    lines.push(`${key}: ${await keyValueStorage.get(key)}`);
  log('PERMISSIONS', lines.join('\n'));
};

/** Android asks for notifications by itself: once it has, the page about them is done. */
const noteAndroidsAnswer = async (status: PushPermission): Promise<void> => {
  if (isIOS || status === 'NOT_DETERMINED') return;
  const entries = { [NOTIFICATION_ONBOARDING_DONE]: 'true', [NOTIFICATIONS_ALLOWED]: JSON.stringify('true') };
  await attempt('PERMISSIONS', () => keyValueStorage.setAll(entries));
};

/**
 * Sees to it that the newest push token is known: the phone may have renewed it while the application was closed. That asks
 * whether the phone may notify, so it waits where the page about it is still to come.
 */
const getNotificationPermissions = async (): Promise<void> => {
  const status = await pushMessaging.permissionStatus();
  await noteAndroidsAnswer(status);
  const isFirstInstall = currentStore.getState().appReducer.isFirstInstall === true;
  await logMarks({ platform: applicationInfo.os, notifications: status, isFirstInstall });
  const isPageToCome =
    status === 'NOT_DETERMINED' &&
    !isSignedIn(currentStore.getState()) &&
    (await keyValueStorage.get(NOTIFICATION_ONBOARDING_DONE)) === null;
  if (!isPageToCome) await ports.getPushToken();
};

const [stronger, weaker]: [PermissionName, PermissionName] = isIOS
  ? ['locationAlways', 'locationWhenInUse']
  : ['fineLocation', 'coarseLocation'];

let isAllowed = false;
let isAlwaysAllowed = false;

/** Whether the person who is signed in has been asked in this run. Android 10 and earlier would ask at each return. */
let wasAsked = () => false;

/** Asks the person only when they are signed in and have refused nothing for good. */
const readPermissions = async (mayAsk: boolean) => {
  const answers = { stronger: await permissions.check(stronger), weaker: await permissions.check(weaker) };
  const canAsk = answers.stronger === 'denied' && answers.weaker === 'denied';
  if (mayAsk && canAsk && !wasAsked() && isSignedIn(currentStore.getState())) {
    wasAsked = authorizationManager.watchSession();
    answers.stronger = await permissions.request(stronger);
  }
  return answers;
};

/** Only a read that says so counts as "switched off". */
const areLocationServicesOn = async (): Promise<boolean> => {
  const result = await LocationService.getPosition();
  return result.success || result.error !== Constants.LOCATION_IS_OFF;
};

const checkLocation = async (mayAsk: boolean): Promise<boolean> => {
  const answers = await readPermissions(mayAsk);
  const isGranted = answers.stronger === 'granted' || answers.weaker === 'granted';
  isAllowed = isGranted && (await areLocationServicesOn());
  isAlwaysAllowed = answers.stronger === 'granted';
  const result = isAllowed;
  await checkAccuracy(result);
  currentStore.dispatch(setLocationPermission(result ? Constants.ALLOW : false));
  return result;
};

/** iOS 13 and later let people choose "always" only in the settings: remind them at most once a week. */
const checkLocationAlwaysAllowed = async (): Promise<void> => {
  if (!isIOS || parseInt(applicationInfo.osVersion, 10) < 13 || isAlwaysAllowed) return;
  const stamp = await keyValueStorage.get(StorageKeys.LOCATION_SHARING_ONE_WEEK_TIMESTAMP);
  const now = new Date();
  if (stamp && compareDates(now, stamp) < 0) return;
  ports.showLocationSharingDialog(true);
  await keyValueStorage.set(StorageKeys.LOCATION_SHARING_ONE_WEEK_TIMESTAMP, addTimeToDate(now, 7, 'day'));
};

/** What the person lets the application do, as last read; screens ask here instead of the phone. */
export const devicePermissionManager = {
  get isLocationAllowed(): boolean {
    return isAllowed;
  },
  get isLocationAlwaysAllowed(): boolean {
    return isAlwaysAllowed;
  },
  checkLocationAllowed: (): Promise<boolean> => checkLocation(true),
  /** The same without ever asking the person. */
  rereadLocationAllowed: (): Promise<boolean> => checkLocation(false),
  checkAccuracy,
  checkLocationAlwaysAllowed,
  getNotificationPermissions,
  noteAndroidsAnswer: async (): Promise<void> => noteAndroidsAnswer(await pushMessaging.permissionStatus()),
};
