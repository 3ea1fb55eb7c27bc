import { deviceSettings } from '../../platform/device/deviceSettings';
import { permissions } from '../../platform/device/permissions';
import { position } from '../../platform/location/position';
import type { Coordinates, DevicePosition, PositionError } from '../../platform/location/position.types';
import { isIOS } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { StorageKeys } from '../config/StorageKeys';
import { followers } from '../lifecycle/followers';
import { storedFlag } from '../settings/readStoredJson';
import { currentStore } from '../store/currentStore';
import { Time } from '../utils/dayjs';
import { isRough, type PhonePosition, setLocationPermission, setPhonePosition } from './geoLocationReducer';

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
const watchOptions = { intervalMs: 5000 };

/** For so long a position counts as the current one when the phone finds no newer. */
const recentMs = 5 * Time.minute;

/** Also when the clock was set back meanwhile: a position from "the future" isn't recent. */
export const isRecent = (takenAt: number | undefined, withinMs = recentMs): boolean =>
  takenAt !== undefined && Math.abs(Date.now() - takenAt) <= withinMs;

const { getState } = currentStore;
const findPhone = (): PhonePosition | undefined => getState().geoLocationReducer.phone;

/** Where the phone stands for developers who work with made-up events. */
const mockCenterPosition = { longitude: -122.406417, latitude: 37.785834 } as const;

const findMadeUpPlace = (): Coordinates | undefined => {
  const { useMockData, isWeather } = getState().featuresReducer;
  return __DEV__ && useMockData && isWeather ? mockCenterPosition : undefined;
};

/** Writes down where the phone is, by its own clock: the one of the receiver may differ from it. */
const keepPosition = (found: Coordinates): DevicePosition => {
  const kept = { ...(findMadeUpPlace() ?? found), takenAt: Date.now() };
  currentStore.dispatch(setPhonePosition(kept));
  const { takenAt: timestamp, ...coords } = findPhone() ?? kept;
  return { coords, timestamp };
};

/** The phone reports by itself where it is. */
const hearPositions = (found: readonly Coordinates[]): void => found.slice(-1).forEach(keepPosition);

let offersToSwitchOn = true;
let readAt: number | undefined;

const success = (data: DevicePosition): PositionResult => {
  offersToSwitchOn = true;
  return { success: true, data };
};

const reuse = (): PositionResult | undefined => {
  const phone = findPhone();
  if (!phone) return undefined;
  const { takenAt: timestamp, ...coords } = phone;
  return success({ coords, timestamp });
};

const isRefusal = (error: PositionError | string): boolean =>
  typeof error !== 'string' && error.PERMISSION_DENIED === 1;

/** Writes down that the phone may not tell where it is. */
const keepRefusal = (error: PositionError): void => {
  const answer = isRefusal(error)
    ? Constants.DENY
    : error.code === errorCode.servicesOff && Constants.DISABLE;
  if (answer && answer !== getState().geoLocationReducer.locationPermission)
    currentStore.dispatch(setLocationPermission(answer));
};

/** A time-out leaves the last position in force, which keeps its time: nobody is sent to where the person was hours ago. */
const failure = (error: PositionError): PositionResult => {
  const last = error.code === errorCode.timeout && isRecent(findPhone()?.takenAt) && reuse();
  if (last) return last;
  keepRefusal(error);
  // Asking again and again to switch the location on would pester the person.
  offersToSwitchOn = false;
  return { success: false, error: error.code === errorCode.servicesOff ? Constants.LOCATION_IS_OFF : error };
};

const readOrReuse = async (): Promise<PositionResult> => {
  const fresh = isRecent(readAt, freshMs) && reuse();
  if (fresh) return fresh;
  const options = { ...readOptions, highAccuracy: true, showLocationDialog: offersToSwitchOn };
  const read = position.current(options).then(({ coords }) => keepPosition(coords));
  const result = await read.then(success, failure);
  readAt = result.success ? Date.now() : undefined;
  return result;
};

let reading: Promise<PositionResult> | undefined;

/** One read at a time, shared by all calls during it: nobody waits for the time-outs of others. */
const getPosition = (): Promise<PositionResult> => {
  reading ??= readOrReuse().finally(() => {
    reading = undefined;
  });
  return reading;
};

/** Between two looks for a position that is missing, rough or old. */
const searchPauseMs = 2000;
/** A phone that lies still reports nothing: it is asked from time to time whether it is still there. */
const checkPauseMs = 20_000;

/** Who needs to know where the phone is at the moment. */
const needs = new Set<object>();
let endFollowing: (() => void) | undefined;

const beginFollowing = (): (() => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stopWatching: (() => void) | undefined;
  const look = async (): Promise<void> => {
    const { success: isFound } = await getPosition();
    if (endFollowing !== end) return;
    // Before the permission there would be nothing to watch.
    if (isFound) stopWatching ??= position.watch(watchOptions, hearPositions);
    const phone = findPhone();
    const isGood = isFound && !!phone && !isRough(phone);
    timer = setTimeout(() => void look(), isGood ? checkPauseMs : searchPauseMs);
  };
  const end = (): void => {
    clearTimeout(timer);
    stopWatching?.();
    endFollowing = undefined;
  };
  endFollowing = end;
  void look();
  return end;
};

const endForAll = (): void => {
  needs.clear();
  endFollowing?.();
};

/** Keeps the record of the phone's position current until the returned function is called. */
const follow = (): (() => void) => {
  const need = {};
  needs.add(need);
  if (needs.size === 1) beginFollowing();
  followers.add(endForAll);
  return () => {
    if (needs.delete(need) && needs.size === 0) endFollowing?.();
  };
};

/** Satellites take their time in a pocket. */
const preciseOptions = { highAccuracy: true, timeout: 15_000 };

/** Where the phone is while nobody looks at it. The precise position costs more battery, and falls back to a rough one. */
const getPositionBackground = ({ isPrecise = false } = {}): Promise<ReadResult<Coordinates>> => {
  const read = () => position.currentInBackground({ ...readOptions, highAccuracy: false });
  return (isPrecise ? position.currentInBackground(preciseOptions).catch(read) : read()).then(
    (data) => ({ success: true, data: keepPosition(data).coords }),
    (error: PositionError) => {
      keepRefusal(error);
      return { success: false, error };
    },
  );
};

/** A rough location is enough: Android's question offers it beside the precise one. */
const checkLocationPermission = async (): Promise<boolean> => {
  if (!isIOS) return (await permissions.check('coarseLocation')) === 'granted';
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
  hearPositions,
  follow,
  getPositionBackground,
  checkGeoLocationOptIn: (): Promise<boolean> =>
    storedFlag.read(StorageKeys.SETTINGS.ALLOW_LOCATION_BASED_ALERTS),
  checkLocationPermission,
  checkDeviceLocationPermission,
  getDevicePositionPermission,
};
