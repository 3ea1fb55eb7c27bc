/*
 * Answers questions about place and permissions from the state of `device`. Asking for the current
 * place, watching it and starting updates for a task all go through `find`, which delivers one
 * location as soon as the application may hear of it. Permission requests wait for `device.ask`
 * and then read the outcome from the device.
 */
import type { Host } from '../run/createHost';
import type { Modules } from '../run/modules.types';
import { answerOf } from './permissions';
import { runTask } from './tasks';

interface UpdateOptions {
  foregroundService?: object;
}

export const locationModules = (host: Host): Modules => {
  const { device, emitExpo } = host;
  const inFront = () => answerOf(device, 'location', { accuracy: 'fine' });
  const always = () => answerOf(device, 'locationAlways');
  // Undefined as long as the device has no position; `find` then waits, while
  // `getLastKnownPositionAsync` answers null.
  const read = () =>
    device.position && {
      coords: { ...device.position, altitude: 0, accuracy: 12, altitudeAccuracy: 1, heading: 0, speed: 0 },
      timestamp: Date.now(),
      mocked: false,
    };
  /** An application that is behind hears nothing of it, unless a service keeps it. */
  const find = (tell: (location: object) => void): void => {
    // The check is repeated at each 'position' event. One that comes while the application is
    // behind without a service only leads to another wait. `setImmediate` lets the calling method
    // return before the location arrives.
    const isHeard = device.state === 'active' || device.foregroundService !== undefined;
    const location = isHeard ? read() : undefined;
    if (location) setImmediate(tell, location);
    else device.changes.once('position', () => find(tell));
  };
  return {
    expo: {
      ExpoLocation: {
        getForegroundPermissionsAsync: () => Promise.resolve(inFront()),
        requestForegroundPermissionsAsync: () => device.ask('location').then(inFront),
        getBackgroundPermissionsAsync: () => Promise.resolve(always()),
        requestBackgroundPermissionsAsync: () => device.ask('locationAlways').then(always),
        hasServicesEnabledAsync: () => Promise.resolve(true),
        getLastKnownPositionAsync: () => Promise.resolve(read() ?? null),
        getCurrentPositionAsync: () => new Promise(find),
        watchPositionImplAsync: (watchId: number) => {
          find((location) => emitExpo('ExpoLocation', 'Expo.locationChanged', { watchId, location }));
          return Promise.resolve();
        },
        removeWatchAsync: () => Promise.resolve(),
        startLocationUpdatesAsync: (task: string, { foregroundService }: UpdateOptions) => {
          // This must come before `find`, which looks at the service at once: an application that
          // is behind would otherwise miss the present position and wait for the next event.
          if (foregroundService) device.foregroundService = task;
          find((location) => runTask(host, task, { locations: [location] }));
          return Promise.resolve();
        },
        stopLocationUpdatesAsync: (task: string) => {
          // Only the task that holds the service gives it up, so stopping another one doesn't
          // silence it.
          if (device.foregroundService === task) device.foregroundService = undefined;
          return Promise.resolve();
        },
        hasStartedLocationUpdatesAsync: () => Promise.resolve(false),
      },
      ExponentImagePicker: {
        getCameraPermissionsAsync: () => Promise.resolve(answerOf(device, 'camera')),
        requestCameraPermissionsAsync: () => device.ask('camera').then(() => answerOf(device, 'camera')),
        getPendingResultAsync: () => Promise.resolve(null),
      },
    },
  };
};
