/*
 * Turns the accounts of an accepted sign-in into an outcome: none gives 'failed', a single one is
 * signed in at once, and several open the choice screen. The sorted list goes to secure storage
 * before either of the last two paths.
 */
import { Constants } from '../../core/config/Constants';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { showHideLoader } from '../../core/store/appReducer';
import type { AppThunk } from '../../core/store/types';
import { secureStorage } from '../../platform/secureStorage';
import { setAccounts, setAccountsCount } from '../shared/selectAccountReducer';
import type { LoginAccount } from '../types';
import { enterAsRecipient } from './enterAsRecipient';
import type { SignInOutcome } from './SignInOutcome';
import { sortAccounts } from './sortAccounts';

/** Signs in with the one account that the service found, or lets the person choose among several. */
export const handleLoginResponse =
  (found: readonly LoginAccount[]): AppThunk<Promise<SignInOutcome>> =>
  async (dispatch) => {
    const accounts = sortAccounts(found);
    const [first, second] = accounts;
    if (!first) return 'failed';
    dispatch(setAccountsCount(accounts.length));
    await secureStorage.set(Constants.ACCOUNT_LIST, JSON.stringify(accounts));
    if (!second) return (await dispatch(enterAsRecipient(first))) ? 'signedIn' : 'failed';
    dispatch(setAccounts(accounts));
    // `loginWithCode` hides the loader only after a possible update of the emergency list, when
    // the choice screen is already open, so it has to go here.
    dispatch(showHideLoader(false));
    navigation.navigate(screenNames.SelectAccount);
    return 'hasToChoose';
  };
