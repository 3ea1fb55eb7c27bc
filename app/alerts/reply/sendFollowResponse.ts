import type { AppThunk } from '../../core/store/types';
import { NotificationApiService } from '../api/NotificationApiService';
import { settleRequest } from '../detail/settleRequest';
import {
  sendFollowResponseSuccess,
  sendFollowUpResponseError,
  sendFollowUpResponsePending,
} from '../shared/alertDetailReducer';
import type { AlertResponseRequest } from '../types';

/** Like `sendResponse`, for the screen that asks one question after the other. */
export const sendFollowResponse =
  (body: AlertResponseRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(sendFollowUpResponsePending(true));
    const reply = await NotificationApiService.sendNotificationRespond(body);
    dispatch(
      settleRequest(
        reply,
        ({ data }) => sendFollowResponseSuccess(data?.success === true),
        sendFollowUpResponseError,
      ),
    );
  };
