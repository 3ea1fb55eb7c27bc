import type { AppThunk } from '../../core/store/types';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { NotificationApiService } from '../api/NotificationApiService';
import {
  loadAlertDetailError,
  loadAlertDetailPending,
  loadAlertDetailSuccess,
} from '../shared/alertDetailReducer';
import type { AlertId } from '../types';
import { settleRequest } from './settleRequest';

let lastLoad = 0;

const request = (id: AlertId, isPushService: boolean) =>
  isPushService
    ? ArdenixNotificationApiService.ardenixGetAlertDetail(id)
    : NotificationApiService.getAlertDetail(id);

/**
 * Loads the alert that is to be shown. A reply that comes after a later load has begun is dropped, or the
 * person would answer another alert than the one they opened.
 */
export const loadAlertDetail =
  (id: AlertId, isPushService = false): AppThunk<Promise<void>> =>
  async (dispatch) => {
    lastLoad += 1;
    const load = lastLoad;
    dispatch(loadAlertDetailPending(true));
    const reply = await request(id, isPushService);
    if (load !== lastLoad) return;
    // The reply's address ends in the access token: status and record are all that is kept.
    const succeed = ({ status, data }: NonNullable<typeof reply>) => loadAlertDetailSuccess({ status, data });
    dispatch(settleRequest(reply, succeed, loadAlertDetailError));
  };
