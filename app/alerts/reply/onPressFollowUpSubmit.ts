import type { AppThunk } from '../../core/store/types';
import { updateResponseBody } from '../shared/alertDetailReducer';
import { FollowupType } from '../shared/RespondType';
import type { AlertFollowUp, ChosenResponse } from '../types';
import { showNextFollowUp } from './handleSelect';
import { closeDialogs, replyDelay } from './leaveReply';
import { showConfirmation } from './replyReducer';

const recordDelayMs = 500;
const nextDialogDelayMs = 250;

const record =
  (answer: ChosenResponse, next: AlertFollowUp | null | undefined): AppThunk =>
  (dispatch, getState) => {
    const { responseBody } = getState().alertDetailReducer;
    const chosenResponses = [...(responseBody.chosenResponses ?? []), answer];
    dispatch(updateResponseBody({ ...responseBody, chosenResponses }));
    if (next) replyDelay.run(nextDialogDelayMs, () => dispatch(showNextFollowUp(next)));
    else dispatch(showConfirmation(true));
  };

/**
 * Takes the answer to the open question, once: further presses do nothing until it is recorded. The dialog
 * closes when another question follows, else the confirmation shows over it.
 */
export const onPressFollowUpSubmit =
  (answer: ChosenResponse, next: AlertFollowUp | null | undefined): AppThunk =>
  (dispatch, getState) => {
    const { question, isShowConfirmDialog } = getState().replyReducer;
    if (replyDelay.isPending || isShowConfirmDialog) return;
    if (next) dispatch(closeDialogs());
    const isPick = question?.followupType === FollowupType.MultipleChoice;
    if (next || isPick) replyDelay.run(recordDelayMs, () => dispatch(record(answer, next)));
    else dispatch(record(answer, next));
  };
