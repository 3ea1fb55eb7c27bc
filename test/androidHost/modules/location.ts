import type { Host } from '../run/createHost';
import type { Modules } from '../run/modules.types';
import { answerOf } from './permissions';
import { runTask } from './tasks';

interface UpdateOptions {
  foregroundService?: object;
}

export const locationModules = (host: Host): Modules => {
  const { device, emitExpo } = host;
  const mayRead = (): boolean => device.allowed.has('location');
  const inFront = () => answerOf(device, 'location', { accuracy: mayRead() ? 'fine' : 'none' });
  const always = () => answerOf(device, 'locationAlways');
  const read = () =>
    mayRead() && device.position
      ? {
          coords: {
            ...device.position,
            altitude: 0,
            accuracy: 12,
            altitudeAccuracy: 1,
            heading: 0,
            speed: 0,
          },
          timestamp: Date.now(),
          mocked: false,
        }
      : null;
  return {
    expo: {
      ExpoLocation: {
        getForegroundPermissionsAsync: () => Promise.resolve(inFront()),
        requestForegroundPermissionsAsync: () => device.ask('location').then(inFront),
        getBackgroundPermissionsAsync: () => Promise.resolve(always()),
        requestBackgroundPermissionsAsync: () => device.ask('locationAlways').then(always),
        hasServicesEnabledAsync: () => Promise.resolve(true),
        getLastKnownPositionAsync: () => Promise.resolve(read()),
        getCurrentPositionAsync: () => {
          const location = read();
          return location ? Promise.resolve(location) : new Promise(() => undefined);
        },
        watchPositionImplAsync: (watchId: number) => {
          const location = read();
          if (location)
            setImmediate(() => emitExpo('ExpoLocation', 'Expo.locationChanged', { watchId, location }));
          return Promise.resolve();
        },
        removeWatchAsync: () => Promise.resolve(),
        startLocationUpdatesAsync: (task: string, { foregroundService }: UpdateOptions) => {
          const location = read();
          if (foregroundService) device.foregroundService = task;
          if (location) setImmediate(runTask, host, task, { locations: [location] });
          return Promise.resolve();
        },
        stopLocationUpdatesAsync: (task: string) => {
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
