import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import { ModalAction, type ModalActions } from '../../core/store/modalActions';
import type { SentrelIncident } from '../types';

export interface SentrelHistoryState {
  /** The page that came last; the screen joins the pages. */
  sentrelHistories: SentrelIncident[];
  isLoading: boolean;
  isRefresh?: boolean;
  isLoadMore?: boolean;
  /** Absent until a search has run. */
  filterResult?: SentrelIncident[];
  error?: unknown;
}

const initialState: SentrelHistoryState = { sentrelHistories: [], isLoading: true };

export const SentrelHistoryAction = Object.freeze({
  LOAD_SENTREL_HISTORIES_PENDING: 'LOAD_SENTREL_HISTORIES_PENDING',
  REFRESH_SENTREL_HISTORIES: 'REFRESH_SENTREL_HISTORIES',
  LOAD_SENTREL_HISTORIES_LOADMORE: 'LOAD_SENTREL_HISTORIES_LOADMORE',
  LOAD_SENTREL_HISTORIES_SUCCESS: 'LOAD_SENTREL_HISTORIES_SUCCESS',
  LOAD_SENTREL_HISTORIES_ERROR: 'LOAD_SENTREL_HISTORIES_ERROR',
  SEARCH_INCIDENTS: 'SEARCH_INCIDENTS',
  LOAD_SENTREL_HISTORY_DETAIL_PENDING: 'LOAD_SENTREL_HISTORY_DETAIL_PENDING',
  LOAD_SENTREL_HISTORY_DETAIL_SUCCESS: 'LOAD_SENTREL_HISTORY_DETAIL_SUCCESS',
  LOAD_SENTREL_HISTORY_DETAIL_ERROR: 'LOAD_SENTREL_HISTORY_DETAIL_ERROR',
});

export interface SentrelHistoryActions {
  LOAD_SENTREL_HISTORIES_PENDING: object;
  REFRESH_SENTREL_HISTORIES: object;
  LOAD_SENTREL_HISTORIES_LOADMORE: { payload: SentrelIncident[] };
  LOAD_SENTREL_HISTORIES_SUCCESS: { payload: SentrelIncident[] };
  LOAD_SENTREL_HISTORIES_ERROR: { error: unknown };
  SEARCH_INCIDENTS: { currentIncidents: SentrelIncident[]; searchString: string };
}

const action = makeActionCreator<SentrelHistoryActions>();

export const loadSentrelHistoriesPending = action(SentrelHistoryAction.LOAD_SENTREL_HISTORIES_PENDING);
export const refreshSentrelHistories = action(SentrelHistoryAction.REFRESH_SENTREL_HISTORIES);
export const loadMoreSentrelHistories = action(
  SentrelHistoryAction.LOAD_SENTREL_HISTORIES_LOADMORE,
  'payload',
);
export const loadSentrelHistoriesSuccess = action(
  SentrelHistoryAction.LOAD_SENTREL_HISTORIES_SUCCESS,
  'payload',
);
export const loadSentrelHistoriesError = action(SentrelHistoryAction.LOAD_SENTREL_HISTORIES_ERROR, 'error');
export const searchIncidents = action(
  SentrelHistoryAction.SEARCH_INCIDENTS,
  'currentIncidents',
  'searchString',
);

const idle = { isLoading: false, isLoadMore: false, isRefresh: false };

interface Search {
  currentIncidents?: SentrelIncident[];
  searchString?: string;
}

const filterByTitle = ({ currentIncidents, searchString }: Search): SentrelIncident[] | undefined => {
  if (!searchString) return currentIncidents;
  const text = searchString.toLowerCase();
  return currentIncidents?.filter(({ title }) => title?.toLowerCase().includes(text));
};

export const sentrelHistoryReducer = createReducer<SentrelHistoryState, SentrelHistoryActions & ModalActions>(
  initialState,
)({
  // Each visit starts without the matches of the last one.
  [SentrelHistoryAction.LOAD_SENTREL_HISTORIES_PENDING]: ({ filterResult: _former, ...state }) => ({
    ...state,
    isLoading: true,
  }),
  [SentrelHistoryAction.REFRESH_SENTREL_HISTORIES]: (state) => ({
    ...state,
    isRefresh: true,
    isLoading: false,
  }),
  [SentrelHistoryAction.LOAD_SENTREL_HISTORIES_LOADMORE]: (state, { payload }) => ({
    ...state,
    sentrelHistories: payload,
    isLoadMore: true,
    isLoading: false,
  }),
  [SentrelHistoryAction.LOAD_SENTREL_HISTORIES_SUCCESS]: (state, { payload }) => ({
    ...state,
    ...idle,
    sentrelHistories: payload,
  }),
  [SentrelHistoryAction.LOAD_SENTREL_HISTORIES_ERROR]: (state, { error }) => ({
    ...state,
    ...idle,
    error,
  }),
  [SentrelHistoryAction.SEARCH_INCIDENTS]: (state, search) => ({
    ...state,
    filterResult: filterByTitle(search),
    isLoading: false,
    isLoadMore: false,
  }),
  [ModalAction.CLOSE_GENERIC_ERROR]: ({ error: _closed, ...state }) => ({ ...state, ...idle }),
});
