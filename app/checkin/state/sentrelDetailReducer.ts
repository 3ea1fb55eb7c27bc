import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { SentrelIncident } from '../types';
import { SentrelHistoryAction } from './sentrelHistoryReducer';

export interface SentrelDetailState {
  incidentDetail: SentrelIncident | null;
  isLoading: boolean;
}

/** The service's answer to a detail request. */
export interface SentrelDetailReply {
  data: { result: SentrelIncident };
}

const initialState: SentrelDetailState = { incidentDetail: null, isLoading: true };

export interface SentrelDetailActions {
  LOAD_SENTREL_HISTORY_DETAIL_PENDING: object;
  LOAD_SENTREL_HISTORY_DETAIL_SUCCESS: { payload: SentrelDetailReply };
  LOAD_SENTREL_HISTORY_DETAIL_ERROR: object;
}

const action = makeActionCreator<SentrelDetailActions>();

export const loadSentrelHistoryDetailPending = action(
  SentrelHistoryAction.LOAD_SENTREL_HISTORY_DETAIL_PENDING,
);
export const loadSentrelHistoryDetailSuccess = action(
  SentrelHistoryAction.LOAD_SENTREL_HISTORY_DETAIL_SUCCESS,
  'payload',
);
export const loadSentrelHistoryDetailError = action(SentrelHistoryAction.LOAD_SENTREL_HISTORY_DETAIL_ERROR);

export const sentrelDetailReducer = createReducer<SentrelDetailState, SentrelDetailActions>(initialState)({
  // A failed load must not leave another incident under this one's name.
  [SentrelHistoryAction.LOAD_SENTREL_HISTORY_DETAIL_PENDING]: () => initialState,
  [SentrelHistoryAction.LOAD_SENTREL_HISTORY_DETAIL_SUCCESS]: (state, { payload }) => ({
    ...state,
    incidentDetail: payload.data.result,
    isLoading: false,
  }),
  [SentrelHistoryAction.LOAD_SENTREL_HISTORY_DETAIL_ERROR]: (state) => ({ ...state, isLoading: false }),
});
