import { getCheckInAddress } from '../places/CheckInApiService';
import type { AppThunk } from '../store/types';
import { getLocationPermission } from './geoLocationReducer';
import { locateCheckIn } from './locateCheckIn';
import { LocationService } from './LocationService';

/** Finds out where the phone is. */
export const doGetDeviceLocationPermission = (): AppThunk<Promise<void>> => async (dispatch) => {
  await LocationService.getDevicePositionPermission();
  dispatch(getLocationPermission({ isLoading: false }));
};

/** Finds out where the phone is, and where the person has checked in. Neither waits for the other. */
export const doGetDeviceLocationWithCheckIn = (): AppThunk<Promise<void>> => async (dispatch) => {
  const locating = dispatch(doGetDeviceLocationPermission());
  const address = await getCheckInAddress();
  if (address !== undefined) await dispatch(locateCheckIn(address));
  await locating;
};
