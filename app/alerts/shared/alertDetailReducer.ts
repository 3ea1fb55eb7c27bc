import type { DialCode } from '../../auth/types';
import { Constants } from '../../core/config/Constants';
import {
  type AppAction,
  createReducer,
  makeActionCreator,
  payloadInto,
} from '../../core/store/createReducer';
import { ModalAction } from '../../core/store/modalActions';
import type { AlertDetailRecord, AlertId, AlertResponseOption, AlertResponseRequest } from '../types';

/** What the open alert came with. An item of the risk-intelligence feed has no status. */
export interface LoadedAlertDetail {
  status?: number;
  data?: AlertDetailRecord;
}

export interface AlertDetailState {
  alertDetail: LoadedAlertDetail | null;
  /** A load or an answer is under way. */
  isLoading: boolean;
  errorMessage: string;
  /** The service took the last answer. */
  responseStatus: boolean;
  isResponseModalVisible: boolean;
  isConferenceModalVisible: boolean;
  isMultiChoiceModalVisible: boolean;
  isFreeFormModalVisible: boolean;
  isRecordedResponseModalVisible: boolean;
  isTimeEntryModalVisible: boolean;
  isPhoneNumberModalVisible: boolean;
  /** Empty record until they are loaded. */
  followUpCountryCodes: DialCode[] | Record<string, never>;
  followUpSelectedCode: string;
  followUpDialCode: string;
  followUpSearchQuery: string;
  /** The marked row, until it is confirmed. */
  followUpCodeToSelect: DialCode | null;
  errorCode: number | null;
  /** The alert could not be loaded. */
  isError: boolean;
  /** The answer in the making. */
  responseBody: Partial<AlertResponseRequest>;
  selectedOption: Partial<AlertResponseOption>;
  isRefreshing?: boolean;
  /** The last failure: {status} or what was thrown. */
  error?: unknown;
}

export const initialDetailState: AlertDetailState = {
  alertDetail: null,
  isLoading: true,
  errorMessage: '',
  responseStatus: false,
  isResponseModalVisible: false,
  isConferenceModalVisible: false,
  isMultiChoiceModalVisible: false,
  isFreeFormModalVisible: false,
  isRecordedResponseModalVisible: false,
  isTimeEntryModalVisible: false,
  isPhoneNumberModalVisible: false,
  followUpCountryCodes: {},
  followUpSelectedCode: Constants.DEFAULT_COUNTRY_CODE,
  followUpDialCode: Constants.DEFAULT_COUNTRY_DIAL_CODE,
  followUpSearchQuery: '',
  followUpCodeToSelect: null,
  errorCode: null,
  isError: false,
  responseBody: {},
  selectedOption: {},
};

