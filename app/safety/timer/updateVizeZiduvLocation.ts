import { StorageKeys } from '../../core/config/StorageKeys';
import { LocationService } from '../../core/location/LocationService';
import { BackgroundFetchTaskIds, LocationTrackingService } from '../../core/location/LocationTrackingService';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { log } from '../../core/utils/log';
import type { Coordinates } from '../../platform/location/position.types';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { VizeZiduvApiService } from '../api/SOSServiceApi';
import type { StoredTimer } from '../types';
import { nameAlert } from './keepTimer';
import { getTimeForTimer } from './timerTime';

const timerTag = 'TIMER LOCATION';

const isRunning = (timer: StoredTimer): boolean => getTimeForTimer(timer) > 0;

const updateOf = async (timer: StoredTimer, { latitude, longitude }: Coordinates) => ({
  timeStampStart: timer.timeStampStart,
  timeStampEnd: timer.timeStampEnd,
  timeZone: timer.timeZoneStr,
  eventTimerType: timer.eventTimerType,
  // The application may have been closed before the name came.
  savedIncidentAlertId: timer.notificationUUID ?? (await nameAlert(timer)),
  latitude,
  longitude,
});

const forgetTimer = (): Promise<void> => keyValueStorage.remove(StorageKeys.VIZE_ZIDUV_TIMER);

/** The service has raised its alert. The person reads so at the next start. */
const endTimer = async (timer: StoredTimer): Promise<void> => {
  // The open application may have told it meanwhile.
  if (!(await keyValueStorage.get(StorageKeys.VIZE_ZIDUV_TIMER))) return;
  await keyValueStorage.set(StorageKeys.ENDED_TIMER, JSON.stringify(timer));
  await forgetTimer();
};

const sendPosition = async (timer: StoredTimer): Promise<void> => {
  const result = await LocationService.getPositionBackground();
  if (!result.success) return log(timerTag, 'no position, code', result.error.code);
  // Reading the position takes seconds, in which the timer can end.
  if (!isRunning(timer)) return endTimer(timer);
  const update = await updateOf(timer, result.data);
  const reply = await VizeZiduvApiService.updateTimer(timer.eventTimerId, update);
  if (reply.fate !== 'refused' || reply.reason !== 'notThere') return undefined;
  // One that was stopped elsewhere will raise nothing.
  return isRunning(timer) ? forgetTimer() : endTimer(timer);
};

/** Tells the service where the person is while a timer runs. Without a timer the task stops itself. */
export const updateVizeZiduvLocation = async (): Promise<void> => {
  const timer = await readStoredJson<StoredTimer>(StorageKeys.VIZE_ZIDUV_TIMER);
  if (!timer)
    return LocationTrackingService.stopMonitoringAndroid(
      BackgroundFetchTaskIds.UpdateVizeZiduvLocationTaskId,
    );
  if (!isRunning(timer)) return endTimer(timer);
  return sendPosition(timer);
};
