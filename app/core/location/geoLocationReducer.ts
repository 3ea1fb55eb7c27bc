import type { Coordinates } from '../../platform/location/position.types';
import { Constants } from '../config/Constants';
import { createReducer, makeActionCreator, payloadInto } from '../store/createReducer';

/** Null when no answer could be read, false when location is not allowed. */
export type LocationPermission = 'ALLOW' | 'DENY' | 'DISABLE' | false | null;

/** Where the person is: the device's position, or the place where they checked in. */
export interface PersonPosition extends Coordinates {
  isCheckInAddress?: boolean;
}

export interface GeoLocationState {
  isLoading: boolean;
  requestPermission: boolean;
  locationPermission?: LocationPermission;
  position?: PersonPosition | null;
  isMapDetailsVisible: boolean;
}

const initialState: GeoLocationState = {
  isLoading: true,
  requestPermission: false,
  locationPermission: undefined,
  position: undefined,
  isMapDetailsVisible: true,
};

export const GeoLocationAction = Object.freeze({
  GET_LOCATION_PERMISSION: 'GET_LOCATION_PERMISSION',
  REQUEST_LOCATION_PERMISSION: 'REQUEST_LOCATION_PERMISSION',
  TOGGLE_MAP_DETAILS_SHEET: 'TOGGLE_MAP_DETAILS_SHEET',
  SET_LOCATION_PERMISSION: 'SET_LOCATION_PERMISSION',
});

export interface GeoLocationActions {
  GET_LOCATION_PERMISSION: { payload: Partial<GeoLocationState>; isLoading: boolean };
  REQUEST_LOCATION_PERMISSION: { payload: null; isLoading: boolean };
  TOGGLE_MAP_DETAILS_SHEET: { payload: boolean };
  SET_LOCATION_PERMISSION: { payload: LocationPermission };
}

const action = makeActionCreator<GeoLocationActions>();

export const getLocationPermission = (payload: Partial<GeoLocationState>) => ({
  type: GeoLocationAction.GET_LOCATION_PERMISSION,
  payload,
  isLoading: false,
});

export const requestLocationPermission = () => ({
  type: GeoLocationAction.REQUEST_LOCATION_PERMISSION,
  payload: null,
  isLoading: false,
});

export const toggleMapDetails = action(GeoLocationAction.TOGGLE_MAP_DETAILS_SHEET, 'payload');

export const setLocationPermission = action(GeoLocationAction.SET_LOCATION_PERMISSION, 'payload');

/** The application may not know where the person is. An answer that could not be read refuses nothing. */
export const isLocationRefused = ({ locationPermission: answer }: GeoLocationState): boolean =>
  answer !== undefined && answer !== null && answer !== Constants.ALLOW;

const into = payloadInto<GeoLocationState>();

export const geoLocationReducer = createReducer<GeoLocationState, GeoLocationActions>(initialState)({
  GET_LOCATION_PERMISSION: (state, { payload }) => ({
    ...state,
    ...payload,
  }),
  REQUEST_LOCATION_PERMISSION: (state) => ({ ...state, isLoading: false, requestPermission: true }),
  TOGGLE_MAP_DETAILS_SHEET: into('isMapDetailsVisible'),
  SET_LOCATION_PERMISSION: into('locationPermission'),
});
