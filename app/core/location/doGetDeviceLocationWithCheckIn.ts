import { geoManager, getUserProfile } from '../places/CheckInApiService';
import { getFullAddress, type PostalAddress } from '../places/getFullAddress';
import type { AppThunk } from '../store/types';
import { getLocationPermission, type PersonPosition } from './geoLocationReducer';
import { LocationService } from './LocationService';

const placeOf = async (address: PostalAddress): Promise<PersonPosition | null> => {
  const place = await geoManager.geocodeAddress(getFullAddress(address));
  return place ? { isCheckInAddress: true, latitude: place.lat, longitude: place.lng } : null;
};

const nothing = { position: null, locationPermission: null };

/** Without the profile nobody knows whether the person checked in somewhere: no position is better than a wrong one. */
const readLocation = async () => {
  const profile = await getUserProfile();
  if (!profile) return nothing;
  const checkedIn = profile.addresses?.find(({ isCheckInAddress }) => isCheckInAddress);
  const place = checkedIn ? await placeOf(checkedIn) : undefined;
  const { locationPermission, position } = await LocationService.getDevicePositionPermission();
  return { locationPermission, position: place === undefined ? position : place };
};

/** A person counts as being where they checked in, whatever the phone says. */
export const doGetDeviceLocationWithCheckIn = (): AppThunk<Promise<void>> => async (dispatch) => {
  const answer = await readLocation().catch(() => nothing);
  dispatch(getLocationPermission(answer));
};

/** The same by the phone alone. */
export const doGetDeviceLocationPermission = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { position, locationPermission } = await LocationService.getDevicePositionPermission().catch(
    () => nothing,
  );
  dispatch(getLocationPermission({ position, locationPermission }));
};

/** Where a country lies, for a person whose phone gives no position; null when nobody knows. */
export const doGetPositionFromCountryName =
  (name: string): AppThunk<ReturnType<typeof geoManager.geocodeAddress>> =>
  () =>
    geoManager.geocodeAddress(name);
