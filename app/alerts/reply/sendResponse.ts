import { tellNotSent } from '../../components/dialogs/tellNotSent';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import {
  closeDialogs,
  forgetReply,
  markSent,
  sendResponseError,
  sendResponsePending,
  sendResponseSuccess,
  toggleConferenceModal,
} from '../shared/alertDetailReducer';
import { type AlertAnswer, RespondType } from '../types';
import { deliverAnswer, isReplaced } from './deliverAnswer';

interface Sending {
  answer: AlertAnswer;
  /** As the person knows it. */
  name: string;
  /** Runs once the service has the answer, also after another try. */
  whenTaken: AppThunk;
}

/** An older answer that was thought lost may win against the newer one, which then goes out again. */
const keepNewest =
  (sending: Sending): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (await dispatch(isReplaced(sending.answer)))
      await dispatch(sendResponse({ ...sending, whenTaken: () => undefined }));
  };

/**
 * Sends an answer. The person may be anywhere when its fate is known: a failure shows over every screen, and the
 * open alert hears of its own answer alone.
 */
export const sendResponse =
  (sending: Sending): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { answer, name, whenTaken } = sending;
    const id = answer.notificationId;
    const session = authorizationManager.sessionNumber;
    const isOpen = () => getState().alertDetailReducer.alertDetail?.data?.id === id;
    dispatch(markSent(id, 'underWay'));
    if (isOpen()) dispatch(sendResponsePending(true));
    const outcome = await dispatch(deliverAnswer(answer));
    const isTaken = outcome === 'taken';
    dispatch(markSent(id, isTaken ? 'taken' : undefined));
    if (isOpen()) dispatch(isTaken ? sendResponseSuccess(true) : sendResponseError(outcome));
    if (isTaken) {
      dispatch(whenTaken);
      return void dispatch(keepNewest(sending));
    }
    const fate =
      outcome === 'closed'
        ? { reason: localeStrings.alertClosedText }
        : { retry: () => void dispatch(sendResponse(sending)) };
    const sendings = [{ what: name, outcome: outcome === 'unknown' ? outcome : 'refused' } as const];
    return dispatch(tellNotSent({ sendings, session, ...fate }));
  };

/**
 * Sends the answer in the making. What was typed stays until the service has it. A conference bridge is offered
 * either way: joining the call matters more than the answer.
 */
export const confirmReply = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { alertDetail, responseBody, selectedOption } = getState().alertDetailReducer;
  const alert = alertDetail?.data;
  const { response, chosenResponses } = responseBody;
  dispatch(closeDialogs());
  if (!alert || response === undefined || !chosenResponses?.length) return;
  const { id, recipientId, context, title } = alert;
  await dispatch(
    sendResponse({
      answer: { notificationId: id, recipientId, context, response, chosenResponses },
      name: title ? `${selectedOption.text} (${title})` : String(selectedOption.text),
      whenTaken: () => getState().alertDetailReducer.replyTo === id && dispatch(forgetReply()),
    }),
  );
  const isBridge = selectedOption.optionType === RespondType.CallBridge && !selectedOption.followup;
  const isStillOpen = getState().alertDetailReducer.alertDetail?.data?.id === id;
  if (isBridge && isStillOpen) dispatch(toggleConferenceModal(true));
};
