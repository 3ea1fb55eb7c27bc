import { AppConfig } from '../../core/config/AppConfig';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { closeDialogs } from './closeDialogs';
import { sendResponse } from './sendResponse';

/** Sends the answer in the making, once, and tells whether it was taken. Without a picked option there is none. */
export const doSendResponse = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { alertDetail, responseBody } = getState().alertDetailReducer;
  const alert = alertDetail?.data;
  const { response, chosenResponses } = responseBody;
  if (!alert || response === undefined || !chosenResponses?.length) return false;
  const sending = dispatch(
    sendResponse({
      notificationId: alert.id,
      recipientId: alert.recipientId,
      // The service wants the token here, too. It joins the answer on its way out and is kept nowhere.
      deviceAddress: authorizationManager.accessToken,
      userAgent: AppConfig.isIOS ? 0 : 1,
      context: alert.context,
      response,
      chosenResponses,
    }),
  );
  dispatch(closeDialogs());
  return sending;
};
