import { deviceSettings } from '../../platform/device/deviceSettings';
import { permissions } from '../../platform/device/permissions';
import { position } from '../../platform/location/position';
import type { Coordinates, DevicePosition, PositionError } from '../../platform/location/position.types';
import { isIOS } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { StorageKeys } from '../config/StorageKeys';
import { storedFlag } from '../settings/readStoredJson';
import { Time } from '../utils/dayjs';

export type ReadResult<Data, Failure = PositionError> =
  { success: true; data: Data } | { success: false; error: Failure };

type PositionResult = ReadResult<DevicePosition, PositionError | typeof Constants.LOCATION_IS_OFF>;

export interface DevicePositionPermission {
  locationPermission: 'ALLOW' | 'DENY' | 'DISABLE' | null;
  position: Coordinates | null;
  /** When the phone was there. */
  takenAt?: number;
}

const errorCode = { timeout: 3, servicesOff: 5 } as const;
const freshMs = 2000;
const readOptions = { maximumAge: 36000, timeout: 5000 };

/** For so long a position counts as the present one when the phone finds no newer. */
const presentMs = 5 * Time.minute;

/** Also when the clock was set back meanwhile: a position from "the future" is no present one. */
export const isPresent = (takenAt: number | undefined, withinMs = presentMs): boolean =>
  takenAt !== undefined && Math.abs(Date.now() - takenAt) <= withinMs;

let offersToSwitchOn = true;
let saved: { value: DevicePosition; readAt: number } | undefined;

const success = (value: DevicePosition): PositionResult => {
  offersToSwitchOn = true;
  saved = { value, readAt: Date.now() };
  return { success: true, data: value };
};

/** A time-out leaves the last position in force, which keeps its time: nobody is sent to where the person was hours ago. */
const failure = (error: PositionError): PositionResult => {
  if (error.code === errorCode.timeout && saved && isPresent(saved.value.timestamp))
    return success(saved.value);
  // Asking again and again to switch the location on would pester the person.
  offersToSwitchOn = false;
  return { success: false, error: error.code === errorCode.servicesOff ? Constants.LOCATION_IS_OFF : error };
};

const readOrReuse = async (): Promise<PositionResult> => {
  if (saved && isPresent(saved.readAt, freshMs)) {
    offersToSwitchOn = true;
    return { success: true, data: saved.value };
  }
  const options = { ...readOptions, highAccuracy: true, showLocationDialog: offersToSwitchOn };
  // By the phone's own clock: the one of the receiver may differ from it.
  const read = position.current(options).then((found) => ({ ...found, timestamp: Date.now() }));
  return read.then(success, failure);
};

let reading: Promise<PositionResult> | undefined;

/** One read at a time, and all who ask meanwhile share it: nobody waits for the time-outs of others. */
const getPosition = (): Promise<PositionResult> => {
  reading ??= readOrReuse().finally(() => {
    reading = undefined;
  });
  return reading;
};

const getPositionBackground = (): Promise<ReadResult<Coordinates>> =>
  position.currentInBackground({ ...readOptions, highAccuracy: false }).then(
    (data) => ({ success: true, data }),
    (error: PositionError) => ({ success: false, error }),
  );

const checkLocationPermission = async (): Promise<boolean> => {
  if (!isIOS) return (await permissions.check('fineLocation')) === 'granted';
  if ((await permissions.check('locationWhenInUse')) === 'granted') return true;
  return (await permissions.check('locationAlways')) === 'granted';
};

/** Whether the phone's location services are switched on. */
const checkDeviceLocationPermission = async (): Promise<{
  success: boolean;
  data?: true | null;
  error?: unknown;
}> => {
  try {
    const isOn = await deviceSettings.locationServicesOn();
    return isOn ? { success: true, data: true } : { success: false, data: null };
  } catch (error) {
    return { success: false, error };
  }
};

const isRefusal = (error: PositionError | string): boolean =>
  typeof error !== 'string' && error.PERMISSION_DENIED === 1;

const getDevicePositionPermission = async (): Promise<DevicePositionPermission> => {
  const isOn = (await checkDeviceLocationPermission()).success;
  if (!isOn) return { locationPermission: Constants.DISABLE, position: null };
  const result = await getPosition();
  if (result.success) {
    const { coords, timestamp } = result.data;
    return { locationPermission: Constants.ALLOW, position: coords, takenAt: timestamp };
  }
  return { locationPermission: isRefusal(result.error) ? Constants.DENY : null, position: null };
};

/** The phone's position and the permission to read it. No read ever fails: it returns its failure. */
export const LocationService = {
  getPosition,
  getPositionBackground,
  checkGeoLocationOptIn: (): Promise<boolean> =>
    storedFlag.read(StorageKeys.SETTINGS.ALLOW_LOCATION_BASED_ALERTS),
  checkLocationPermission,
  checkDeviceLocationPermission,
  getDevicePositionPermission,
};
