import { showToast } from '../../components/toast/toasts';
import { authorizationManager } from '../../core/network/authorizationManager';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { dataOf, outcomeOf, type Reply } from '../../core/network/judgeReply';
import { hasLapsed } from '../../core/sent/conclude';
import { forgetSent, noteSent } from '../../core/sent/keepSent';
import { beginRequest, sendAgain } from '../../core/sent/sent';
import type { Fate, Outcome, Sent, SentPart, SentWork } from '../../core/sent/types';
import { isHidden } from '../../core/settings/settingsReducer';
import type { AppThunk, RootState } from '../../core/store/types';
import { untilState } from '../../core/store/untilState';
import { attempt } from '../../core/utils/attempt';
import { Time } from '../../core/utils/dayjs';
import { within, withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import { sendLocation } from '../../risk-intelligence/shared/sendLocation';
import type { RIEmergencyContact, RIUserSettings } from '../../risk-intelligence/types';
import { type HelpPlace, tellBetterPlaces } from '../sos/helpPlace';
import { doSendSOSNotification } from '../sos/sendSOS';
import { askStatus } from './askStatus';
import { canDeclare } from './findPanicNumber';
import { getContacts } from './getContacts';
import { setPanicStatus } from './panicAlertsRIReducer';
import { findLastWord, hasOrganisationGot, sendPanicPlace } from './senRIResponse';

/** Risk intelligence no longer knows the person, and has given the phone no new token. */
const isShutOut = (reply: Reply): boolean =>
  reply.fate === 'refused' ? reply.reason === 'signedOut' : reply.fate === 'unknown' && !canDeclare();

/** What has come of one of its requests, in the words of `core/sent`. */
const judge = (reply: Reply, before?: Fate): Pick<Outcome, 'fate' | 'next' | 'reason'> => {
  const waitsForSignIn = isShutOut(reply) && !authorizationManager.jwtToken;
  return {
    ...outcomeOf(reply, before),
    reason: waitsForSignIn ? localeStrings.waitsForSignInText : undefined,
  };
};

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
    return { ...declaredPart(reply.fate), ...judge(reply, before?.fate) };
  };

const nameOf = ({ name, phone }: RIEmergencyContact): string => name || phone;

/** Tells an emergency contact of the person's panic. */
const sendEmergency = async (contact: RIEmergencyContact): Promise<SentPart> => {
  const reply = await RiskIntelligenceApiService.sendEmergency(contact.phone);
  return { what: nameOf(contact), ...judge(reply) };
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

/** What the service knows of the person. Nobody waits long for it. */
const readStatus = (): AppThunk<Promise<RIUserSettings | undefined>> => async (dispatch) => {
  const reply = await within(dispatch(askStatus()));
  return reply && dataOf(reply);
};

const forgetPlace = (): AppThunk<Promise<void>> => forgetSent(({ kind }) => kind === 'panicPlace');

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

const placePatienceMs = 1000;

/** Helpers should know where to go, but nothing waits for that: a late report goes out behind the panic. */
const untilPlaceIsKnown = (): Promise<unknown> => {
  const isLookedFor = ({ kind, content }: Sent): boolean => kind === 'panicPlace' && !content.place;
  return within(
    untilState(({ sentReducer }) => !sentReducer.mine.some(isLookedFor)),
    placePatienceMs,
  );
};

/** The place goes out on its own. When that has failed, or was given up, another try of the panic begins it anew. */
const isFollowed = ({ sentReducer }: RootState): boolean =>
  sentReducer.mine.some(
    ({ kind, fate }) => kind === 'panicPlace' && (fate === 'underWay' || fate === 'taken'),
  );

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

/** The person has said something else since. */
const isOver = (state: RootState, id: string): boolean => findLastWord(state)?.id !== id;

/**
 * On a slow way an older word may reach the service after a newer one: "I am safe" would end the next call for help, and a
 * panic would call for somebody who is safe. What the person has pressed last holds, and goes out anew.
 */
const keepLastWord = (): AppThunk<Promise<Pick<Outcome, 'fate' | 'next'>>> => async (dispatch, getState) => {
  const status = await dispatch(readStatus());
  const last = findLastWord(getState());
  const [declared, ...others] = last?.parts ?? [];
  if (last && hasOrganisationGot(last) && status?.panicked === (last.kind === 'safe'))
    await dispatch(sendAgain({ ...last, parts: declared && [{ ...declared, fate: 'unknown' }, ...others] }));
  return status && last?.fate !== 'underWay' ? { fate: 'refused' } : { fate: 'unknown', next: 'ask' };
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

/** A call that has waited for too long may not be wanted any more: then nobody hears of the place either. */
const isInPanic = ({ panicAlertsRIReducer: { isPanic }, sentReducer: { mine } }: RootState): boolean =>
  isPanic === true || mine.some((sent) => sent.kind === 'panic' && sent.next && !hasLapsed(sent));

/** Where the person is in their panic: reported until it is exact, also after a restart. */
const followPanic: SentWork<'panicPlace'>['send'] = (sent) => async (dispatch, getState) => {
  const tell = async (place: HelpPlace) => {
    if (!isInPanic(getState())) return void (await dispatch(forgetPlace()));
    const { id, contentKey } = getState().profileRIReducer;
    // Whoever hides otherwise wants to be found now.
    const report = { ghosted: false, position: place.position };
    return (await sendLocation(id, contentKey, report)) ? place : undefined;
  };
  const outcome = await dispatch(tellBetterPlaces(sent, tell));
  if (!isInPanic(getState())) await dispatch(forgetPlace());
  return outcome;
};

export const panicPlaceWork: SentWork<'panicPlace'> = { send: followPanic, follow: followPanic };

/** With "I am safe" goes where the person is. Nobody waits long for it. */
const reportPlace = (): AppThunk<Promise<boolean>> => (_dispatch, getState) => {
  const { id, contentKey } = getState().profileRIReducer;
  const ghosted = isHidden(getState().settingsReducer);
  return attempt('SAFETY', () => withTimeout(sendLocation(id, contentKey, { ghosted }), 1000));
};

/** The service has it: nobody has to look for them any more. */
const noteSafe = (): AppThunk<Promise<Outcome<'safe'>>> => async (dispatch, getState) => {
  const { sosSliderText, eventEndedText, replySubmittedText } = localeStrings;
  const { isPanic } = getState().panicAlertsRIReducer;
  dispatch(setPanicStatus(false));
  await dispatch(forgetPlace());
  showToast('success', isPanic ? `${sosSliderText}: ${eventEndedText}` : replySubmittedText);
  return { fate: 'taken' };
};

export const safeWork: SentWork<'safe'> = {
  send:
    ({ id, fate }) =>
    async (dispatch, getState) => {
      await dispatch(reportPlace());
      await dispatch(beginRequest<'safe'>(id));
      const reply = await RiskIntelligenceApiService.checkIn();
      if (reply.fate !== 'taken') return judge(reply, fate);
      return isOver(getState(), id) ? { fate: 'taken', next: 'follow' } : dispatch(noteSafe());
    },
  ask: (sent) => async (dispatch) => {
    const status = await dispatch(readStatus());
    const hasArrived = status && !status.panicked && !status.checkin_requested;
    return dispatch(hasArrived ? noteSafe() : safeWork.send(sent));
  },
  watch: keepLastWord,
};
