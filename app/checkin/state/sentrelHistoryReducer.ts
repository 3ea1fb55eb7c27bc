import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import { ModalAction } from '../../core/store/modalActions';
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

export const loadSentrelHistoriesPending = makeActionCreator(
  SentrelHistoryAction.LOAD_SENTREL_HISTORIES_PENDING,
);
export const refreshSentrelHistories = makeActionCreator(SentrelHistoryAction.REFRESH_SENTREL_HISTORIES);
export const loadMoreSentrelHistories = makeActionCreator<[incidents: SentrelIncident[]]>(
  SentrelHistoryAction.LOAD_SENTREL_HISTORIES_LOADMORE,
  'payload',
);
export const loadSentrelHistoriesSuccess = makeActionCreator<[incidents: SentrelIncident[]]>(
  SentrelHistoryAction.LOAD_SENTREL_HISTORIES_SUCCESS,
  'payload',
);
export const loadSentrelHistoriesError = makeActionCreator<[error: unknown]>(
  SentrelHistoryAction.LOAD_SENTREL_HISTORIES_ERROR,
  'error',
);
export const searchIncidents = makeActionCreator<[incidents: SentrelIncident[], searchString: string]>(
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

export const sentrelHistoryReducer = createReducer(initialState, {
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
  [SentrelHistoryAction.LOAD_SENTREL_HISTORIES_LOADMORE]: (
    state,
    { payload }: { payload: SentrelIncident[] },
  ) => ({ ...state, sentrelHistories: payload, isLoadMore: true, isLoading: false }),
  [SentrelHistoryAction.LOAD_SENTREL_HISTORIES_SUCCESS]: (
    state,
    { payload }: { payload: SentrelIncident[] },
  ) => ({ ...state, ...idle, sentrelHistories: payload }),
  [SentrelHistoryAction.LOAD_SENTREL_HISTORIES_ERROR]: (state, { error }: { error: unknown }) => ({
    ...state,
    ...idle,
    error,
  }),
  [SentrelHistoryAction.SEARCH_INCIDENTS]: (state, search: Search) => ({
    ...state,
    filterResult: filterByTitle(search),
    isLoading: false,
    isLoadMore: false,
  }),
  [ModalAction.CLOSE_GENERIC_ERROR]: ({ error: _closed, ...state }) => ({ ...state, ...idle }),
});
