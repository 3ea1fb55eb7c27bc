import { tellNotSent } from '../../components/dialogs/tellNotSent';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { NotificationApiService } from '../api/NotificationApiService';
import { reloadAlert } from '../detail/showAlert';
import {
  sendResponseError,
  sendResponsePending,
  sendResponseSuccess,
  toggleConferenceModal,
} from '../shared/alertDetailReducer';
import { type AlertAnswer, type AlertDetailRecord, type AlertId, RespondType } from '../types';
import { forgetReply, markSent } from './replyReducer';
import { closeDialogs } from './replySteps';

/** What has become of an answer. "unknown": neither the service nor the alert has said a word. */
type Outcome = 'taken' | 'refused' | 'closed' | 'unknown';

/** A service that lists no answers knows of one only. */
const holds = ({ responded, responses, options }: AlertDetailRecord, { response }: AlertAnswer): boolean => {
  const chosen = options?.find(({ index }) => index === response)?.optionHistoryId;
  return (
    Boolean(responded) && (!responses?.length || responses.some(({ id }) => String(id) === String(chosen)))
  );
};

const patienceMs = 5000;

/** The alert itself shows what has become of an answer, and whether it takes another one. */
const lookAfter =
  (answer: AlertAnswer): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const loading = dispatch(reloadAlert(answer.notificationId));
    const alert = await withTimeout(loading, patienceMs).catch(() => undefined);
    if (!alert) return 'unknown';
    if (holds(alert, answer)) return 'taken';
    return alert.closed ? 'closed' : 'refused';
  };

/** Alerts whose last answer may have arrived: they are looked after before another one goes out. */
const unsure = new Set<AlertId>();

const deliver =
  (answer: AlertAnswer): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    if (unsure.delete(answer.notificationId) && (await dispatch(lookAfter(answer))) === 'taken')
      return 'taken';
    const reply = await NotificationApiService.sendNotificationRespond(answer);
    if (reply?.status === HttpStatusCode.SUCCESS && reply.data?.success === true) return 'taken';
    const outcome = await dispatch(lookAfter(answer));
    if (outcome !== 'unknown') return outcome;
    if (reply && reply.status < HttpStatusCode.INTERNAL_SERVER_ERROR) return 'refused';
    unsure.add(answer.notificationId);
    return 'unknown';
  };

interface Sending {
  answer: AlertAnswer;
  /** As the person knows it. */
  name: string;
  /** Runs once the service has the answer, also after another try. */
  whenTaken: AppThunk;
}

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
    const outcome = await dispatch(deliver(answer));
    const isTaken = outcome === 'taken';
    dispatch(markSent(id, isTaken ? 'taken' : undefined));
    if (isOpen()) dispatch(isTaken ? sendResponseSuccess(true) : sendResponseError(outcome));
    if (isTaken) return dispatch(whenTaken);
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
      whenTaken: () => getState().replyReducer.alertId === id && dispatch(forgetReply()),
    }),
  );
  const isBridge = selectedOption.optionType === RespondType.CallBridge && !selectedOption.followup;
  const isStillOpen = getState().alertDetailReducer.alertDetail?.data?.id === id;
  if (isBridge && isStillOpen) dispatch(toggleConferenceModal(true));
};
