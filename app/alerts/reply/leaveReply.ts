import { Constants } from '../../core/config/Constants';
import type { AppThunk } from '../../core/store/types';
import {
  doneFollowUpCountryCode,
  toggleConferenceModal,
  toggleFreeFormModal,
  toggleMultiChoiceModal,
  togglePhoneNumberModal,
  toggleResponseModal,
  toggleTimeEntryModal,
  updateResponseBody,
} from '../shared/alertDetailReducer';
import type { AlertId } from '../types';
import { forgetReply, startReply } from './replyReducer';

const toggles = [
  toggleResponseModal,
  toggleConferenceModal,
  toggleFreeFormModal,
  togglePhoneNumberModal,
  toggleMultiChoiceModal,
  toggleTimeEntryModal,
];

export const closeDialogs = (): AppThunk => (dispatch) => {
  toggles.forEach((toggle) => dispatch(toggle(false)));
};

let timer: ReturnType<typeof setTimeout> | undefined;

const cancel = (): void => {
  clearTimeout(timer);
  timer = undefined;
};

/** The next step of an answer, held back so that the dialog before it is gone. There is never more than one. */
export const replyDelay = {
  run: (milliseconds: number, step: () => void): void => {
    cancel();
    timer = setTimeout(() => {
      timer = undefined;
      step();
    }, milliseconds);
  },
  cancel,
  get isPending(): boolean {
    return timer !== undefined;
  },
};

/** Closes the open dialog and drops the step that would have followed. What was typed stays. */
export const leaveReply = (): AppThunk => (dispatch) => {
  replyDelay.cancel();
  dispatch(closeDialogs());
};

/** Gives up the whole reply, not one step of it. */
export const cancelOption = (): AppThunk => (dispatch) => {
  dispatch(leaveReply());
  dispatch(forgetReply());
  dispatch(updateResponseBody({}));
  dispatch(doneFollowUpCountryCode(Constants.DEFAULT_COUNTRY_CODE, Constants.DEFAULT_COUNTRY_DIAL_CODE));
};

/** Lists the answers of an alert. What was typed in an earlier try is still there. */
export const openReply =
  (alertId: AlertId): AppThunk =>
  (dispatch) => {
    dispatch(startReply(alertId));
    dispatch(toggleResponseModal(true));
  };
