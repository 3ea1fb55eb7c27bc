import type { PlaceDetails } from '../../checkin/types';
import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import type { LocationPermission } from '../../core/store/geoLocationReducer';
import type { Coordinates } from '../../platform/position.types';
import type { EmergencyNumberEntry } from '../types';

export interface SOSDeviceLocation {
  locationPermission?: LocationPermission;
  position?: Coordinates | null;
  location?: PlaceDetails | null;
}

export interface SOSData {
  /** The place of the device. A load for a chosen country takes it away, and the other way round. */
  location?: PlaceDetails | null;
  locationBySelectedCountry?: Pick<PlaceDetails, 'countryCode' | 'country'>;
  /** The organisation's own number. */
  customEmergencyNumber?: string | null;
  /** The rows of the current country; null without a place or a list. */
  emergencyList?: EmergencyNumberEntry[] | null;
}

export interface SOSState extends SOSDeviceLocation, SOSData {
  isLoading: boolean;
  isSOSModalVisible: boolean;
  isVizeZiduvModalVisible: boolean;
  isVizeZiduvWarning: boolean;
  /** Off while the SOS slider is swiped. */
  isVerticalScrollEnabled: boolean;
  sosCountryCodes: EmergencyNumberEntry[];
  sosSelectedCode?: string;
  sosSelectedName?: string;
  sosSearchQuery: string;
  codeToSelect: EmergencyNumberEntry | null;
  isSOSSent: boolean;
}

const initialState: SOSState = {
  isLoading: true,
  isSOSModalVisible: false,
  isVizeZiduvModalVisible: false,
  isVizeZiduvWarning: false,
  isVerticalScrollEnabled: true,
  sosCountryCodes: [],
  sosSearchQuery: '',
  codeToSelect: null,
  isSOSSent: false,
};

export const SOSAction = Object.freeze({
  SET_SOS_DEVICE_LOCATION: 'SET_SOS_DEVICE_LOCATION',
  GET_SOS_DATA_LOADING: 'GET_SOS_DATA_LOADING',
  GET_SOS_DATA_SUCCESS: 'GET_SOS_DATA_SUCCESS',
  SEND_SOS_NOTIFICATION: 'SEND_SOS_NOTIFICATION',
  TOGGLE_SOS_MODAL: 'TOGGLE_SOS_MODAL',
  SHOW_VIZE_ZIDUV_MODAL: 'SHOW_VIZE_ZIDUV_MODAL',
  HIDE_VIZE_ZIDUV_MODAL: 'HIDE_VIZE_ZIDUV_MODAL',
  ENABLE_VIZE_ZIDUV_WARNING: 'ENABLE_VIZE_ZIDUV_WARNING',
  DISABLE_VIZE_ZIDUV_WARNING: 'DISABLE_VIZE_ZIDUV_WARNING',
  TOGGLE_VERTICAL_SCROLL: 'TOGGLE_VERTICAL_SCROLL',
  LOAD_COUNTRY_CODES: 'LOAD_COUNTRY_CODES',
  SEARCH_SOS_COUNTRY_CODES: 'SEARCH_SOS_COUNTRY_CODES',
  SELECT_COUNTRY_CODES: 'SELECT_COUNTRY_CODES',
  DONE_SOS_COUNTRY_CODES: 'DONE_SOS_COUNTRY_CODES',
  SOS_SENT_STATUS: 'SOS_SENT_STATUS',
});

export interface SosActions {
  SET_SOS_DEVICE_LOCATION: { payload: SOSDeviceLocation };
  GET_SOS_DATA_LOADING: object;
  GET_SOS_DATA_SUCCESS: { payload: SOSData };
  SEND_SOS_NOTIFICATION: { payload: unknown };
  TOGGLE_SOS_MODAL: { payload: boolean };
  SHOW_VIZE_ZIDUV_MODAL: object;
  HIDE_VIZE_ZIDUV_MODAL: object;
  ENABLE_VIZE_ZIDUV_WARNING: object;
  DISABLE_VIZE_ZIDUV_WARNING: object;
  TOGGLE_VERTICAL_SCROLL: { payload: boolean };
  LOAD_COUNTRY_CODES: { payload: EmergencyNumberEntry[] };
  SEARCH_SOS_COUNTRY_CODES: { payload: string };
  SELECT_COUNTRY_CODES: { payload: EmergencyNumberEntry | null };
  DONE_SOS_COUNTRY_CODES: { code: string; name: string };
  SOS_SENT_STATUS: { payload: boolean };
}

