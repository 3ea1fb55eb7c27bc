import type { DialCodeEntry } from '../../auth/types';
import type { Reply } from '../../core/network/judgeReply';
import { createReducer, makeActionCreator, payloadInto } from '../../core/store/createReducer';
import { ModalAction, type ModalActions } from '../../core/store/modalActions';
import { phoneCountry } from '../../core/utils/readPhoneNumber';
import type { AlertDetailRecord, AlertFollowUp, AlertResponseOption, AlertResponseRequest } from '../types';

/** What the open alert came with. */
export interface LoadedAlertDetail {
  status?: number;
  data?: AlertDetailRecord;
}

/**
 * What takes the answer to an alert: the list of answers, a question of each kind, and the way into a conference. "next":
 * one question is answered, and another one is about to open.
 */
export type ReplyDialogName = 'answers' | 'choice' | 'text' | 'phone' | 'time' | 'conference' | 'next';

type Failure = Reply | Pick<Reply, 'fate'>;

export interface AlertDetailState {
  alertDetail: LoadedAlertDetail | null;
  /** A load or an answer is under way. */
  isLoading: boolean;
  /** The service took the last answer. */
  responseStatus: boolean;
  /** The key of the alert that is being answered. All about its answer outlives the screen, which goes for the list of countries. */
  replyTo?: string;
  openDialog: ReplyDialogName | null;
  /** The last step of an answer, over the dialog that took it. */
  isShowConfirmDialog: boolean;
  /** The follow-up question that was asked last. */
  question: AlertFollowUp | null;
  /** What was typed, by the question's id; kept until the answer is given up or another alert is answered. */
  typed: Readonly<Record<string, string>>;
  /** Empty record until they are loaded. */
  followUpCountryCodes: DialCodeEntry[] | Record<string, never>;
  followUpSelectedCode: string;
  followUpDialCode: string;
  followUpSearchQuery: string;
  /** The marked row, until it is confirmed. */
  followUpCodeToSelect: DialCodeEntry | null;
  /** The answer in the making. */
  responseBody: Partial<AlertResponseRequest>;
  selectedOption: Partial<AlertResponseOption>;
  /** What has become of the last request that failed. */
  error?: Failure;
}

const noReply = { openDialog: null, isShowConfirmDialog: false, question: null, typed: {} } as const;

const initialState = (): AlertDetailState => ({
  ...noReply,
  alertDetail: null,
  isLoading: true,
  responseStatus: false,
  followUpCountryCodes: {},
  followUpSelectedCode: phoneCountry().code,
  followUpDialCode: phoneCountry().dialCode,
  followUpSearchQuery: '',
  followUpCodeToSelect: null,
  responseBody: {},
  selectedOption: {},
});

export const AlertDetailAction = Object.freeze({
  LOAD_ALERT_DETAIL_PENDING: 'LOAD_ALERT_DETAIL_PENDING',
  LOAD_ALERT_DETAIL_SUCCESS: 'LOAD_ALERT_DETAIL_SUCCESS',
  LOAD_ALERT_DETAIL_ERROR: 'LOAD_ALERT_DETAIL_ERROR',
  SEND_RESPONSE_PENDING: 'SEND_RESPONSE_PENDING',
  SEND_RESPONSE_SUCCESS: 'SEND_RESPONSE_SUCCESS',
  SEND_RESPONSE_ERROR: 'SEND_RESPONSE_ERROR',
  TOGGLE_RESPONSE_MODAL: 'TOGGLE_RESPONSE_MODAL',
  TOGGLE_CONFERENCE_MODAL: 'TOGGLE_CONFERENCE_MODAL',
  TOGGLE_FREEFORM_MODAL: 'TOGGLE_FREEFORM_MODAL',
  TOGGLE_MULTI_CHOICE_MODAL: 'TOGGLE_MULTI_CHOICE_MODAL',
  TOGGLE_TIME_ENTRY_MODAL: 'TOGGLE_TIME_ENTRY_MODAL',
  TOGGLE_PHONE_NUMBER_MODAL: 'TOGGLE_PHONE_NUMBER_MODAL',
  SEARCH_FOLLOW_UP_COUNTRY_CODE: 'SEARCH_FOLLOW_UP_COUNTRY_CODE',
  SELECT_FOLLOW_UP_COUNTRY_CODE: 'SELECT_FOLLOW_UP_COUNTRY_CODE',
  DONE_FOLLOW_UP_COUNTRY_CODE: 'DONE_FOLLOW_UP_COUNTRY_CODE',
  LOAD_FOLLOW_UP_COUNTRY_CODES: 'LOAD_FOLLOW_UP_COUNTRY_CODES',
  CLEAR_ALERT_DETAIL: 'CLEAR_ALERT_DETAIL',
  UPDATE_RESPONSE_BODY: 'UPDATE_RESPONSE_BODY',
  UPDATE_SELECTED_OPTION: 'UPDATE_SELECTED_OPTION',
} as const);
const Types = AlertDetailAction;

