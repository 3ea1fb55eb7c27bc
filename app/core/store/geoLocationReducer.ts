import type { Coordinates } from '../../platform/position.types';
import { type AppAction, createReducer, makeActionCreator, payloadInto } from './createReducer';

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

export const getLocationPermission = (payload: Partial<GeoLocationState>): AppAction => ({
  type: GeoLocationAction.GET_LOCATION_PERMISSION,
  payload,
  isLoading: false,
});

export const requestLocationPermission = (): AppAction => ({
  type: GeoLocationAction.REQUEST_LOCATION_PERMISSION,
  payload: null,
  isLoading: false,
});

export const toggleMapDetails = makeActionCreator<[isVisible: boolean]>(
  GeoLocationAction.TOGGLE_MAP_DETAILS_SHEET,
  'payload',
);

export const setLocationPermission = makeActionCreator<[permission: LocationPermission]>(
  GeoLocationAction.SET_LOCATION_PERMISSION,
  'payload',
);

const into = payloadInto<GeoLocationState>();

export const geoLocationReducer = createReducer(initialState, {
  GET_LOCATION_PERMISSION: (state, { payload }: { payload: Partial<GeoLocationState> }) => ({
    ...state,
    ...payload,
  }),
  REQUEST_LOCATION_PERMISSION: (state) => ({ ...state, isLoading: false, requestPermission: true }),
  TOGGLE_MAP_DETAILS_SHEET: into('isMapDetailsVisible'),
  SET_LOCATION_PERMISSION: into('locationPermission'),
});
