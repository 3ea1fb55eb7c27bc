import { useEffect, useMemo } from 'react';

import { onSecondChance } from '../../core/known/onSecondChance';
import { useIsBehind } from '../../core/lifecycle/isBehind';
import {
  doGetDeviceLocationPermission,
  doGetDeviceLocationWithCheckIn,
} from '../../core/location/doGetDeviceLocationWithCheckIn';
import { isLocationRefused, isRough, losePhone } from '../../core/location/geoLocationReducer';
import { isRecent, LocationService } from '../../core/location/LocationService';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import type { LngLat } from '../../core/utils/geodesy';
import { useHasPassed } from '../../core/utils/useHasPassed';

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
const usePlaces = (): void => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const look = (locate: () => AppThunk<Promise<void>>) =>
      void attempt('MAP: place', () => dispatch(locate()));
    look(doGetDeviceLocationWithCheckIn);
    return onSecondChance(() => look(doGetDeviceLocationPermission));
  }, [dispatch]);
};

/**
 * Whether somebody has waited in vain for a position. After a flight, for instance: then what is near the last place is no
 * longer all that is near.
 */
const useIsLate = (isSearching: boolean): boolean => {
  const dispatch = useAppDispatch();
  const isResting = useIsBehind();
  const isLate = useHasPassed(patienceMs, isSearching && !isResting);
  useEffect(() => void (isLate && dispatch(losePhone())), [dispatch, isLate]);
  return isLate;
};

type PositionSearch = 'starting' | 'looking' | 'late' | 'refused' | 'found';

export interface PersonOnMap {
  position: LngLat;
  /** Metres: they are somewhere within. Without it they are at the position. */
  radius?: number;
}

/** Where the person is, and how the search for it goes. */
export const usePersonPosition = (): { search: PositionSearch; person?: PersonOnMap } => {
  const person = usePhone();
  const isSettled = useHasPassed(settleMs);
  const isRefused = useAppSelector((state) => isLocationRefused(state.geoLocationReducer));
  const isLate = useIsLate(!person && !isRefused);
  usePlaces();
  if (isRefused) return { search: 'refused' };
  if (person) return { search: 'found', person };
  if (isLate) return { search: 'late' };
  return { search: isSettled ? 'looking' : 'starting' };
};
