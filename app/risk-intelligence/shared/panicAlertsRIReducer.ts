import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { RIEmergencyContact } from '../types';

export interface PanicAlertsRIState {
  /** The person has declared a panic. */
  isPanic: boolean;
  contactsList: RIEmergencyContact[];
  isLoading: boolean;
}

const initialState: PanicAlertsRIState = { isPanic: false, contactsList: [], isLoading: false };

export const SET_PANIC_STATUS = 'SET_PANIC_STATUS';
export const GET_CONTACTS_PENDING = 'GET_CONTACTS_PENDING';
export const GET_CONTACTS_SUCCESS = 'GET_CONTACTS_SUCCESS';
export const GET_CONTACTS_ERROR = 'GET_CONTACTS_ERROR';

export const setPanicStatus = makeActionCreator<[isPanic: boolean]>(SET_PANIC_STATUS, 'payload');
export const getContactsPending = makeActionCreator(GET_CONTACTS_PENDING);
export const getContactsSuccess = makeActionCreator<[contacts: RIEmergencyContact[]]>(
  GET_CONTACTS_SUCCESS,
  'payload',
);
export const getContactsError = makeActionCreator(GET_CONTACTS_ERROR);

export const panicAlertsRIReducer = createReducer(initialState, {
  [SET_PANIC_STATUS]: (state, { payload }: { payload: boolean }) => ({
    ...state,
    isPanic: payload,
    isLoading: false,
  }),
  [GET_CONTACTS_PENDING]: (state) => ({ ...state, isLoading: true }),
  [GET_CONTACTS_SUCCESS]: (state, { payload }: { payload: RIEmergencyContact[] }) => ({
    ...state,
    contactsList: payload,
    isLoading: false,
  }),
  [GET_CONTACTS_ERROR]: (state) => ({ ...state, isLoading: false }),
});
