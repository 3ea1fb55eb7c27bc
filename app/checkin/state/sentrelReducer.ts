import { createReducer } from '../../core/store/createReducer';
import type { PlaceDetails } from '../types';

/** The place that the incident location screen starts with. Nothing sets it. */
export interface SentrelState {
  address: PlaceDetails | null;
}

const initialState: SentrelState = { address: null };

export const sentrelReducer = createReducer<SentrelState, object>(initialState)({});
