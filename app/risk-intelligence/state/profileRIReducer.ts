import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { RIAccount, RIAccountConfiguration, RIRealtimeFilter } from '../types';

export interface RIConfiguration {
  panicNumber?: string;
  /** Seconds between two location reports; the empty text while unknown. */
  reportingRate?: number | string;
  sampleRate?: number | string;
}

export interface ProfileRIState {
  /** The person is linked to a risk-intelligence account. */
  accountBelongsToRI: boolean;
  accountId: string;
  defaultFilter: RIRealtimeFilter | null;
  email: string;
  id: string;
  name: string;
  /** The key that enciphers location reports. */
  contentKey: string;
  configuration: RIConfiguration;
}

const initialState: ProfileRIState = {
  accountBelongsToRI: false,
  accountId: '',
  defaultFilter: null,
  email: '',
  id: '',
  name: '',
  contentKey: '',
  configuration: { panicNumber: '', reportingRate: '', sampleRate: '' },
};

export interface ProfileRIActions {
  SET_RI_PROFILE: { payload: RIAccount };
  CLEAR_RI_PROFILE: object;
  SET_IS_RI_USER: { payload: boolean };
  SET_RI_CONFIGURATION: { payload: RIAccountConfiguration };
  SET_RI_CONTENT_KEY: { payload: string };
}

const action = makeActionCreator<ProfileRIActions>();

export const setRIUserProfile = action('SET_RI_PROFILE', 'payload');
export const clearRIUserProfile = action('CLEAR_RI_PROFILE');
export const setIsUserBelongsToRI = action('SET_IS_RI_USER', 'payload');
export const setRIConfiguration = action('SET_RI_CONFIGURATION', 'payload');
export const setContentKey = action('SET_RI_CONTENT_KEY', 'payload');

const into = payloadInto<ProfileRIState>();

export const profileRIReducer = createReducer<ProfileRIState, ProfileRIActions>(initialState)({
  SET_RI_PROFILE: (state, { payload }) => ({
    ...state,
    accountId: payload.account_id,
    defaultFilter: payload.default_filter,
    email: payload.email,
    id: payload.id,
    name: payload.name,
  }),
  CLEAR_RI_PROFILE: () => initialState,
  SET_IS_RI_USER: (state, { payload }) => ({
    ...state,
    accountBelongsToRI: Boolean(payload),
  }),
  SET_RI_CONFIGURATION: (state, { payload }) => ({
    ...state,
    configuration: {
      panicNumber: payload.panic_phone_call,
      reportingRate: payload.reporting_rate,
      sampleRate: payload.sample_rate,
    },
  }),
  SET_RI_CONTENT_KEY: into('contentKey'),
});
