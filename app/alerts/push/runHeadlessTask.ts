import {
  restoreForBackground,
  trackLocation,
  updateVizeZiduvLocation,
} from '../../core/managers/LocationTrackingService';
import { log } from '../../core/utils/log';
import { backgroundTasks } from '../../platform/backgroundTasks';
import { GeoFenceService } from './GeoFenceService';

/** Looks at the waiting alerts when the phone wakes the application. */
export const checkGeofencesInBackground = async (): Promise<void> => {
  await restoreForBackground();
  await GeoFenceService.backgroundListner();
};

const steps = [checkGeofencesInBackground, trackLocation, updateVizeZiduvLocation];

/** All the work of a wake-up while the application is closed. A step that fails leaves the others to run. */
export const runHeadlessTask = async (taskId: string): Promise<void> => {
  for (const step of steps)
    await step().catch((error: unknown) => log('HEADLESS TASK', 'failed', String(error)));
  backgroundTasks.finish(taskId);
};
