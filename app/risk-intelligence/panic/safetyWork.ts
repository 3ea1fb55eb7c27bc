import { showToast } from '../../components/toast/toasts';
import { tellBetterPlaces } from '../../core/location/helpPlace';
import { authorizationManager } from '../../core/network/authorizationManager';
import { longestAnswerMs } from '../../core/network/HttpClient';
import { dataOf } from '../../core/network/judgeReply';
import { forgetSent, noteSent, sendAgain } from '../../core/sent/sent';
import type { Fate, Outcome, Sent, SentPart, SentWork } from '../../core/sent/types';
import { isHidden } from '../../core/settings/settingsReducer';
import type { AppThunk } from '../../core/store/types';
import { untilState } from '../../core/store/untilState';
import { attempt } from '../../core/utils/attempt';
import { Time } from '../../core/utils/dayjs';
import { withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { getContacts, getProfileRI } from '../profile/getProfileRI';
import { sendLocation } from '../profile/sendLocation';
import { RiskIntelligenceApiService } from '../shared/RiskIntelligenceApiService';
import { setPanicStatus } from '../state/panicAlertsRIReducer';
import type { RIEmergencyContact, RIUserSettings } from '../types';
import { untilPlaceIsKnown } from './untilPlaceIsKnown';

type KnownFate = Exclude<Fate, 'underWay'>;

/** Declares the person's panic. It counts only once the service has taken it. */
const putUserInPanic = (): AppThunk<Promise<KnownFate>> => async (dispatch) => {
  const { fate } = await RiskIntelligenceApiService.putInPanic();
  if (fate === 'taken') dispatch(setPanicStatus(true));
  return fate;
};

/** Tells an emergency contact of the person's panic. */
const sendEmergency = async ({ name, phone }: RIEmergencyContact): Promise<SentPart> => ({
  what: name || phone,
  fate: (await RiskIntelligenceApiService.sendEmergency(phone)).fate,
});

/** The contacts may not have come with the profile: then they are loaded now. */
const findContacts =
  (): AppThunk<Promise<readonly RIEmergencyContact[] | undefined>> => async (dispatch, getState) => {
    await dispatch(getContacts());
    return getState().panicAlertsRIReducer.contactsList;
  };

const contactsMissing = (): SentPart => ({ what: localeStrings.contactsText, fate: 'refused' });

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

/**
 * What the service knows of the person, when a call, or its end, has had no answer: the red bar goes by that. Nothing while
 * it doesn't say, or when they have pressed something else since.
 */
const readStatus =
  (sent: Sent): AppThunk<Promise<RIUserSettings | undefined>> =>
  async (dispatch) => {
    const status = dataOf(await RiskIntelligenceApiService.getUserSettings());
    if (!status || !dispatch(isNewest(sent))) return undefined;
    dispatch(setPanicStatus(status.panicked));
    return status;
  };

/** It isn't there. After a while it doesn't come any more, and the person has to say whether they still want it. */
const judgeMissing = ({ sentAt }: Sent, status: RIUserSettings | undefined) =>
  ({ fate: 'unknown', isOwed: !status || Date.now() - sentAt < longestWayMs }) as const;

/** What is known of the messages to others when the panic itself has arrived. */
const listArrived = ({ parts = [], content: { contacts } }: Sent<'panic'>): SentPart[] => {
  const others = contacts?.map(({ name, phone }): SentPart => ({ what: name || phone, fate: 'unknown' }));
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

/** Later than this the person may be at home again: nobody is alarmed without another press. */
const longestWaitMs = Time.hour;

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

/** The panic, and a message to each emergency contact, side by side. Another try repeats what hasn't arrived. */
export const panicWork: SentWork<'panic'> = {
  send:
    ({ id, content, parts: before = [] }) =>
    async (dispatch) => {
      const account = await dispatch(findAccount());
      if (account === 'unknown')
        return { fate: 'unknown', isOwed: true, content: { ...content, isWaiting: true } };
      if (account === 'none') return dispatch(forgetPanic());
      await untilPlaceIsKnown();
      const [declared] = before;
      const declaring = declared?.fate === 'taken' ? declared.fate : dispatch(putUserInPanic());
      const contacts = content.contacts ?? (await dispatch(findContacts()));
      const telling = contacts?.map((contact, index) => {
        const told = before[index + 1];
        return told?.fate === 'taken' ? told : sendEmergency(contact);
      });
      const others = await Promise.all(telling ?? [contactsMissing()]);
      const list = (fate: Fate): SentPart[] => [{ what: localeStrings.notSafeText, fate }, ...others];
      // The panic may hang longer than the messages.
      await dispatch(noteSent<'panic'>(id, { content: { contacts }, parts: list('underWay') }));
      const parts = list(await declaring);
      const fate = joinFates(parts);
      if (fate === 'taken') showToast('success', localeStrings.riAnswerTitle);
      return { fate, parts, content: { contacts }, isOwed: parts[0]?.fate === 'unknown' };
    },
  goOn: (sent) => async (dispatch) => {
    if (sent.content.isWaiting) {
      const isWanted = dispatch(isNewest(sent)) && Date.now() - sent.sentAt < longestWaitMs;
      return isWanted ? dispatch(panicWork.send(sent)) : { fate: 'unknown' };
    }
    const status = await dispatch(readStatus(sent));
    if (!status?.panicked) return { ...judgeMissing(sent, status), parts: sent.parts };
    const parts = listArrived(sent);
    return { fate: joinFates(parts), parts };
  },
};

/** Where the person is in their panic: reported until it is exact, also after a restart. */
const followPanic: SentWork<'panicPlace'>['send'] = (sent) => (dispatch, getState) =>
  dispatch(
    tellBetterPlaces(sent, async (place) => {
      const { id, contentKey } = getState().profileRIReducer;
      const ghosted = isHidden(getState().settingsReducer);
      return (await sendLocation(id, contentKey, { ghosted, position: place.position })) ? place : undefined;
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
    const status = dataOf(await RiskIntelligenceApiService.getUserSettings());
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
    const { fate } = await RiskIntelligenceApiService.checkIn();
    if (!dispatch(isNewest(sent))) return { fate, isOwed: fate !== 'refused' };
    if (fate !== 'taken') return { fate, isOwed: fate === 'unknown' };
    dispatch(setPanicStatus(false));
    return dispatch(noteSafe(isPanic ? `${sosSliderText}: ${eventEndedText}` : replySubmittedText));
  },
  goOn: (sent) => async (dispatch) => {
    if (!dispatch(isNewest(sent))) return dispatch(keepNewerPanic(sent));
    const status = await dispatch(readStatus(sent));
    const isSettled = !!status && !status.panicked && !status.checkin_requested;
    return isSettled ? dispatch(noteSafe(localeStrings.replySubmittedText)) : judgeMissing(sent, status);
  },
};
