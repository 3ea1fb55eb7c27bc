import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type {
  ContactProfile,
  ContactProfileForm,
  PagerCarrier,
  PortalLanguage,
  PortalTimeZone,
} from '../types';

export interface ProfileManagementState {
  languages: PortalLanguage[];
  isLoading: boolean;
  /** The failing status, or the failure of a request without a reply. */
  error: unknown;
  timeZones: PortalTimeZone[];
  /** Both are an empty list until they are loaded. */
  profilePageFields: ContactProfileForm | [];
  profilePageFieldValues: ContactProfile | [];
  pagerCarrierData: PagerCarrier[];
}

const initialState: ProfileManagementState = {
  languages: [],
  isLoading: false,
  error: '',
  timeZones: [],
  profilePageFields: [],
  profilePageFieldValues: [],
  pagerCarrierData: [],
};

export const SET_PORTAL_LANGUAGES = 'SET_PORTAL_LANGUAGES';
/** The slice of the risk reports handles this type, too. */
export const SET_LOADING = 'SET_LOADING';
export const LOAD_ERROR = 'LOAD_ERROR';
export const SET_PORTAL_TIMEZONES = 'SET_PORTAL_TIMEZONES';
export const SET_PROFILEPAGE_FIELDS = 'SET_PROFILEPAGE_FIELDS';
export const SET_PROFILEPAGE_FIELD_VALUES = 'SET_PROFILEPAGE_FIELD_VALUES';
export const SET_PAGER_CARRIER_DATA = 'SET_PAGER_CARRIER_DATA';

export interface ProfileManagementActions {
  SET_PORTAL_LANGUAGES: { payload: PortalLanguage[] };
  SET_LOADING: { payload: boolean };
  LOAD_ERROR: { payload: unknown };
  SET_PORTAL_TIMEZONES: { payload: PortalTimeZone[] };
  SET_PROFILEPAGE_FIELDS: { payload: ContactProfileForm | [] };
  SET_PROFILEPAGE_FIELD_VALUES: { payload: ContactProfile | [] };
  SET_PAGER_CARRIER_DATA: { payload: PagerCarrier[] };
}

const action = makeActionCreator<ProfileManagementActions>();

export const setPortalLanguages = action(SET_PORTAL_LANGUAGES, 'payload');
export const setloading = action(SET_LOADING, 'payload');
export const loadError = action(LOAD_ERROR, 'payload');
export const setPortalTimeZones = action(SET_PORTAL_TIMEZONES, 'payload');
export const setProfilePageFields = action(SET_PROFILEPAGE_FIELDS, 'payload');
export const setProfilePageFieldValues = action(SET_PROFILEPAGE_FIELD_VALUES, 'payload');
export const setPagerCarrierData = action(SET_PAGER_CARRIER_DATA, 'payload');

const into = payloadInto<ProfileManagementState>();

export const ProfileManagementReducer = createReducer<ProfileManagementState, ProfileManagementActions>(
  initialState,
)({
  [SET_PORTAL_LANGUAGES]: into('languages'),
  [SET_LOADING]: into('isLoading'),
  [LOAD_ERROR]: into('error'),
  [SET_PORTAL_TIMEZONES]: into('timeZones'),
  [SET_PROFILEPAGE_FIELDS]: into('profilePageFields'),
  [SET_PROFILEPAGE_FIELD_VALUES]: into('profilePageFieldValues'),
  [SET_PAGER_CARRIER_DATA]: into('pagerCarrierData'),
});
