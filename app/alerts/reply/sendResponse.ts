import type { AppThunk } from '../../core/store/types';
import { NotificationApiService } from '../api/NotificationApiService';
import { settleRequest } from '../detail/settleRequest';
import { sendResponseError, sendResponsePending, sendResponseSuccess } from '../shared/alertDetailReducer';
import type { AlertResponseRequest } from '../types';

/**
 * Sends an answer and tells whether the service took it. `responseStatus` of the slice says the same, as long as
 * its alert is the open one: the next alert has an answer of its own.
 */
export const sendResponse =
  (body: AlertResponseRequest): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    dispatch(sendResponsePending(true));
    const reply = await NotificationApiService.sendNotificationRespond(body);
    const isTaken = reply?.data?.success === true;
    if (getState().alertDetailReducer.alertDetail?.data?.id === body.notificationId)
      dispatch(settleRequest(reply, () => sendResponseSuccess(isTaken), sendResponseError));
    return isTaken;
  };
