import { useEffect, useRef, useState } from 'react';

import { StorageKeys } from '../../core/config/StorageKeys';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import {
  doGetDeviceLocationPermission,
  doGetDeviceLocationWithCheckIn,
} from '../../core/location/doGetDeviceLocationWithCheckIn';
import { isLocationRefused } from '../../core/location/geoLocationReducer';
import { LocationService } from '../../core/location/LocationService';
import type { AppThunk, RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import type { LngLat } from '../../core/utils/geodesy';
import { withTimeout } from '../../core/utils/withTimeout';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { loadEvents } from './loadEvents';
import { mockCenterPosition } from './mapManager';

const isMockWeatherOn = async (): Promise<boolean> =>
  Boolean(await keyValueStorage.get(StorageKeys.IS_WEATHER_ON));

const readPosition = async (): Promise<LngLat | undefined> => {
  if (await isMockWeatherOn()) return [mockCenterPosition.longitude, mockCenterPosition.latitude];
  const result = await LocationService.getPosition();
  return result.success ? [result.data.coords.longitude, result.data.coords.latitude] : undefined;
};

const useIsRefused = (): boolean => useAppSelector((state) => isLocationRefused(state.geoLocationReducer));

/** Counts how often the person has come back to the application: they may be elsewhere by then. */
const useReturns = (): number => {
  const [returns, setReturns] = useState(0);
  useEffect(() => {
    const count = () => setReturns((number) => number + 1);
    appStateManager.addAppStateListener(count);
    return () => appStateManager.removeAppStateListener(count);
  }, []);
  return returns;
};

const pauseMs = 2000;
/** A position mostly comes at once: before this nobody is shown another place. */
const settleMs = 1500;
/** After it the person is told that their position isn't found. The search goes on. */
const patienceMs = 10_000;
/** So long the events nearby wait for a profile that may name another place. */
const profilePatienceMs = 3000;

/**
 * Where the profile tells nothing, the person is where their phone is, unless they are known to have checked in elsewhere.
 */
const completePlace = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { geoLocationReducer, checkInReducer } = getState();
  if (geoLocationReducer.position || (await isMockWeatherOn())) return;
  const isCheckedIn = checkInReducer.address?.isCheckInAddress === true;
  await dispatch(isCheckedIn ? doGetDeviceLocationWithCheckIn() : doGetDeviceLocationPermission());
};

const refreshPlace = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!(await isMockWeatherOn())) await dispatch(doGetDeviceLocationWithCheckIn());
};

/**
 * Where the phone is. A receiver that starts cold takes its time: it is asked until it knows. With it comes the place
 * from which events are measured: where the person has checked in, else where they are. That needs their profile, and
 * the map doesn't wait for it.
 */
const usePhonePosition = (returns: number) => {
  const dispatch = useAppDispatch();
  const isRefused = useIsRefused();
  const [position, setPosition] = useState<LngLat>();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isCurrent = true;
    const refreshing = attempt('MAP: place', () => dispatch(refreshPlace()));
    const complete = async () => {
      if (isCurrent) await attempt('MAP: place', () => dispatch(completePlace()));
    };
    const look = async (): Promise<void> => {
      const found = await readPosition().catch(() => undefined);
      if (!isCurrent) return;
      if (!found) {
        timer = setTimeout(() => void look(), pauseMs);
        return;
      }
      setPosition((former) => (String(former) === String(found) ? former : found));
      await withTimeout(refreshing, profilePatienceMs).catch(complete);
      await refreshing;
      await complete();
    };
    if (!isRefused) void look();
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [dispatch, isRefused, returns]);
  return position;
};

const useHasPassed = (ms: number): boolean => {
  const [hasPassed, setHasPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasPassed(true), ms);
    return () => clearTimeout(timer);
  }, [ms]);
  return hasPassed;
};

/** A tenth of a degree is some ten kilometres. */
const describePlace = ({ geoLocationReducer: { position } }: RootState): string =>
  position ? `${position.latitude.toFixed(1)} ${position.longitude.toFixed(1)}` : '';

/**
 * Events that were chosen without a position, or for the place where the person was before, are chosen anew. Whoever comes
 * back after hours sees what holds now.
 */
const useEventsNearby = (returns: number): void => {
  const dispatch = useAppDispatch();
  const place = useAppSelector(describePlace);
  const areFromEverywhere = useAppSelector((state) => state.eventFeedReducer.areFromEverywhere);
  const former = useRef({ place, returns });
  useEffect(() => {
    const { place: formerPlace, returns: formerReturns } = former.current;
    // For a while nobody may know the place: then it is compared with the last one.
    former.current = { place: place || formerPlace, returns };
    const hasMoved = place !== '' && formerPlace !== '' && place !== formerPlace;
    const isDue = hasMoved || returns !== formerReturns || (areFromEverywhere && place !== '');
    if (isDue) void attempt('EVENTS: nearby', () => dispatch(loadEvents()));
  }, [dispatch, areFromEverywhere, place, returns]);
};

type PositionSearch = 'starting' | 'looking' | 'late' | 'refused' | 'found';

/** Where the person is, for the map and the events around them, and how the search for it goes. */
export const usePersonPosition = (): { search: PositionSearch; position?: LngLat } => {
  const returns = useReturns();
  const position = usePhonePosition(returns);
  const isSettled = useHasPassed(settleMs);
  const isLate = useHasPassed(patienceMs);
  const isRefused = useIsRefused();
  useEventsNearby(returns);
  if (isRefused) return { search: 'refused' };
  if (position) return { search: 'found', position };
  if (isLate) return { search: 'late' };
  return { search: isSettled ? 'looking' : 'starting' };
};
