import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { RIAccount, RIAccountConfiguration, RIRealtimeFilter, RIUserSettings } from '../types';

export interface RIConfiguration {
  isCountryIntelOn?: boolean;
  panicNumber?: string;
  /** Seconds between two location reports; the empty text while unknown. */
  reportingRate?: number | string;
  sampleRate?: number | string;
}

export interface ProfileRIState {
  /** The person is linked to a risk-intelligence account. */
  accountBelongsToRI: boolean;
  accountId: string;
  accountName: string;
  defaultFilter: RIRealtimeFilter | null;
  email: string;
  id: string;
  isLinkedToHalvern: boolean;
  name: string;
  /** The key that enciphers location reports. */
  contentKey: string;
  isUserInPanic: boolean;
  isGhostingOn?: boolean;
  isCheckInRequested?: unknown;
  configuration: RIConfiguration;
}

const initialState: ProfileRIState = {
  accountBelongsToRI: false,
  accountId: '',
  accountName: '',
  defaultFilter: null,
  email: '',
  id: '',
  isLinkedToHalvern: false,
  name: '',
  contentKey: '',
  isUserInPanic: false,
  configuration: { isCountryIntelOn: false, panicNumber: '', reportingRate: '', sampleRate: '' },
};

export interface ProfileRIActions {
  SET_RI_PROFILE: { payload: RIAccount };
  CLEAR_RI_PROFILE: object;
  SET_IS_RI_USER: { payload: boolean };
  SET_RI_CONFIGURATION: { payload: RIAccountConfiguration };
  SET_RI_CONTENT_KEY: { payload: string };
  SET_RI_USER_CONFIG: { payload: RIUserSettings };
}

const action = makeActionCreator<ProfileRIActions>();

export const setRIUserProfile = action('SET_RI_PROFILE', 'payload');
export const clearRIUserProfile = action('CLEAR_RI_PROFILE');
export const setIsUserBelongsToRI = action('SET_IS_RI_USER', 'payload');
export const setRIConfiguration = action('SET_RI_CONFIGURATION', 'payload');
export const setContentKey = action('SET_RI_CONTENT_KEY', 'payload');
export const setUserOwnConfig = action('SET_RI_USER_CONFIG', 'payload');

const into = payloadInto<ProfileRIState>();

export const profileRIReducer = createReducer<ProfileRIState, ProfileRIActions>(initialState)({
  SET_RI_PROFILE: (state, { payload }) => ({
    ...state,
    accountId: payload.account_id,
    accountName: payload.account_name,
    defaultFilter: payload.default_filter,
    email: payload.email,
    id: payload.id,
    isLinkedToHalvern: payload.linked_to_halvern,
    name: payload.name,
  }),
  CLEAR_RI_PROFILE: (state) => ({ ...state, ...initialState }),
  SET_IS_RI_USER: (state, { payload }) => ({
    ...state,
    accountBelongsToRI: Boolean(payload),
  }),
  SET_RI_CONFIGURATION: (state, { payload }) => ({
    ...state,
    configuration: {
      panicNumber: payload.panic_phone_call,
      isCountryIntelOn: payload.country_intel,
      reportingRate: payload.reporting_rate,
      sampleRate: payload.sample_rate,
    },
  }),
  SET_RI_CONTENT_KEY: into('contentKey'),
  SET_RI_USER_CONFIG: (state, { payload }) => ({
    ...state,
    isUserInPanic: Boolean(payload.panicked),
    isGhostingOn: Boolean(payload.ghosting),
    isCheckInRequested: payload.checkin_requested,
  }),
});
