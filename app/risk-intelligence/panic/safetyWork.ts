import { showToast } from '../../components/toast/toasts';
import { tellBetterPlaces } from '../../core/location/helpPlace';
import { authorizationManager } from '../../core/network/authorizationManager';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { canFollow, dataOf } from '../../core/network/judgeReply';
import { isStillWanted, judgeCall, waitWith } from '../../core/sent/callsForHelp';
import { beginRequest, forgetSent, noteSent, sendAgain } from '../../core/sent/sent';
import type { Fate, Outcome, Sent, SentPart, SentWork } from '../../core/sent/types';
import { isHidden } from '../../core/settings/settingsReducer';
import type { AppThunk, RootState } from '../../core/store/types';
import { untilState } from '../../core/store/untilState';
import { attempt } from '../../core/utils/attempt';
import { Time } from '../../core/utils/dayjs';
import { within, withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { getContacts, getProfileRI } from '../profile/getProfileRI';
import { sendLocation } from '../profile/sendLocation';
import { askStatus } from '../shared/askStatus';
import { RiskIntelligenceApiService } from '../shared/RiskIntelligenceApiService';
import { sendPanicPlace } from '../shared/senRIResponse';
import { setPanicStatus } from '../state/panicAlertsRIReducer';
import type { RIEmergencyContact, RIUserSettings } from '../types';

type KnownFate = Exclude<Fate, 'underWay'>;

/** Declares the person's panic. It counts only once the service has taken it. */
const putUserInPanic = (): AppThunk<Promise<SentPart>> => async (dispatch) => {
  const reply = await RiskIntelligenceApiService.putInPanic();
  if (reply.fate === 'taken') dispatch(setPanicStatus(true));
  return { what: localeStrings.notSafeText, fate: reply.fate, isWaiting: canFollow(reply) };
};

const nameOf = ({ name, phone }: RIEmergencyContact): string => name || phone;

/** Tells an emergency contact of the person's panic. */
const sendEmergency = async (contact: RIEmergencyContact): Promise<SentPart> => {
  const reply = await RiskIntelligenceApiService.sendEmergency(contact.phone);
  const isWaiting = canFollow(reply);
  return { what: nameOf(contact), fate: isWaiting ? 'refused' : reply.fate, isWaiting };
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
  isWaiting: true,
});

const joinFates = (parts: readonly SentPart[]): KnownFate => {
  if (parts.every(({ fate }) => fate === 'taken')) return 'taken';
  return parts.some(({ fate }) => fate === 'refused') ? 'refused' : 'unknown';
};

/** A request that was cut off may still arrive for so long. */
const longestWayMs = Time.minute;

const findNewest =
  ({ subject }: Sent): AppThunk<Sent | undefined> =>
  (_dispatch, getState) =>
    getState().sentReducer.mine.findLast((sent) => sent.subject === subject);

const isNewest =
  (sent: Sent): AppThunk<boolean> =>
  (dispatch) =>
    dispatch(findNewest(sent))?.id === sent.id;

/** What the service knows of the person, when a call, or its end, has had no answer. Nothing while it doesn't say. */
const readStatus = (): AppThunk<Promise<RIUserSettings | undefined>> => async (dispatch) =>
  dataOf(await dispatch(askStatus()));

/** It isn't there. After a while it doesn't come any more, and the person has to say whether they still want it. */
const judgeMissing = ({ sentAt }: Sent, status: RIUserSettings | undefined) =>
  ({ fate: 'unknown', isOwed: !status || Date.now() - sentAt < longestWayMs }) as const;

/** What is known of the messages to others when the panic itself has arrived. */
const listArrived = ({ parts = [], content: { contacts } }: Sent<'panic'>): SentPart[] => {
  const others = contacts?.map((contact): SentPart => ({ what: nameOf(contact), fate: 'unknown' }));
  const unknown: SentPart[] = others ?? [{ what: localeStrings.contactsText, fate: 'unknown' }];
  return [
    { what: localeStrings.notSafeText, fate: 'taken' },
    ...(parts.length > 0 ? parts.slice(1) : unknown),
  ];
};

