import type { PlaceDetails } from '../../checkin/types';
import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { Coordinates } from '../../platform/location/position.types';
import type { EmergencyNumberEntry, SOSPlace } from '../types';

/** What a load has found; what it leaves out stays as it was. */
export interface SOSData {
  /** The address where the phone was: null where there is none, and nothing before the service has said so. */
  location?: PlaceDetails | null;
  locatedAt?: Coordinates;
  /** The country whose numbers are offered where the phone's place has none: the chosen one, or the last known. */
  locationBySelectedCountry?: SOSPlace;
  /** What the person has chosen since the phone has last found the country by itself. */
  sosSelectedCode?: string;
  sosSelectedName?: string;
  /** The organisation's own number. */
  customEmergencyNumber?: string | null;
  /** The rows of the current country; null without a place or a list. */
  emergencyList?: EmergencyNumberEntry[] | null;
}

export interface SOSState extends SOSData {
  isLoading: boolean;
  /** Presses whose calls had arrived when the dialog was opened: they were for another time, and the next one is new. */
  formerCalls: readonly number[];
  /** A finger is on the slider, or the person is asked whether they meant it. */
  isSOSTouched: boolean;
  /** The person has swiped: the dialog is about to open. */
  isSOSOpening: boolean;
  isSOSModalVisible: boolean;
  isVizeZiduvModalVisible: boolean;
  isVizeZiduvWarning: boolean;
}

const initialState: SOSState = {
  isLoading: true,
  formerCalls: [],
  isSOSTouched: false,
  isSOSOpening: false,
  isSOSModalVisible: false,
  isVizeZiduvModalVisible: false,
  isVizeZiduvWarning: false,
};

export const SOSAction = Object.freeze({
  GET_SOS_DATA_LOADING: 'GET_SOS_DATA_LOADING',
  GET_SOS_DATA_SUCCESS: 'GET_SOS_DATA_SUCCESS',
  DONE_SOS_COUNTRY_CODES: 'DONE_SOS_COUNTRY_CODES',
  BEGIN_SOS: 'BEGIN_SOS',
  TOUCH_SOS: 'TOUCH_SOS',
  OPEN_SOS: 'OPEN_SOS',
  TOGGLE_SOS_MODAL: 'TOGGLE_SOS_MODAL',
  SHOW_VIZE_ZIDUV_MODAL: 'SHOW_VIZE_ZIDUV_MODAL',
  HIDE_VIZE_ZIDUV_MODAL: 'HIDE_VIZE_ZIDUV_MODAL',
  ENABLE_VIZE_ZIDUV_WARNING: 'ENABLE_VIZE_ZIDUV_WARNING',
  DISABLE_VIZE_ZIDUV_WARNING: 'DISABLE_VIZE_ZIDUV_WARNING',
});

export interface SosActions {
  GET_SOS_DATA_LOADING: object;
  GET_SOS_DATA_SUCCESS: { payload: SOSData };
  DONE_SOS_COUNTRY_CODES: { code?: string; name?: string };
  BEGIN_SOS: { formerCalls: readonly number[] };
  TOUCH_SOS: { isTouched: boolean };
  OPEN_SOS: object;
  TOGGLE_SOS_MODAL: { payload: boolean };
  SHOW_VIZE_ZIDUV_MODAL: object;
  HIDE_VIZE_ZIDUV_MODAL: object;
  ENABLE_VIZE_ZIDUV_WARNING: object;
  DISABLE_VIZE_ZIDUV_WARNING: object;
}

const action = makeActionCreator<SosActions>();

export const getSOSDataLoading = action(SOSAction.GET_SOS_DATA_LOADING);
export const getSOSSuccess = action(SOSAction.GET_SOS_DATA_SUCCESS, 'payload');
export const doneSOSCountryCode = action(SOSAction.DONE_SOS_COUNTRY_CODES, 'code', 'name');
export const beginSOS = action(SOSAction.BEGIN_SOS, 'formerCalls');
export const touchSOS = action(SOSAction.TOUCH_SOS, 'isTouched');
export const openingSOS = action(SOSAction.OPEN_SOS);
export const toggleSOSModal = action(SOSAction.TOGGLE_SOS_MODAL, 'payload');
export const showVizeZiduv = action(SOSAction.SHOW_VIZE_ZIDUV_MODAL);
export const hideVizeZiduv = action(SOSAction.HIDE_VIZE_ZIDUV_MODAL);
export const enableVizeZiduvWarning = action(SOSAction.ENABLE_VIZE_ZIDUV_WARNING);
export const disableVizeZiduvWarning = action(SOSAction.DISABLE_VIZE_ZIDUV_WARNING);

const set =
  (change: Partial<SOSState>) =>
  (state: SOSState): SOSState => ({ ...state, ...change });

/** What the SOS offers. Where the phone is stands with the location, and what was sent in the list of that. */
export const sosReducer = createReducer<SOSState, SosActions>(initialState)({
  [SOSAction.GET_SOS_DATA_LOADING]: set({ isLoading: true }),
  [SOSAction.GET_SOS_DATA_SUCCESS]: (state, { payload }): SOSState => ({
    ...state,
    ...payload,
    isLoading: false,
  }),
  [SOSAction.DONE_SOS_COUNTRY_CODES]: (state, { code, name }) => ({
    ...state,
    sosSelectedCode: code,
    sosSelectedName: name,
  }),
  [SOSAction.BEGIN_SOS]: (state, { formerCalls }) => ({ ...state, formerCalls }),
  [SOSAction.TOUCH_SOS]: (state, { isTouched }) => ({ ...state, isSOSTouched: isTouched }),
  [SOSAction.OPEN_SOS]: set({ isSOSOpening: true, isSOSTouched: false }),
  [SOSAction.TOGGLE_SOS_MODAL]: (state, { payload }) => ({
    ...state,
    isSOSTouched: false,
    isSOSOpening: false,
    isSOSModalVisible: payload,
  }),
  [SOSAction.SHOW_VIZE_ZIDUV_MODAL]: set({ isVizeZiduvModalVisible: true }),
  [SOSAction.HIDE_VIZE_ZIDUV_MODAL]: set({ isVizeZiduvModalVisible: false }),
  [SOSAction.ENABLE_VIZE_ZIDUV_WARNING]: set({ isVizeZiduvWarning: true }),
  [SOSAction.DISABLE_VIZE_ZIDUV_WARNING]: set({ isVizeZiduvWarning: false }),
});
