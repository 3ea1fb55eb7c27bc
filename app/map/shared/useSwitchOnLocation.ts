import { useCallback, useEffect, useRef } from 'react';

import { Constants } from '../../core/config/Constants';
import { setLocationPermission } from '../../core/location/geoLocationReducer';
import { LocationService } from '../../core/location/LocationService';
import { onPressGoToSettings } from '../../core/location/onPressGoToSettings';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';

const pollMs = 2000;

/** Opens the settings, and looks until the person comes back with the location switched on. */
export const useSwitchOnLocation = (): (() => void) => {
  const dispatch = useAppDispatch();
  const poll = useRef<ReturnType<typeof setInterval>>(undefined);
  const stop = useCallback(() => clearInterval(poll.current), []);
  useEffect(() => stop, [stop]);
  const look = async (): Promise<void> => {
    const { locationPermission } = await LocationService.getDevicePositionPermission();
    if (locationPermission !== Constants.ALLOW) return;
    stop();
    dispatch(setLocationPermission(Constants.ALLOW));
  };
  return () => {
    stop();
    poll.current = setInterval(() => void attempt('MAP: permission', look), pollMs);
    void attempt('MAP: settings', onPressGoToSettings);
  };
};
