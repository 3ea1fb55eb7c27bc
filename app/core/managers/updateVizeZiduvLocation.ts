import { keyValueStorage } from '../../platform/keyValueStorage';
import type { Coordinates } from '../../platform/position.types';
import { BackgroundFetchTaskIds } from '../config/BackgroundFetchTaskIds';
import { Constants } from '../config/Constants';
import { ports } from '../ports';
import { readStoredJson } from '../settings/readStoredJson';
import { instantOf } from '../utils/instantOf';
import { log } from '../utils/log';
import { LocationService } from './LocationService';
import { restoreForBackground } from './restoreForBackground';
import { stopMonitoringAndroid } from './stopMonitoringAndroid';

/** The running timer, as it is kept for the background. */
interface StoredTimer {
  eventTimerId: string;
  notificationUUID: string;
  timeStampStart: string;
  timeStampEnd: string;
  timeZoneStr: string;
  eventTimerType: number;
}

const tag = 'TIMER LOCATION';

const isRunning = ({ timeStampEnd, timeZoneStr }: StoredTimer): boolean =>
  instantOf(timeStampEnd, timeZoneStr) > Date.now();

const updateOf = (timer: StoredTimer, { latitude, longitude }: Coordinates) => ({
  timeStampStart: timer.timeStampStart,
  timeStampEnd: timer.timeStampEnd,
  timeZone: timer.timeZoneStr,
  eventTimerType: timer.eventTimerType,
  savedIncidentAlertId: timer.notificationUUID,
  latitude,
  longitude,
});

const forgetTimer = (): Promise<void> => keyValueStorage.remove(Constants.VIZE_ZIDUV_TIMER);

const sendPosition = async (timer: StoredTimer): Promise<void> => {
  const result = await LocationService.getPositionBackground();
  if (!result.success) return log(tag, 'no position, code', result.error.code);
  // Reading the position takes seconds, in which the timer can end.
  if (!isRunning(timer)) return forgetTimer();
  return ports.updateVizeZiduvTimer(timer.eventTimerId, updateOf(timer, result.data));
};

/** Tells the service where the person is while a timer runs. Without a timer the task stops itself. */
export const updateVizeZiduvLocation = async (): Promise<void> => {
  const timer = await readStoredJson<StoredTimer>(Constants.VIZE_ZIDUV_TIMER);
  if (!timer) return stopMonitoringAndroid(BackgroundFetchTaskIds.UpdateVizeZiduvLocationTaskId);
  if (!isRunning(timer)) return forgetTimer();
  await restoreForBackground();
  return sendPosition(timer);
};
