import type { Asked, Device } from '../device';
import type { Host, Modules } from '../host';

/** What the libraries say of a permission. */
export const answerOf = ({ permissions }: Device, asked: Asked, more: object = {}) => {
  const permission = permissions[asked];
  return {
    status: permission === 'granted' ? 'granted' : 'denied',
    granted: permission === 'granted',
    canAskAgain: permission !== 'blocked',
    expires: 'never',
    ...more,
  };
};

const positionOf = ({ position }: Device) => ({
  coords: { ...position, altitude: 0, accuracy: 12, altitudeAccuracy: 1, heading: 0, speed: 0 },
  timestamp: Date.now(),
  mocked: false,
});

export const locationModules = ({ device, emitExpo }: Host): Modules => {
  const mayRead = (): boolean => device.permissions.location === 'granted';
  const inFront = () => answerOf(device, 'location', { android: { accuracy: mayRead() ? 'fine' : 'none' } });
  const always = () => answerOf(device, 'locationAlways');
  return {
    expo: {
      ExpoLocation: {
        getForegroundPermissionsAsync: () => Promise.resolve(inFront()),
        requestForegroundPermissionsAsync: () => device.ask('location').then(inFront),
        getBackgroundPermissionsAsync: () => Promise.resolve(always()),
        requestBackgroundPermissionsAsync: () => device.ask('locationAlways').then(always),
        hasServicesEnabledAsync: () => Promise.resolve(true),
        getLastKnownPositionAsync: () => Promise.resolve(mayRead() ? positionOf(device) : null),
        getCurrentPositionAsync: () => Promise.resolve(positionOf(device)),
        watchPositionImplAsync: (watchId: number) => {
          const tell = () =>
            emitExpo('ExpoLocation', 'Expo.locationChanged', { watchId, location: positionOf(device) });
          setImmediate(tell);
          return Promise.resolve();
        },
        removeWatchAsync: () => Promise.resolve(),
        startLocationUpdatesAsync: () => Promise.resolve(),
        stopLocationUpdatesAsync: () => Promise.resolve(),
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
