import { tellNotSent } from '../../components/dialogs/tellNotSent';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { authorizationManager } from '../../core/network/authorizationManager';
import { getFullAddress } from '../../core/places/getFullAddress';
import { closeGenericError } from '../../core/store/modalActions';
import type { AppThunk } from '../../core/store/types';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { checkIn, type CheckInResult, checkOut, type Stay } from '../shared/checkInActions';

/** "underWay": a second press while the first is on its way sends nothing. */
type Outcome = 'taken' | 'refused' | 'unknown' | 'underWay';

/** A service that fails may have taken it all the same; one that refuses has not. */
const judge = (result: CheckInResult): Outcome => {
  if (typeof result === 'number') return 'unknown';
  if (result.status === 'success') return 'taken';
  return result.httpStatus < HttpStatusCode.INTERNAL_SERVER_ERROR ? 'refused' : 'unknown';
};

interface Sending {
  what: string;
  action: AppThunk<Promise<CheckInResult>>;
  /** Runs when the person wants another try. */
  retry: () => void;
}

/** The person may be anywhere when the answer comes: what wasn't taken is told over every screen. */
const send =
  ({ what, action, retry }: Sending, tellsRefusal: boolean): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const { isCheckingIn, isCheckingOut } = getState().checkInReducer;
    if (isCheckingIn || isCheckingOut) return 'underWay';
    const session = authorizationManager.sessionNumber;
    const result = await dispatch(action);
    const outcome = judge(result);
    if (result === HttpStatusCode.NO_NETWORK_CONNECTION) dispatch(closeGenericError());
    if (outcome === 'unknown' || (outcome === 'refused' && tellsRefusal))
      dispatch(tellNotSent({ sendings: [{ what, outcome }], session, retry }));
    return outcome;
  };

/** "refused": the service doesn't take this place and day. The screen itself says so. */
export const sendCheckIn = (stay: Stay, retry: () => void): AppThunk<Promise<Outcome>> =>
  send(
    { what: `${localeStrings.checkInHeaderTitle}: ${isolate(stay.address)}`, action: checkIn(stay), retry },
    false,
  );

export const sendCheckOut =
  (retry: () => void): AppThunk<Promise<Outcome>> =>
  (dispatch, getState) => {
    const address = getFullAddress(getState().checkInReducer.address ?? {});
    const what = `${localeStrings.checkOutCapsText}: ${isolate(address)}`;
    return dispatch(send({ what, action: checkOut(), retry }, true));
  };
