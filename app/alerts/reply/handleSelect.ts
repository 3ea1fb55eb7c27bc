import { ports } from '../../core/ports';
import type { AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { checkInRI, putUserInPanic, sendEmergency } from '../../risk-intelligence/shared/putUserInPanic';
import {
  toggleFreeFormModal,
  toggleMultiChoiceModal,
  togglePhoneNumberModal,
  toggleResponseModal,
  toggleTimeEntryModal,
  updateResponseBody,
  updateSelectedOption,
} from '../shared/alertDetailReducer';
import { FollowupType, FreeFormType, RespondType } from '../shared/RespondType';
import type { AlertFollowUp, AlertResponseOption } from '../types';
import { cancelOption, replyDelay } from './leaveReply';
import { askFollowUp, showConfirmation } from './replyReducer';

const iAmSafe = 1;

/**
 * The answer to a check-in request of the risk-intelligence service: a report of the position, then the
 * check-in, or the panic with a message to every emergency contact. A report that fails holds nothing up.
 */
export const senRIResponse =
  (index: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { profileRIReducer, settingsReducer, panicAlertsRIReducer } = getState();
    const { id, contentKey } = profileRIReducer;
    try {
      await ports.sendLocation(id, contentKey, { ghosted: settingsReducer.allowGhosting });
    } catch (error) {
      log('REPLY', 'no location report', String(error));
    }
    if (index === iAmSafe) void dispatch(checkInRI());
    else {
      void dispatch(putUserInPanic());
      panicAlertsRIReducer.contactsList.forEach(({ phone }) => void dispatch(sendEmergency(phone)));
    }
    dispatch(cancelOption());
  };

const freeFormDialogs = {
  [FreeFormType.Time]: toggleTimeEntryModal,
  [FreeFormType.Phone]: togglePhoneNumberModal,
  [FreeFormType.Freeform]: toggleFreeFormModal,
};

const dialogFor = ({ followupType, freeForm }: AlertFollowUp) => {
  if (followupType === FollowupType.MultipleChoice) return toggleMultiChoiceModal;
  return followupType === FollowupType.Freeform && freeForm
    ? freeFormDialogs[freeForm.freeFormType]
    : undefined;
};

/** Opens the dialog of a question. One of an unknown kind opens none, and the answer stays unsent. */
export const showNextFollowUp =
  (question: AlertFollowUp): AppThunk =>
  (dispatch) => {
    const toggle = dialogFor(question);
    if (!toggle) return;
    dispatch(askFollowUp(question));
    dispatch(toggle(true));
  };

const bridgeDelayMs = 500;

const startAnswer =
  (option: AlertResponseOption): AppThunk =>
  (dispatch) => {
    const chosenResponses = [{ response: option.index, freeForm: null }];
    dispatch(updateSelectedOption(option));
    dispatch(updateResponseBody({ response: option.index, chosenResponses }));
  };

/** The pick of an answer: it is to be confirmed at once, or its first question follows. */
export const handleSelect =
  (option: AlertResponseOption): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { alertDetailReducer, replyReducer } = getState();
    if (alertDetailReducer.alertDetail?.data?.isCheckInRequest) return dispatch(senRIResponse(option.index));
    if (replyDelay.isPending || replyReducer.isShowConfirmDialog) return undefined;
    dispatch(startAnswer(option));
    if (option.optionType === RespondType.CallBridge)
      return replyDelay.run(bridgeDelayMs, () => dispatch(showConfirmation(true)));
    if (!option.followup) return void dispatch(showConfirmation(true));
    dispatch(toggleResponseModal(false));
    return dispatch(showNextFollowUp(option.followup));
  };
