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

const inTime = async <T>(work: Promise<T>, limit: number | undefined): Promise<T> => {
  if (limit === undefined) return work;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const expiry = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(timedOut), limit);
  });
  return Promise.race([work, expiry]).finally(() => clearTimeout(timer));
};

/** The system looks at the time alone: a position from "the future" is one of a phone whose clock is slow. */
const findRemembered = async (maxAge: number): Promise<LocationObject | null> => {
  const remembered = maxAge > 0 ? await getLastKnownPositionAsync({ maxAge }) : null;
  return remembered && Date.now() - remembered.timestamp >= -maxAge ? remembered : null;
};

/** Metres. With a worse one the satellites are asked, when somebody wants to know exactly. */
const exactFrom = 50;

const read = async (options: PositionOptions): Promise<LocationObject> => {
  const { maximumAge = 0, highAccuracy = false, showLocationDialog = true, timeout } = options;
  const remembered = await findRemembered(maximumAge);
  const isExact = Number(remembered?.coords.accuracy) <= exactFrom;
  if (remembered && (isExact || !highAccuracy)) return remembered;
  const reading = getCurrentPositionAsync({
    accuracy: highAccuracy ? Accuracy.Highest : Accuracy.Balanced,
    // The system would also ask when only Wi-Fi and masts are left out, again and again. Satellites do without.
    mayShowUserSettingsDialog: showLocationDialog && !(await hasServicesEnabledAsync()),
  });
  return inTime(reading, timeout).catch((error: unknown) => remembered ?? Promise.reject(error));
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
  return read(options).catch(explain);
};

export const position: Position = {
  current,
  currentInBackground: async (options) => (await current({ ...options, showLocationDialog: false })).coords,
  watch: watchPosition,
};
