import type { AppThunk } from '../../core/store/types';
import { NotificationApiService } from '../api/NotificationApiService';
import { settleRequest } from '../detail/settleRequest';
import { sendResponseError, sendResponsePending, sendResponseSuccess } from '../shared/alertDetailReducer';
import type { AlertResponseRequest } from '../types';

/** Sends an answer. `responseStatus` of the slice tells whether the service took it. */
export const sendResponse =
  (body: AlertResponseRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(sendResponsePending(true));
    const reply = await NotificationApiService.sendNotificationRespond(body);
    dispatch(
      settleRequest(reply, ({ data }) => sendResponseSuccess(data?.success === true), sendResponseError),
    );
  };
