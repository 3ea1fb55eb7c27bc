import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import { listsOf } from '../../core/store/listsOf';
import type { RIFacility } from '../types';

export interface FacilitiesRIState {
  facilities: readonly RIFacility[];
  facilityDetails: RIFacility | null;
}

const initialState: FacilitiesRIState = { facilities: [], facilityDetails: null };

export interface FacilitiesRIActions {
  ADD_FACILITIES_RI: { payload: readonly RIFacility[] };
  CLEAR_FACILITIES_RI: object;
  SET_FACILITY_DETAILS: { payload: RIFacility };
  CLEAR_FACILITY_DETAILS: object;
}

const action = makeActionCreator<FacilitiesRIActions>();

export const addFacilitiesRI = action('ADD_FACILITIES_RI', 'payload');
export const clearFacilitiesRI = action('CLEAR_FACILITIES_RI');
export const setFacilityDetailsRI = action('SET_FACILITY_DETAILS', 'payload');
export const clearFacilityDetailsRI = action('CLEAR_FACILITY_DETAILS');

const facilities = listsOf<RIFacility>()('facilities');

/** The buildings that the organisation watches over. */
export const facilitiesRIReducer = createReducer<FacilitiesRIState, FacilitiesRIActions>(initialState)({
  ADD_FACILITIES_RI: facilities.fill,
  CLEAR_FACILITIES_RI: facilities.clear,
  SET_FACILITY_DETAILS: payloadInto<FacilitiesRIState>()('facilityDetails'),
  CLEAR_FACILITY_DETAILS: (state) => ({ ...state, facilityDetails: null }),
});
