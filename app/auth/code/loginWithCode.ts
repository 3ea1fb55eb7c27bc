import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { showHideLoader } from '../../core/store/appReducer';
import type { AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { LoginApiService } from '../api/LoginApiService';
import { faultOf } from '../api/problemOf';
import { enterAccount } from '../shared/enterAccount';
import { disableValidateBtn } from '../shared/loginReducer';
import { setAccounts } from '../state/selectAccountReducer';
import type { LoginAccount } from '../types';
import { forgetRequestedCode } from './requestedCode';

/** How a sign-in by code ended. "left": nobody waits for it any more. */
export type SignInOutcome = 'signedIn' | 'hasToChoose' | 'refused' | 'failed' | 'noReply' | 'left';

/** Digits count as numbers, letter case and accents don't count: "acme" equals "Acmé", "Plant 2" comes before "Plant 10". */
const compareTexts = (a?: string | null, b?: string | null): number =>
  (a ?? '').localeCompare(b ?? '', undefined, { numeric: true, sensitivity: 'base' });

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
    if (!second) return (await dispatch(enterAccount(first))) ? 'signedIn' : 'failed';
    dispatch(setAccounts(accounts));
    dispatch(showHideLoader(false));
    navigation.navigate(screenNames.SelectAccount);
    return 'hasToChoose';
  };

const tryCode =
  (code: string, isWanted: () => boolean): AppThunk<Promise<SignInOutcome>> =>
  async (dispatch) => {
    const reply = await LoginApiService.login(code);
    if (reply.fate === 'taken' && reply.data.length > 0) await forgetRequestedCode();
    if (!isWanted()) return 'left';
    if (reply.fate === 'taken') return dispatch(handleLoginResponse(reply.data));
    log('Verification code: Login failed', reply.status);
    // Any other refusal says nothing of the code.
    return reply.fate === 'refused' && reply.reason === 'other' ? 'refused' : faultOf(reply);
  };

/**
 * Signs a person in by the code that they received, unless they have gone elsewhere meanwhile. Never fails: the result says
 * how it went.
 */
export const loginWithCode =
  (code: string, isWanted: () => boolean = () => true): AppThunk<Promise<SignInOutcome>> =>
  async (dispatch) => {
    dispatch(showHideLoader(true));
    const outcome = await dispatch(tryCode(code, isWanted)).catch((): SignInOutcome => 'failed');
    dispatch(disableValidateBtn(false));
    dispatch(showHideLoader(false));
    return outcome;
  };
