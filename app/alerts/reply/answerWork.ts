import { authorizationManager } from '../../core/network/authorizationManager';
import { dataOf, outcomeOf } from '../../core/network/judgeReply';
import { isBelated } from '../../core/sent/conclude';
import { forgetSent } from '../../core/sent/keepSent';
import { beginRequest, sendAgain } from '../../core/sent/sent';
import type { Outcome, SentWork } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { Time } from '../../core/utils/dayjs';
import { sleep, withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { isGone } from '../api/alertClient';
import { alertSources } from '../api/alertSources';
import { reloadAlert } from '../detail/showAlert';
import { sendResponseError, sendResponsePending, sendResponseSuccess } from '../shared/alertDetailReducer';
import { type AlertDetailRecord, isSameAlert, sourceOf } from '../types';
import { holdsAnswer } from './holdsAnswer';
import { findAnswers, type SentAnswer } from './sentAnswers';

type Judgement = Omit<Outcome, 'content'> & {
  /** The alert holds another answer, which didn't come from this phone. */
  isOvertaken?: boolean;
};

const patienceMs = 5000;
/** An answer without a reply mostly arrives in this time, or never. */
const usualWayMs = 65_000;
/** After that none arrives any more. */
const longestWayMs = 10 * Time.minute;

/** Former answers to the same alert that may have arrived, or arrive yet. */
const findOthers = (state: RootState, { id, content }: SentAnswer): SentAnswer[] =>
  findAnswers(state, content.alert).filter((other) => other.id !== id);

/** The service has it. While an older one may still take its place, it is looked after. */
const describeTaken = (state: RootState, sent: SentAnswer): Judgement => ({
  fate: 'taken',
  next: findOthers(state, sent).length > 0 ? 'follow' : undefined,
});

const judge = (state: RootState, sent: SentAnswer, alert: AlertDetailRecord): Judgement => {
  // Some alerts only tell that there is an answer.
  if (holdsAnswer(alert, sent.content) ?? findOthers(state, sent).length === 0)
    return describeTaken(state, sent);
  if (alert.closed) return { fate: 'refused', isFinal: true, reason: localeStrings.alertClosedText };
  const isOurs = findOthers(state, sent).some(({ content }) => holdsAnswer(alert, content) ?? true);
  return { fate: 'refused', isOvertaken: alert.responded === true && !isOurs };
};

/** The alert itself shows what has become of an answer, and whether it takes another one. */
const lookUp =
  (sent: SentAnswer): AppThunk<Promise<Judgement>> =>
  async (dispatch, getState) => {
    const loading = dispatch(reloadAlert(sent.content.alert));
    const reply = await withTimeout(loading, patienceMs).catch(() => undefined);
    if (isGone(reply)) return { fate: 'refused', isFinal: true, reason: localeStrings.alertGoneText };
    const alert = reply && dataOf(reply);
    return alert ? judge(getState(), sent, alert) : { fate: 'unknown', next: 'ask' };
  };

/** Sends an answer, and finds out from the alert what the service itself hasn't said. */
const deliver =
  (sent: SentAnswer): AppThunk<Promise<Judgement>> =>
  async (dispatch, getState) => {
    const isSameSession = authorizationManager.watchSession();
    const isKnown = (found: Judgement) => found.fate === 'taken' || found.isFinal === true;
    const isRepeated = sent.fate !== 'underWay' || sent.sentAt > sent.triedSince;
    const isLate = isBelated(sent);
    if (isRepeated || isLate || findOthers(getState(), sent).length > 0) {
      const found = await dispatch(lookUp(sent));
      // Only they know which of their answers holds.
      if (isKnown(found) || (isLate && found.isOvertaken)) return found;
    }
    // It must not go out in another person's name.
    if (!isSameSession()) return { fate: 'unknown' };
    await dispatch(beginRequest<'answer'>(sent.id));
    const { alert, ...answer } = sent.content;
    const reply = (await alertSources[sourceOf(alert)].answer?.(answer)) ?? { fate: 'unknown' };
    if (reply.fate === 'taken') return describeTaken(getState(), sent);
    const found = await dispatch(lookUp(sent));
    if (isKnown(found)) return found;
    if (reply.fate === 'refused') return outcomeOf(reply);
    // It has failed, and the alert shows that the answer isn't there.
    if (reply.isOver && found.fate === 'refused') return { fate: 'refused' };
    return { fate: 'unknown', next: reply.hasStayed ? 'send' : 'ask' };
  };

/**
 * An older answer that was thought lost may arrive after the newest one, and take its place: then the newest goes out
 * again.
 */
const keepNewest =
  (sent: SentAnswer): AppThunk<Promise<Judgement>> =>
  async (dispatch, getState) => {
    const isSameSession = authorizationManager.watchSession();
    const others = findOthers(getState(), sent);
    const lastTry = Math.max(...others.map(({ sentAt }) => sentAt));
    await sleep(lastTry + usualWayMs - Date.now());
    const reply = isSameSession() ? await dispatch(reloadAlert(sent.content.alert)) : undefined;
    const alert = reply && dataOf(reply);
    if (!alert) return { fate: 'taken', next: isGone(reply) ? undefined : 'follow' };
    const winner = others.find(({ content }) => holdsAnswer(alert, content));
    const isOver = Date.now() > lastTry + longestWayMs;
    // It arrives only once.
    const settled = isOver ? others : others.filter((other) => other === winner);
    await dispatch(forgetSent(({ id }) => settled.some((other) => other.id === id)));
    if (winner && !holdsAnswer(alert, sent.content)) await dispatch(sendAgain(sent));
    return { fate: 'taken', next: isOver ? undefined : 'follow' };
  };

export const answerWork: SentWork<'answer'> = {
  send: (sent) => async (dispatch, getState) => {
    const isOpen = () => {
      const open = getState().alertDetailReducer.alertDetail?.data;
      return open !== undefined && isSameAlert(open, sent.content.alert);
    };
    if (isOpen()) dispatch(sendResponsePending(true));
    const outcome = await dispatch(deliver(sent));
    const isTaken = outcome.fate === 'taken';
    if (isOpen()) dispatch(isTaken ? sendResponseSuccess(true) : sendResponseError({ fate: outcome.fate }));
    return outcome;
  },
  ask: lookUp,
  follow: keepNewest,
  // It is only remembered, for as long as the newest is looked after.
  watch: () => () => Promise.resolve({ fate: 'unknown', next: 'ask' }),
};
