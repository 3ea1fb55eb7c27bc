import { trackLocation } from '../../core/managers/trackLocation';
import { updateVizeZiduvLocation } from '../../core/managers/updateVizeZiduvLocation';
import { log } from '../../core/utils/log';
import { backgroundTasks } from '../../platform/backgroundTasks';
import { checkGeofencesInBackground } from './checkGeofencesInBackground';

const steps = [checkGeofencesInBackground, trackLocation, updateVizeZiduvLocation];

/** All the work of a wake-up while the application is closed. A step that fails leaves the others to run. */
export const runHeadlessTask = async (taskId: string): Promise<void> => {
  for (const step of steps)
    await step().catch((error: unknown) => log('HEADLESS TASK', 'failed', String(error)));
  backgroundTasks.finish(taskId);
};
