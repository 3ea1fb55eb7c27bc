import { AppConfig } from '../../core/config/AppConfig';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { NotificationApiService } from '../api/NotificationApiService';
import { settleRequest } from '../api/settleRequest';
import {
  sendFollowResponseSuccess,
  sendFollowUpResponseError,
  sendFollowUpResponsePending,
  sendResponseError,
  sendResponsePending,
  sendResponseSuccess,
  toggleConferenceModal,
} from '../shared/alertDetailReducer';
import { updateResponseOptions } from '../shared/alertListReducer';
import { RespondType } from '../shared/RespondType';
import type { AlertResponse, AlertResponseRequest, ChosenResponse } from '../types';
import { closeDialogs } from './leaveReply';
import { forgetReply, showConfirmation, submitReply } from './replyReducer';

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

/** Sends the answer in the making, once, and tells whether it was taken. Without a picked option there is none. */
const doSendResponse = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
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

/**
 * Sends the confirmed answer. What was typed is forgotten when the service has taken it, and stays for another
 * try when not. A conference bridge is offered either way: joining the call matters more than the answer.
 */
export const confirmReply = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const openAlertId = () => getState().alertDetailReducer.alertDetail?.data?.id;
  const alertId = openAlertId();
  const { selectedOption } = getState().alertDetailReducer;
  dispatch(showConfirmation(false));
  dispatch(submitReply(true));
  const isTaken = await dispatch(doSendResponse());
  // After a slow reply the person may be answering another alert.
  if (getState().replyReducer.alertId !== alertId) return;
  dispatch(submitReply(false));
  if (isTaken) dispatch(forgetReply());
  const isBridge = selectedOption.optionType === RespondType.CallBridge && !selectedOption.followup;
  if (isBridge && openAlertId() === alertId) dispatch(toggleConferenceModal(true));
};

/** Like `sendResponse`, for the screen that asks one question after the other. */
const sendFollowResponse =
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

interface Lists {
  chosenResponses: ChosenResponse[];
  responses: AlertResponse[];
}

/** Sends a whole answer. When the service has taken it, the inbox knows it and the dashboard opens. */
export const sendFollowUpAnswers =
  (body: AlertResponseRequest, { chosenResponses, responses }: Lists): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(sendFollowResponse({ ...body, chosenResponses }));
    if (!getState().alertDetailReducer.responseStatus) return;
    dispatch(updateResponseOptions(body.notificationId, responses));
    navigation.navigate(screenNames.Dashboard);
  };
