import { authorizationManager } from '../../core/network/authorizationManager';
import { dataOf, outcomeOf } from '../../core/network/judgeReply';
import { isBelated, mayHaveArrived } from '../../core/sent/conclude';
import { forgetSent } from '../../core/sent/keepSent';
import { beginRequest, sendAgain } from '../../core/sent/sent';
import type { Outcome, SentWork } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { Time } from '../../core/utils/dayjs';
import { sleep, withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { isGone } from '../api/alertClient';
import { alertSources } from '../api/alertSources';
import { isOpenAlert } from '../detail/readShownAlert';
import { reloadAlert } from '../detail/showAlert';
import { sendResponseError, sendResponsePending, sendResponseSuccess } from '../shared/alertDetailReducer';
import { type AlertDetailRecord, sourceOf } from '../types';
import { holdsAnswer } from './holdsAnswer';
import { findAnswers, type SentAnswer } from './sentAnswers';

type Finding = Outcome<'answer'> & {
  /** The alert holds an answer that this phone hasn't sent: it was given on another phone, or by a text message. */
  isOvertaken?: boolean;
};

/** What the person has answered to the same alert before, as far as it may have arrived, or arrive yet. */
const findOlder = (state: RootState, { id, content }: SentAnswer): SentAnswer[] =>
  findAnswers(state, content.alert).filter((each) => each.id !== id);

/** The service has the answer. An older one that is still on its way could replace it: then comes `keepNewest`. */
const describeTaken = (state: RootState, sent: SentAnswer): Finding => ({
  fate: 'taken',
  next: findOlder(state, sent).length > 0 ? 'follow' : undefined,
});

/** "refused": the alert doesn't have the answer. */
const judge = (
  state: RootState,
  sent: SentAnswer,
  alert: AlertDetailRecord,
  mayBeThere: boolean,
): Finding => {
  const older = findOlder(state, sent);
  // Some alerts only tell that they have an answer. It is this one if it may have arrived, and no older one has.
  if (holdsAnswer(alert, sent.content) ?? (mayBeThere && older.length === 0))
    return describeTaken(state, sent);
  if (alert.closed) return { fate: 'refused', isFinal: true, reason: localeStrings.alertClosedText };
  const isFromHere = older.some(({ content }) => holdsAnswer(alert, content) ?? true);
  return { fate: 'refused', isOvertaken: alert.responded === true && !isFromHere };
};

/** Nobody waits any longer for the alert to show what has become of an answer. */
const patienceMs = 5000;

/** Finds out from the alert whether it has an answer, and whether it still takes one. */
const lookUp =
  (sent: SentAnswer, mayBeThere = true): AppThunk<Promise<Finding>> =>
  async (dispatch, getState) => {
    const loading = dispatch(reloadAlert(sent.content.alert));
    const reply = await withTimeout(loading, patienceMs).catch(() => undefined);
    if (isGone(reply)) return { fate: 'refused', isFinal: true, reason: localeStrings.alertGoneText };
    const alert = reply && dataOf(reply);
    return alert ? judge(getState(), sent, alert, mayBeThere) : { fate: 'unknown', next: 'ask' };
  };

const isSettled = ({ fate, isFinal }: Finding): boolean => fate === 'taken' || isFinal === true;

/** Sends an answer. Where the service doesn't say whether it has it, the alert does. */
const deliver =
  (sent: SentAnswer): AppThunk<Promise<Finding>> =>
  async (dispatch, getState) => {
    const isLate = isBelated(sent);
    const isTriedAgain = sent.sentAt > sent.triedSince;
    // Only the first answer to an alert goes out without a look: any other one may have arrived, or be out of date.
    if (isLate || isTriedAgain || findOlder(getState(), sent).length > 0) {
      const found = await dispatch(lookUp(sent, mayHaveArrived(sent)));
      // An old "I am safe" must not replace a newer call for help. Whether it still holds, only the person knows.
      if (isSettled(found) || (isLate && found.isOvertaken)) return found;
    }
    await dispatch(beginRequest<'answer'>(sent.id));
    const { alert, ...answer } = sent.content;
    const reply = (await alertSources[sourceOf(alert)].answer?.(answer)) ?? { fate: 'unknown' };
    if (reply.fate === 'taken') return describeTaken(getState(), sent);
    // It never left the phone.
    if (reply.fate === 'unknown' && reply.hasStayed) return outcomeOf(reply, mayHaveArrived(sent));
    const found = await dispatch(lookUp(sent));
    if (isSettled(found)) return found;
    // The service broke over the answer, and the alert doesn't have it.
    if (reply.fate === 'unknown' && reply.isOver && found.fate === 'refused') return { fate: 'refused' };
    return outcomeOf(reply);
  };

/** An answer without a reply mostly arrives in this time, or never. */
const usualWayMs = 65_000;
/** After this time none arrives any more. */
const longestWayMs = 10 * Time.minute;

/** Sends the newest answer again when an older one, which was thought lost, has arrived after it and replaced it. */
const keepNewest =
  (newest: SentAnswer): AppThunk<Promise<Finding>> =>
  async (dispatch, getState) => {
    const isSameSession = authorizationManager.watchSession();
    const older = findOlder(getState(), newest);
    const lastTry = Math.max(...older.map(({ sentAt }) => sentAt));
    await sleep(lastTry + usualWayMs - Date.now());
    const reply = isSameSession() ? await dispatch(reloadAlert(newest.content.alert)) : undefined;
    const alert = reply && dataOf(reply);
    if (!alert) return { fate: 'taken', next: isGone(reply) ? undefined : 'follow' };
    const held = older.find(({ content }) => holdsAnswer(alert, content));
    const isOver = Date.now() > lastTry + longestWayMs;
    // An answer that has arrived doesn't arrive a second time.
    await dispatch(forgetSent(({ id }) => older.some((each) => each.id === id && (isOver || each === held))));
    // That begins a new step: what this one returns counts no more.
    if (held && !holdsAnswer(alert, newest.content)) await dispatch(sendAgain(newest));
    return { fate: 'taken', next: isOver ? undefined : 'follow' };
  };

/** How `core/sent` brings an answer to its service. Once it is "taken", the alert reads "REPLY SUBMITTED" (`readAnswer`). */
export const answerWork: SentWork<'answer'> = {
  send: (sent) => async (dispatch, getState) => {
    const isOpen = () => isOpenAlert(getState(), sent.content.alert);
    if (isOpen()) dispatch(sendResponsePending(true));
    const outcome = await dispatch(deliver(sent));
    const { fate } = outcome;
    if (isOpen()) dispatch(fate === 'taken' ? sendResponseSuccess(true) : sendResponseError({ fate }));
    return outcome;
  },
  ask: lookUp,
  follow: keepNewest,
  // An older answer isn't sent again. It stays in the list until `keepNewest` knows that it can't replace the newest one.
  watch: () => () => Promise.resolve({ fate: 'unknown', next: 'ask' }),
};