export interface AlertDetailActions {
  LOAD_ALERT_DETAIL_PENDING: object;
  LOAD_ALERT_DETAIL_SUCCESS: { payload: LoadedAlertDetail };
  LOAD_ALERT_DETAIL_ERROR: { error: Failure };
  SEND_RESPONSE_PENDING: { payload: unknown };
  SEND_RESPONSE_SUCCESS: { payload: boolean };
  SEND_RESPONSE_ERROR: { error: Failure };
  TOGGLE_RESPONSE_MODAL: { payload: boolean };
  TOGGLE_CONFERENCE_MODAL: { payload: boolean };
  TOGGLE_FREEFORM_MODAL: { payload: boolean };
  TOGGLE_MULTI_CHOICE_MODAL: { payload: boolean };
  TOGGLE_TIME_ENTRY_MODAL: { payload: boolean };
  TOGGLE_PHONE_NUMBER_MODAL: { payload: boolean };
  SEARCH_FOLLOW_UP_COUNTRY_CODE: { payload: string };
  SELECT_FOLLOW_UP_COUNTRY_CODE: { payload: DialCodeEntry };
  DONE_FOLLOW_UP_COUNTRY_CODE: { code: string; dialCode: string };
  LOAD_FOLLOW_UP_COUNTRY_CODES: { payload: DialCodeEntry[] };
  CLEAR_ALERT_DETAIL: object;
  UPDATE_RESPONSE_BODY: { payload: Partial<AlertResponseRequest> };
  UPDATE_SELECTED_OPTION: { payload: Partial<AlertResponseOption> };
  START_REPLY: { alertKey: string };
  ASK_FOLLOW_UP: { question: AlertFollowUp };
  TYPE_REPLY: { questionId: string; text: string };
  SHOW_REPLY_CONFIRMATION: object;
  CLOSE_REPLY_DIALOGS: object;
  AWAIT_NEXT_QUESTION: object;
  FORGET_REPLY: object;
}

const action = makeActionCreator<AlertDetailActions>();

export const loadAlertDetailPending = action(Types.LOAD_ALERT_DETAIL_PENDING);
export const loadAlertDetailSuccess = action(Types.LOAD_ALERT_DETAIL_SUCCESS, 'payload');
export const loadAlertDetailError = action(Types.LOAD_ALERT_DETAIL_ERROR, 'error');
export const sendResponsePending = action(Types.SEND_RESPONSE_PENDING, 'payload');
export const sendResponseSuccess = action(Types.SEND_RESPONSE_SUCCESS, 'payload');
export const sendResponseError = action(Types.SEND_RESPONSE_ERROR, 'error');
export const toggleResponseModal = action(Types.TOGGLE_RESPONSE_MODAL, 'payload');
export const toggleConferenceModal = action(Types.TOGGLE_CONFERENCE_MODAL, 'payload');
export const toggleFreeFormModal = action(Types.TOGGLE_FREEFORM_MODAL, 'payload');
export const toggleMultiChoiceModal = action(Types.TOGGLE_MULTI_CHOICE_MODAL, 'payload');
export const toggleTimeEntryModal = action(Types.TOGGLE_TIME_ENTRY_MODAL, 'payload');
export const togglePhoneNumberModal = action(Types.TOGGLE_PHONE_NUMBER_MODAL, 'payload');
export const searchFollowUpCountryCode = action(Types.SEARCH_FOLLOW_UP_COUNTRY_CODE, 'payload');
export const selectFollowUpCountryCode = action(Types.SELECT_FOLLOW_UP_COUNTRY_CODE, 'payload');
export const doneFollowUpCountryCode = action(Types.DONE_FOLLOW_UP_COUNTRY_CODE, 'code', 'dialCode');
export const loadFollowUpCountryCodes = action(Types.LOAD_FOLLOW_UP_COUNTRY_CODES, 'payload');
export const clearAlertDetail = action(Types.CLEAR_ALERT_DETAIL);
export const updateResponseBody = action(Types.UPDATE_RESPONSE_BODY, 'payload');
export const updateSelectedOption = action(Types.UPDATE_SELECTED_OPTION, 'payload');
export const startReply = action('START_REPLY', 'alertKey');
export const askFollowUp = action('ASK_FOLLOW_UP', 'question');
export const typeReply = action('TYPE_REPLY', 'questionId', 'text');
export const showConfirmation = action('SHOW_REPLY_CONFIRMATION');
export const closeDialogs = action('CLOSE_REPLY_DIALOGS');
export const awaitNextQuestion = action('AWAIT_NEXT_QUESTION');
export const forgetReply = action('FORGET_REPLY');

