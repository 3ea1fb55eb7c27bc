import { untilKnown } from '../core/lifecycle/phoneFacts';
import { BackgroundFetchTaskIds, trackLocation } from '../core/location/LocationTrackingService';
import type { Ports } from '../core/ports';
import { attempt } from '../core/utils/attempt';
import { updateVizeZiduvLocation } from '../safety/timer/updateVizeZiduvLocation';

const checkGeofences = async (): Promise<void> => {
  const { GeoFenceService } = await import('../alerts/push/GeoFenceService');
  await GeoFenceService.backgroundListner();
};

/** All that the phone wakes the application for, by the names of the tasks. */
const work: Readonly<Record<string, () => Promise<void>>> = {
  periodicFetch: checkGeofences,
  [BackgroundFetchTaskIds.LocationTaskId]: trackLocation,
  [BackgroundFetchTaskIds.UpdateVizeZiduvLocationTaskId]: updateVizeZiduvLocation,
};

/**
 * Does what a task is for; one without a name of ours is the periodic fetch. A closed application does everything
 * at each wake-up, and a step that fails leaves the others to run.
 */
export const runBackgroundWork: Ports['runBackgroundWork'] = async (taskId, { isClosed = false } = {}) => {
  await untilKnown();
  if (!isClosed) return (work[taskId] ?? checkGeofences)();
  for (const step of Object.values(work)) await attempt('BACKGROUND TASK', step);
  return undefined;
};
