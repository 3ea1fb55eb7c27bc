import { tellNewSession } from '../../alerts/shared/PushService';
import { StorageKeys } from '../../core/config/StorageKeys';
import { keptFacts } from '../../core/known/keptFacts';
import { ports } from '../../core/ports';
import { resumeSent } from '../../core/sent/resumeSent';
import { session } from '../../core/session/session';
import type { Sender } from '../../core/session/types';
import { isCommunityEventOn } from '../../core/settings/isCommunityEventOn';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { changeSetting_AllowCommunityBasedEvents } from '../../core/settings/settingsService';
import type { AppThunk } from '../../core/store/types';
import { attemptEach } from '../../core/utils/attempt';
import { log, logFault } from '../../core/utils/log';
import type { StorageEntries } from '../../platform/storage/keyValueStorage.types';
import { secureStorage } from '../../platform/storage/secureStorage';
import { checkPermissions } from '../session/checkPermissions';
import { noteSignOut, reportSignOuts } from '../session/reportSignOuts';
import { setGlobalSessionTimeout } from '../session/sessionTimers';
import { setAccountsCount } from '../state/selectAccountReducer';
import type { LoginAccount, UserDetails } from '../types';

/** The accounts of the last sign-in, each with its tokens; null when there are none. */
export const getAccountList = async (): Promise<LoginAccount[] | null> =>
  (await readStoredJson<LoginAccount[]>(StorageKeys.ACCOUNT_LIST, secureStorage)) ?? null;

/** A start that finds the person signed in hasn't counted the accounts yet. */
export const loadAccountsCount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().selectAccountReducer.count === undefined)
    dispatch(setAccountsCount((await getAccountList())?.length ?? 0));
};

/** What goes on with a person from their sign-in on. */
const settleIn =
  ({ id, sessionTimeout, ...profile }: UserDetails): AppThunk<Promise<void>> =>
  (dispatch) =>
    attemptEach('LOGIN', [
      () => keptFacts.restore(id),
      () => void dispatch(resumeSent()),
      () => void tellNewSession().catch((error: unknown) => logFault('LOGIN phone', error)),
      () => void ports.restoreTimer().catch((error: unknown) => logFault('LOGIN SOS timer', error)),
      async () => dispatch(changeSetting_AllowCommunityBasedEvents(await isCommunityEventOn(id))),
      () => checkPermissions({ id, ...profile }),
      () => log('LOGIN SERVICE -> TIMER SERVICE', sessionTimeout),
      () => setGlobalSessionTimeout(sessionTimeout),
      () => void reportSignOuts(),
    ]);

interface SignIn {
  /** All that the service has found for the person, the chosen one among them. */
  accounts?: readonly LoginAccount[];
  /** Confirmed by a portal's page. */
  identity?: string;
  /** Of a person who also sends. */
  side?: Sender['side'];
  /** What else is known of them. */
  facts?: StorageEntries;
}

/** Signs the person in with one account. Returns false when the phone can't keep it: then nothing has changed. */
export const enterAccount =
  (
    account: LoginAccount,
    { accounts = [account], identity, side, facts }: SignIn = {},
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { profile, access_token, refresh_token, expires_in } = account;
    const former = session.current;
    const isOwn = ({ id }: UserDetails): boolean => accounts.some((each) => each.profile.id === id);
    try {
      if (former.who !== 'nobody' && !isOwn(former.account)) await noteSignOut();
      await session.enter(
        side
          ? { who: 'sender', account: profile, side, consoleSince: Date.now() }
          : { who: 'recipient', account: profile },
        {
          tokens: { access_token, refresh_token, jwt: identity },
          accounts: JSON.stringify(accounts),
        },
        {
          [StorageKeys.LOGIN_TOKEN_EXPIRY]: String(expires_in),
          // The pages are this person's now.
          ...(identity && { [StorageKeys.LEFT_PORTALS]: '' }),
          ...facts,
        },
      );
    } catch (error) {
      logFault('LOGIN the account could not be stored', error);
      return false;
    }
    dispatch(setAccountsCount(accounts.length));
    await dispatch(settleIn(profile));
    return true;
  };

/** Goes on with another account of the same sign-in; the service isn't asked. */
export const switchAccount =
  (account: LoginAccount): AppThunk<Promise<boolean>> =>
  async (dispatch) =>
    dispatch(enterAccount(account, { accounts: (await getAccountList()) ?? [account] }));
