import { StorageKeys } from '../../core/config/StorageKeys';
import { setLoad } from '../../core/known/knownReducer';
import { learn } from '../../core/known/learn';
import { locateCheckIn } from '../../core/location/locateCheckIn';
import { dataOf, type Reply } from '../../core/network/judgeReply';
import { CheckInApiService, getCheckInAddress, hasEnded } from '../../core/places/CheckInApiService';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { createTurns } from '../../core/utils/createTurns';
import { within } from '../../core/utils/withTimeout';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { CheckInAddress, MapRegion, Stay } from '../types';
import {
  checkedIn,
  checkedOut,
  getCheckInRegion,
  loadCheckInAlertsError,
  loadedCheckInStatus,
  loadLocationsFinished,
  loadLocationsPending,
} from './checkInReducer';

const failure = 'Invalid status code';

/** Each answer outdates the ones that were asked for before it. */
const beginStatus = createTurns();

/** What the slice has learned is known from now on. The phone keeps it for the next start, which may have no network. */
const keepStatus =
  (text?: string): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    beginStatus();
    const { address } = getState().checkInReducer;
    dispatch(setLoad('checkIn', 'done'));
    void attempt('CHECK-IN', () => dispatch(locateCheckIn(address)));
    return attempt('CHECK-IN', () =>
      keyValueStorage.set(StorageKeys.CHECKIN_ADDRESS, text ?? JSON.stringify(address)),
    );
  };

/** Once the service has taken it, the person is checked in, whether or not their profile can be read just now. */
export const checkIn =
  ({ placeId, expiration, address }: Stay): AppThunk<Promise<Reply>> =>
  async (dispatch) => {
    const reply = await CheckInApiService.inPlace({ placeId, expiration: new Date(expiration) });
    if (reply.fate !== 'taken') return reply;
    beginStatus();
    const picked = { address1: address, expiration, isCheckInAddress: true };
    dispatch(checkedIn((await within(getCheckInAddress())) ?? picked));
    await dispatch(keepStatus());
    return reply;
  };

export const checkOut = (): AppThunk<Promise<Reply>> => async (dispatch) => {
  const reply = await CheckInApiService.outPlace();
  if (reply.fate !== 'taken') {
    dispatch(loadCheckInAlertsError(failure));
    return reply;
  }
  dispatch(checkedOut());
  await dispatch(keepStatus(''));
  return reply;
};

/**
 * Returns the check-in as the service has told it, null when there is none. Without an answer, what the phone knows of it
 * stays.
 */
export const loadCheckInStatus =
  (): AppThunk<Promise<CheckInAddress | null | undefined>> => async (dispatch, getState) => {
    // Somebody else may be asking, too: the slice then waits for their answer.
    let answer: CheckInAddress | null | undefined;
    const ask = async (): Promise<boolean> => {
      // A stay that is over ends without an answer.
      if (hasEnded(getState().checkInReducer.address)) {
        dispatch(checkedOut());
        await dispatch(keepStatus(''));
      }
      const isNewest = beginStatus();
      answer = await getCheckInAddress();
      if (!isNewest()) return true;
      if (answer === undefined) return false;
      dispatch(loadedCheckInStatus(answer));
      await dispatch(keepStatus());
      return true;
    };
    await dispatch(learn('checkIn', ask));
    return answer;
  };

export const getCheckedInRegion =
  (region: MapRegion): AppThunk<{ status: 'success' }> =>
  (dispatch) => {
    dispatch(getCheckInRegion(region));
    return { status: 'success' };
  };

const beginSearch = createTurns();

/** The person is typing: the rows of the text before are no longer asked for. */
export const loadLocationPending = (): AppThunk => (dispatch) => {
  beginSearch();
  dispatch(loadLocationsPending());
};

/** Looks for places by a text. The answer to an older text never takes the place of a newer one. */
export const loadLocations =
  (text: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = beginSearch();
    if (!text) return void dispatch(loadLocationsFinished([]));
    dispatch(loadLocationsPending());
    const places = dataOf(await CheckInApiService.placeAutoComplete({ input: text }));
    if (!isNewest()) return undefined;
    dispatch(places ? loadLocationsFinished(places) : loadCheckInAlertsError(failure));
    return undefined;
  };
