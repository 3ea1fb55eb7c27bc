import { RespondType } from '../../core/config/RespondType';
import type { AppThunk } from '../../core/store/types';
import { toggleConferenceModal } from '../shared/alertDetailReducer';
import { doSendResponse } from './doSendResponse';
import { forgetReply, showConfirmation, submitReply } from './replyReducer';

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
