import { readSettings } from '../browser/phoneSettings';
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

const isAllowed = async (): Promise<boolean> => (await permissions.check('fineLocation')) === 'granted';

const current: Position['current'] = async (options = {}) => {
  if (!(await isAllowed())) return Promise.reject(refused);
  if (!readSettings().locationServicesOn) return Promise.reject(servicesOff);
  const { highAccuracy: enableHighAccuracy, maximumAge, timeout } = options;
  return new Promise<DevicePosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      (found) => resolve({ coords: toCoordinates(found), timestamp: found.timestamp }),
      (error) => reject(toError(error)),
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
