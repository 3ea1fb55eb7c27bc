import type { LocationObject } from 'expo-location';
import {
  Accuracy,
  getBackgroundPermissionsAsync,
  startLocationUpdatesAsync,
  stopLocationUpdatesAsync,
  watchPositionAsync,
} from 'expo-location';
import { defineTask } from 'expo-task-manager';
import { Platform } from 'react-native';

import type { Position, PositionWatchOptions } from './position.types';

const taskName = 'position-updates';
const accuracy = Platform.OS === 'ios' ? Accuracy.Highest : Accuracy.Balanced;

type Receive = (positions: LocationObject[]) => void;
type Stop = () => Promise<void> | void;

/** The system delivers through a task as long as the process lives; there is one for the application. */
const watchInBackground = async (intervalMs: number, receive: Receive): Promise<Stop> => {
  defineTask<{ locations?: LocationObject[] } | undefined>(taskName, ({ data }) => {
    if (data?.locations) receive(data.locations);
    return Promise.resolve();
  });
  await startLocationUpdatesAsync(taskName, {
    accuracy,
    timeInterval: intervalMs,
    mayShowUserSettingsDialog: false,
  });
  return () => stopLocationUpdatesAsync(taskName);
};

const watchInFront = async (intervalMs: number, receive: Receive): Promise<Stop> => {
  const subscription = await watchPositionAsync(
    { accuracy, timeInterval: intervalMs, mayShowUserSettingsDialog: false },
    (location) => receive([location]),
  );
  return () => subscription.remove();
};

const start = async ({ background, intervalMs }: PositionWatchOptions, receive: Receive): Promise<Stop> => {
  const mayRunBehind = background && (await getBackgroundPermissionsAsync()).granted;
  return mayRunBehind ? watchInBackground(intervalMs, receive) : watchInFront(intervalMs, receive);
};

export const watchPosition: Position['watch'] = (options, listener) => {
  let active = true;
  const receive: Receive = (locations) => {
    if (active) listener(locations.map(({ coords }) => coords));
  };
  // Without the permission there is nothing to report; the caller asks for it elsewhere.
  const started = start(options, receive).catch((): Stop => () => undefined);
  return () => {
    active = false;
    void started.then((stop) => stop()).catch(() => undefined);
  };
};