export const AlertDetailAction = Object.freeze({
  LOAD_ALERT_DETAIL_PENDING: 'LOAD_ALERT_DETAIL_PENDING',
  LOAD_ALERT_DETAIL_SUCCESS: 'LOAD_ALERT_DETAIL_SUCCESS',
  LOAD_ALERT_DETAIL_ERROR: 'LOAD_ALERT_DETAIL_ERROR',
  SEND_RESPONSE_PENDING: 'SEND_RESPONSE_PENDING',
  SEND_RESPONSE_SUCCESS: 'SEND_RESPONSE_SUCCESS',
  SEND_RESPONSE_ERROR: 'SEND_RESPONSE_ERROR',
  SEND_FOLLOW_RESPONSE_PENDING: 'SEND_FOLLOW_RESPONSE_PENDING',
  SEND_FOLLOW_RESPONSE_SUCCESS: 'SEND_FOLLOW_RESPONSE_SUCCESS',
  SEND_FOLLOW_RESPONSE_ERROR: 'SEND_FOLLOW_RESPONSE_ERROR',
  READ_ALERT_PENDING: 'READ_ALERT_PENDING',
  READ_ALERT_SUCCESS: 'READ_ALERT_SUCCESS',
  READ_ALERT_ERROR: 'READ_ALERT_ERROR',
  LOAD_INITIATOR_DETAIL_PENDING: 'LOAD_INITIATOR_DETAIL_PENDING',
  LOAD_INITIATOR_DETAIL_SUCCESS: 'LOAD_INITIATOR_DETAIL_SUCCESS',
  LOAD_INITIATOR_DETAIL_ERROR: 'LOAD_INITIATOR_DETAIL_ERROR',
  TOGGLE_RESPONSE_MODAL: 'TOGGLE_RESPONSE_MODAL',
  TOGGLE_CONFERENCE_MODAL: 'TOGGLE_CONFERENCE_MODAL',
  TOGGLE_FREEFORM_MODAL: 'TOGGLE_FREEFORM_MODAL',
  TOGGLE_MULTI_CHOICE_MODAL: 'TOGGLE_MULTI_CHOICE_MODAL',
  TOGGLE_RECORDED_RESPONSE_MODAL: 'TOGGLE_RECORDED_RESPONSE_MODAL',
  TOGGLE_TIME_ENTRY_MODAL: 'TOGGLE_TIME_ENTRY_MODAL',
  TOGGLE_PHONE_NUMBER_MODAL: 'TOGGLE_PHONE_NUMBER_MODAL',
  SEARCH_FOLLOW_UP_COUNTRY_CODE: 'SEARCH_FOLLOW_UP_COUNTRY_CODE',
  SELECT_FOLLOW_UP_COUNTRY_CODE: 'SELECT_FOLLOW_UP_COUNTRY_CODE',
  DONE_FOLLOW_UP_COUNTRY_CODE: 'DONE_FOLLOW_UP_COUNTRY_CODE',
  LOAD_FOLLOW_UP_COUNTRY_CODES: 'LOAD_FOLLOW_UP_COUNTRY_CODES',
  SET_ALERT_ID: 'SET_ALERT_ID',
  CLEAR_ALERT_DETAIL: 'CLEAR_ALERT_DETAIL',
  UPDATE_RESPONSE_BODY: 'UPDATE_RESPONSE_BODY',
  UPDATE_SELECTED_OPTION: 'UPDATE_SELECTED_OPTION',
} as const);
const Types = AlertDetailAction;

const withLoading =
  <Payload = unknown>(type: string, isLoading: boolean) =>
  (payload?: Payload): AppAction => ({ type, payload, isLoading });
const withPayload = <Payload>(type: string) => makeActionCreator<[payload: Payload]>(type, 'payload');
const withError = (type: string) => makeActionCreator<[error: unknown]>(type, 'error');

export const loadAlertDetailPending = withLoading(Types.LOAD_ALERT_DETAIL_PENDING, true);
export const loadAlertDetailSuccess = withLoading<LoadedAlertDetail>(Types.LOAD_ALERT_DETAIL_SUCCESS, false);
export const loadAlertDetailError = withError(Types.LOAD_ALERT_DETAIL_ERROR);
export const sendResponsePending = withPayload<unknown>(Types.SEND_RESPONSE_PENDING);
export const sendResponseSuccess = withPayload<boolean>(Types.SEND_RESPONSE_SUCCESS);
export const sendResponseError = withError(Types.SEND_RESPONSE_ERROR);
export const sendFollowUpResponsePending = withPayload<unknown>(Types.SEND_FOLLOW_RESPONSE_PENDING);
export const sendFollowResponseSuccess = withPayload<boolean>(Types.SEND_FOLLOW_RESPONSE_SUCCESS);
export const sendFollowUpResponseError = withError(Types.SEND_FOLLOW_RESPONSE_ERROR);
export const readAlertPending = withLoading(Types.READ_ALERT_PENDING, true);
export const readAlertSuccess = withLoading<AlertId>(Types.READ_ALERT_SUCCESS, false);
export const readAlertError = withError(Types.READ_ALERT_ERROR);
export const toggleResponseModal = withPayload<boolean>(Types.TOGGLE_RESPONSE_MODAL);
export const toggleConferenceModal = withPayload<boolean>(Types.TOGGLE_CONFERENCE_MODAL);
export const toggleFreeFormModal = withPayload<boolean>(Types.TOGGLE_FREEFORM_MODAL);
export const toggleMultiChoiceModal = withPayload<boolean>(Types.TOGGLE_MULTI_CHOICE_MODAL);
export const toggleRecordedResponseModal = withPayload<boolean>(Types.TOGGLE_RECORDED_RESPONSE_MODAL);
export const toggleTimeEntryModal = withPayload<boolean>(Types.TOGGLE_TIME_ENTRY_MODAL);
export const togglePhoneNumberModal = withPayload<boolean>(Types.TOGGLE_PHONE_NUMBER_MODAL);
export const searchFollowUpCountryCode = withPayload<string>(Types.SEARCH_FOLLOW_UP_COUNTRY_CODE);
export const selectFollowUpCountryCode = withPayload<DialCode>(Types.SELECT_FOLLOW_UP_COUNTRY_CODE);
export const doneFollowUpCountryCode = makeActionCreator<[code: string, dialCode: string]>(
  Types.DONE_FOLLOW_UP_COUNTRY_CODE,
  'code',
  'dialCode',
);
export const loadFollowUpCountryCodes = withPayload<DialCode[]>(Types.LOAD_FOLLOW_UP_COUNTRY_CODES);
export const setAlertId = makeActionCreator<[alertId: AlertId]>(Types.SET_ALERT_ID, 'alertId');
export const clearAlertDetail = makeActionCreator(Types.CLEAR_ALERT_DETAIL);
export const updateResponseBody = withPayload<Partial<AlertResponseRequest>>(Types.UPDATE_RESPONSE_BODY);
export const updateSelectedOption = withPayload<Partial<AlertResponseOption>>(Types.UPDATE_SELECTED_OPTION);

