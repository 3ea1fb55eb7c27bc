/*
 * Sends a verification code to the login service and turns the reply into a `SignInOutcome`.
 * `tryCode` judges the reply and hands the accounts of an accepted one to `handleLoginResponse`;
 * `loginWithCode` wraps it with the loader, the button and the login state.
 */
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { showHideLoader } from '../../core/store/appReducer';
import type { AppThunk } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { updateEmergencyList } from '../../safety/shared/updateEmergencyList';
import { LoginApiService } from '../api/LoginApiService';
import { describeSignIn } from '../session/describeSignIn';
import { disableValidateBtn, loginUser } from '../shared/loginReducer';
import { sessionExpiration } from '../shared/sessionExpiration';
import { handleLoginResponse } from './handleLoginResponse';
import type { SignInOutcome } from './SignInOutcome';

const tryCode =
  (code: string): AppThunk<Promise<SignInOutcome>> =>
  async (dispatch, getState) => {
    const reply = await LoginApiService.login(describeSignIn.byCode(code));
    if (!reply) return 'noReply';
    const { status, data } = reply;
    // A success status alone is not enough: with `succeeded` false in the body the answer is
    // 'failed'.
    if (status !== HttpStatusCode.SUCCESS || !data?.succeeded) {
      log('Verification code: Login failed', status);
      // Nobody was signed in, so no session has expired.
      if (status === HttpStatusCode.UNAUTHORIZED) sessionExpiration.setSessionExpiration(false);
      return status === HttpStatusCode.BAD_REQUEST ? 'refused' : 'failed';
    }
    const outcome = await dispatch(handleLoginResponse(data.result));
    if (getState().permissionsReducer.featurePermissions.isSOSOn) await updateEmergencyList();
    return outcome;
  };

/** Signs a person in by the code that they received. Never fails: the answer says how it went. */
export const loginWithCode =
  (code: string): AppThunk<Promise<SignInOutcome>> =>
  async (dispatch) => {
    dispatch(showHideLoader(true));
    // A throw anywhere in `tryCode` becomes 'failed', so the lines below still run and the loader
    // does not stay.
    const outcome = await dispatch(tryCode(code)).catch((): SignInOutcome => 'failed');
    // 'noReply' leaves the login state alone, since the service has said nothing about the code.
    if (outcome === 'refused' || outcome === 'failed') dispatch(loginUser(null));
    dispatch(disableValidateBtn(false));
    dispatch(showHideLoader(false));
    return outcome;
  };
