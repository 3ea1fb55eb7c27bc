import { useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';

import { useIsOffline } from '../../components/screen/OfflineBanner';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import {
  doGetDeviceLocationPermission,
  doGetDeviceLocationWithCheckIn,
} from '../../core/location/doGetDeviceLocationWithCheckIn';
import { isLocationRefused, isRough, losePhone } from '../../core/location/geoLocationReducer';
import { isRecent, LocationService } from '../../core/location/LocationService';
import type { RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { Time } from '../../core/utils/dayjs';
import type { LngLat } from '../../core/utils/geodesy';
import { applicationState } from '../../platform/device/applicationState';
import { loadEvents, refreshEvents } from './loadEvents';

/** Counts how often the person, or the network, has come back: they may be elsewhere by then, and so may the events. */
const useReturns = (): number => {
  const [returns, setReturns] = useState(0);
  const isOffline = useIsOffline();
  const wasOffline = useRef(isOffline);
  useEffect(() => {
    const count = () => setReturns((number) => number + 1);
    if (wasOffline.current && !isOffline) count();
    wasOffline.current = isOffline;
    appStateManager.addAppStateListener(count);
    return () => appStateManager.removeAppStateListener(count);
  }, [isOffline]);
  return returns;
};

/** A position mostly comes at once: before this nobody is shown another place. */
const settleMs = 1500;
/** After it the person is told that their position isn't found. The search goes on. */
const patienceMs = 10_000;

/** Where the phone is, wherever it goes. One that was found hours ago counts for nothing. */
const usePhone = (): PersonOnMap | undefined => {
  useEffect(() => LocationService.follow(), []);
  const phone = useAppSelector(({ geoLocationReducer }) =>
    isRecent(geoLocationReducer.phone?.takenAt) ? geoLocationReducer.phone : undefined,
  );
  const { longitude, latitude } = phone ?? {};
  const radius = phone && isRough(phone) ? Number(phone.accuracy) : undefined;
  return useMemo(
    () =>
      longitude === undefined || latitude === undefined
        ? undefined
        : { position: [longitude, latitude], radius },
    [longitude, latitude, radius],
  );
};

/** The check-in may have ended elsewhere, or begun: who returns is told of it anyway. The map doesn't wait for it. */
const usePlaces = (returns: number): void => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const locate = returns > 0 ? doGetDeviceLocationPermission : doGetDeviceLocationWithCheckIn;
    void attempt('MAP: place', () => dispatch(locate()));
  }, [dispatch, returns]);
};

const useHasPassed = (ms: number): boolean => {
  const [hasPassed, setHasPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasPassed(true), ms);
    return () => clearTimeout(timer);
  }, [ms]);
  return hasPassed;
};

const isBehind = (): boolean => applicationState.current() === 'background';

/**
 * Whether somebody has waited in vain for a position. After a flight, for instance: then what is near the last place is no
 * longer all that is near.
 */
const useIsLate = (isSearching: boolean): boolean => {
  const dispatch = useAppDispatch();
  const isResting = useSyncExternalStore(applicationState.subscribe, isBehind);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (!isSearching || isResting) return undefined;
    const timer = setTimeout(() => {
      setIsLate(true);
      dispatch(losePhone());
    }, patienceMs);
    return () => {
      clearTimeout(timer);
      setIsLate(false);
    };
  }, [dispatch, isSearching, isResting]);
  return isLate;
};

/** A tenth of a degree is some ten kilometres. */
const describePlaces = ({ geoLocationReducer: { places } }: RootState): string =>
  places.map(({ latitude, longitude }) => `${latitude.toFixed(1)} ${longitude.toFixed(1)}`).join();

/** So often the events are looked at while somebody watches them. They are loaded anew when they are a minute old. */
const refreshPauseMs = 30 * Time.second;

/** Not every feed has a connection that tells of changes: nobody should go on reading what the warning was at first. */
const useCurrentEvents = (): void => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const refresh = () => {
      // While nobody looks, a message that wakes the application wakes its timers, too.
      if (!isBehind()) void attempt('EVENTS: refresh', () => dispatch(refreshEvents()));
    };
    refresh();
    const refreshing = setInterval(refresh, refreshPauseMs);
    return () => clearInterval(refreshing);
  }, [dispatch]);
};

/**
 * Events that were chosen without a position, or for the place where the person was before, are chosen anew. After
 * hours in the background, the map shows what holds now.
 */
const useEventsNearby = (returns: number): void => {
  const dispatch = useAppDispatch();
  const place = useAppSelector(describePlaces);
  const areFromEverywhere = useAppSelector((state) => state.eventFeedReducer.areFromEverywhere);
  const isLost = useAppSelector((state) => state.geoLocationReducer.isLost === true);
  const former = useRef({ place, returns, isLost });
  useEffect(() => {
    const { place: formerPlace, returns: formerReturns, isLost: wasLost } = former.current;
    // For a while nobody may know the place: then it is compared with the last one.
    former.current = { place: place || formerPlace, returns, isLost };
    const hasMoved = place !== '' && formerPlace !== '' && place !== formerPlace;
    const isElsewhere = hasMoved || isLost !== wasLost || (areFromEverywhere && place !== '');
    if (isElsewhere) void attempt('EVENTS: nearby', () => dispatch(loadEvents()));
    else if (returns !== formerReturns) void attempt('EVENTS: return', () => dispatch(refreshEvents()));
  }, [dispatch, areFromEverywhere, isLost, place, returns]);
};

type PositionSearch = 'starting' | 'looking' | 'late' | 'refused' | 'found';

export interface PersonOnMap {
  position: LngLat;
  /** Metres: they are somewhere within. Without it they are at the position. */
  radius?: number;
}

/** Where the person is, for the map and the events around them, and how the search for it goes. */
export const usePersonPosition = (): { search: PositionSearch; person?: PersonOnMap } => {
  const returns = useReturns();
  const person = usePhone();
  const isSettled = useHasPassed(settleMs);
  const isRefused = useAppSelector((state) => isLocationRefused(state.geoLocationReducer));
  const isLate = useIsLate(!person && !isRefused);
  usePlaces(returns);
  useCurrentEvents();
  useEventsNearby(returns);
  if (isRefused) return { search: 'refused' };
  if (person) return { search: 'found', person };
  if (isLate) return { search: 'late' };
  return { search: isSettled ? 'looking' : 'starting' };
};
