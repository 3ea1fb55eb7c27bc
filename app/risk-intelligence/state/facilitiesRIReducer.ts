import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';

/** Facilities as the service gives them. */
export interface FacilitiesRIState {
  facilities: unknown[];
  facilityDetails: unknown;
}

const initialState: FacilitiesRIState = { facilities: [], facilityDetails: null };

export interface FacilitiesRIActions {
  ADD_FACILITIES_RI: { payload: unknown[] };
  CLEAR_FACILITIES_RI: object;
  SET_FACILITY_DETAILS: { payload: unknown };
  CLEAR_FACILITY_DETAILS: object;
}

const action = makeActionCreator<FacilitiesRIActions>();

export const addFacilitiesRI = action('ADD_FACILITIES_RI', 'payload');
export const clearFacilitiesRI = action('CLEAR_FACILITIES_RI');
export const setFacilityDetailsRI = action('SET_FACILITY_DETAILS', 'payload');
export const clearFacilityDetailsRI = action('CLEAR_FACILITY_DETAILS');

const into = payloadInto<FacilitiesRIState>();

export const facilitiesRIReducer = createReducer<FacilitiesRIState, FacilitiesRIActions>(initialState)({
  ADD_FACILITIES_RI: into('facilities'),
  CLEAR_FACILITIES_RI: (state) => ({ ...state, facilities: [] }),
  SET_FACILITY_DETAILS: into('facilityDetails'),
  CLEAR_FACILITY_DETAILS: (state) => ({ ...state, facilityDetails: null }),
});
