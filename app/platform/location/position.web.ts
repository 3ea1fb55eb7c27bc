import { recordEvent } from '../browser/phoneEvents';
import { readSettings } from '../browser/phoneSettings';
import { buildSettings } from '../device/buildSettings.web';
import { permissions } from '../device/permissions.web';
import type { Coordinates, DevicePosition, Position, PositionError } from './position.types';

const refused: PositionError = { code: 1, message: 'Location permission not granted', PERMISSION_DENIED: 1 };
const servicesOff: PositionError = { code: 5, message: 'Location settings are not satisfied' };

const toCoordinates = ({ coords }: GeolocationPosition): Coordinates => {
  const { latitude, longitude, accuracy, altitude, heading, speed } = coords;
  return { latitude, longitude, accuracy, altitude, heading, speed };
};

const toError = ({ code, message }: GeolocationPositionError): PositionError =>
  code === refused.code ? refused : { code, message };

/** The browser has no way to know; one that is only slow runs into its time limit instead. */
const unavailable = 2;
const london = { latitude: 51.5074, longitude: -0.1278, accuracy: 50 };
let hasPosition = false;
let hasToldPlace = false;

/**
 * Many a desktop knows no position. The simulated phone then stands in London, and says so beside itself. Never towards
 * a real deployment, where somebody could be looked for there. In a browser that a test steers, the test decides.
 */
const standInLondon = (): DevicePosition | undefined => {
  if (hasPosition || buildSettings.deployment || navigator.webdriver) return undefined;
  if (!hasToldPlace) recordEvent('place', 'London: this browser knows no position');
  hasToldPlace = true;
  return { coords: london, timestamp: Date.now() };
};

const isAllowed = async (): Promise<boolean> => (await permissions.check('fineLocation')) === 'granted';

const current: Position['current'] = async (options = {}) => {
  if (!(await isAllowed())) return Promise.reject(refused);
  if (!readSettings().locationServicesOn) return Promise.reject(servicesOff);
  const { highAccuracy: enableHighAccuracy, maximumAge, timeout } = options;
  return new Promise<DevicePosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      (found) => {
        hasPosition = true;
        resolve({ coords: toCoordinates(found), timestamp: found.timestamp });
      },
      (error) => {
        const place = error.code === unavailable ? standInLondon() : undefined;
        if (place) resolve(place);
        else reject(toError(error));
      },
      { enableHighAccuracy, maximumAge, timeout },
    );
  });
};

const watch: Position['watch'] = (_options, listener) => {
  let id: number | undefined;
  let active = true;
  void isAllowed().then((allowed) => {
    if (allowed && active)
      id = navigator.geolocation.watchPosition((found) => listener([toCoordinates(found)]));
  });
  return () => {
    active = false;
    if (id !== undefined) navigator.geolocation.clearWatch(id);
  };
};

export const position: Position = {
  current,
  currentInBackground: async (options) => (await current(options)).coords,
  watch,
};
