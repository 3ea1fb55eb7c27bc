import { isIOS } from '../config/AppConfig';
import { StorageKeys } from '../config/StorageKeys';
import { SharedGroupService } from '../lifecycle/SharedGroupService';
import { isSignedIn } from '../session/sessionReducer';
import { storedFlag } from '../settings/readStoredJson';
import { currentStore } from '../store/currentStore';
import { locationManager } from './locationManager';
import { BackgroundFetchTaskIds, LocationTrackingService } from './LocationTrackingService';

const start = async (): Promise<void> => {
  await LocationTrackingService.trackLocation();
  if (!isIOS) return LocationTrackingService.startMonitoringAndroid();
  await SharedGroupService.saveRIConfig();
  return locationManager.startMonitoringIOS();
};

const stop = async (): Promise<void> => {
  if (!isIOS) return LocationTrackingService.stopMonitoringAndroid(BackgroundFetchTaskIds.LocationTaskId);
  // A record that can't be written must not keep the monitor running.
  await Promise.all([
    locationManager.stopMonitoringIOS(),
    isSignedIn(currentStore.getState())
      ? SharedGroupService.saveRIConfig()
      : SharedGroupService.forgetPerson(),
  ]);
  return undefined;
};

/** Starts the location reports in the background, when the person's features include them, or stops them. */
export const setupLocationTracking = async (on: 'true' | boolean): Promise<void> => {
  if (on !== 'true' && on !== true) return stop();
  const isFeatureOn = await storedFlag.read(StorageKeys.RI.FEATURE_LOCATION_REPORTING);
  return isFeatureOn ? start() : undefined;
};
