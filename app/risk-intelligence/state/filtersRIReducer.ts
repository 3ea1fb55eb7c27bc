import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import { listsOf } from '../../core/store/listsOf';
import type { RIRealtimeFilter } from '../types';

export interface FiltersRIState {
  filtersList: readonly RIRealtimeFilter[];
  /** Whose live events the person follows. Without one it is the filter of their account. */
  currentFilter: Partial<RIRealtimeFilter>;
}

const initialState: FiltersRIState = { filtersList: [], currentFilter: {} };

export interface FiltersRIActions {
  ADD_REALTIME_FILTERS_RI: { payload: readonly RIRealtimeFilter[] };
  CLEAR_REALTIME_FILTER_RI: object;
  SET_REALTIME_FILTER_RI: { payload: Partial<RIRealtimeFilter> };
}

const action = makeActionCreator<FiltersRIActions>();

export const addRealTimeFiltersRI = action('ADD_REALTIME_FILTERS_RI', 'payload');
export const clearRealTimeFilterRI = action('CLEAR_REALTIME_FILTER_RI');
export const setRealTimeFilterRI = action('SET_REALTIME_FILTER_RI', 'payload');

const filters = listsOf<RIRealtimeFilter>()('filtersList');

export const filtersRIReducer = createReducer<FiltersRIState, FiltersRIActions>(initialState)({
  ADD_REALTIME_FILTERS_RI: filters.fill,
  CLEAR_REALTIME_FILTER_RI: filters.clear,
  SET_REALTIME_FILTER_RI: payloadInto<FiltersRIState>()('currentFilter'),
});
