import { untilKnown } from '../core/lifecycle/phoneFacts';
import { BackgroundFetchTaskIds, trackLocation } from '../core/location/LocationTrackingService';
import type { Ports } from '../core/ports';
import { currentStore } from '../core/store/currentStore';
import { attempt } from '../core/utils/attempt';
import { networkTaskId } from '../platform/device/networkTask';
import { updateVizeZiduvLocation } from '../safety/timer/updateVizeZiduvLocation';

const checkGeofences = async (): Promise<void> => {
  const { GeoFenceService } = await import('../alerts/push/GeoFenceService');
  await GeoFenceService.backgroundListner();
};

const sendLeft = async (): Promise<void> => {
  const { sendLeftPhotos } = await import('../checkin/incidents/sendPhotos');
  await currentStore.dispatch(sendLeftPhotos());
};

/** All that the phone wakes the application for, by the names of the tasks. */
const work: Readonly<Record<string, () => Promise<void>>> = {
  periodicFetch: checkGeofences,
  [networkTaskId]: sendLeft,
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
