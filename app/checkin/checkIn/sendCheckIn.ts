import { showToast } from '../../components/toast/toasts';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { navigation } from '../../core/navigation/navigation';
import { getFullAddress } from '../../core/places/getFullAddress';
import { send } from '../../core/sent/sent';
import type { Fate, Outcome, Sent, SentKind, SentWork } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { Time } from '../../core/utils/dayjs';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { checkIn, type CheckInResult, checkOut, loadCheckInStatus } from '../shared/checkInActions';
import type { Stay } from '../types';

type StayOutcome = Omit<Outcome, 'content'>;

/** Nobody knows whether it has arrived. It is looked up again with the next network, start or sign-in. */
const unknown: StayOutcome = { fate: 'unknown', isOwed: true };

/** A request that was cut off may still arrive for so long. Then the person has to say whether they still want it. */
const longestWayMs = Time.minute;

const judgeMissing = ({ sentAt }: Sent): StayOutcome =>
  Date.now() - sentAt < longestWayMs ? unknown : { fate: 'unknown' };

/** The person may be anywhere by now. */
const arrive = (text: string): StayOutcome => {
  showToast('success', text);
  return { fate: 'taken' };
};

/** A service that fails may have taken it all the same; one that refuses has not. */
const judge = (result: CheckInResult, doneText: string): StayOutcome => {
  if (typeof result === 'number') return unknown;
  if (result.status === 'success') return arrive(doneText);
  return result.httpStatus < HttpStatusCode.INTERNAL_SERVER_ERROR ? { fate: 'refused' } : unknown;
};

/** The service doesn't take this place until that day, however often it is asked. The screen shows it beside the date. */
const refuseDate = (): StayOutcome => ({
  fate: 'refused',
  isFinal: true,
  isRead: navigation.currentScreen === 'SelectCheckOutDate',
  reason: localeStrings.invalidCheckOutDateError,
});

export const checkInWork: SentWork<'checkIn'> = {
  send:
    ({ content }) =>
    async (dispatch) => {
      const result = await dispatch(checkIn(content));
      const outcome = judge(result, localeStrings.checkedInLabelText);
      return outcome.fate === 'refused' ? refuseDate() : outcome;
    },
  goOn: (sent) => async (dispatch) => {
    const address = await dispatch(loadCheckInStatus());
    if (address === undefined) return unknown;
    const isThere = Date.parse(address?.expiration ?? '') === Date.parse(sent.content.expiration);
    return isThere ? arrive(localeStrings.checkedInLabelText) : judgeMissing(sent);
  },
};

export const checkOutWork: SentWork<'checkOut'> = {
  send: () => async (dispatch) => judge(await dispatch(checkOut()), localeStrings.checkedOutLabelText),
  goOn: (sent) => async (dispatch) => {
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

export const sendCheckIn =
  (stay: Stay): AppThunk<Promise<Fate>> =>
  (dispatch) => {
    const what = `${localeStrings.checkInHeaderTitle}: ${isolate(stay.address)}`;
    return dispatch(send('checkIn', { what, content: stay, subject }));
  };

export const sendCheckOut = (): AppThunk<Promise<Fate>> => (dispatch, getState) => {
  const address = getFullAddress(getState().checkInReducer.address ?? {});
  const what = `${localeStrings.checkOutCapsText}: ${isolate(address)}`;
  return dispatch(send('checkOut', { what, content: null, subject }));
};
