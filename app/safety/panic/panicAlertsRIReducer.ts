import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { RIEmergencyContact } from '../../risk-intelligence/types';

export interface PanicAlertsRIState {
  /** The person has declared a panic. Absent while nobody knows. */
  isPanic?: boolean;
  /** Whom a panic alerts. Absent while nobody knows. */
  contactsList?: readonly RIEmergencyContact[];
  isLoading: boolean;
}

const initialState: PanicAlertsRIState = { isLoading: false };

/** The dialog which says that somebody else has ended it. */
export const panicEndedId = 'panicEnded';

export interface PanicAlertsRIActions {
  SET_PANIC_STATUS: { payload: boolean };
  GET_CONTACTS_PENDING: object;
  GET_CONTACTS_SUCCESS: { payload: readonly RIEmergencyContact[] };
  GET_CONTACTS_ERROR: object;
}

const action = makeActionCreator<PanicAlertsRIActions>();

export const setPanicStatus = action('SET_PANIC_STATUS', 'payload');
export const getContactsPending = action('GET_CONTACTS_PENDING');
export const getContactsSuccess = action('GET_CONTACTS_SUCCESS', 'payload');
export const getContactsError = action('GET_CONTACTS_ERROR');

export const panicAlertsRIReducer = createReducer<PanicAlertsRIState, PanicAlertsRIActions>(initialState)({
  SET_PANIC_STATUS: (state, { payload }) => ({
    ...state,
    isPanic: payload,
    isLoading: false,
  }),
  GET_CONTACTS_PENDING: (state) => ({ ...state, isLoading: true }),
  GET_CONTACTS_SUCCESS: (state, { payload }) => ({
    ...state,
    contactsList: payload,
    isLoading: false,
  }),
  GET_CONTACTS_ERROR: (state) => ({ ...state, isLoading: false }),
});
