import { backgroundTasks } from '../../platform/backgroundTasks';
import { BackgroundFetchTaskIds } from '../config/BackgroundFetchTaskIds';
import { ports } from '../ports';
import { log } from '../utils/log';
import { trackLocation } from './trackLocation';
import { updateVizeZiduvLocation } from './updateVizeZiduvLocation';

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
