import { cancelNotification } from '../../alerts/shared/localNotificationSchedule';
import { isIOS } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import { FeatureType } from '../../core/config/FeatureType';
import { locationManager } from '../../core/managers/locationManager';
import { BackgroundFetchTaskIds, LocationTrackingService } from '../../core/managers/LocationTrackingService';
import { SharedGroupService } from '../../core/managers/SharedGroupService';
import { attemptEach } from '../../core/utils/attempt';
import { keyValueStorage } from '../../platform/keyValueStorage';

const tag = 'SOS TIMER';

/** The reminder's id, and the type by which a tap on it finds the timer's screen. */
export const reminderId = FeatureType.SOSTimer;

/** The service no longer hears where the person is. */
export const clearUpdateLocationInterval = (): Promise<void> =>
  attemptEach(tag, [
    () => keyValueStorage.remove(Constants.VIZE_ZIDUV_TIMER),
    ...(isIOS
      ? [() => SharedGroupService.saveVizeZiduvConfig(), locationManager.stopMonitoringIOS]
      : [
          () =>
            LocationTrackingService.stopMonitoringAndroid(
              BackgroundFetchTaskIds.UpdateVizeZiduvLocationTaskId,
            ),
        ]),
  ]);

/** Takes all that a timer has left on the phone: its record, the reminder, the reports of the position. */
export const endSOSTimer = (): Promise<void> =>
  attemptEach(tag, [() => cancelNotification(reminderId), clearUpdateLocationInterval]);
