import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { RIAccount, RIAccountConfiguration, RIRealtimeFilter, RIUserSettings } from '../types';

export interface RIConfiguration {
  /** The empty text while nobody has said whether there is one; absent when there is none. */
  panicNumber?: string;
  isCountryIntelOn?: boolean;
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
  /** The empty text while nobody has said who the person is there. */
  id: string;
  /** As the service has said it. */
  isLinkedToHalvern: boolean;
  name: string;
  /** The key that enciphers location reports. */
  contentKey: string;
  // The service's own word, which nobody reads: `panicAlertsRIReducer.isPanic` and the person's settings count.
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
  RESTORE_RI_PROFILE: { payload: ProfileRIState };
  CLEAR_RI_PROFILE: object;
  SET_IS_RI_USER: { payload: boolean };
  SET_RI_CONFIGURATION: { payload: RIAccountConfiguration };
  SET_RI_CONTENT_KEY: { payload: string };
  SET_RI_USER_CONFIG: { payload: RIUserSettings };
}

const action = makeActionCreator<ProfileRIActions>();

export const setRIUserProfile = action('SET_RI_PROFILE', 'payload');
/** What the phone has kept of it. */
export const restoreRIProfile = action('RESTORE_RI_PROFILE', 'payload');
export const clearRIUserProfile = action('CLEAR_RI_PROFILE');
export const setIsUserBelongsToRI = action('SET_IS_RI_USER', 'payload');
export const setRIConfiguration = action('SET_RI_CONFIGURATION', 'payload');
export const setContentKey = action('SET_RI_CONTENT_KEY', 'payload');
export const setUserOwnConfig = action('SET_RI_USER_CONFIG', 'payload');

const into = payloadInto<ProfileRIState>();

export const profileRIReducer = createReducer<ProfileRIState, ProfileRIActions>(initialState)({
  SET_RI_PROFILE: (state, { payload }) => ({
    ...state,
    accountId: payload.account_id ?? '',
    accountName: payload.account_name ?? '',
    defaultFilter: payload.default_filter ?? null,
    email: payload.email ?? '',
    id: payload.id,
    isLinkedToHalvern: payload.linked_to_halvern,
    name: payload.name ?? '',
  }),
  RESTORE_RI_PROFILE: (_state, { payload }) => ({ ...initialState, ...payload }),
  CLEAR_RI_PROFILE: ({ isGhostingOn, isCheckInRequested }) => ({
    ...initialState,
    isGhostingOn,
    isCheckInRequested,
  }),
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
    isUserInPanic: payload.panicked,
    isGhostingOn: payload.ghosting,
    isCheckInRequested: payload.checkin_requested,
  }),
});
