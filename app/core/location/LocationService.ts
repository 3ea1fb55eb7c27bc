import { deviceSettings } from '../../platform/device/deviceSettings';
import { permissions } from '../../platform/device/permissions';
import { position } from '../../platform/location/position';
import type { Coordinates, DevicePosition, PositionError } from '../../platform/location/position.types';
import { isIOS } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { StorageKeys } from '../config/StorageKeys';
import { storedFlag } from '../settings/readStoredJson';
import { createLock } from '../utils/createLock';

export type ReadResult<Data, Failure = PositionError> =
  { success: true; data: Data } | { success: false; error: Failure };

type PositionResult = ReadResult<DevicePosition, PositionError | typeof Constants.LOCATION_IS_OFF>;

export interface DevicePositionPermission {
  locationPermission: 'ALLOW' | 'DENY' | 'DISABLE' | null;
  position: Coordinates | null;
}

const errorCode = { timeout: 3, servicesOff: 5 } as const;
const freshMs = 2000;
const readOptions = { maximumAge: 36000, timeout: 5000 };

const lock = createLock();
let offersToSwitchOn = true;
let saved: { value: DevicePosition; at: number } | undefined;

const success = (value: DevicePosition): PositionResult => {
  offersToSwitchOn = true;
  saved = { value, at: Date.now() };
  return { success: true, data: value };
};

const failure = (error: PositionError): PositionResult => {
  if (error.code === errorCode.timeout && saved) return success(saved.value);
  // Asking again and again to switch the location on would pester the person.
  offersToSwitchOn = false;
  return { success: false, error: error.code === errorCode.servicesOff ? Constants.LOCATION_IS_OFF : error };
};

/** Also when the clock was set back meanwhile: a position from "the future" is no fresh one. */
const freshPosition = (): DevicePosition | undefined =>
  saved && Math.abs(Date.now() - saved.at) <= freshMs ? saved.value : undefined;

const readOrReuse = async (): Promise<PositionResult> => {
  const fresh = freshPosition();
  if (fresh) {
    offersToSwitchOn = true;
    return { success: true, data: fresh };
  }
  const options = { ...readOptions, highAccuracy: true, showLocationDialog: offersToSwitchOn };
  return position.current(options).then(success, failure);
};

/** One reader at a time: a burst of readers costs one read of the phone's position. */
const getPosition = async (): Promise<PositionResult> => {
  const release = await lock.acquire();
  try {
    return await readOrReuse();
  } finally {
    release();
  }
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
  if (result.success) return { locationPermission: Constants.ALLOW, position: result.data.coords };
  return { locationPermission: isRefusal(result.error) ? Constants.DENY : null, position: null };
};

/** The phone's position and the permission to read it. No read ever fails: it answers its failure. */
export const LocationService = {
  getPosition,
  getPositionBackground,
  checkGeoLocationOptIn: (): Promise<boolean> =>
    storedFlag.read(StorageKeys.SETTINGS.ALLOW_LOCATION_BASED_ALERTS),
  checkLocationPermission,
  checkDeviceLocationPermission,
  getDevicePositionPermission,
};
