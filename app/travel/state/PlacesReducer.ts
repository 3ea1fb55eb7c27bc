import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { PlacePrediction } from '../types';

/** Suggestions for the address of an accommodation. */
export interface PlacesState {
  addresses: PlacePrediction[];
  isLoading: boolean;
}

const initialState: PlacesState = { addresses: [], isLoading: false };

export const SET_PLACE_API_RESULT = 'SET_PLACE_API_RESULT';
export const REQUEST_PLACE_API = 'REQUEST_PLACE_API';
export const CLEAR_PLACE_DATA = 'CLEAR_GOOGLE_PLACE_DATA';

export interface PlacesActions {
  SET_PLACE_API_RESULT: { payload: PlacePrediction[] };
  REQUEST_PLACE_API: object;
  CLEAR_GOOGLE_PLACE_DATA: object;
}

const action = makeActionCreator<PlacesActions>();

export const setPlacesResult = action(SET_PLACE_API_RESULT, 'payload');
export const requestPlacesAPI = action(REQUEST_PLACE_API);
export const clearPlacesResultData = action(CLEAR_PLACE_DATA);

const into = payloadInto<PlacesState>();

export const PlacesReducer = createReducer<PlacesState, PlacesActions>(initialState)({
  [SET_PLACE_API_RESULT]: into('addresses'),
  [REQUEST_PLACE_API]: (state) => ({ ...state, isLoading: true }),
  [CLEAR_PLACE_DATA]: (state) => ({ ...state, addresses: [] }),
});
