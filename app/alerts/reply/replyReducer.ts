import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { AlertFollowUp, AlertId } from '../types';

/**
 * What the reply in progress needs beside the open dialog and the answer in the making. The screen goes away
 * for the country picker, while an answer is sent and when the network is lost, and finds all of it here again.
 */
export interface ReplyState {
  /** The alert that is being answered. */
  alertId?: AlertId;
  /** The follow-up question that was asked last. */
  question: AlertFollowUp | null;
  isShowConfirmDialog: boolean;
  /** The answer is on its way. */
  isResponseSubmitted: boolean;
  /** What was typed, by the question's id; kept until the answer is in or given up. */
  typed: Readonly<Record<string, string>>;
}

const initialState: ReplyState = {
  question: null,
  isShowConfirmDialog: false,
  isResponseSubmitted: false,
  typed: {},
};

export const ReplyAction = Object.freeze({
  START_REPLY: 'START_REPLY',
  ASK_FOLLOW_UP: 'ASK_FOLLOW_UP',
  TYPE_REPLY: 'TYPE_REPLY',
  SHOW_REPLY_CONFIRMATION: 'SHOW_REPLY_CONFIRMATION',
  SUBMIT_REPLY: 'SUBMIT_REPLY',
  FORGET_REPLY: 'FORGET_REPLY',
} as const);

export interface ReplyActions {
  START_REPLY: { alertId: AlertId };
  ASK_FOLLOW_UP: { question: AlertFollowUp };
  TYPE_REPLY: { questionId: string; text: string };
  SHOW_REPLY_CONFIRMATION: { isShowConfirmDialog: boolean };
  SUBMIT_REPLY: { isResponseSubmitted: boolean };
  FORGET_REPLY: object;
}

const action = makeActionCreator<ReplyActions>();

export const startReply = action(ReplyAction.START_REPLY, 'alertId');
export const askFollowUp = action(ReplyAction.ASK_FOLLOW_UP, 'question');
export const typeReply = action(ReplyAction.TYPE_REPLY, 'questionId', 'text');
export const showConfirmation = action(ReplyAction.SHOW_REPLY_CONFIRMATION, 'isShowConfirmDialog');
export const submitReply = action(ReplyAction.SUBMIT_REPLY, 'isResponseSubmitted');
export const forgetReply = action(ReplyAction.FORGET_REPLY);

export const replyReducer = createReducer<ReplyState, ReplyActions>(initialState, {
  START_REPLY: (state, { alertId }) =>
    state.alertId === alertId ? { ...state, isShowConfirmDialog: false } : { ...initialState, alertId },
  ASK_FOLLOW_UP: (state, { question }) => ({ ...state, question }),
  TYPE_REPLY: (state, { questionId, text }) => ({
    ...state,
    typed: { ...state.typed, [questionId]: text },
  }),
  SHOW_REPLY_CONFIRMATION: (state, { isShowConfirmDialog }) => ({
    ...state,
    isShowConfirmDialog,
  }),
  SUBMIT_REPLY: (state, { isResponseSubmitted }) => ({
    ...state,
    isResponseSubmitted,
  }),
  // The question stays, since its dialog is still sliding out of sight.
  FORGET_REPLY: (state) => ({ ...state, isShowConfirmDialog: false, typed: {} }),
});
