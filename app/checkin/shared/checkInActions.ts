import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { StorageKeys } from '../../core/config/StorageKeys';
import { CheckInApiService } from '../../core/places/CheckInApiService';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { log } from '../../core/utils/log';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { CheckInAddress, Stay } from '../types';
import {
  checkedIn,
  checkedOut,
  loadCheckInAlertsError,
  loadedCheckInStatus,
  loadLocationsFinished,
  loadLocationsPending,
} from './checkInReducer';

const { SUCCESS, NO_NETWORK_CONNECTION } = HttpStatusCode;

interface Failure {
  status: 'error';
  message: string;
  /** What the service has answered. */
  httpStatus: number;
}

/** 420: there was no network or no answer, and nobody knows what has become of it. */
export type CheckInResult = typeof NO_NETWORK_CONNECTION | { status: 'success' } | Failure;

const success = { status: 'success' } as const;
const failure = (httpStatus: number): Failure => ({
  status: 'error',
  message: 'Invalid status code',
  httpStatus,
});

/** For the next start, which may have no network. */
const store = (text: string) =>
  attempt('CHECK-IN', () => keyValueStorage.set(StorageKeys.CHECKIN_ADDRESS, text));

/** Null: the person isn't checked in. Nothing: the service has not said. */
const readAddress = async (): Promise<CheckInAddress | null | undefined> => {
  const reply = await CheckInApiService.getUserProfile();
  if (reply?.status !== SUCCESS) return undefined;
  const address = reply.data?.addresses?.find(({ isCheckInAddress }) => isCheckInAddress);
  if (!address) log('The Check-In address is null so treating as checking out');
  return address ?? null;
};

/** Counts what makes an answer outdated that was asked for before it. */
let latestStatus = 0;

/** Once the service has taken it, the person is checked in, whether or not their profile can be read just now. */
export const checkIn =
  ({ placeId, expiration, address }: Stay): AppThunk<Promise<CheckInResult>> =>
  async (dispatch) => {
    const reply = await CheckInApiService.inPlace({ placeId, expiration: new Date(expiration) });
    latestStatus += 1;
    if (!reply || reply.status === NO_NETWORK_CONNECTION) return NO_NETWORK_CONNECTION;
    if (reply.status !== SUCCESS) {
      dispatch(checkedIn(null));
      return failure(reply.status);
    }
    const picked = { address1: address, expiration, isCheckInAddress: true };
    const current = (await readAddress()) ?? picked;
    dispatch(checkedIn(current));
    await store(JSON.stringify(current));
    return success;
  };

export const checkOut = (): AppThunk<Promise<CheckInResult>> => async (dispatch) => {
  const reply = await CheckInApiService.outPlace();
  latestStatus += 1;
  if (!reply || reply.status === NO_NETWORK_CONNECTION) return NO_NETWORK_CONNECTION;
  if (reply.status !== SUCCESS) {
    const refused = failure(reply.status);
    dispatch(loadCheckInAlertsError(refused.message));
    return refused;
  }
  dispatch(checkedOut());
  await store('');
  return success;
};

/** Returns the check-in, null when there is none. Without an answer, what the phone knows of it stays. */
export const loadCheckInStatus =
  (): AppThunk<Promise<CheckInAddress | null | undefined>> => async (dispatch) => {
    latestStatus += 1;
    const status = latestStatus;
    const address = await readAddress();
    if (address === undefined || status !== latestStatus) return undefined;
    dispatch(loadedCheckInStatus(address));
    await store(JSON.stringify(address));
    return address;
  };

let latestSearch = 0;

/** The person is typing: the rows of the text before are no longer asked for. */
export const loadLocationPending = (): AppThunk => (dispatch) => {
  latestSearch += 1;
  dispatch(loadLocationsPending());
};

/** Looks for places by a text. The answer to an older text never takes the place of a newer one. */
export const loadLocations =
  (text: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    latestSearch += 1;
    const search = latestSearch;
    if (!text) return void dispatch(loadLocationsFinished([]));
    dispatch(loadLocationsPending());
    const reply = await CheckInApiService.placeAutoComplete({ input: text });
    if (search !== latestSearch) return undefined;
    const isFound = reply?.status === SUCCESS;
    dispatch(
      isFound ? loadLocationsFinished(reply.data ?? []) : loadCheckInAlertsError('Invalid status code'),
    );
    return undefined;
  };
