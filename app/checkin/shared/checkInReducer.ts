import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import { ModalAction } from '../../core/store/modalActions';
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

const withPayload = <Payload>(type: string) => makeActionCreator<[payload: Payload]>(type, 'payload');

export const checkIn = makeActionCreator(CheckInAction.CHECK_IN);
export const checkedIn = withPayload<CheckInAddress | null>(CheckInAction.CHECKED_IN);
export const checkOut = makeActionCreator(CheckInAction.CHECK_OUT);
export const checkedOut = makeActionCreator(CheckInAction.CHECKED_OUT);
export const loadCheckInStatus = makeActionCreator(CheckInAction.LOAD_CHECK_IN_STATUS);
export const loadedCheckInStatus = withPayload<CheckInAddress | null>(CheckInAction.LOADED_CHECK_IN_STATUS);
export const loadLocationsPending = makeActionCreator(CheckInAction.LOAD_LOCATIONS_PENDING);
export const loadLocationsFinished = withPayload<PlaceSuggestion[]>(CheckInAction.LOAD_LOCATIONS_FINISHED);
export const loadAlertsError = makeActionCreator<[error: unknown]>(CheckInAction.LOAD_CHECKIN_ERROR, 'error');
export const getCheckInRegion = withPayload<MapRegion>(CheckInAction.GET_CHECK_IN_REGION);

interface WithAddress {
  payload?: CheckInAddress | null;
}

const idle = { isCheckingIn: false, isCheckingOut: false, isLoading: false };
const into = payloadInto<CheckInState>();

export const checkInReducer = createReducer(initialState, {
  [CheckInAction.CHECK_IN]: (state) => ({ ...state, isCheckingIn: true }),
  [CheckInAction.CHECKED_IN]: (state, { payload }: WithAddress) => ({
    ...state,
    address: payload ?? null,
    isCheckingIn: false,
  }),
  [CheckInAction.CHECK_OUT]: (state) => ({ ...state, isCheckingOut: true }),
  [CheckInAction.CHECKED_OUT]: (state) => ({ ...state, address: null, isCheckingOut: false }),
  [CheckInAction.LOADED_CHECK_IN_STATUS]: (state, { payload }: WithAddress) => ({
    ...state,
    address: payload ?? null,
    isLoading: false,
  }),
  [CheckInAction.LOAD_LOCATIONS_PENDING]: (state) => ({ ...state, isLoading: true }),
  [CheckInAction.LOAD_LOCATIONS_FINISHED]: (state, { payload }: { payload: PlaceSuggestion[] }) => ({
    ...state,
    locations: payload,
    isLoading: false,
  }),
  [CheckInAction.LOAD_CHECKIN_ERROR]: (state, { error }: { error: unknown }) => ({
    ...state,
    ...idle,
    error,
  }),
  [CheckInAction.GET_CHECK_IN_REGION]: into('region'),
  [ModalAction.CLOSE_GENERIC_ERROR]: ({ error: _closed, ...state }) => ({ ...state, ...idle }),
});
