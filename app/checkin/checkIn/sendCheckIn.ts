import { showToast } from '../../components/toast/toasts';
import { navigation } from '../../core/navigation/navigation';
import { outcomeOf, type Reply } from '../../core/network/judgeReply';
import { getFullAddress } from '../../core/places/getFullAddress';
import { beginRequest, send } from '../../core/sent/sent';
import type { Fate, Outcome, SentKind, SentWork } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { utcInstantOf } from '../../core/utils/instantOf';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { checkIn, checkOut, loadCheckInStatus } from '../shared/checkInActions';
import type { Stay } from '../types';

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

export const checkInWork: SentWork<'checkIn'> = {
  send:
    ({ id, content }) =>
    async (dispatch) => {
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
  send:
    ({ id }) =>
    async (dispatch) => {
      await dispatch(beginRequest<'checkOut'>(id));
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
    const fate = await dispatch(send('checkIn', { what, content: stay, subject }));
    return fate === 'refused' && !getState().sentReducer.all.some(({ content }) => content === stay);
  };

export const sendCheckOut = (): AppThunk<Promise<Fate>> => (dispatch, getState) => {
  const address = getFullAddress(getState().checkInReducer.address ?? {});
  const what = `${localeStrings.checkOutCapsText}: ${isolate(address)}`;
  return dispatch(send('checkOut', { what, content: null, subject }));
};
