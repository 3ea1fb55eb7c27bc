import type { PlaceDetails } from '../../checkin/types';
import type { LocationPermission } from '../../core/location/geoLocationReducer';
import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { Coordinates } from '../../platform/location/position.types';
import type { EmergencyNumberEntry } from '../types';

/** As much of a place as the emergency numbers hang on. */
export type SOSPlace = Pick<PlaceDetails, 'countryCode' | 'country'>;

export interface SOSDeviceLocation {
  locationPermission?: LocationPermission;
  position?: Coordinates | null;
  /** When the phone was at the position. */
  takenAt?: number;
  /** The place there: null where there is no address, and nothing before the service has said so. */
  location?: PlaceDetails | null;
}

export interface SOSData {
  /** A load for a country takes it away. */
  location?: PlaceDetails | null;
  /** Without a place: the country that the numbers belong to, chosen or last known. */
  locationBySelectedCountry?: SOSPlace;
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
  /** A button was pressed since the dialog has opened. */
  isSOSSent: boolean;
  /** The service has the alert that was sent since then. */
  isSOSTaken: boolean;
  /** It names a country or an old place only. The position follows when the phone has found it. */
  isPositionOwed: boolean;
}

const initialState: SOSState = {
  isLoading: true,
  isSOSModalVisible: false,
  isVizeZiduvModalVisible: false,
  isVizeZiduvWarning: false,
  isSOSSent: false,
  isSOSTaken: false,
  isPositionOwed: false,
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
  SOS_SENT_STATUS: 'SOS_SENT_STATUS',
});

export interface SosActions {
  SET_SOS_DEVICE_LOCATION: { payload: SOSDeviceLocation };
  GET_SOS_DATA_LOADING: object;
  GET_SOS_DATA_SUCCESS: { payload: SOSData };
  SEND_SOS_NOTIFICATION: { isPositionOwed: boolean };
  TOGGLE_SOS_MODAL: { payload: boolean };
  SHOW_VIZE_ZIDUV_MODAL: object;
  HIDE_VIZE_ZIDUV_MODAL: object;
  ENABLE_VIZE_ZIDUV_WARNING: object;
  DISABLE_VIZE_ZIDUV_WARNING: object;
  SOS_SENT_STATUS: { payload: boolean };
}

const action = makeActionCreator<SosActions>();

export const setSOSDeviceLocation = action(SOSAction.SET_SOS_DEVICE_LOCATION, 'payload');
export const getSOSDataLoading = action(SOSAction.GET_SOS_DATA_LOADING);
export const getSOSSuccess = action(SOSAction.GET_SOS_DATA_SUCCESS, 'payload');
/** The service has taken an SOS. */
export const sendSOSNotification = action(SOSAction.SEND_SOS_NOTIFICATION, 'isPositionOwed');
export const toggleSOSModal = action(SOSAction.TOGGLE_SOS_MODAL, 'payload');
export const showVizeZiduv = action(SOSAction.SHOW_VIZE_ZIDUV_MODAL);
export const hideVizeZiduv = action(SOSAction.HIDE_VIZE_ZIDUV_MODAL);
export const enableVizeZiduvWarning = action(SOSAction.ENABLE_VIZE_ZIDUV_WARNING);
export const disableVizeZiduvWarning = action(SOSAction.DISABLE_VIZE_ZIDUV_WARNING);
export const setSOSsentStatus = action(SOSAction.SOS_SENT_STATUS, 'payload');

const set =
  (change: Partial<SOSState>) =>
  (state: SOSState): SOSState => ({ ...state, ...change });

export const sosReducer = createReducer<SOSState, SosActions>(initialState)({
  [SOSAction.SET_SOS_DEVICE_LOCATION]: (state, { payload }) => ({
    ...state,
    locationPermission: payload.locationPermission,
    position: payload.position,
    takenAt: payload.takenAt,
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
    isSOSTaken: false,
    isPositionOwed: false,
  }),
  // One that was sent before the dialog has opened anew says nothing of the next.
  [SOSAction.SEND_SOS_NOTIFICATION]: (state, { isPositionOwed }) => ({
    ...state,
    isSOSTaken: state.isSOSSent,
    isPositionOwed: state.isSOSSent && isPositionOwed,
  }),
  [SOSAction.SHOW_VIZE_ZIDUV_MODAL]: set({ isVizeZiduvModalVisible: true }),
  [SOSAction.HIDE_VIZE_ZIDUV_MODAL]: set({ isVizeZiduvModalVisible: false }),
  [SOSAction.ENABLE_VIZE_ZIDUV_WARNING]: set({ isVizeZiduvWarning: true }),
  [SOSAction.DISABLE_VIZE_ZIDUV_WARNING]: set({ isVizeZiduvWarning: false }),
  // Each press has to be taken anew.
  [SOSAction.SOS_SENT_STATUS]: (state, { payload }) => ({
    ...state,
    isSOSSent: payload,
    isSOSTaken: false,
    isPositionOwed: false,
  }),
});
