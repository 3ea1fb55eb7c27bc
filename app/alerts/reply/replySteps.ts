import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import type { AppThunk, RootState } from '../../core/store/types';
import { phoneCountry } from '../../core/utils/readPhoneNumber';
import { alertSources } from '../api/alertSources';
import {
  askFollowUp,
  awaitNextQuestion,
  closeDialogs,
  doneFollowUpCountryCode,
  forgetReply,
  showConfirmation,
  startReply,
  toggleFreeFormModal,
  toggleMultiChoiceModal,
  togglePhoneNumberModal,
  toggleResponseModal,
  toggleTimeEntryModal,
  updateResponseBody,
  updateSelectedOption,
} from '../shared/alertDetailReducer';
import { loadNewAlerts } from '../shared/loadNewAlerts';
import {
  type AlertFollowUp,
  type AlertResponseOption,
  type ChosenResponse,
  FollowupType,
  FreeFormType,
  keyOf,
  RespondType,
  sourceOf,
} from '../types';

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
};

const delayMs = { record: 500, nextDialog: 250, bridge: 500, countries: 500 } as const;

/** The next question is about to open, or the whole answer waits for CONFIRM: another press must not add to it. */
const isBusy = ({ alertDetailReducer }: RootState): boolean =>
  timer !== undefined || alertDetailReducer.isShowConfirmDialog;

/** Closes the open dialog and drops the step that would have followed. What was typed stays. */
export const leaveReply = (): AppThunk => (dispatch) => {
  cancel();
  dispatch(closeDialogs());
};

/** The alert goes out of sight: no question opens over what comes after it. */
export const dropNextStep = (): AppThunk => (dispatch, getState) => {
  cancel();
  if (getState().alertDetailReducer.openDialog === 'next') dispatch(closeDialogs());
};

/** Gives up the whole reply, not one step of it. */
export const cancelOption = (): AppThunk => (dispatch) => {
  dispatch(leaveReply());
  dispatch(forgetReply());
  dispatch(updateResponseBody({}));
  const { code, dialCode } = phoneCountry();
  dispatch(doneFollowUpCountryCode(code, dialCode));
};

/** REPLY: lists the answers of an alert. What was typed in an earlier try is still there. */
export const openReply =
  (alertKey: string): AppThunk =>
  (dispatch) => {
    dispatch(startReply(alertKey));
    dispatch(toggleResponseModal(true));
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
const showNextFollowUp =
  (question: AlertFollowUp): AppThunk =>
  (dispatch) => {
    const toggle = dialogFor(question);
    if (!toggle) return void dispatch(closeDialogs());
    dispatch(askFollowUp(question));
    dispatch(toggle(true));
  };

/** The pick of an answer: it is to be confirmed at once, or its first question follows. */
export const handleSelect =
  (option: AlertResponseOption): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { index: response, followup } = option;
    const alert = getState().alertDetailReducer.alertDetail?.data;
    const answerAtOnce = alert && alertSources[sourceOf(alert)].answerAtOnce;
    if (answerAtOnce) {
      const { arrival } = await dispatch(answerAtOnce(response));
      // Once the answer has arrived, the inbox has one question less.
      void arrival.then(() => dispatch(loadNewAlerts()));
      // The person may have gone on to another alert.
      return void (getState().alertDetailReducer.replyTo === keyOf(alert) && dispatch(cancelOption()));
    }
    if (isBusy(getState())) return undefined;
    dispatch(updateSelectedOption(option));
    dispatch(updateResponseBody({ response, chosenResponses: [{ response, freeForm: null }] }));
    if (option.optionType === RespondType.CallBridge)
      return replyDelay.run(delayMs.bridge, () => dispatch(showConfirmation()));
    if (!followup) return void dispatch(showConfirmation());
    dispatch(toggleResponseModal(false));
    return dispatch(showNextFollowUp(followup));
  };

const record =
  (answer: ChosenResponse, next: AlertFollowUp | null | undefined): AppThunk =>
  (dispatch, getState) => {
    const { responseBody } = getState().alertDetailReducer;
    const chosenResponses = [...(responseBody.chosenResponses ?? []), answer];
    dispatch(updateResponseBody({ ...responseBody, chosenResponses }));
    if (next) replyDelay.run(delayMs.nextDialog, () => dispatch(showNextFollowUp(next)));
    else dispatch(showConfirmation());
  };

/**
 * Takes the answer to the open question, once. The dialog closes when another question follows, else the
 * confirmation shows over it.
 */
export const onPressFollowUpSubmit =
  (answer: ChosenResponse, next: AlertFollowUp | null | undefined): AppThunk =>
  (dispatch, getState) => {
    if (isBusy(getState())) return;
    if (next) dispatch(awaitNextQuestion());
    const isPick = getState().alertDetailReducer.question?.followupType === FollowupType.MultipleChoice;
    if (next || isPick) replyDelay.run(delayMs.record, () => dispatch(record(answer, next)));
    else dispatch(record(answer, next));
  };

/** Leaves the phone question for the list of countries. */
export const showCountryCodeScreen = (): AppThunk => (dispatch) => {
  if (timer !== undefined) return;
  dispatch(togglePhoneNumberModal(false));
  replyDelay.run(delayMs.countries, () => navigation.navigate(screenNames.AlertFollowUpCountryCode));
};
