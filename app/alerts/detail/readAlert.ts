import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { AppThunk } from '../../core/store/types';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { NotificationApiService } from '../api/NotificationApiService';
import { readAlertError, readAlertPending, readAlertSuccess } from '../shared/alertDetailReducer';
import { clearNotification } from '../shared/clearNotification';
import type { AlertDetailRecord } from '../types';
import { settleRequest } from './settleRequest';

type ReadAlert = Pick<AlertDetailRecord, 'id' | 'deviceHistId' | 'isPushService'>;

const report = ({ id, deviceHistId, isPushService }: ReadAlert) =>
  AppConfig.Brand === Constants.ARDENIX || isPushService
    ? ArdenixNotificationApiService.ardenixReadNotification(id, deviceHistId)
    : NotificationApiService.readNotification(id);

/** Reports an alert read and takes its notification out of the tray. */
export const readAlert =
  (alert: ReadAlert): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(readAlertPending(true));
    const reply = await report(alert);
    dispatch(settleRequest<unknown>(reply, () => readAlertSuccess(alert.id), readAlertError));
    if (reply?.status === HttpStatusCode.SUCCESS) await clearNotification(alert.id);
  };
