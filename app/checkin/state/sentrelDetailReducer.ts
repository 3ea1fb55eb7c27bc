import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import { ModalAction } from '../../core/store/modalActions';
import type { SentrelIncident } from '../types';
import { SentrelHistoryAction } from './sentrelHistoryReducer';

export interface SentrelDetailState {
  incidentDetail: SentrelIncident | null;
  isLoading: boolean;
  error?: unknown;
}

/** The service's answer to a detail request. */
export interface SentrelDetailReply {
  data: { result: SentrelIncident };
}

const initialState: SentrelDetailState = { incidentDetail: null, isLoading: true };

export const loadSentrelHistoryDetailPending = makeActionCreator(
  SentrelHistoryAction.LOAD_SENTREL_HISTORY_DETAIL_PENDING,
);
export const loadSentrelHistoryDetailSuccess = makeActionCreator<[reply: SentrelDetailReply]>(
  SentrelHistoryAction.LOAD_SENTREL_HISTORY_DETAIL_SUCCESS,
  'payload',
);
export const loadSentrelHistoryDetailError = makeActionCreator<[error: unknown]>(
  SentrelHistoryAction.LOAD_SENTREL_HISTORY_DETAIL_ERROR,
  'error',
);

export const sentrelDetailReducer = createReducer(initialState, {
  // A failed load must not leave another incident under this one's name.
  [SentrelHistoryAction.LOAD_SENTREL_HISTORY_DETAIL_PENDING]: (state) => ({
    ...state,
    incidentDetail: null,
    isLoading: true,
  }),
  [SentrelHistoryAction.LOAD_SENTREL_HISTORY_DETAIL_SUCCESS]: (
    state,
    { payload }: { payload: SentrelDetailReply },
  ) => ({ ...state, incidentDetail: payload.data.result, isLoading: false }),
  [SentrelHistoryAction.LOAD_SENTREL_HISTORY_DETAIL_ERROR]: (state, { error }: { error: unknown }) => ({
    ...state,
    error,
    isLoading: false,
  }),
  [ModalAction.CLOSE_GENERIC_ERROR]: ({ error: _closed, ...state }) => ({ ...state, isLoading: false }),
});
