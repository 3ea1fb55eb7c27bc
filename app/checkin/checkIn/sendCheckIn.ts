import { showToast } from '../../components/toast/toasts';
import { navigation } from '../../core/navigation/navigation';
import type { Reply } from '../../core/network/judgeReply';
import { getFullAddress } from '../../core/places/getFullAddress';
import { send } from '../../core/sent/sent';
import type { Fate, Outcome, Sent, SentKind, SentWork } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { Time } from '../../core/utils/dayjs';
import { utcInstantOf } from '../../core/utils/instantOf';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { judgeSending, unknown, waitsForSignIn } from '../api/judgeSending';
import { checkIn, checkOut, loadCheckInStatus } from '../shared/checkInActions';
import type { Stay } from '../types';

type StayOutcome = Omit<Outcome, 'content'>;

/** A request that was cut off may still arrive for so long. Then the person has to say whether they still want it. */
const longestWayMs = Time.minute;

const judgeMissing = ({ sentAt }: Sent): StayOutcome =>
  Date.now() - sentAt < longestWayMs ? unknown : { fate: 'unknown' };

/** The person may be anywhere by now. */
const arrive = (text: string): StayOutcome => {
  showToast('success', text);
  return { fate: 'taken' };
};

const judge = (reply: Reply, doneText: string): StayOutcome =>
  reply.fate === 'taken' ? arrive(doneText) : judgeSending(reply);

/** The service has nothing against the person or the place: it is what they ask for, and only the day is their choice. */
const isDateRefused = (reply: Reply): boolean => reply.fate === 'refused' && reply.reason === 'other';

/** The service doesn't take this place until that day, however often it is asked. The screen shows it beside the date. */
const refuseDate = (): StayOutcome => ({
  fate: 'refused',
  isFinal: true,
  isRead: navigation.currentScreen === 'SelectCheckOutDate',
  reason: localeStrings.invalidCheckOutDateError,
});

const sendStay: SentWork<'checkIn'>['send'] =
  ({ content }) =>
  async (dispatch) => {
    const reply = await dispatch(checkIn(content));
    return isDateRefused(reply) ? refuseDate() : judge(reply, localeStrings.checkedInLabelText);
  };

export const checkInWork: SentWork<'checkIn'> = {
  send: sendStay,
  goOn: (sent) => async (dispatch) => {
    if (waitsForSignIn(sent)) return dispatch(sendStay(sent));
    const address = await dispatch(loadCheckInStatus());
    if (address === undefined) return unknown;
    const isThere = address && utcInstantOf(address.expiration) === utcInstantOf(sent.content.expiration);
    return isThere ? arrive(localeStrings.checkedInLabelText) : judgeMissing(sent);
  },
};

const endStay: SentWork<'checkOut'>['send'] = () => async (dispatch) =>
  judge(await dispatch(checkOut()), localeStrings.checkedOutLabelText);

export const checkOutWork: SentWork<'checkOut'> = {
  send: endStay,
  goOn: (sent) => async (dispatch) => {
    if (waitsForSignIn(sent)) return dispatch(endStay(sent));
    const address = await dispatch(loadCheckInStatus());
    if (address === undefined) return unknown;
    return address === null ? arrive(localeStrings.checkedOutLabelText) : judgeMissing(sent);
  },
};

/** Without a network nothing is: what the last run has left waits for it. */
export const isUnderWay =
  (kind: SentKind) =>
  ({ sentReducer, networkReducer }: RootState): boolean =>
    networkReducer.isConnected !== false &&
    sentReducer.mine.some((sent) => sent.kind === kind && sent.fate === 'underWay');

/** A check-in settles the check-out before it, and the other way round. */
const subject = 'stay';

/** Returns whether the day has to be chosen anew. Everything else that goes wrong is told by a dialog. */
export const sendCheckIn =
  (stay: Stay): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const what = `${localeStrings.checkInHeaderTitle}: ${isolate(stay.address)}`;
    const fate = await dispatch(send('checkIn', { what, content: stay, subject }));
    return fate === 'refused' && !getState().sentReducer.all.some(({ content }) => content === stay);
  };

export const sendCheckOut = (): AppThunk<Promise<Fate>> => (dispatch, getState) => {
  const address = getFullAddress(getState().checkInReducer.address ?? {});
  const what = `${localeStrings.checkOutCapsText}: ${isolate(address)}`;
  return dispatch(send('checkOut', { what, content: null, subject }));
};
