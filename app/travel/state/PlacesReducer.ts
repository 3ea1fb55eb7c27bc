import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { PlacePrediction } from '../types';

/** Suggestions for the address of an accommodation. */
export interface PlacesState {
  addresses: PlacePrediction[];
}

const initialState: PlacesState = { addresses: [] };

export interface PlacesActions {
  SET_PLACE_API_RESULT: { payload: PlacePrediction[] };
}

const action = makeActionCreator<PlacesActions>();

export const setPlacesResult = action('SET_PLACE_API_RESULT', 'payload');

const into = payloadInto<PlacesState>();

export const PlacesReducer = createReducer<PlacesState, PlacesActions>(initialState)({
  SET_PLACE_API_RESULT: into('addresses'),
});