const into = payloadInto<AlertDetailState>();

const sending = (state: AlertDetailState) => ({ ...state, responseStatus: false, isLoading: true });
const sent = (state: AlertDetailState, { payload }: { payload: boolean }) => ({
  ...state,
  responseStatus: payload,
  isLoading: false,
});
const failed = (state: AlertDetailState, { error }: { error: unknown }) => ({
  ...state,
  error,
  isLoading: false,
});

/** The open alert and its answer. Types without a handler here are told for others to hear. */
export const alertDetailReducer = createReducer(initialDetailState, {
  [Types.LOAD_ALERT_DETAIL_PENDING]: (state) => ({ ...sending(state), isError: false }),
  [Types.LOAD_ALERT_DETAIL_SUCCESS]: (state, { payload }: { payload: LoadedAlertDetail }) => ({
    ...state,
    alertDetail: payload,
    isLoading: false,
    isError: false,
  }),
  [Types.LOAD_ALERT_DETAIL_ERROR]: (state, action: { error: unknown }) => ({
    ...failed(state, action),
    isError: true,
  }),
  [Types.SEND_RESPONSE_PENDING]: sending,
  [Types.SEND_RESPONSE_SUCCESS]: sent,
  [Types.SEND_RESPONSE_ERROR]: failed,
  [Types.SEND_FOLLOW_RESPONSE_PENDING]: sending,
  [Types.SEND_FOLLOW_RESPONSE_SUCCESS]: sent,
  [Types.SEND_FOLLOW_RESPONSE_ERROR]: failed,
  [Types.TOGGLE_RESPONSE_MODAL]: into('isResponseModalVisible'),
  [Types.TOGGLE_CONFERENCE_MODAL]: into('isConferenceModalVisible'),
  [Types.TOGGLE_FREEFORM_MODAL]: into('isFreeFormModalVisible'),
  [Types.TOGGLE_MULTI_CHOICE_MODAL]: into('isMultiChoiceModalVisible'),
  [Types.TOGGLE_RECORDED_RESPONSE_MODAL]: into('isRecordedResponseModalVisible'),
  [Types.TOGGLE_TIME_ENTRY_MODAL]: into('isTimeEntryModalVisible'),
  [Types.TOGGLE_PHONE_NUMBER_MODAL]: into('isPhoneNumberModalVisible'),
  [Types.SEARCH_FOLLOW_UP_COUNTRY_CODE]: into('followUpSearchQuery'),
  [Types.SELECT_FOLLOW_UP_COUNTRY_CODE]: into('followUpCodeToSelect'),
  [Types.DONE_FOLLOW_UP_COUNTRY_CODE]: (state, { code, dialCode }: { code: string; dialCode: string }) => ({
    ...state,
    followUpSelectedCode: code,
    followUpDialCode: dialCode,
  }),
  [Types.LOAD_FOLLOW_UP_COUNTRY_CODES]: into('followUpCountryCodes'),
  [Types.CLEAR_ALERT_DETAIL]: (state) => ({ ...state, alertDetail: null, isError: false }),
  [Types.UPDATE_RESPONSE_BODY]: into('responseBody'),
  [Types.UPDATE_SELECTED_OPTION]: into('selectedOption'),
  [ModalAction.CLOSE_GENERIC_ERROR]: (state) => ({
    ...state,
    error: undefined,
    isLoading: false,
    isRefreshing: false,
  }),
});
