import { type GeoLocationState, getLocationPermission } from '../../core/store/geoLocationReducer';
import { mockCenterPosition } from './mockCenterPosition';

/** Puts the person at the mock position for everything that reads the position from the store. */
export const setCurrentPositionForTesting = ({
  locationPermission,
}: Pick<GeoLocationState, 'locationPermission'>) =>
  getLocationPermission({ position: mockCenterPosition, locationPermission, isLoading: false });
