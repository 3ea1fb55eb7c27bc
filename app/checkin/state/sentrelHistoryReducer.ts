import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import { searchFor } from '../../core/utils/plainText';
import type { SentrelIncident } from '../types';

export interface SentrelHistoryState {
  /** The page that has come last; the screen keeps them all. */
  sentrelHistories: readonly SentrelIncident[];
  isLoading: boolean;
  isRefresh?: boolean;
  isLoadMore?: boolean;
  /** Absent until a search has run. */
  filterResult?: SentrelIncident[];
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
  LOAD_SENTREL_HISTORIES_LOADMORE: object;
  LOAD_SENTREL_HISTORIES_SUCCESS: { payload: readonly SentrelIncident[] };
  LOAD_SENTREL_HISTORIES_ERROR: object;
  SEARCH_INCIDENTS: { currentIncidents: SentrelIncident[]; searchString: string };
}

const action = makeActionCreator<SentrelHistoryActions>();

export const loadSentrelHistoriesPending = action(SentrelHistoryAction.LOAD_SENTREL_HISTORIES_PENDING);
export const refreshSentrelHistories = action(SentrelHistoryAction.REFRESH_SENTREL_HISTORIES);
export const loadMoreSentrelHistories = action(SentrelHistoryAction.LOAD_SENTREL_HISTORIES_LOADMORE);
export const loadSentrelHistoriesSuccess = action(
  SentrelHistoryAction.LOAD_SENTREL_HISTORIES_SUCCESS,
  'payload',
);
export const loadSentrelHistoriesError = action(SentrelHistoryAction.LOAD_SENTREL_HISTORIES_ERROR);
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
  const isMeant = searchFor(searchString);
  return currentIncidents?.filter(({ title }) => isMeant(title));
};

export const sentrelHistoryReducer = createReducer<SentrelHistoryState, SentrelHistoryActions>(initialState)({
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
  [SentrelHistoryAction.LOAD_SENTREL_HISTORIES_LOADMORE]: (state) => ({
    ...state,
    isLoadMore: true,
    isLoading: false,
  }),
  [SentrelHistoryAction.LOAD_SENTREL_HISTORIES_SUCCESS]: (state, { payload }) => ({
    ...state,
    ...idle,
    sentrelHistories: payload,
  }),
  [SentrelHistoryAction.LOAD_SENTREL_HISTORIES_ERROR]: (state) => ({ ...state, ...idle }),
  [SentrelHistoryAction.SEARCH_INCIDENTS]: (state, search) => ({
    ...state,
    filterResult: filterByTitle(search),
    isLoading: false,
    isLoadMore: false,
  }),
});