const forgetPlace = (): AppThunk<Promise<void>> => forgetSent(({ kind }) => kind === 'panicPlace');

/** The SOS beside it has told the organisation. */
const forgetPanic = (): AppThunk<Promise<Outcome<'panic'>>> => async (dispatch) => {
  await dispatch(forgetPlace());
  return { fate: 'taken', isRead: true };
};

/** An SOS may come before the account. Without one there is nobody to tell of a panic. */
const findAccount = (): AppThunk<Promise<'there' | 'none' | 'unknown'>> => async (dispatch, getState) => {
  const hasToken = () => authorizationManager.rivoToken !== undefined;
  const hasNone = () => {
    const { id, accountBelongsToRI } = getState().profileRIReducer;
    return id !== '' && !accountBelongsToRI;
  };
  if (!hasToken() && !hasNone())
    await Promise.race([dispatch(getProfileRI()), untilState(hasToken, longestAnswerMs)]);
  if (hasNone()) return 'none';
  return hasToken() ? 'there' : 'unknown';
};

/** Nobody knows whether those have heard of it who were about to be told when the application ended. */
const listTold = ({ parts, content: { contacts } }: Sent<'panic'>): readonly SentPart[] | undefined => {
  const toUnknown = (what: string): SentPart => ({ what, fate: 'unknown', isWaiting: false });
  return parts ?? (contacts && [localeStrings.notSafeText, ...contacts.map(nameOf)].map(toUnknown));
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

/** Without a press nobody gets a second message: only what surely hasn't arrived goes out again. */
const isSettled = ({ fate }: Sent, part: SentPart | undefined): part is SentPart =>
  part?.fate === 'taken' || (fate !== 'underWay' && part?.isWaiting === false);

/** What hasn't arrived is told in the words of the whole. */
const joinParts = (parts: readonly SentPart[]): Omit<Outcome<'panic'>, 'content'> => {
  const isWaiting = parts.some((part) => part.isWaiting);
  const reason = isWaiting ? localeStrings.callWaitsText : undefined;
  return {
    fate: joinFates(parts),
    parts,
    isWaiting,
    isOwed: isWaiting || parts[0]?.fate === 'unknown',
    reason,
  };
};

/**
 * The panic, and a message to each emergency contact, side by side. Another try repeats what hasn't arrived. The panic is a
 * state: it does no harm when it arrives twice.
 */
export const panicWork: SentWork<'panic'> = {
  send: (sent) => async (dispatch, getState) => {
    const { id, content, parts: before } = sent;
    const account = await dispatch(findAccount());
    if (account === 'unknown') return { ...waitWith(), fate: 'unknown', parts: before };
    if (account === 'none') return dispatch(forgetPanic());
    if (!isFollowed(getState())) dispatch(sendPanicPlace());
    await untilPlaceIsKnown();
    const end = await dispatch(beginRequest<'panic'>(id, content));
    if (end) return end;
    const [declared, ...heard] = before ?? [];
    const declaring = declared?.fate === 'taken' ? declared : dispatch(putUserInPanic());
    const contacts = content.contacts ?? (await dispatch(findContacts()));
    const telling = contacts?.map((contact, index) => {
      const told = heard[index];
      return isSettled(sent, told) ? told : sendEmergency(contact);
    });
    const others = await Promise.all(telling ?? [contactsMissing()]);
    const underWay = { what: localeStrings.notSafeText, fate: 'underWay' } as const;
    // The panic may hang longer than the messages.
    await dispatch(noteSent<'panic'>(id, { content: { contacts }, parts: [underWay, ...others] }));
    const outcome = joinParts([await declaring, ...others]);
    if (outcome.fate === 'taken') showToast('success', localeStrings.riAnswerTitle);
    return { ...outcome, content: { contacts } };
  },
  goOn: (sent) => async (dispatch) => {
    const status = await dispatch(readStatus());
    if (status?.panicked && dispatch(isNewest(sent))) return joinParts(listArrived(sent));
    const isWanted = dispatch(isNewest(sent)) && isStillWanted(sent);
    const parts = listTold(sent);
    return isWanted ? dispatch(panicWork.send({ ...sent, parts })) : { fate: 'unknown', parts };
  },
};

/** A call that has waited for too long may not be wanted any more: then nobody hears of the place either. */
const isInPanic = ({ panicAlertsRIReducer: { isPanic }, sentReducer: { mine } }: RootState): boolean =>
  isPanic === true || mine.some((sent) => sent.kind === 'panic' && isStillWanted(sent));

/** Where the person is in their panic: reported until it is exact, also after a restart. */
const followPanic: SentWork<'panicPlace'>['send'] = (sent) => (dispatch, getState) =>
  dispatch(
    tellBetterPlaces(sent, async (place) => {
      if (!isInPanic(getState())) return void (await dispatch(forgetPlace()));
      const { id, contentKey } = getState().profileRIReducer;
      // Whoever hides otherwise wants to be found now.
      const report = { ghosted: false, position: place.position };
      return (await sendLocation(id, contentKey, report)) ? place : undefined;
    }),
  );

export const panicPlaceWork: SentWork<'panicPlace'> = { send: followPanic, goOn: followPanic };

/** With "I am safe" goes where the person is. Nobody waits long for it. */
const reportPlace = (): AppThunk<Promise<boolean>> => (_dispatch, getState) => {
  const { id, contentKey } = getState().profileRIReducer;
  const ghosted = isHidden(getState().settingsReducer);
  return attempt('SAFETY', () => withTimeout(sendLocation(id, contentKey, { ghosted }), 1000));
};

/** The service has it: nobody has to look for them any more. */
const noteSafe =
  (text: string): AppThunk<Promise<Outcome<'safe'>>> =>
  async (dispatch) => {
    await dispatch(forgetPlace());
    showToast('success', text);
    return { fate: 'taken' };
  };

/**
 * On a slow way "I am safe" may reach the service after the next call for help, and end that one. What the person has
 * pressed last holds: the panic is declared anew.
 */
const keepNewerPanic =
  (sent: Sent<'safe'>): AppThunk<Promise<Outcome<'safe'>>> =>
  async (dispatch) => {
    const newer = dispatch(findNewest(sent));
    if (newer?.kind !== 'panic') return { fate: 'unknown' };
    if (newer.fate === 'underWay') return { fate: 'unknown', isOwed: true };
    const status = await dispatch(readStatus());
    const [declared, ...others] = newer.parts ?? [];
    if (status?.panicked === false && declared?.fate === 'taken' && dispatch(isNewest(newer)))
      await dispatch(sendAgain({ ...newer, parts: [{ ...declared, fate: 'unknown' }, ...others] }));
    return judgeMissing(sent, status);
  };

export const safeWork: SentWork<'safe'> = {
  send: (sent) => async (dispatch, getState) => {
    const { isPanic } = getState().panicAlertsRIReducer;
    const { sosSliderText, eventEndedText, replySubmittedText } = localeStrings;
    await dispatch(reportPlace());
    const end = await dispatch(beginRequest<'safe'>(sent.id, null));
    if (end) return end;
    const outcome = judgeCall(await RiskIntelligenceApiService.checkIn());
    if (!dispatch(isNewest(sent))) return { fate: outcome.fate, isOwed: outcome.fate !== 'refused' };
    if (outcome.fate !== 'taken') return { isOwed: outcome.fate === 'unknown', ...outcome };
    dispatch(setPanicStatus(false));
    return dispatch(noteSafe(isPanic ? `${sosSliderText}: ${eventEndedText}` : replySubmittedText));
  },
  goOn: (sent) => async (dispatch) => {
    if (!dispatch(isNewest(sent))) return dispatch(keepNewerPanic(sent));
    const status = await dispatch(readStatus());
    const hasArrived = !!status && !status.panicked && !status.checkin_requested;
    if (hasArrived) return dispatch(noteSafe(localeStrings.replySubmittedText));
    return isStillWanted(sent) ? dispatch(safeWork.send(sent)) : { fate: 'unknown' };
  },
};
