import { dataOf } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { createTurns } from '../../core/utils/createTurns';
import { SentrelHistoryApiService, thumbnailOf } from '../api/SentrelApiService';
import {
  loadSentrelHistoryDetailError,
  loadSentrelHistoryDetailPending,
  loadSentrelHistoryDetailSuccess,
} from '../state/sentrelDetailReducer';
import {
  loadMoreSentrelHistories,
  loadSentrelHistoriesError,
  loadSentrelHistoriesPending,
  loadSentrelHistoriesSuccess,
  refreshSentrelHistories,
} from '../state/sentrelHistoryReducer';
import type { SentrelIncident } from '../types';

const starts = {
  LOAD_SENTREL_HISTORIES_PENDING: loadSentrelHistoriesPending,
  REFRESH_SENTREL_HISTORIES: refreshSentrelHistories,
  LOAD_SENTREL_HISTORIES_LOADMORE: loadMoreSentrelHistories,
};
/** The first page, the same on the person's wish, or the next one. */
export type HistoryLoad = keyof typeof starts;

/** Returns one page; nothing when it could not be loaded. */
export const loadSentrelHistories =
  (
    maximumNumber: number,
    offset: number | undefined,
    kind: HistoryLoad,
  ): AppThunk<Promise<SentrelIncident[] | undefined>> =>
  async (dispatch) => {
    dispatch(starts[kind]());
    const items = dataOf(await SentrelHistoryApiService.getIncidentHistories(maximumNumber, offset));
    dispatch(items ? loadSentrelHistoriesSuccess(items) : loadSentrelHistoriesError());
    return items;
  };

const beginDetail = createTurns();

/** The answer for an incident that was opened before never takes the place of this one. */
export const loadSentrelHistoryDetail =
  (id: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = beginDetail();
    dispatch(loadSentrelHistoryDetailPending());
    const incident = dataOf(await SentrelHistoryApiService.getSentrelHistoryDetail(id));
    if (!isNewest()) return;
    if (!incident) return void dispatch(loadSentrelHistoryDetailError());
    const photos = incident.photos?.map(thumbnailOf);
    dispatch(loadSentrelHistoryDetailSuccess({ data: { result: { ...incident, photos } } }));
  };
