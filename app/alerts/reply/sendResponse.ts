import { send } from '../../core/sent/sent';
import type { Fate } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { withTimeout } from '../../core/utils/withTimeout';
import { closeDialogs, toggleConferenceModal } from '../shared/alertDetailReducer';
import { type AlertAnswer, RespondType } from '../types';
import { subjectOf } from './sentAnswers';

/** Sends an answer. `what` is how the person knows it, should it not arrive. */
export const sendResponse = (answer: AlertAnswer, what: string): AppThunk<Promise<Fate>> =>
  send('answer', { what, content: answer, subject: subjectOf(answer.notificationId) });

/** Nobody waits any longer for a slow service to join a call. */
const bridgeMs = 3000;

/** Sends the answer in the making. A conference bridge is offered either way: joining the call matters more than the answer. */
export const confirmReply = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { alertDetail, responseBody, selectedOption } = getState().alertDetailReducer;
  const alert = alertDetail?.data;
  const { response, chosenResponses } = responseBody;
  dispatch(closeDialogs());
  if (!alert || response === undefined || !chosenResponses?.length) return;
  const { id, recipientId, context, title } = alert;
  const answer = { notificationId: id, recipientId, context, response, chosenResponses };
  const what = title ? `${selectedOption.text} (${title})` : String(selectedOption.text);
  await withTimeout(dispatch(sendResponse(answer, what)), bridgeMs).catch(() => undefined);
  const isBridge = selectedOption.optionType === RespondType.CallBridge && !selectedOption.followup;
  const isStillOpen = getState().alertDetailReducer.alertDetail?.data?.id === id;
  if (isBridge && isStillOpen) dispatch(toggleConferenceModal(true));
};