const into = payloadInto<AlertDetailState>();

/** One dialog is open at a time: closing another than that changes nothing. */
const toggle =
  (dialog: ReplyDialogName) =>
  (state: AlertDetailState, { payload: isOpen }: { payload: boolean }): AlertDetailState => {
    if (isOpen) return { ...state, openDialog: dialog };
    return state.openDialog === dialog ? { ...state, openDialog: null } : state;
  };

const sending = (state: AlertDetailState) => ({ ...state, responseStatus: false, isLoading: true });
const sent = (state: AlertDetailState, { payload }: { payload: boolean }) => ({
  ...state,
  responseStatus: payload,
  isLoading: false,
});
const failed = (state: AlertDetailState, { error }: { error: Failure }) => ({
  ...state,
  error,
  isLoading: false,
});

/** The open alert and its answer. */
export const alertDetailReducer = createReducer<AlertDetailState, AlertDetailActions & ModalActions>(
  initialState,
)({
  [Types.LOAD_ALERT_DETAIL_PENDING]: sending,
  [Types.LOAD_ALERT_DETAIL_SUCCESS]: (state, { payload }) => ({
    ...state,
    alertDetail: payload,
    isLoading: false,
  }),
  [Types.LOAD_ALERT_DETAIL_ERROR]: failed,
  [Types.SEND_RESPONSE_PENDING]: sending,
  [Types.SEND_RESPONSE_SUCCESS]: sent,
  [Types.SEND_RESPONSE_ERROR]: failed,
  [Types.TOGGLE_RESPONSE_MODAL]: toggle('answers'),
  [Types.TOGGLE_CONFERENCE_MODAL]: toggle('conference'),
  [Types.TOGGLE_FREEFORM_MODAL]: toggle('text'),
  [Types.TOGGLE_MULTI_CHOICE_MODAL]: toggle('choice'),
  [Types.TOGGLE_TIME_ENTRY_MODAL]: toggle('time'),
  [Types.TOGGLE_PHONE_NUMBER_MODAL]: toggle('phone'),
  [Types.SEARCH_FOLLOW_UP_COUNTRY_CODE]: into('followUpSearchQuery'),
  [Types.SELECT_FOLLOW_UP_COUNTRY_CODE]: into('followUpCodeToSelect'),
  [Types.DONE_FOLLOW_UP_COUNTRY_CODE]: (state, { code, dialCode }) => ({
    ...state,
    followUpSelectedCode: code,
    followUpDialCode: dialCode,
  }),
  [Types.LOAD_FOLLOW_UP_COUNTRY_CODES]: into('followUpCountryCodes'),
  [Types.CLEAR_ALERT_DETAIL]: (state) => ({ ...state, alertDetail: null }),
  [Types.UPDATE_RESPONSE_BODY]: into('responseBody'),
  [Types.UPDATE_SELECTED_OPTION]: into('selectedOption'),
  START_REPLY: (state, { alertKey }) =>
    state.replyTo === alertKey
      ? { ...state, isShowConfirmDialog: false }
      : { ...state, ...noReply, replyTo: alertKey },
  ASK_FOLLOW_UP: (state, { question }) => ({ ...state, question }),
  TYPE_REPLY: (state, { questionId, text }) => ({ ...state, typed: { ...state.typed, [questionId]: text } }),
  SHOW_REPLY_CONFIRMATION: (state) => ({ ...state, isShowConfirmDialog: true }),
  CLOSE_REPLY_DIALOGS: (state) => ({ ...state, openDialog: null, isShowConfirmDialog: false }),
  AWAIT_NEXT_QUESTION: (state) => ({ ...state, openDialog: 'next' }),
  // The question stays, since its dialog is still sliding out of sight.
  FORGET_REPLY: (state) => ({ ...state, isShowConfirmDialog: false, typed: {} }),
  [ModalAction.CLOSE_GENERIC_ERROR]: (state) => ({
    ...state,
    error: undefined,
    isLoading: false,
  }),
});
