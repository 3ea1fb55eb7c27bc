import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { getFullAddress } from '../../core/places/getFullAddress';
import { send } from '../../core/sent/sent';
import type { Fate, Outcome, SentWork } from '../../core/sent/types';
import { closeGenericError } from '../../core/store/modalActions';
import type { AppThunk, RootState } from '../../core/store/types';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { checkIn, type CheckInResult, checkOut, loadCheckInStatus } from '../shared/checkInActions';
import type { Stay } from '../types';

/** A service that fails may have taken it all the same; one that refuses has not. */
const judge =
  (result: CheckInResult): AppThunk<Omit<Outcome, 'content'>> =>
  (dispatch) => {
    if (result === HttpStatusCode.NO_NETWORK_CONNECTION) dispatch(closeGenericError());
    if (typeof result === 'number') return { fate: 'unknown' };
    if (result.status === 'success') return { fate: 'taken' };
    return { fate: result.httpStatus < HttpStatusCode.INTERNAL_SERVER_ERROR ? 'refused' : 'unknown' };
  };

export const checkInWork: SentWork<'checkIn'> = {
  send:
    ({ content }) =>
    async (dispatch) => {
      const outcome = dispatch(judge(await dispatch(checkIn(content))));
      // The service doesn't take this place until that day, however often it is asked.
      return outcome.fate === 'refused'
        ? { ...outcome, isFinal: true, reason: localeStrings.invalidCheckOutDateError }
        : outcome;
    },
  goOn:
    ({ content }) =>
    async (dispatch) => {
      const address = await dispatch(loadCheckInStatus());
      const isThere = Date.parse(address?.expiration ?? '') === Date.parse(content.expiration);
      return { fate: isThere ? 'taken' : 'unknown' };
    },
};

export const checkOutWork: SentWork<'checkOut'> = {
  send: () => async (dispatch) => dispatch(judge(await dispatch(checkOut()))),
  goOn: () => async (dispatch) => ({
    fate: (await dispatch(loadCheckInStatus())) === null ? 'taken' : 'unknown',
  }),
};

/** A check-in settles the check-out before it, and the other way round. */
const subject = 'stay';

/** A second press while the first is on its way sends nothing. */
const isUnderWay = ({ sentReducer }: RootState): boolean =>
  sentReducer.mine.some((sent) => sent.subject === subject && sent.fate === 'underWay');

export const sendCheckIn =
  (stay: Stay): AppThunk<Promise<Fate>> =>
  async (dispatch, getState) => {
    if (isUnderWay(getState())) return 'underWay';
    const what = `${localeStrings.checkInHeaderTitle}: ${isolate(stay.address)}`;
    return dispatch(send('checkIn', { what, content: stay, subject }));
  };

export const sendCheckOut = (): AppThunk<Promise<Fate>> => async (dispatch, getState) => {
  if (isUnderWay(getState())) return 'underWay';
  const address = getFullAddress(getState().checkInReducer.address ?? {});
  const what = `${localeStrings.checkOutCapsText}: ${isolate(address)}`;
  return dispatch(send('checkOut', { what, content: null, subject }));
};
