import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { AlertFollowUp, AlertId } from '../types';

/**
 * What the reply in progress needs beside the open dialog and the answer in the making. The screen goes away
 * for the country picker and when the network is lost, and finds all of it here again.
 */
export interface ReplyState {
  /** The alert that is being answered. */
  alertId?: AlertId;
  /** The follow-up question that was asked last. */
  question: AlertFollowUp | null;
  isShowConfirmDialog: boolean;
  /** What was typed, by the question's id; kept until the answer is in or given up. */
  typed: Readonly<Record<string, string>>;
  /** By alert: its answer is on its way, or the service has taken it. The alert on the screen may be older. */
  sent: Readonly<Record<AlertId, SentState | undefined>>;
}

type SentState = 'underWay' | 'taken';

const initialState: ReplyState = { question: null, isShowConfirmDialog: false, typed: {}, sent: {} };

export interface ReplyActions {
  START_REPLY: { alertId: AlertId };
  ASK_FOLLOW_UP: { question: AlertFollowUp };
  TYPE_REPLY: { questionId: string; text: string };
  SHOW_REPLY_CONFIRMATION: { isShowConfirmDialog: boolean };
  SEND_REPLY: { alertId: AlertId; sent?: SentState };
  FORGET_REPLY: object;
}

const action = makeActionCreator<ReplyActions>();

export const startReply = action('START_REPLY', 'alertId');
export const askFollowUp = action('ASK_FOLLOW_UP', 'question');
export const typeReply = action('TYPE_REPLY', 'questionId', 'text');
export const showConfirmation = action('SHOW_REPLY_CONFIRMATION', 'isShowConfirmDialog');
export const markSent = action('SEND_REPLY', 'alertId', 'sent');
export const forgetReply = action('FORGET_REPLY');

export const replyReducer = createReducer<ReplyState, ReplyActions>(initialState)({
  START_REPLY: (state, { alertId }) =>
    state.alertId === alertId
      ? { ...state, isShowConfirmDialog: false }
      : { ...initialState, sent: state.sent, alertId },
  ASK_FOLLOW_UP: (state, { question }) => ({ ...state, question }),
  TYPE_REPLY: (state, { questionId, text }) => ({
    ...state,
    typed: { ...state.typed, [questionId]: text },
  }),
  SHOW_REPLY_CONFIRMATION: (state, { isShowConfirmDialog }) => ({ ...state, isShowConfirmDialog }),
  SEND_REPLY: (state, { alertId, sent }) => ({ ...state, sent: { ...state.sent, [alertId]: sent } }),
  // The question stays, since its dialog is still sliding out of sight.
  FORGET_REPLY: (state) => ({ ...state, isShowConfirmDialog: false, typed: {} }),
});
