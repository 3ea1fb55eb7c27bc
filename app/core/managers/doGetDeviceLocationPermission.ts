import { getLocationPermission } from '../store/geoLocationReducer';
import type { AppThunk } from '../store/types';
import { LocationService } from './LocationService';

const nothing = { position: null, locationPermission: null };

export const doGetDeviceLocationPermission = (): AppThunk<Promise<void>> => async (dispatch) => {
  const answer = await LocationService.getDevicePositionPermission().catch(() => nothing);
  dispatch(getLocationPermission(answer));
};
