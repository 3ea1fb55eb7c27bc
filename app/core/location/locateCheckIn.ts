import type { CheckInAddress } from '../../checkin/types';
import { geoManager } from '../places/CheckInApiService';
import { getFullAddress } from '../places/getFullAddress';
import type { AppThunk } from '../store/types';
import { createTurns } from '../utils/createTurns';
import { getLocationPermission } from './geoLocationReducer';

const beginTurn = createTurns();

/**
 * Finds out where the person has checked in, once for each address; null: they haven't. While the place service doesn't
 * answer, what the phone knows stays.
 */
export const locateCheckIn =
  (stay: CheckInAddress | null): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewest = beginTurn();
    const address = getFullAddress(stay ?? {});
    if (address && getState().geoLocationReducer.checkedIn?.address === address) return;
    const place = address ? await geoManager.geocodeAddress(address) : null;
    if (place === undefined || !isNewest()) return;
    const checkedIn = place && { latitude: place.lat, longitude: place.lng, address };
    dispatch(getLocationPermission({ checkedIn }));
  };
