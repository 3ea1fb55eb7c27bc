import { Constants } from '../../core/config/Constants';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import { showHideLoader } from '../../core/store/appReducer';
import type { AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { LoginApiService } from '../api/LoginApiService';
import { disableValidateBtn, loginUser } from '../shared/loginReducer';
import { enterAccount, keepAccountList } from '../shared/storeLoginData';
import { setAccounts, setAccountsCount } from '../state/selectAccountReducer';
import type { LoginAccount } from '../types';

/** How a sign-in by code ended. */
export type SignInOutcome = 'signedIn' | 'hasToChoose' | 'refused' | 'failed' | 'noReply';

/** Digits count as numbers, letter case and accents don't count: "acme" equals "Acmé", "Plant 2" comes before "Plant 10". */
const compareTexts = (a = '', b = ''): number =>
  a.localeCompare(b, undefined, { numeric: true, sensitivity: 'base' });

/** By organisation, first name and last name. */
const sortAccounts = (accounts: readonly LoginAccount[]): LoginAccount[] =>
  [...accounts].sort(
    ({ profile: a }, { profile: b }) =>
      compareTexts(a.organization, b.organization) ||
      compareTexts(a.firstName, b.firstName) ||
      compareTexts(a.lastName, b.lastName),
  );

/** Signs in with the one account that the service found, or lets the person choose among several. */
const handleLoginResponse =
  (found: readonly LoginAccount[]): AppThunk<Promise<SignInOutcome>> =>
  async (dispatch) => {
    const accounts = sortAccounts(found);
    const [first, second] = accounts;
    if (!first) return 'failed';
    dispatch(setAccountsCount(accounts.length));
    await keepAccountList(accounts);
    if (!second) return (await dispatch(enterAccount(first, Constants.RECIPIENT))) ? 'signedIn' : 'failed';
    dispatch(setAccounts(accounts));
    dispatch(showHideLoader(false));
    navigation.navigate(screenNames.SelectAccount);
    return 'hasToChoose';
  };

const tryCode =
  (code: string): AppThunk<Promise<SignInOutcome>> =>
  async (dispatch) => {
    const isSameSession = authorizationManager.watchSession();
    const reply = await LoginApiService.login(code);
    if (!isSameSession()) return 'failed';
    if (!reply) return 'noReply';
    const { status, data } = reply;
    if (status !== HttpStatusCode.SUCCESS || !data?.succeeded) {
      log('Verification code: Login failed', status);
      return status === HttpStatusCode.BAD_REQUEST ? 'refused' : 'failed';
    }
    return dispatch(handleLoginResponse(data.result));
  };

/** Signs a person in by the code that they received. Never fails: the result says how it went. */
export const loginWithCode =
  (code: string): AppThunk<Promise<SignInOutcome>> =>
  async (dispatch) => {
    dispatch(showHideLoader(true));
    const outcome = await dispatch(tryCode(code)).catch((): SignInOutcome => 'failed');
    if (outcome === 'refused' || outcome === 'failed') dispatch(loginUser(null));
    dispatch(disableValidateBtn(false));
    dispatch(showHideLoader(false));
    return outcome;
  };