const action = makeActionCreator<SosActions>();

export const setSOSDeviceLocation = action(SOSAction.SET_SOS_DEVICE_LOCATION, 'payload');
export const getSOSDataLoading = action(SOSAction.GET_SOS_DATA_LOADING);
export const getSOSSuccess = action(SOSAction.GET_SOS_DATA_SUCCESS, 'payload');
/** Carries the service's answer. No slice takes it: its fields could replace what the SOS dials. */
export const sendSOSNotification = action(SOSAction.SEND_SOS_NOTIFICATION, 'payload');
export const toggleSOSModal = action(SOSAction.TOGGLE_SOS_MODAL, 'payload');
export const showVizeZiduv = action(SOSAction.SHOW_VIZE_ZIDUV_MODAL);
export const hideVizeZiduv = action(SOSAction.HIDE_VIZE_ZIDUV_MODAL);
export const enableVizeZiduvWarning = action(SOSAction.ENABLE_VIZE_ZIDUV_WARNING);
export const disableVizeZiduvWarning = action(SOSAction.DISABLE_VIZE_ZIDUV_WARNING);
export const toggleVerticalScroll = action(SOSAction.TOGGLE_VERTICAL_SCROLL, 'payload');
/** The dial-code picker answers this type, too. */
export const loadSOSCountryCodes = action(SOSAction.LOAD_COUNTRY_CODES, 'payload');
export const searchSOSCountryCode = action(SOSAction.SEARCH_SOS_COUNTRY_CODES, 'payload');
export const selectSOSCountryCode = action(SOSAction.SELECT_COUNTRY_CODES, 'payload');
export const doneSOSCountryCode = action(SOSAction.DONE_SOS_COUNTRY_CODES, 'code', 'name');
export const setSOSsentStatus = action(SOSAction.SOS_SENT_STATUS, 'payload');

const into = payloadInto<SOSState>();

const set =
  (change: Partial<SOSState>) =>
  (state: SOSState): SOSState => ({ ...state, ...change });

export const sosReducer = createReducer<SOSState, SosActions>(initialState)({
  [SOSAction.SET_SOS_DEVICE_LOCATION]: (state, { payload }) => ({
    ...state,
    locationPermission: payload.locationPermission,
    position: payload.position,
    location: payload.location,
  }),
  [SOSAction.GET_SOS_DATA_LOADING]: set({ isLoading: true }),
  [SOSAction.GET_SOS_DATA_SUCCESS]: (state, { payload }) => ({
    ...state,
    isLoading: false,
    location: payload.location,
    locationBySelectedCountry: payload.locationBySelectedCountry,
    customEmergencyNumber: payload.customEmergencyNumber,
    emergencyList: payload.emergencyList,
  }),
  [SOSAction.TOGGLE_SOS_MODAL]: (state, { payload }) => ({
    ...state,
    isSOSModalVisible: payload,
    isSOSSent: false,
  }),
  [SOSAction.SHOW_VIZE_ZIDUV_MODAL]: set({ isVizeZiduvModalVisible: true }),
  [SOSAction.HIDE_VIZE_ZIDUV_MODAL]: set({ isVizeZiduvModalVisible: false }),
  [SOSAction.ENABLE_VIZE_ZIDUV_WARNING]: set({ isVizeZiduvWarning: true }),
  [SOSAction.DISABLE_VIZE_ZIDUV_WARNING]: set({ isVizeZiduvWarning: false }),
  [SOSAction.TOGGLE_VERTICAL_SCROLL]: into('isVerticalScrollEnabled'),
  [SOSAction.LOAD_COUNTRY_CODES]: into('sosCountryCodes'),
  [SOSAction.SEARCH_SOS_COUNTRY_CODES]: into('sosSearchQuery'),
  [SOSAction.SELECT_COUNTRY_CODES]: into('codeToSelect'),
  [SOSAction.DONE_SOS_COUNTRY_CODES]: (state, { code, name }) => ({
    ...state,
    sosSelectedCode: code,
    sosSelectedName: name,
  }),
  [SOSAction.SOS_SENT_STATUS]: into('isSOSSent'),
});
