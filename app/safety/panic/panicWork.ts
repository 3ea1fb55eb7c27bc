import { showToast } from '../../components/toast/toasts';
import { authorizationManager } from '../../core/network/authorizationManager';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { noteSent } from '../../core/sent/keepSent';
import { beginRequest } from '../../core/sent/sent';
import type { Fate, Outcome, Sent, SentPart, SentWork } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { untilState } from '../../core/store/untilState';
import { Time } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import type { RIEmergencyContact } from '../../risk-intelligence/types';
import { doSendSOSNotification } from '../sos/sendSOS';
import { canDeclare } from './findPanicNumber';
import { getContacts } from './getContacts';
import { isShutOut, judgePanic } from './judgePanic';
import { isOver, keepLastWord, readStatus } from './keepLastWord';
import { setPanicStatus } from './panicAlertsRIReducer';
import { forgetPlace, isFollowed, untilPlaceIsKnown } from './panicPlaceWork';
import { findLastWord, sendPanicPlace } from './senRIResponse';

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
const alertOrganisation = (): AppThunk<Promise<boolean>> => (dispatch, getState) => {
  if (!findSOS(getState())) void dispatch(doSendSOSNotification());
  return hasGotSOS(getState);
};

/** Declares the person's panic. It counts only once the service has taken it. */
const putUserInPanic =
  (before?: SentPart): AppThunk<Promise<SentPart>> =>
  async (dispatch) => {
    const reply = await RiskIntelligenceApiService.putInPanic();
    if (reply.fate === 'taken') dispatch(setPanicStatus(true));
    if (isShutOut(reply) && (await dispatch(alertOrganisation()))) return declaredPart('taken');
    return { ...declaredPart(reply.fate), ...judgePanic(reply, before?.fate) };
  };

const nameOf = ({ name, phone }: RIEmergencyContact): string => name || phone;

/** Tells an emergency contact of the person's panic. */
const sendEmergency = async (contact: RIEmergencyContact): Promise<SentPart> => {
  const reply = await RiskIntelligenceApiService.sendEmergency(contact.phone);
  return { what: nameOf(contact), ...judgePanic(reply) };
};

/** The contacts may not have come with the profile: then they are loaded now. */
const findContacts =
  (): AppThunk<Promise<readonly RIEmergencyContact[] | undefined>> => async (dispatch, getState) => {
    await dispatch(getContacts());
    return getState().panicAlertsRIReducer.contactsList;
  };

const contactsMissing = (): SentPart => ({
  what: localeStrings.contactsText,
  fate: 'refused',
  next: 'send',
});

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
    if (!hasNone() && !canDeclare()) return 'lost';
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

const declaredPart = (fate: Fate): SentPart => ({ what: localeStrings.notSafeText, fate });

/** Nobody knows whether those have heard of it who were about to be told when the application was closed. */
const listTold = ({ next, parts, content: { contacts } }: Sent<'panic'>): readonly SentPart[] => {
  const toUnknown = (what: string): SentPart => ({ what, fate: 'unknown' });
  const isCutOff = !parts && next === 'ask' && contacts;
  return isCutOff ? [declaredPart('unknown'), ...contacts.map(nameOf).map(toUnknown)] : (parts ?? []);
};

/**
 * The panic, and a message to each emergency contact, side by side. Another try repeats what hasn't arrived. The panic is a
 * state: it does no harm when it arrives twice.
 */
export const panicWork: SentWork<'panic'> = {
  send: (sent) => async (dispatch, getState) => {
    const { id, content, parts } = sent;
    const account = await dispatch(findAccount());
    // Maybe there is no account, and the SOS is all that was wanted.
    if (account === 'unknown')
      return { fate: 'unknown', next: 'send', parts, isRead: (await hasGotSOS(getState)) || undefined };
    if (account === 'none') return dispatch(forgetPanic());
    if (!isFollowed(getState())) dispatch(sendPanicPlace());
    await untilPlaceIsKnown();
    await dispatch(beginRequest<'panic'>(id));
    const [before, ...heard] = listTold(sent);
    const declaring = before?.fate === 'taken' ? before : dispatch(putUserInPanic(before));
    const contacts = content.contacts ?? (await dispatch(findContacts()));
    // Without a press nobody gets a second message: only what surely hasn't arrived goes out again.
    const isOpen = ({ fate, next }: SentPart): boolean =>
      sent.fate === 'underWay' ? fate !== 'taken' : next === 'send';
    const telling = contacts?.map((contact, index) => {
      const told = heard[index];
      return !told || isOpen(told) ? sendEmergency(contact) : told;
    });
    const others = await Promise.all(telling ?? [contactsMissing()]);
    // The panic may hang longer than the messages.
    const known = { content: { contacts }, parts: [declaredPart('unknown'), ...others] };
    await dispatch(noteSent<'panic'>(id, known));
    const declared = await declaring;
    if (declared.fate === 'taken' && isOver(getState(), id)) return { fate: 'taken', next: 'follow' };
    const outcome = joinParts([declared, ...others]);
    if (outcome.fate === 'taken') showToast('success', localeStrings.riAnswerTitle);
    return { ...outcome, content: { contacts } };
  },
  ask: (sent) => async (dispatch) => {
    const status = await dispatch(readStatus());
    const parts = status?.panicked ? [declaredPart('taken'), ...listTold(sent).slice(1)] : sent.parts;
    return dispatch(panicWork.send({ ...sent, parts }));
  },
  watch: keepLastWord,
};
