import { globalBaseUrls } from '../../core/config/HostUrl';
import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import { storedFlag } from '../../core/settings/readStoredJson';
import { showHideLoader } from '../../core/store/appReducer';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk, RootState } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { ProfileManagementApiService as portal } from '../../settings/shared/ProfileManagementApiService';
import { faultOf, problemOf, type SignInProblem } from '../api/problemOf';
import { SignupApiService } from '../api/SignupApiService';
import { forgetRequestedCode } from '../code/requestedCode';
import { identitySignInPkce } from '../identity/identitySignInPkce';
import { disableValidateBtn } from '../shared/loginReducer';
import { forgetPassword, setSignUp } from '../state/ardenixReducer';
import { forgetNewPerson } from './leaveRegistration';

export type SignUpOutcome = 'registered' | SignInProblem;

/** Where the code goes: to the e-mail address, or to the phone. The form has one of them. */
export const deviceOf = ({ ardenixReducer }: RootState) => {
  const { email, phone, redirectUrl: returnUrl } = ardenixReducer;
  return email
    ? ({ deviceType: 1, deviceAddress: email, returnUrl } as const)
    : ({ deviceType: 2, deviceAddress: phone, returnUrl } as const);
};

/** Has the service take the person, and keeps what is known of that for the next try. */
const register =
  (verificationCode: string): AppThunk<Promise<SignUpOutcome>> =>
  async (dispatch, getState) => {
    const { username, password, firstName, lastName } = getState().ardenixReducer;
    const names = { username, password, firstName, lastName };
    const reply = await SignupApiService.signUp({ ...names, verificationCode, ...deviceOf(getState()) });
    const outcome = reply.fate === 'taken' ? 'registered' : problemOf(reply);
    if (outcome !== 'refused') dispatch(setSignUp(outcome === 'registered' ? 'done' : 'unclear'));
    // Travellers look for their passport now. The next start has to know, should the phone close the application.
    if (outcome === 'registered' && featureManager.IsVynApp)
      await attempt('REGISTRATION', () => storedFlag.write(StorageKeys.IS_REGISTRATION_IN_PROGRESS, true));
    return outcome;
  };

/** The portal counts a member of the community as complete, whose profile asks for nothing more. */
const activate = async (): Promise<SignUpOutcome> => {
  const portalId = globalBaseUrls.currentSelfPortalId;
  const contact = await portal.getProfilePageInfo(portalId);
  if (contact.fate !== 'taken') return faultOf(contact);
  const reply = await portal.updateProfilePageData(portalId, {
    ...contact.data,
    registrationIncomplete: false,
  });
  return reply.fate === 'taken' ? 'registered' : faultOf(reply);
};

/** The new person's own sign-in opens the portal for the last steps. */
const complete = async ({ ardenixReducer: form, vynReducer }: RootState): Promise<SignUpOutcome> => {
  const namespace = featureManager.IsVynApp ? vynReducer.info.workspace : undefined;
  const signIn = await identitySignInPkce(form, namespace);
  if ('problem' in signIn) return signIn.problem;
  authorizationManager.lendIdentity(signIn.token);
  // Travellers complete their profile themselves, on the next screen.
  return featureManager.IsVynApp ? 'registered' : activate().finally(forgetNewPerson);
};

/** Nobody is registered twice: after a later step has failed, only the steps from there on are left. */
const signUp =
  (code: string): AppThunk<Promise<SignUpOutcome>> =>
  async (dispatch, getState) => {
    const { signUp: former } = getState().ardenixReducer;
    const answer = former === 'done' ? 'registered' : await dispatch(register(code));
    // A code works once. The try whose answer was lost may have used it: then the person can sign in.
    const mayBeRegistered = former === 'unclear' && answer !== 'noReply';
    if (answer !== 'registered' && !mayBeRegistered) return answer;
    await forgetRequestedCode();
    const outcome = await complete(getState());
    if (outcome !== 'refused') return outcome;
    // Once the service has taken the person, the code isn't at fault any more.
    return answer === 'registered' ? 'failed' : answer;
  };

/** Registers the person of the form by the code that they have received. */
export const userSignup =
  (code: string): AppThunk<Promise<SignUpOutcome>> =>
  async (dispatch) => {
    dispatch(showHideLoader(true));
    try {
      const outcome = await dispatch(signUp(code));
      if (outcome === 'registered') dispatch(forgetPassword());
      return outcome;
    } catch {
      return 'failed';
    } finally {
      dispatch(disableValidateBtn(false));
      dispatch(showHideLoader(false));
    }
  };
