import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import { navigation } from '../../core/navigation/navigation';
import { session } from '../../core/session/session';
import { isAtConsole, ownerOf } from '../../core/session/sessionReducer';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { withTimeout } from '../../core/utils/withTimeout';
import { giveBack } from '../session/reportSignOuts';
import { enterAccount } from '../shared/enterAccount';
import { askContact, keepContact } from '../shared/getContactId';
import { goHome, loadPerson } from '../shared/goHome';
import type { ScreenToNavigate } from '../types';
import { goBackTo } from './goBackTo';
import { loginWithWeb } from './loginWithWeb';

/** Where a person goes on who has signed in on a portal's page. A new traveller has to complete the profile first. */
export const openHome =
  (screenToNavigate?: ScreenToNavigate): AppThunk =>
  (dispatch, getState) => {
    if (featureManager.IsVynApp && getState().vynReducer.registrationIncomplete) {
      // An alert may come over the profile, and its tab bar leads home.
      void dispatch(loadPerson());
      return navigation.navigate('EditProfile', { fromScreen: Constants.REGISTRATION_SCREEN });
    }
    if (isAtConsole(getState())) {
      // No screen changes, but an alert whose notification was tapped waits for word of the sign-in.
      navigation.setParams({ screenToNavigate: undefined });
      return void dispatch(loadPerson());
    }
    // Somebody else's way is their own.
    if (!screenToNavigate || screenToNavigate.id !== ownerOf(session.current)) return dispatch(goHome());
    goBackTo(screenToNavigate, { lockoutReauthorization: true });
    return void dispatch(loadPerson());
  };

/** "left": nobody waits for it any more. */
export type WebSignIn = 'signedIn' | 'failed' | 'noReply' | 'left';

interface Visit {
  /** Where the person comes from. */
  screenToNavigate?: ScreenToNavigate;
  /** Whether they still wait. */
  isWanted?: () => boolean;
}

/** Whether a traveller's profile is complete is good to know before the first screen, but nobody waits long for it. */
const patienceMs = 8000;

/**
 * Signs a person in whom a portal's page has signed in. Until the services have answered, nothing of them is on the phone.
 * Without a reply the same token can be tried again.
 */
export const pickUpToken =
  (identity: string, { screenToNavigate, isWanted = () => true }: Visit = {}): AppThunk<Promise<WebSignIn>> =>
  async (dispatch, getState) => {
    const accounts = await loginWithWeb(identity);
    if (typeof accounts === 'string') return accounts;
    const [account] = accounts;
    if (!account) return 'failed';
    const contact = featureManager.IsVynApp
      ? await withTimeout(askContact(getState(), identity), patienceMs).catch(() => undefined)
      : undefined;
    if (!isWanted()) {
      await giveBack(accounts);
      return 'left';
    }
    const isBack = screenToNavigate?.id === account.profile.id;
    const isEntered = await dispatch(
      enterAccount(account, {
        accounts,
        identity,
        side: featureManager.IsHVApp ? (isBack ? 'home' : 'console') : undefined,
        facts: contact && {
          [StorageKeys.VYN_USER_CONTACT_ID]: contact.contactId,
          [StorageKeys.IS_REGISTRATION_IN_PROGRESS]: String(contact.registrationIncomplete),
        },
      }),
    );
    if (!isEntered) return 'failed';
    if (contact) dispatch(keepContact(contact));
    return 'signedIn';
  };
