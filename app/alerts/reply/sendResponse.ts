import { send } from '../../core/sent/sent';
import type { Fate } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { withTimeout } from '../../core/utils/withTimeout';
import { isOpenAlert } from '../detail/readShownAlert';
import { closeDialogs, toggleConferenceModal } from '../shared/alertDetailReducer';
import { type AlertAnswer, type AlertRef, RespondType } from '../types';
import { subjectOf } from './sentAnswers';

/** Sends an answer. `what` is how the person knows it, should it not arrive. */
export const sendResponse = (
  { id, isPushService, isRIFeed }: AlertRef,
  answer: Omit<AlertAnswer, 'notificationId'>,
  what: string,
): AppThunk<Promise<Fate>> => {
  const alert = { id, isPushService, isRIFeed };
  const content = { ...answer, notificationId: id, alert };
  return send('answer', { what, content, subject: subjectOf(alert) });
};

/** Whoever wants to join a call waits no longer than this until a slow service has taken the answer. */
const bridgeMs = 3000;

/** Sends the answer in the making. A conference bridge is offered either way: joining the call matters more than the answer. */
export const confirmReply = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { alertDetail, responseBody, selectedOption } = getState().alertDetailReducer;
  const alert = alertDetail?.data;
  const { response, chosenResponses } = responseBody;
  dispatch(closeDialogs());
  if (!alert || response === undefined || !chosenResponses?.length) return;
  const { recipientId, context, title } = alert;
  const answer = { recipientId, context, response, chosenResponses };
  const what = title ? `${selectedOption.text} (${title})` : String(selectedOption.text);
  await withTimeout(dispatch(sendResponse(alert, answer, what)), bridgeMs).catch(() => undefined);
  const isBridge = selectedOption.optionType === RespondType.CallBridge && !selectedOption.followup;
  if (isBridge && isOpenAlert(getState(), alert)) dispatch(toggleConferenceModal(true));
};
