import type { LocationObject } from 'expo-location';
import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  hasServicesEnabledAsync,
} from 'expo-location';

import type { DevicePosition, Position, PositionError, PositionOptions } from './position.types';
import { watchPosition } from './positionWatch';

const refused: PositionError = { code: 1, message: 'Location permission not granted', PERMISSION_DENIED: 1 };
const noPosition: PositionError = { code: 2, message: 'No position available' };
const timedOut: PositionError = { code: 3, message: 'Location request timed out' };
const servicesOff: PositionError = { code: 5, message: 'Location settings are not satisfied' };

const fail = (error: PositionError): Promise<never> => Promise.reject(error);

const read = async (options: PositionOptions): Promise<LocationObject> => {
  const { maximumAge = 0, highAccuracy = false, showLocationDialog = true } = options;
  const remembered = maximumAge > 0 ? await getLastKnownPositionAsync({ maxAge: maximumAge }) : null;
  if (remembered) return remembered;
  const accuracy = highAccuracy ? Accuracy.Highest : Accuracy.Balanced;
  return getCurrentPositionAsync({ accuracy, mayShowUserSettingsDialog: showLocationDialog });
};

const inTime = async <T>(work: Promise<T>, limit: number | undefined): Promise<T> => {
  if (limit === undefined) return work;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const expiry = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(timedOut), limit);
  });
  return Promise.race([work, expiry]).finally(() => clearTimeout(timer));
};

/** The services come first: the person may still be thinking about the question to switch them on. */
const explain = async (error: unknown): Promise<never> => {
  if (!(await hasServicesEnabledAsync())) return fail(servicesOff);
  return fail(error === timedOut ? timedOut : noPosition);
};

const current = async (options: PositionOptions = {}): Promise<DevicePosition> => {
  if (!(await getForegroundPermissionsAsync()).granted) return fail(refused);
  const mayAsk = options.showLocationDialog ?? true;
  if (!mayAsk && !(await hasServicesEnabledAsync())) return fail(servicesOff);
  return inTime(read(options), options.timeout).catch(explain);
};

export const position: Position = {
  current,
  currentInBackground: async (options) => (await current({ ...options, showLocationDialog: false })).coords,
  watch: watchPosition,
};
