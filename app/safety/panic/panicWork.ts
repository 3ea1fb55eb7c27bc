import { showToast } from '../../components/toast/toasts';
import { authorizationManager } from '../../core/network/authorizationManager';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { hasOrganisationGot, isBelated } from '../../core/sent/conclude';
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
import { hasNoAccount } from './findPanicNumber';
import { isShutOut, judgePanic } from './judgePanic';
import { keepLastWord, readStatus } from './keepLastWord';
import { findLastWord, isOutdated } from './lastWord';
import { setPanicStatus } from './panicAlertsRIReducer';
import { declaredPart, findPanic, notePart } from './panicParts';
import { forgetPlace, isFollowed, untilPlaceIsKnown } from './panicPlaceWork';
import { sendPanicPlace } from './senRIResponse';
import { tellContacts } from './tellContacts';

/** The SOS that the same press as the panic has sent. */
const findSOS = (state: RootState): Sent | undefined => {
  const pressedAt = findLastWord(state)?.sentAt ?? 0;
  return state.sentReducer.mine.findLast(
    ({ kind, sentAt }) => kind === 'sos' && sentAt > pressedAt - Time.second,
  );
};

/** Whether the organisation has heard of the panic by that SOS. */
const hasGotSOS = async (getState: () => RootState): Promise<boolean> => {
  await untilState((state) => findSOS(state)?.fate !== 'underWay');
  return findSOS(getState())?.fate === 'taken';
};

/** Whom risk intelligence doesn't know calls for help as everybody else does. One SOS stands for all tries. */
const alertBySOS =
  (id: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // Whoever has said "I am safe" since, or was signed out, calls for nobody.
    if (isOutdated(getState(), id)) return false;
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
    const isAlerted = isShutOut(reply) && (await dispatch(alertBySOS(id)));
    const judged = judgePanic(reply, before?.fate === 'unknown');
    await dispatch(notePart(id, 0, isAlerted ? { fate: 'taken' } : judged));
  };

/** There is no account for a panic: an SOS tells the organisation, unless one has gone out before. */
const forgetPanic =
  (sent: Sent<'panic'>): AppThunk<Promise<Outcome<'panic'>>> =>
  async (dispatch) => {
    if (!sent.content.isBesideSOS && !hasOrganisationGot(sent)) void dispatch(alertBySOS(sent.id));
    await dispatch(forgetPlace());
    return { fate: 'taken', isRead: true };
  };

/**
 * A call for help may come before the person's account has. "none": there is nobody to tell of a panic. "lost": the identity
 * that leads to the account has ended; an SOS goes out in the panic's place.
 */
const findAccount =
  (): AppThunk<Promise<'there' | 'none' | 'unknown' | 'lost'>> => async (dispatch, getState) => {
    // Every account for a panic comes with a token.
    const isThere = () => authorizationManager.rivoToken !== undefined && !hasNoAccount(getState());
    if (!authorizationManager.hasRiskAccess) return 'lost';
    if (isThere()) return 'there';
    // That there was none may no longer hold.
    const hasAnswered = await Promise.race([dispatch(getProfileRI()), untilState(isThere, longestAnswerMs)]);
    if (isThere()) return 'there';
    return hasAnswered ? 'none' : 'unknown';
  };

/** What has become of the panic as a whole. A contact who may have been told keeps nothing going. */
const joinParts = (parts: readonly SentPart[]): Outcome<'panic'> => {
  const next = parts[0]?.next ?? parts.find((part) => part.next === 'send')?.next;
  if (parts.every(({ fate }) => fate === 'taken')) return { fate: 'taken', parts };
  const reason = parts.find((part) => part.reason)?.reason;
  return { fate: parts.some(({ fate }) => fate === 'refused') ? 'refused' : 'unknown', next, reason, parts };
};

/** Writes down that the panic goes out now. From then on it may have arrived. */
const beginDeclaring =
  (sent: Sent<'panic'>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { fate, parts: [declared = declaredPart(fate), ...told] = [] } =
      findPanic(getState(), sent.id) ?? sent;
    const declaring: SentPart = declared.fate === 'taken' ? declared : { ...declared, next: 'ask' };
    await dispatch(beginRequest<'panic'>(sent.id, { parts: [declaring, ...told] }));
  };

const judgeWhole = (panic: Sent<'panic'> | undefined): Outcome<'panic'> => {
  // Its person has signed out: their next sign-in finds out.
  if (!panic?.parts) return { fate: 'unknown' };
  // They have said "I am safe" meanwhile, and this may have arrived after it: `keepLastWord` looks.
  if (panic.isReplaced && hasOrganisationGot(panic)) return { fate: 'taken', next: 'follow' };
  return joinParts(panic.parts);
};

/**
 * The panic, and a message to each emergency contact, side by side. Another try repeats what hasn't arrived. The panic is a
 * state: it does no harm when it arrives twice.
 */
export const panicWork: SentWork<'panic'> = {
  send: (sent) => async (dispatch, getState) => {
    const { id, parts } = sent;
    const account = await dispatch(findAccount());
    if (account === 'none') return dispatch(forgetPanic(sent));
    // Maybe there is no account, and the SOS is all that was wanted.
    if (account === 'unknown')
      return { fate: 'unknown', next: 'send', parts, isRead: (await hasGotSOS(getState)) || undefined };
    // Somebody may have ended the panic meanwhile: then `askStatus` takes it off the list, and nobody hears of it any more.
    if (isBelated(sent) && hasOrganisationGot(sent)) await dispatch(askStatus());
    if (!isOutdated(getState(), id) && !isFollowed(getState())) dispatch(sendPanicPlace());
    await untilPlaceIsKnown();
    await dispatch(beginDeclaring(sent));
    await Promise.all([dispatch(putUserInPanic(id)), dispatch(tellContacts(id))]);
    const outcome = judgeWhole(findPanic(getState(), id));
    if (outcome.fate === 'taken' && !outcome.next) showToast('success', localeStrings.riAnswerTitle);
    return outcome;
  },
  ask: (sent) => async (dispatch) => {
    const status = await dispatch(readStatus());
    if (status?.panicked) await dispatch(notePart(sent.id, 0, { fate: 'taken' }));
    return dispatch(panicWork.send(sent));
  },
  watch: keepLastWord,
};
