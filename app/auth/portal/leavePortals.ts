import { StorageKeys } from '../../core/config/StorageKeys';
import { readStoredJson } from '../../core/settings/readStoredJson';
import type { AppThunk, RootState } from '../../core/store/types';
import { attemptEach } from '../../core/utils/attempt';
import { cookies } from '../../platform/storage/cookies';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import type { StorageEntries } from '../../platform/storage/keyValueStorage.types';
import { setPortalsToLeave } from '../shared/loginReducer';
import { signInPage } from './portalPage';

/*
 * The portals' pages keep their own sign-in. They are signed out of sight, one after the other, and the phone remembers
 * which of them haven't heard of it: whoever got hold of what they keep could send alerts in that person's name.
 */

const key = StorageKeys.LEFT_PORTALS;

/** Where the person is signed in: a community's people in two portals. */
const portalsOf = (state: RootState): readonly string[] => [
  ...new Set([signInPage(state, 'console'), signInPage(state, 'account')].flatMap((page) => page ?? [])),
];

const toEntry = (portals: readonly string[]): StorageEntries => ({
  [key]: portals.length > 0 ? JSON.stringify(portals) : '',
});

/** For the one write that ends the session. */
export const portalsToRemember = (state: RootState): StorageEntries => toEntry(portalsOf(state));

/** Goes on with the pages that haven't heard of a sign-out yet. */
export const resumeLeavingPortals = (): AppThunk<Promise<void>> => async (dispatch) => {
  const portals = (await readStoredJson<string[]>(key)) ?? [];
  if (portals.length > 0) dispatch(setPortalsToLeave(portals));
};

/** A sign-in on the pages has come to nothing. */
export const leavePortals = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await keyValueStorage.setAll(portalsToRemember(getState()));
  await dispatch(resumeLeavingPortals());
};

/** Somebody new signs in there: the pages have been emptied, and there is nobody left to sign out. */
export const forgetPortals = (): Promise<void> => keyValueStorage.setAll(toEntry([]));

/** That page keeps nobody any more. */
export const finishLeaving =
  (portal: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const left = getState().loginReducer.portalsToLeave.filter((each) => each !== portal);
    await attemptEach('PORTAL', [
      () => keyValueStorage.setAll(toEntry(left)),
      () => left.length === 0 && cookies.clearAll(),
    ]);
    dispatch(setPortalsToLeave(left));
  };
