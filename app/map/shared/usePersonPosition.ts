import { useEffect, useRef, useState } from 'react';

import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import { doGetDeviceLocationWithCheckIn } from '../../core/location/doGetDeviceLocationWithCheckIn';
import { isLocationRefused } from '../../core/location/geoLocationReducer';
import { LocationService } from '../../core/location/LocationService';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import type { LngLat } from '../../core/utils/geodesy';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { mockCenterPosition } from './mapManager';

const isMockWeatherOn = async (): Promise<boolean> =>
  Boolean(await keyValueStorage.get(StorageKeys.IS_WEATHER_ON));

const readPosition = async (): Promise<LngLat | undefined> => {
  if (await isMockWeatherOn()) return [mockCenterPosition.longitude, mockCenterPosition.latitude];
  const result = await LocationService.getPosition();
  return result.success ? [result.data.coords.longitude, result.data.coords.latitude] : undefined;
};

const useIsAllowed = (): boolean =>
  useAppSelector(({ geoLocationReducer }) => geoLocationReducer.locationPermission === Constants.ALLOW);

/**
 * Refreshes the place from which events are measured: where the person has checked in, else where they are. That
 * needs their profile, and the map doesn't wait for it.
 */
export const useStoredPosition = (): void => {
  const dispatch = useAppDispatch();
  const isAllowed = useIsAllowed();
  const isKnown = useAppSelector((state) => Boolean(state.geoLocationReducer.position));
  const isStarted = useRef(false);
  const isBusy = useRef(false);
  useEffect(() => {
    if (isBusy.current || (isStarted.current && (isKnown || !isAllowed))) return;
    isStarted.current = isBusy.current = true;
    const refresh = async (): Promise<void> => {
      if (!(await isMockWeatherOn())) await dispatch(doGetDeviceLocationWithCheckIn());
    };
    void attempt('MAP: location', refresh).then(() => {
      isBusy.current = false;
    });
  }, [dispatch, isAllowed, isKnown]);
};

/** Where the person is, for the map around them. Read at the start, and again when they allow it. */
export const usePersonPosition = (): { isLoaded: boolean; position?: LngLat } => {
  const isAllowed = useIsAllowed();
  const isRefused = useAppSelector((state) => isLocationRefused(state.geoLocationReducer));
  const [position, setPosition] = useState<LngLat>();
  const [isLoaded, setIsLoaded] = useState(false);
  useStoredPosition();
  useEffect(() => {
    let isCurrent = true;
    const read = async (): Promise<void> => {
      const found = await readPosition().catch(() => undefined);
      if (!isCurrent) return;
      setPosition((former) => found ?? former);
      setIsLoaded(true);
    };
    void read();
    return () => {
      isCurrent = false;
    };
  }, [isAllowed]);
  return { isLoaded, position: isRefused ? undefined : position };
};
