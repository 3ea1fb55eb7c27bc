import { applicationInfo } from '../../platform/applicationInfo';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { permissions } from '../../platform/permissions';
import type { PermissionName } from '../../platform/permissions.types';
import { Constants } from '../config/Constants';
import { isIOS } from '../config/isIOS';
import { ports } from '../ports';
import { currentStore } from '../store/currentStore';
import { setLocationPermission } from '../store/geoLocationReducer';
import { addTimeToDate, compareDates } from '../utils/shownTimes';
import { checkAccuracy } from './checkAccuracy';
import { getNotificationPermissions } from './getNotificationPermissions';
import { LocationService } from './LocationService';

const [stronger, weaker]: [PermissionName, PermissionName] = isIOS
  ? ['locationAlways', 'locationWhenInUse']
  : ['fineLocation', 'coarseLocation'];

let isAllowed = false;
let isAlwaysAllowed = false;

/** Asks the person only when they are signed in and have refused nothing for good. */
const readPermissions = async (mayAsk: boolean) => {
  const answers = { stronger: await permissions.check(stronger), weaker: await permissions.check(weaker) };
  const canAsk = answers.stronger === 'denied' && answers.weaker === 'denied';
  if (mayAsk && canAsk && currentStore.getState().loginReducer.isLoggedIn)
    answers.stronger = await permissions.request(stronger);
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
  const stamp = await keyValueStorage.get(Constants.LOCATION_SHARING_ONE_WEEK_TIMESTAMP);
  const now = new Date();
  if (stamp && compareDates(now, stamp) < 0) return;
  ports.showLocationSharingDialog(true);
  await keyValueStorage.set(Constants.LOCATION_SHARING_ONE_WEEK_TIMESTAMP, addTimeToDate(now, 7, 'day'));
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
};
