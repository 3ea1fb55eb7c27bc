import { showToast } from '../../components/toast/toasts';
import { authorizationManager } from '../../core/network/authorizationManager';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { isBelated } from '../../core/sent/conclude';
import { beginRequest } from '../../core/sent/sent';
import type { Outcome, Sent, SentPart, SentWork } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { untilState } from '../../core/store/untilState';
import { Time } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import { doSendSOSNotification } from '../sos/sendSOS';
import { askStatus } from './askStatus';
import { isShutOut, judgePanic } from './judgePanic';
import { isOver, keepLastWord, readStatus } from './keepLastWord';
import { setPanicStatus } from './panicAlertsRIReducer';
import { declaredPart, findPanic, notePart } from './panicParts';
import { forgetPlace, isFollowed, untilPlaceIsKnown } from './panicPlaceWork';
import { findLastWord, hasOrganisationGot, sendPanicPlace } from './senRIResponse';
import { tellContacts } from './tellContacts';

/** The SOS of the same press. */
const findSOS = (state: RootState): Sent | undefined => {
  const pressedAt = findLastWord(state)?.sentAt ?? 0;
  return state.sentReducer.mine.findLast(
    ({ kind, sentAt }) => kind === 'sos' && sentAt > pressedAt - Time.second,
  );
};

/** Whether the organisation has heard of it by an SOS. */
const hasGotSOS = async (getState: () => RootState): Promise<boolean> => {
  await untilState((state) => findSOS(state)?.fate !== 'underWay');
  return findSOS(getState())?.fate === 'taken';
};

/** Whom risk intelligence no longer knows calls for help as everybody else does. One SOS stands for all tries. */
const alertBySOS = (): AppThunk<Promise<boolean>> => (dispatch, getState) => {
  if (!findSOS(getState())) void dispatch(doSendSOSNotification());
  return hasGotSOS(getState);
};

/** Declares the person's panic, unless the service has taken it before. */
const putUserInPanic =
  (id: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = findPanic(getState(), id)?.parts?.[0];
    if (before?.fate === 'taken') return;
    const reply = await RiskIntelligenceApiService.putInPanic();
    if (reply.fate === 'taken') dispatch(setPanicStatus(true));
    // Whoever has said "I am safe" since, or was signed out, calls for nobody.
    const isAlerted = isShutOut(reply) && !isOver(getState(), id) && (await dispatch(alertBySOS()));
    await dispatch(notePart(id, 0, isAlerted ? { fate: 'taken' } : judgePanic(reply, before?.fate)));
  };

/** The SOS beside it has told the organisation. */
const forgetPanic = (): AppThunk<Promise<Outcome<'panic'>>> => async (dispatch) => {
  await dispatch(forgetPlace());
  return { fate: 'taken', isRead: true };
};

/**
 * An SOS may come before the account. Without one there is nobody to tell of a panic. "lost": the identity that leads to it
 * has ended.
 */
const findAccount =
  (): AppThunk<Promise<'there' | 'none' | 'unknown' | 'lost'>> => async (dispatch, getState) => {
    const hasToken = () => authorizationManager.rivoToken !== undefined;
    const hasNone = () => {
      const { id, accountBelongsToRI } = getState().profileRIReducer;
      return id !== '' && !accountBelongsToRI;
    };
    if (!hasNone() && !authorizationManager.hasRiskAccess) return 'lost';
    if (!hasToken() && !hasNone())
      await Promise.race([dispatch(getProfileRI()), untilState(hasToken, longestAnswerMs)]);
    if (hasNone()) return 'none';
    return hasToken() ? 'there' : 'unknown';
  };

/** What hasn't arrived is told in the words of the whole. A contact who may have been told keeps nothing going. */
const joinParts = (parts: readonly SentPart[]): Outcome<'panic'> => {
  const next = parts[0]?.next ?? parts.find((part) => part.next === 'send')?.next;
  if (parts.every(({ fate }) => fate === 'taken')) return { fate: 'taken', parts };
  const reason = parts.find((part) => part.reason)?.reason;
  return { fate: parts.some(({ fate }) => fate === 'refused') ? 'refused' : 'unknown', next, reason, parts };
};

/**
 * The panic, and a message to each emergency contact, side by side. Another try repeats what hasn't arrived. The panic is a
 * state: it does no harm when it arrives twice.
 */
export const panicWork: SentWork<'panic'> = {
  send: (sent) => async (dispatch, getState) => {
    const { id, parts } = sent;
    const account = await dispatch(findAccount());
    // Maybe there is no account, and the SOS is all that was wanted.
    if (account === 'unknown')
      return { fate: 'unknown', next: 'send', parts, isRead: (await hasGotSOS(getState)) || undefined };
    if (account === 'none') return dispatch(forgetPanic());
    // Somebody may have ended it meanwhile: then nobody else hears of it.
    if (isBelated(sent) && hasOrganisationGot(sent)) await dispatch(askStatus());
    if (!isFollowed(getState())) dispatch(sendPanicPlace());
    await untilPlaceIsKnown();
    const { fate, parts: [declared = declaredPart(fate), ...told] = [] } = findPanic(getState(), id) ?? sent;
    const declaring: SentPart = declared.fate === 'taken' ? declared : { ...declared, next: 'ask' };
    await dispatch(beginRequest<'panic'>(id, { parts: [declaring, ...told] }));
    await Promise.all([dispatch(putUserInPanic(id)), dispatch(tellContacts(id))]);
    const panic = findPanic(getState(), id);
    // The next sign-in of the same person finds out.
    if (!panic?.parts) return { fate: 'unknown' };
    if (panic.isReplaced && hasOrganisationGot(panic)) return { fate: 'taken', next: 'follow' };
    const outcome = joinParts(panic.parts);
    if (outcome.fate === 'taken') showToast('success', localeStrings.riAnswerTitle);
    return outcome;
  },
  ask: (sent) => async (dispatch) => {
    const status = await dispatch(readStatus());
    if (status?.panicked) await dispatch(notePart(sent.id, 0, { fate: 'taken' }));
    return dispatch(panicWork.send(sent));
  },
  watch: keepLastWord,
};
