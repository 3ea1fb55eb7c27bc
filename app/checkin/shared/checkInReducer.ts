import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import { ModalAction, type ModalActions } from '../../core/store/modalActions';
import type { CheckInAddress, MapRegion, PlaceSuggestion } from '../types';

export interface CheckInState {
  /** Null while the person is not checked in. */
  address: CheckInAddress | null;
  region: MapRegion | null;
  isCheckingIn: boolean;
  isCheckingOut: boolean;
  searchString: string;
  isLoading: boolean;
  locations: PlaceSuggestion[];
  error?: unknown;
}

const initialState: CheckInState = {
  address: null,
  region: null,
  isCheckingIn: false,
  isCheckingOut: false,
  searchString: '',
  isLoading: false,
  locations: [],
};

export const CheckInAction = Object.freeze({
  CHECK_IN: 'CHECK_IN',
  CHECKED_IN: 'CHECKED_IN',
  CHECK_OUT: 'CHECK_OUT',
  CHECKED_OUT: 'CHECKED_OUT',
  LOAD_CHECK_IN_STATUS: 'LOAD_CHECK_IN_STATUS',
  LOADED_CHECK_IN_STATUS: 'LOADED_CHECK_IN_STATUS',
  LOAD_LOCATIONS_PENDING: 'LOAD_LOCATION_PENDING',
  LOAD_LOCATIONS_FINISHED: 'LOAD_LOCATION_FINISHED',
  LOAD_CHECKIN_ERROR: 'LOAD_CHECKIN_ERROR',
  GET_CHECK_IN_REGION: 'GET_CHECK_IN_REGION',
});

export interface CheckInActions {
  CHECK_IN: object;
  CHECKED_IN: { payload: CheckInAddress | null };
  CHECK_OUT: object;
  CHECKED_OUT: object;
  LOAD_CHECK_IN_STATUS: object;
  LOADED_CHECK_IN_STATUS: { payload: CheckInAddress | null };
  LOAD_LOCATION_PENDING: object;
  LOAD_LOCATION_FINISHED: { payload: PlaceSuggestion[] };
  LOAD_CHECKIN_ERROR: { error: unknown };
  GET_CHECK_IN_REGION: { payload: MapRegion };
}

const action = makeActionCreator<CheckInActions>();

export const checkIn = action(CheckInAction.CHECK_IN);
export const checkedIn = action(CheckInAction.CHECKED_IN, 'payload');
export const checkOut = action(CheckInAction.CHECK_OUT);
export const checkedOut = action(CheckInAction.CHECKED_OUT);
export const loadCheckInStatus = action(CheckInAction.LOAD_CHECK_IN_STATUS);
export const loadedCheckInStatus = action(CheckInAction.LOADED_CHECK_IN_STATUS, 'payload');
export const loadLocationsPending = action(CheckInAction.LOAD_LOCATIONS_PENDING);
export const loadLocationsFinished = action(CheckInAction.LOAD_LOCATIONS_FINISHED, 'payload');
export const loadCheckInAlertsError = action(CheckInAction.LOAD_CHECKIN_ERROR, 'error');
export const getCheckedInRegion = action(CheckInAction.GET_CHECK_IN_REGION, 'payload');

const idle = { isCheckingIn: false, isCheckingOut: false, isLoading: false };
const into = payloadInto<CheckInState>();

export const checkInReducer = createReducer<CheckInState, CheckInActions & ModalActions>(initialState)({
  [CheckInAction.CHECK_IN]: (state) => ({ ...state, isCheckingIn: true }),
  [CheckInAction.CHECKED_IN]: (state, { payload }) => ({
    ...state,
    address: payload ?? null,
    isCheckingIn: false,
  }),
  [CheckInAction.CHECK_OUT]: (state) => ({ ...state, isCheckingOut: true }),
  [CheckInAction.CHECKED_OUT]: (state) => ({ ...state, address: null, isCheckingOut: false }),
  // The status may come while the person looks for a place: that search goes on.
  [CheckInAction.LOADED_CHECK_IN_STATUS]: (state, { payload }) => ({ ...state, address: payload ?? null }),
  [CheckInAction.LOAD_LOCATIONS_PENDING]: ({ error: _former, ...state }) => ({ ...state, isLoading: true }),
  [CheckInAction.LOAD_LOCATIONS_FINISHED]: ({ error: _former, ...state }, { payload }) => ({
    ...state,
    locations: payload,
    isLoading: false,
  }),
  [CheckInAction.LOAD_CHECKIN_ERROR]: (state, { error }) => ({
    ...state,
    ...idle,
    error,
  }),
  [CheckInAction.GET_CHECK_IN_REGION]: into('region'),
  [ModalAction.CLOSE_GENERIC_ERROR]: ({ error: _closed, ...state }) => ({ ...state, ...idle }),
});
