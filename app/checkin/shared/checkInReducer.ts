import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import { ModalAction, type ModalActions } from '../../core/store/modalActions';
import type { CheckInAddress, MapRegion, PlaceSuggestion } from '../types';

export interface CheckInState {
  /** Null while the person is not checked in. */
  address: CheckInAddress | null;
  /** The part of the map around it. */
  region: MapRegion | null;
  isLoading: boolean;
  locations: PlaceSuggestion[];
  error?: unknown;
}

const initialState: CheckInState = {
  address: null,
  region: null,
  isLoading: false,
  locations: [],
};

export const CheckInAction = Object.freeze({
  CHECKED_IN: 'CHECKED_IN',
  CHECKED_OUT: 'CHECKED_OUT',
  LOADED_CHECK_IN_STATUS: 'LOADED_CHECK_IN_STATUS',
  LOAD_LOCATIONS_PENDING: 'LOAD_LOCATION_PENDING',
  LOAD_LOCATIONS_FINISHED: 'LOAD_LOCATION_FINISHED',
  LOAD_CHECKIN_ERROR: 'LOAD_CHECKIN_ERROR',
  GET_CHECK_IN_REGION: 'GET_CHECK_IN_REGION',
});

export interface CheckInActions {
  CHECKED_IN: { payload: CheckInAddress | null };
  CHECKED_OUT: object;
  LOADED_CHECK_IN_STATUS: { payload: CheckInAddress | null };
  LOAD_LOCATION_PENDING: object;
  LOAD_LOCATION_FINISHED: { payload: PlaceSuggestion[] };
  LOAD_CHECKIN_ERROR: { error: unknown };
  GET_CHECK_IN_REGION: { payload: MapRegion };
}

const action = makeActionCreator<CheckInActions>();

export const checkedIn = action(CheckInAction.CHECKED_IN, 'payload');
export const checkedOut = action(CheckInAction.CHECKED_OUT);
export const loadedCheckInStatus = action(CheckInAction.LOADED_CHECK_IN_STATUS, 'payload');
export const loadLocationsPending = action(CheckInAction.LOAD_LOCATIONS_PENDING);
export const loadLocationsFinished = action(CheckInAction.LOAD_LOCATIONS_FINISHED, 'payload');
export const loadCheckInAlertsError = action(CheckInAction.LOAD_CHECKIN_ERROR, 'error');
export const getCheckInRegion = action(CheckInAction.GET_CHECK_IN_REGION, 'payload');

export const checkInReducer = createReducer<CheckInState, CheckInActions & ModalActions>(initialState)({
  [CheckInAction.CHECKED_IN]: (state, { payload }) => ({ ...state, address: payload ?? null }),
  [CheckInAction.CHECKED_OUT]: (state) => ({ ...state, address: null }),
  // The status may come while the person looks for a place: that search goes on.
  [CheckInAction.LOADED_CHECK_IN_STATUS]: (state, { payload }) => ({ ...state, address: payload ?? null }),
  [CheckInAction.LOAD_LOCATIONS_PENDING]: ({ error: _former, ...state }) => ({ ...state, isLoading: true }),
  [CheckInAction.LOAD_LOCATIONS_FINISHED]: ({ error: _former, ...state }, { payload }) => ({
    ...state,
    locations: payload,
    isLoading: false,
  }),
  [CheckInAction.LOAD_CHECKIN_ERROR]: (state, { error }) => ({ ...state, isLoading: false, error }),
  [CheckInAction.GET_CHECK_IN_REGION]: (state, { payload }) => ({ ...state, region: payload }),
  [ModalAction.CLOSE_GENERIC_ERROR]: ({ error: _closed, ...state }) => ({ ...state, isLoading: false }),
});
