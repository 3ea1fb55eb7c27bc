import { untilPhoneIsRead } from '../core/lifecycle/phoneFacts';
import { BackgroundFetchTaskIds, repeatTask, trackLocation } from '../core/location/LocationTrackingService';
import type { Ports } from '../core/ports';
import { sendLeft } from '../core/sent/resumeSent';
import { currentStore } from '../core/store/currentStore';
import { attempt } from '../core/utils/attempt';
import { applicationState } from '../platform/device/applicationState';
import { networkTaskId } from '../platform/device/networkTask';
import { updateVizeZiduvLocation } from '../safety/timer/updateVizeZiduvLocation';

const checkGeofences = async (): Promise<void> => {
  const { GeoFenceService } = await import('../alerts/push/GeoFenceService');
  await GeoFenceService.backgroundListner();
};

/** All that the phone wakes the application for, by the names of the tasks. */
const work: Readonly<Record<string, () => Promise<void>>> = {
  [BackgroundFetchTaskIds.UpdateVizeZiduvLocationTaskId]: updateVizeZiduvLocation,
  periodicFetch: checkGeofences,
  [BackgroundFetchTaskIds.LocationTaskId]: trackLocation,
  [networkTaskId]: () => currentStore.dispatch(sendLeft()),
};

/**
 * Does what a task is for; one without a name of ours is the periodic fetch. Unless the person looks at the application,
 * each wake-up does everything, since others may come late or find no network. No step waits for another: a phone at rest gives
 * an application a network for some seconds, and ends its run after half a minute.
 */
export const runBackgroundWork: Ports['runBackgroundWork'] = async (taskId) => {
  await untilPhoneIsRead();
  // Before the work itself: the phone may end this run at any moment.
  await attempt('BACKGROUND TASK', () => repeatTask(taskId));
  if (applicationState.current() === 'active') return (work[taskId] ?? checkGeofences)();
  await Promise.all(Object.values(work).map((step) => attempt('BACKGROUND TASK', step)));
  return undefined;
};
