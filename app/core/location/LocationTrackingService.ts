import { backgroundTasks } from '../../platform/device/backgroundTasks';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { secureStorage } from '../../platform/storage/secureStorage';
import { Constants } from '../config/Constants';
import { StorageKeys } from '../config/StorageKeys';
import { ports } from '../ports';
import { readGhosting, storedFlag } from '../settings/readStoredJson';
import { currentStore } from '../store/currentStore';
import { Time } from '../utils/dayjs';
import { log, logFault } from '../utils/log';
import { getLocationTrackingForUser } from './getLocationTrackingForUser';

/** The periodic tasks by the names that the system knows them by. */
export const BackgroundFetchTaskIds = Object.freeze({
  LocationTaskId: 'com.halvern.locationTrackingTask',
  UpdateVizeZiduvLocationTaskId: 'com.halvern.updateVizeZiduvLocationTask',
} as const);

const tag = 'LOCATION REPORT';

/** Sends one report of the person's location, when the feature and the person allow it. */
export const trackLocation = async (): Promise<void> => {
  const isFeatureOn = await storedFlag.read(StorageKeys.RI.FEATURE_LOCATION_REPORTING);
  const isUserOn = (await getLocationTrackingForUser()) === 'true';
  const userId = await keyValueStorage.get(StorageKeys.RI.ID);
  const key = await secureStorage.get(StorageKeys.RI.CONTENT_KEY);
  const ghosted = await readGhosting();
  log(tag, `feature ${isFeatureOn}, person ${isUserOn}, id ${userId}, ghosted ${ghosted}`);
  if (isFeatureOn && isUserOn && userId && key) {
    await ports.sendLocation(userId, key, { ghosted });
  }
  log(tag, 'end');
};

const stopMonitoringAndroid = async (taskId: string): Promise<void> => {
  await backgroundTasks.stop(taskId);
  log('BACKGROUND TASK', 'stopped', taskId);
};

/**
 * The one handler of all background events, with the application open or closed: the phone has a single
 * background service. The system stops waking an application that doesn't report a task as finished.
 */
export const runBackgroundEvent = async (taskId: string): Promise<void> => {
  log('BACKGROUND TASK', 'run', taskId);
  try {
    await ports.runBackgroundWork(taskId);
  } catch (error) {
    logFault(`BACKGROUND TASK failed ${taskId}`, error);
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

const { LocationTaskId, UpdateVizeZiduvLocationTaskId } = BackgroundFetchTaskIds;

const pauses: Readonly<Record<string, () => number>> = {
  [LocationTaskId]: () => reportingRate() * Time.second,
  [UpdateVizeZiduvLocationTaskId]: () => Constants.FIVE_MINUTE_MILLISECONDS,
};

/** Sees to the next run of a task that goes on until it is stopped, after its usual pause or a given one. */
export const repeatTask = async (taskId: string, delayMs = pauses[taskId]?.()): Promise<void> => {
  if (delayMs !== undefined) await backgroundTasks.schedule({ taskId, delayMs });
};

/** Repeats the given task of a timer, else the location reports, until it is stopped. */
export const startMonitoringAndroid = async (
  taskId: string = LocationTaskId,
  delayMs?: number,
): Promise<void> => {
  await configureBackgroundFetch((reportingRate() * Time.second) / Time.minute);
  await repeatTask(taskId, delayMs);
  log('BACKGROUND TASK', 'scheduled', taskId);
};

/** The reports that go out while the application is in the background. */
export const LocationTrackingService = {
  trackLocation,
  startMonitoringAndroid,
  stopMonitoringAndroid,
};
