import { showToast } from '../../components/toast/toasts';
import { navigation } from '../../core/navigation/navigation';
import { outcomeOf, type Reply } from '../../core/network/judgeReply';
import { getFullAddress } from '../../core/places/getFullAddress';
import { isBelated } from '../../core/sent/conclude';
import { beginRequest, send } from '../../core/sent/sent';
import type { Fate, Outcome, Sent, SentKind, SentWork } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { utcInstantOf } from '../../core/utils/instantOf';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { checkIn, checkOut, loadCheckInStatus } from '../shared/checkInActions';
import type { CheckInAddress, Stay } from '../types';

/** The person may be anywhere by now. */
const arrive = (text: string): Outcome<never> => {
  showToast('success', text);
  return { fate: 'taken' };
};

const judge = (reply: Reply, doneText: string): Outcome<never> =>
  reply.fate === 'taken' ? arrive(doneText) : outcomeOf(reply);

/** The service has nothing against the person or the place: it is what they ask for, and only the day is their choice. */
const isDateRefused = (reply: Reply): boolean => reply.fate === 'refused' && reply.reason === 'other';

/** The service doesn't take this place until that day, however often it is asked. The screen shows it beside the date. */
const refuseDate = (): Outcome<never> => ({
  fate: 'refused',
  isFinal: true,
  isRead: navigation.currentScreen === 'SelectCheckOutDate',
  reason: localeStrings.invalidCheckOutDateError,
});

const nameStay = (address: CheckInAddress | null): string =>
  address ? `${getFullAddress(address)} ${utcInstantOf(address.expiration)}` : '';

/** On another phone they have checked in elsewhere since: only they know what holds. */
const isOvertaken =
  (sent: Sent<'checkIn' | 'checkOut'>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const former = sent.content?.former;
    if (former === undefined || !isBelated(sent)) return false;
    const address = await dispatch(loadCheckInStatus());
    return !!address && nameStay(address) !== former;
  };

export const checkInWork: SentWork<'checkIn'> = {
  send: (sent) => async (dispatch) => {
    const { id, content } = sent;
    if (await dispatch(isOvertaken(sent))) return { fate: 'refused' };
    await dispatch(beginRequest<'checkIn'>(id));
    const reply = await dispatch(checkIn(content));
    return isDateRefused(reply) ? refuseDate() : judge(reply, localeStrings.checkedInLabelText);
  },
  ask:
    ({ content }) =>
    async (dispatch) => {
      const address = await dispatch(loadCheckInStatus());
      if (address === undefined) return { fate: 'unknown', next: 'ask' };
      const isThere = address && utcInstantOf(address.expiration) === utcInstantOf(content.expiration);
      return isThere ? arrive(localeStrings.checkedInLabelText) : { fate: 'refused' };
    },
};

export const checkOutWork: SentWork<'checkOut'> = {
  send: (sent) => async (dispatch) => {
    if (await dispatch(isOvertaken(sent))) return { fate: 'refused' };
    await dispatch(beginRequest<'checkOut'>(sent.id));
    return judge(await dispatch(checkOut()), localeStrings.checkedOutLabelText);
  },
  ask: () => async (dispatch) => {
    const address = await dispatch(loadCheckInStatus());
    if (address === undefined) return { fate: 'unknown', next: 'ask' };
    return address === null ? arrive(localeStrings.checkedOutLabelText) : { fate: 'refused' };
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
    const content = { ...stay, former: nameStay(getState().checkInReducer.address) };
    const fate = await dispatch(send('checkIn', { what, content, subject }));
    return fate === 'refused' && !getState().sentReducer.all.some((sent) => sent.content === content);
  };

export const sendCheckOut = (): AppThunk<Promise<Fate>> => (dispatch, getState) => {
  const { address } = getState().checkInReducer;
  const what = `${localeStrings.checkOutCapsText}: ${isolate(getFullAddress(address ?? {}))}`;
  return dispatch(send('checkOut', { what, content: { former: nameStay(address) }, subject }));
};
