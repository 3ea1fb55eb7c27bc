import type { Coordinates } from '../../platform/location/position.types';
import { geoManager, getUserProfile } from '../places/CheckInApiService';
import { getFullAddress } from '../places/getFullAddress';
import type { AppThunk } from '../store/types';
import { getLocationPermission } from './geoLocationReducer';
import { LocationService } from './LocationService';

/** Where the person has checked in; null when they haven't, nothing when nobody can tell. */
const findCheckIn = async (): Promise<Coordinates | null | undefined> => {
  const profile = await getUserProfile();
  if (!profile) return undefined;
  const address = profile.addresses?.find(({ isCheckInAddress }) => isCheckInAddress);
  if (!address) return null;
  const place = await geoManager.geocodeAddress(getFullAddress(address));
  return place ? { latitude: place.lat, longitude: place.lng } : null;
};

/** Finds out where the phone is. */
export const doGetDeviceLocationPermission = (): AppThunk<Promise<void>> => async (dispatch) => {
  await LocationService.getDevicePositionPermission();
  dispatch(getLocationPermission({ isLoading: false }));
};

/** Finds out where the phone is, and where the person has checked in. Neither waits for the other. */
export const doGetDeviceLocationWithCheckIn = (): AppThunk<Promise<void>> => async (dispatch) => {
  const locating = dispatch(doGetDeviceLocationPermission());
  const checkedIn = await findCheckIn().catch(() => undefined);
  if (checkedIn !== undefined) dispatch(getLocationPermission({ checkedIn: checkedIn ?? undefined }));
  await locating;
};
