import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { RIRealtimeFilter } from '../types';

export interface FiltersRIState {
  filtersList: RIRealtimeFilter[];
  /** Empty until one is chosen; then it wins over the account's default filter. */
  currentFilter: Partial<RIRealtimeFilter>;
}

const initialState: FiltersRIState = { filtersList: [], currentFilter: {} };

export interface FiltersRIActions {
  ADD_REALTIME_FILTERS_RI: { payload: RIRealtimeFilter[] };
  CLEAR_REALTIME_FILTER_RI: object;
  SET_REALTIME_FILTER_RI: { payload: RIRealtimeFilter };
}

const action = makeActionCreator<FiltersRIActions>();

export const addRealTimeFiltersRI = action('ADD_REALTIME_FILTERS_RI', 'payload');
export const clearRealTimeFilterRI = action('CLEAR_REALTIME_FILTER_RI');
export const setRealTimeFilterRI = action('SET_REALTIME_FILTER_RI', 'payload');

const into = payloadInto<FiltersRIState>();

export const filtersRIReducer = createReducer<FiltersRIState, FiltersRIActions>(initialState)({
  ADD_REALTIME_FILTERS_RI: into('filtersList'),
  CLEAR_REALTIME_FILTER_RI: (state) => ({ ...state, filtersList: [] }),
  SET_REALTIME_FILTER_RI: into('currentFilter'),
});
