import { isIOS } from '../../core/config/AppConfig';
import { FeatureType } from '../../core/config/FeatureType';
import { StorageKeys } from '../../core/config/StorageKeys';
import { SharedGroupService } from '../../core/lifecycle/SharedGroupService';
import { locationManager } from '../../core/location/locationManager';
import { BackgroundFetchTaskIds, LocationTrackingService } from '../../core/location/LocationTrackingService';
import { cancelNotification } from '../../core/notifications/localNotificationSchedule';
import { attempt, attemptEach } from '../../core/utils/attempt';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';

const tag = 'SOS TIMER';

/** The reminder's id, and the type by which a tap on it finds the timer's screen. */
export const reminderId = FeatureType.SOSTimer;

const stopUpdates = (): Promise<void> =>
  isIOS
    ? attemptEach(tag, [() => SharedGroupService.saveVizeZiduvConfig(), locationManager.stopMonitoringIOS])
    : LocationTrackingService.stopMonitoringAndroid(BackgroundFetchTaskIds.UpdateVizeZiduvLocationTaskId);

/** Ends the reports of the position to a timer, and takes its record off the phone. Without a record none are sent. */
export const clearUpdateLocationInterval = async (): Promise<void> => {
  if ((await keyValueStorage.get(StorageKeys.VIZE_ZIDUV_TIMER)) === null) return;
  await attemptEach(tag, [() => keyValueStorage.remove(StorageKeys.VIZE_ZIDUV_TIMER), stopUpdates]);
};

/** Takes what a timer has needed on the phone: the reminder, its record, the reports of the position. */
export const clearTimer = (): Promise<void> =>
  attemptEach(tag, [() => cancelNotification(reminderId), clearUpdateLocationInterval]);

/** Takes all of that, and the word that a timer has ended. */
export const endSOSTimer = async (): Promise<void> => {
  await clearTimer();
  await attempt(tag, () => keyValueStorage.remove(StorageKeys.ENDED_TIMER));
};
