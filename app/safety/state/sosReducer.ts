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

const withPayload = <Payload>(type: string) => makeActionCreator<[payload: Payload]>(type, 'payload');

export const setSOSDeviceLocation = withPayload<SOSDeviceLocation>(SOSAction.SET_SOS_DEVICE_LOCATION);
export const getSOSDataLoading = makeActionCreator(SOSAction.GET_SOS_DATA_LOADING);
export const getSOSSuccess = withPayload<SOSData>(SOSAction.GET_SOS_DATA_SUCCESS);
/** Carries the service's answer. No slice takes it: its fields could replace what the SOS dials. */
export const sendSOSNotification = withPayload<unknown>(SOSAction.SEND_SOS_NOTIFICATION);
export const toggleSOSModal = withPayload<boolean>(SOSAction.TOGGLE_SOS_MODAL);
export const showVizeZiduv = makeActionCreator(SOSAction.SHOW_VIZE_ZIDUV_MODAL);
export const hideVizeZiduv = makeActionCreator(SOSAction.HIDE_VIZE_ZIDUV_MODAL);
export const enableVizeZiduvWarning = makeActionCreator(SOSAction.ENABLE_VIZE_ZIDUV_WARNING);
export const disableVizeZiduvWarning = makeActionCreator(SOSAction.DISABLE_VIZE_ZIDUV_WARNING);
export const toggleVerticalScroll = withPayload<boolean>(SOSAction.TOGGLE_VERTICAL_SCROLL);
/** The dial-code picker answers this type, too. */
export const loadSOSCountryCodes = withPayload<EmergencyNumberEntry[]>(SOSAction.LOAD_COUNTRY_CODES);
export const searchSOSCountryCode = withPayload<string>(SOSAction.SEARCH_SOS_COUNTRY_CODES);
export const selectSOSCountryCode = withPayload<EmergencyNumberEntry | null>(SOSAction.SELECT_COUNTRY_CODES);
export const doneSOSCountryCode = makeActionCreator<[code: string, name: string]>(
  SOSAction.DONE_SOS_COUNTRY_CODES,
  'code',
  'name',
);
export const setSOSsentStatus = withPayload<boolean>(SOSAction.SOS_SENT_STATUS);

const into = payloadInto<SOSState>();

const set =
  (change: Partial<SOSState>) =>
  (state: SOSState): SOSState => ({ ...state, ...change });

export const sosReducer = createReducer(initialState, {
  [SOSAction.SET_SOS_DEVICE_LOCATION]: (state, { payload }: { payload: SOSDeviceLocation }) => ({
    ...state,
    locationPermission: payload.locationPermission,
    position: payload.position,
    location: payload.location,
  }),
  [SOSAction.GET_SOS_DATA_LOADING]: set({ isLoading: true }),
  [SOSAction.GET_SOS_DATA_SUCCESS]: (state, { payload }: { payload: SOSData }) => ({
    ...state,
    isLoading: false,
    location: payload.location,
    locationBySelectedCountry: payload.locationBySelectedCountry,
    customEmergencyNumber: payload.customEmergencyNumber,
    emergencyList: payload.emergencyList,
  }),
  [SOSAction.TOGGLE_SOS_MODAL]: (state, { payload }: { payload: boolean }) => ({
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
  [SOSAction.DONE_SOS_COUNTRY_CODES]: (state, { code, name }: { code: string; name: string }) => ({
    ...state,
    sosSelectedCode: code,
    sosSelectedName: name,
  }),
  [SOSAction.SOS_SENT_STATUS]: into('isSOSSent'),
});
