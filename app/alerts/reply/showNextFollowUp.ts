import { FollowupType } from '../../core/config/FollowupType';
import type { AppThunk } from '../../core/store/types';
import {
  toggleFreeFormModal,
  toggleMultiChoiceModal,
  togglePhoneNumberModal,
  toggleTimeEntryModal,
} from '../shared/alertDetailReducer';
import { FreeFormType } from '../shared/FreeFormType';
import type { AlertFollowUp } from '../types';
import { askFollowUp } from './replyReducer';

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
