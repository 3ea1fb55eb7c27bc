import { backgroundTasks } from '../../platform/backgroundTasks';
import { log } from '../utils/log';
import { runBackgroundEvent } from './runBackgroundEvent';

export const shortestFetchMinutes = 15;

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
