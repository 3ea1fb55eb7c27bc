import { tellNotSent } from '../../components/dialogs/tellNotSent';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { dayjs } from '../../core/utils/dayjs';
import { withTimeout } from '../../core/utils/withTimeout';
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
import { RespondType } from '../types';
import { deliverAnswer, isReplaced, lookAfter, type Outcome } from './deliverAnswer';
import { arrivesUntil, type GivenAnswer, keptAnswers } from './keptAnswers';

interface Sending extends Pick<GivenAnswer, 'answer' | 'name'> {
  /** Runs once the service has the answer, also after another try. */
  whenTaken?: AppThunk;
}

/** An older answer that was thought lost may win against the newer one, which then goes out again. */
const keepNewest =
  (given: GivenAnswer): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (await dispatch(isReplaced(given))) await dispatch(sendResponse(given));
  };

interface Conclusion extends Pick<Sending, 'whenTaken'> {
  /** In place of the usual words about a failure. */
  reason?: string;
}

/**
 * Ends the sending of an answer. The person may be anywhere when its fate is known: a failure shows over every screen,
 * and the open alert hears of its own answer alone.
 */
const conclude =
  (given: GivenAnswer, outcome: Outcome, { whenTaken, reason }: Conclusion = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { answer, name } = given;
    const id = answer.notificationId;
    const isTaken = outcome === 'taken';
    dispatch(markSent(id, isTaken ? 'taken' : 'failed'));
    if (getState().alertDetailReducer.alertDetail?.data?.id === id)
      dispatch(isTaken ? sendResponseSuccess(true) : sendResponseError(outcome));
    if (isTaken) {
      if (whenTaken) dispatch(whenTaken);
      await keptAnswers.keep(given, 'taken');
      return void dispatch(keepNewest(given));
    }
    const isLost = outcome === 'unknown';
    // Until the person has read of it, the next start would ask about it.
    const onClosed = () => void keptAnswers.keep(given, isLost ? 'lost' : undefined);
    const retry = () => {
      onClosed();
      void dispatch(sendResponse({ answer, name, whenTaken }));
    };
    const fate = outcome === 'closed' ? { reason: localeStrings.alertClosedText } : { reason, retry };
    const sendings = [{ what: name, outcome: isLost ? outcome : 'refused' } as const];
    const session = authorizationManager.sessionNumber;
    return dispatch(tellNotSent({ sendings, session, ...fate, onClosed }));
  };

/** Sends an answer. When the session ends over it, the person is asked about it after their next sign-in. */
export const sendResponse =
  ({ answer, name, whenTaken }: Sending): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const id = answer.notificationId;
    const { sessionNumber } = authorizationManager;
    const given = { answer, name, sentAt: Date.now() };
    dispatch(markSent(id, 'underWay'));
    if (getState().alertDetailReducer.alertDetail?.data?.id === id) dispatch(sendResponsePending(true));
    await keptAnswers.keep(given, 'underWay');
    const outcome = await dispatch(deliverAnswer(given));
    if (sessionNumber !== authorizationManager.sessionNumber) return;
    await dispatch(conclude(given, outcome, { whenTaken }));
  };

/** What the alert says of an answer that went out before. One that it doesn't have may still arrive. */
const lookBack =
  (kept: GivenAnswer): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const outcome = await dispatch(lookAfter(kept));
    return outcome === 'refused' && Date.now() < arrivesUntil(kept) ? 'unknown' : outcome;
  };

/**
 * Goes on with the answers that the last run or the last session has left: the application was closed over them, or
 * the sign-in had expired. Of one that hasn't arrived the person is asked. The newest that the service has taken goes out
 * again where an older one has replaced it.
 */
export const resumeAnswers = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { sessionNumber } = authorizationManager;
  const newest = new Map((await keptAnswers.all()).map((kept) => [kept.answer.notificationId, kept]));
  for (const [id, kept] of newest) {
    // What has a mark was sent in this session, which looks after it anyway.
    if (kept.fate === 'lost' || getState().alertDetailReducer.sent[id]) continue;
    dispatch(markSent(id, kept.fate));
    if (kept.fate === 'taken') void dispatch(keepNewest(kept));
    else {
      const outcome = await dispatch(lookBack(kept));
      if (sessionNumber !== authorizationManager.sessionNumber) return;
      await dispatch(conclude(kept, outcome, { reason: dayjs(kept.sentAt).fromNow() }));
    }
  }
};

/** Nobody waits any longer for a slow service to join a call. */
const bridgeMs = 3000;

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
  const sending = dispatch(
    sendResponse({
      answer: { notificationId: id, recipientId, context, response, chosenResponses },
      name: title ? `${selectedOption.text} (${title})` : String(selectedOption.text),
      whenTaken: () => getState().alertDetailReducer.replyTo === id && dispatch(forgetReply()),
    }),
  );
  await withTimeout(sending, bridgeMs).catch(() => undefined);
  const isBridge = selectedOption.optionType === RespondType.CallBridge && !selectedOption.followup;
  const isStillOpen = getState().alertDetailReducer.alertDetail?.data?.id === id;
  if (isBridge && isStillOpen) dispatch(toggleConferenceModal(true));
};
