import type { LocationObject } from 'expo-location';
import {
  Accuracy,
  hasStartedLocationUpdatesAsync,
  startLocationUpdatesAsync,
  stopLocationUpdatesAsync,
} from 'expo-location';
import { defineTask } from 'expo-task-manager';

import type { StayAwake } from './stayAwake.types';

const taskName = 'stay-awake';
/** Timers run for as long as the task does. Each one has to end before the next begins, or the system gives up on all. */
const awakeMs = 8000;

export const stayAwake: StayAwake = {
  start: async ({ title, body, intervalMs }, onPositions) => {
    defineTask<{ locations?: LocationObject[] } | undefined>(taskName, async ({ data }) => {
      onPositions((data?.locations ?? []).map(({ coords }) => coords));
      await new Promise((resolve) => setTimeout(resolve, awakeMs));
    });
    await startLocationUpdatesAsync(taskName, {
      accuracy: Accuracy.Highest,
      timeInterval: intervalMs,
      // A phone that lies still reports, too.
      distanceInterval: 0,
      mayShowUserSettingsDialog: false,
      // Whoever swipes the application away takes the notification with it.
      foregroundService: { notificationTitle: title, notificationBody: body, killServiceOnDestroy: true },
    });
  },
  stop: async () => {
    if (await hasStartedLocationUpdatesAsync(taskName)) await stopLocationUpdatesAsync(taskName);
  },
};
