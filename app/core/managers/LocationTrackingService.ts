import { backgroundTasks } from '../../platform/backgroundTasks';
import { keyValueStorage } from '../../platform/keyValueStorage';
import type { Coordinates } from '../../platform/position.types';
import { secureStorage } from '../../platform/secureStorage';
import { Constants } from '../config/Constants';
import { setEnvironmentUrls } from '../config/setEnvironmentUrls';
import { authorizationManager } from '../network/authorizationManager';
import { ports } from '../ports';
import { readStoredJson, storedFlag } from '../settings/readStoredJson';
import { currentStore } from '../store/currentStore';
import { Time } from '../utils/dayjs';
import { instantOf } from '../utils/instantOf';
import { log } from '../utils/log';
import { getLocationTrackingForUser } from './getLocationTrackingForUser';
import { LocationService } from './LocationService';

/** The periodic tasks by the names that the system knows them by. */
export const BackgroundFetchTaskIds = Object.freeze({
  LocationTaskId: 'com.halvern.locationTrackingTask',
  UpdateVizeZiduvLocationTaskId: 'com.halvern.updateVizeZiduvLocationTask',
} as const);

/** A background run may be the first thing that this process does: requests need addresses and tokens. */
export const restoreForBackground = async (): Promise<void> => {
  await setEnvironmentUrls();
  await authorizationManager.restoreStorage();
};

const tag = 'LOCATION REPORT';

/** Sends one report of the person's location, when the feature and the person allow it. */
export const trackLocation = async (): Promise<void> => {
  const isFeatureOn = await storedFlag.read(Constants.RI.FEATURE_LOCATION_REPORTING);
  const isUserOn = (await getLocationTrackingForUser()) === 'true';
  const userId = await keyValueStorage.get(Constants.RI.ID);
  const key = await secureStorage.get(Constants.RI.CONTENT_KEY);
  const ghosted = await storedFlag.read(Constants.SETTINGS.GHOST_LOCATION);
  log(tag, `feature ${isFeatureOn}, person ${isUserOn}, id ${userId}, ghosted ${ghosted}`);
  if (isFeatureOn && isUserOn && userId && key) {
    await restoreForBackground();
    await ports.sendLocation(userId, key, { ghosted });
  }
  log(tag, 'end');
};

const stopMonitoringAndroid = async (taskId: string): Promise<void> => {
  await backgroundTasks.stop(taskId);
  log('BACKGROUND TASK', 'stopped', taskId);
};

/** The running timer, as it is kept for the background. */
interface StoredTimer {
  eventTimerId: string;
  notificationUUID: string;
  timeStampStart: string;
  timeStampEnd: string;
  timeZoneStr: string;
  eventTimerType: number;
}

const timerTag = 'TIMER LOCATION';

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
  if (!result.success) return log(timerTag, 'no position, code', result.error.code);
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

const work: Readonly<Record<string, () => Promise<void>>> = {
  [BackgroundFetchTaskIds.LocationTaskId]: trackLocation,
  [BackgroundFetchTaskIds.UpdateVizeZiduvLocationTaskId]: updateVizeZiduvLocation,
};

/**
 * The one handler of all background events, with the application open or closed: the phone has a single
 * background service. The system stops waking an application that doesn't report a task as finished.
 */
export const runBackgroundEvent = async (taskId: string): Promise<void> => {
  log('BACKGROUND TASK', 'run', taskId);
  try {
    await (work[taskId] ?? ports.checkGeofencesInBackground)();
  } catch (error) {
    log('BACKGROUND TASK', 'failed', taskId, String(error));
  } finally {
    backgroundTasks.finish(taskId);
  }
};

const shortestFetchMinutes = 15;

/** Wakes the application from time to time, also after its end and after a reboot. */
export const configureBackgroundFetch = (minutes = shortestFetchMinutes): Promise<void> =>
  backgroundTasks.configure(
    { minimumFetchIntervalMinutes: Math.max(minutes, shortestFetchMinutes) },
    runBackgroundEvent,
    (taskId) => {
      log('[BackgroundFetch] Received error for task =', taskId);
      backgroundTasks.finish(taskId);
    },
  );

/** Seconds between two location reports; the service's account sets them. */
const reportingRate = (): number => {
  const rate = Number(currentStore.getState().profileRIReducer.configuration?.reportingRate);
  return rate > 0 ? rate : (shortestFetchMinutes * Time.minute) / Time.second;
};

/** Repeats the given task of a timer, else the location reports, until it is stopped. */
export const startMonitoringAndroid = async (taskId?: string): Promise<void> => {
  const rate = reportingRate();
  await configureBackgroundFetch((rate * Time.second) / Time.minute);
  const task = taskId
    ? { taskId, delayMs: Constants.FIVE_MINUTE_MILLISECONDS }
    : { taskId: BackgroundFetchTaskIds.LocationTaskId, delayMs: rate * Time.second };
  await backgroundTasks.schedule(task);
  log('BACKGROUND TASK', 'scheduled', task.taskId);
};

/** The reports that go out while the application is in the background. */
export const LocationTrackingService = {
  trackLocation,
  updateVizeZiduvLocation,
  startMonitoringAndroid,
  stopMonitoringAndroid,
};
