import { backgroundTasks } from '../../platform/backgroundTasks';
import { BackgroundFetchTaskIds } from '../config/BackgroundFetchTaskIds';
import { Constants } from '../config/Constants';
import { Time } from '../config/Time';
import { currentStore } from '../store/currentStore';
import { log } from '../utils/log';
import { configureBackgroundFetch, shortestFetchMinutes } from './configureBackgroundFetch';

/** Seconds between two location reports; the service's account sets them. */
const reportingRate = (): number => {
  const rate = Number(currentStore.getState().profileRIReducer.configuration?.reportingRate);
  return rate > 0 ? rate : (shortestFetchMinutes * Time.minute) / Time.second;
};

/** Repeats the given task, else the location reports, until it is stopped. */
export const startMonitoringAndroid = async (taskId?: string): Promise<void> => {
  const rate = reportingRate();
  await configureBackgroundFetch((rate * Time.second) / Time.minute);
  const task = taskId
    ? { taskId, delayMs: Constants.FIVE_MINUTE_MILLISECONDS }
    : { taskId: BackgroundFetchTaskIds.LocationTaskId, delayMs: rate * Time.second };
  await backgroundTasks.schedule(task);
  log('BACKGROUND TASK', 'scheduled', task.taskId);
};
