import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { StorageKeys } from '../../core/config/StorageKeys';
import { canBeEarly } from '../../core/network/canBeEarly';
import { resumeSent } from '../../core/sent/sent';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { withTimeout } from '../../core/utils/withTimeout';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { isGone } from '../api/alertClient';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { NotificationApiService } from '../api/NotificationApiService';
import {
  clearAlertDetail,
  loadAlertDetailError,
  loadAlertDetailPending,
  loadAlertDetailSuccess,
} from '../shared/alertDetailReducer';
import { refreshAlerts, refreshNewAlertsCount } from '../shared/loadNewAlerts';
import { clearNotification } from '../shared/localNotificationSchedule';
import type { AlertDetailRecord, AlertId, KnownAlert } from '../types';

let lastLoad = 0;

/** The whole alert. A start asks for it before the alert's screen is there. */
export const alertRequest = canBeEarly((id: AlertId, isPushService: boolean) =>
  isPushService
    ? ArdenixNotificationApiService.ardenixGetAlertDetail(id)
    : NotificationApiService.getAlertDetail(id),
);

/** After this time people read that something is wrong. What still comes is shown all the same. */
const patienceMs = 15_000;
const inboxMs = 3000;

/**
 * Loads the alert that is to be shown. A reply that comes after a later load has begun is dropped, or the
 * person would answer another alert than the one they opened.
 */
export const loadAlertDetail =
  (id: AlertId, isPushService = false): AppThunk<Promise<void>> =>
  async (dispatch) => {
    lastLoad += 1;
    const load = lastLoad;
    dispatch(loadAlertDetailPending());
    const impatience = setTimeout(() => {
      if (load === lastLoad) dispatch(loadAlertDetailError({}));
    }, patienceMs);
    const reply = await alertRequest.get(id, isPushService);
    clearTimeout(impatience);
    if (load !== lastLoad) return;
    // The reply's address ends in the access token: status and record are all that is kept.
    const { status, data } = reply ?? {};
    const isLoaded = status === HttpStatusCode.SUCCESS;
    dispatch(isLoaded ? loadAlertDetailSuccess({ status, data }) : loadAlertDetailError({ status }));
  };

/**
 * Asks once more for an alert that may have changed. It stays readable meanwhile, and no other alert gives way to it.
 */
export const reloadAlert =
  (id: AlertId): AppThunk<ReturnType<typeof NotificationApiService.getAlertDetail>> =>
  async (dispatch, getState) => {
    const reply = await NotificationApiService.getAlertDetail(id);
    if (!reply || getState().alertDetailReducer.alertDetail?.data?.id !== id) return reply;
    const { status, data } = reply;
    if (isGone(status)) {
      dispatch(clearAlertDetail());
      dispatch(loadAlertDetailError({ status }));
    } else if (status === HttpStatusCode.SUCCESS) dispatch(loadAlertDetailSuccess({ status, data }));
    return reply;
  };

type ReadAlert = Pick<AlertDetailRecord, 'id' | 'deviceHistId' | 'isPushService'>;

const report = ({ id, deviceHistId, isPushService }: ReadAlert) =>
  featureManager.IsArdenixApp || isPushService
    ? ArdenixNotificationApiService.ardenixReadNotification(id, deviceHistId)
    : NotificationApiService.readNotification(id);

/** Reports an alert read and takes its notification out of the tray. */
export const readAlert =
  (alert: ReadAlert): AppThunk<Promise<void>> =>
  async () => {
    const reply = await report(alert);
    if (reply?.status === HttpStatusCode.SUCCESS) await clearNotification(alert.id);
  };

interface Opened {
  alertId: AlertId;
  isPushService?: boolean;
  /** A check-in request of the risk-intelligence feed: no service has more of it than its list did. */
  isRIFeed?: boolean;
  alert?: KnownAlert;
}

const showCheckInRequest =
  (alert: KnownAlert): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (alert.read !== true)
      await keyValueStorage
        .set(`${StorageKeys.CHECK_IN_REQUEST}${alert.id}`, 'true')
        .catch(() => log('ALERT', 'the check-in request stays unread'));
    dispatch(loadAlertDetailSuccess({ data: alert }));
  };

/** Loads the alert that a person has opened, and reports it read when the inbox has it as unread. */
export const showAlert =
  (
    { alertId, isPushService, isRIFeed, alert }: Opened,
    isStillOpen: () => boolean,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(loadAlertDetailPending());
    if (isRIFeed && alert) return dispatch(showCheckInRequest(alert));
    const loading = dispatch(loadAlertDetail(alertId, isPushService));
    // The inbox comes second: it must not hold up the alert. It may have the text of one that doesn't load.
    await withTimeout(loading, inboxMs).catch(() => undefined);
    const refreshing = dispatch(refreshAlerts());
    await loading;
    // An answer to it may still be owed.
    void dispatch(resumeSent());
    const shown = getState().alertDetailReducer.alertDetail?.data;
    if (!shown || !isStillOpen()) return undefined;
    const isUnread = () => getState().alertListReducer.unreadAlerts.some(({ id }) => id === shown.id);
    if (!isUnread()) await refreshing;
    if (!isUnread()) return undefined;
    await dispatch(readAlert({ id: alertId, deviceHistId: shown.deviceHistId, isPushService }));
    // Loads the inbox anew before it counts.
    return dispatch(refreshNewAlertsCount());
  };
