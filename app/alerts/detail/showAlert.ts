import { Constants } from '../../core/config/Constants';
import type { AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { loadAlertDetailPending, loadAlertDetailSuccess } from '../shared/alertDetailReducer';
import { refreshAlerts } from '../shared/refreshAlerts';
import { refreshNewAlertsCount } from '../shared/refreshNewAlertsCount';
import type { AlertId, AlertListItem } from '../types';
import { loadAlertDetail } from './loadAlertDetail';
import { readAlert } from './readAlert';

interface Opened {
  alertId: AlertId;
  isPushService?: boolean;
  /** A check-in request of the risk-intelligence feed: no service has more of it than its list did. */
  isRIFeed?: boolean;
  alert?: AlertListItem;
}

const showCheckInRequest =
  (alert: AlertListItem): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (alert.read !== true)
      await keyValueStorage
        .set(Constants.CHECK_IN_REQUEST + alert.id, 'true')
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
    dispatch(loadAlertDetailPending(true));
    if (isRIFeed && alert) return dispatch(showCheckInRequest(alert));
    // A slow inbox must not hold up the alert.
    const refreshing = dispatch(refreshAlerts());
    await dispatch(loadAlertDetail(alertId, isPushService));
    const shown = getState().alertDetailReducer.alertDetail?.data;
    if (!shown || !isStillOpen()) return undefined;
    const isUnread = () => getState().alertListReducer.unreadAlerts.some(({ id }) => id === shown.id);
    if (!isUnread()) await refreshing;
    if (!isUnread()) return undefined;
    await dispatch(readAlert({ id: alertId, deviceHistId: shown.deviceHistId, isPushService }));
    // Loads the inbox anew before it counts.
    return dispatch(refreshNewAlertsCount());
  };
