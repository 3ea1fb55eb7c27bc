import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import { navigation } from '../../core/navigation/navigation';
import type { ScreenName } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import { readStoredJson, storedFlag } from '../../core/settings/readStoredJson';
import { featureManager } from '../../core/store/featureManager';
import { loadPermissions } from '../../core/store/loadPermissions';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { withTimeout } from '../../core/utils/withTimeout';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { getContactId } from '../shared/getContactId';
import { goHome, loadPerson } from '../shared/goHome';
import { leavePortal, setAuthView, setUserType } from '../shared/loginReducer';
import { logout } from '../shared/logout';
import { setCitizenRecipient } from '../shared/setCitizenRecipient';
import type { ScreenToNavigate, UserDetails } from '../types';
import { loginWithWeb, type WebSignIn } from './loginWithWeb';

/** Leads back to where the same person was before they had to sign in again. Somebody else's way is their own. */
const goBackTo =
  ({ screenName, id, props }: ScreenToNavigate): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const profile = await readStoredJson<UserDetails>(StorageKeys.USER_DETAILS);
    if (profile?.id !== id) return;
    dispatch(setUserType(Constants.INITIATOR, Constants.RECIPIENT));
    await keyValueStorage.set(StorageKeys.USER_TYPE, Constants.RECIPIENT);
    navigation.navigate(screenName as ScreenName, { ...props, lockoutReauthorization: true });
  };

/** Where a signed-in person goes on. A new traveller has to complete the profile first. */
export const openHome =
  (screenToNavigate?: ScreenToNavigate): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (featureManager.IsVynApp && getState().vynReducer.registrationIncomplete) {
      await dispatch(setCitizenRecipient());
      // An alert may come over the profile, and its tab bar leads home.
      void dispatch(loadPerson());
      return navigation.navigate('EditProfile', { fromScreen: Constants.REGISTRATION_SCREEN });
    }
    dispatch(setAuthView(true));
    await storedFlag.write(StorageKeys.IS_AUTH_VIEW, true);
    if (featureManager.IsHVApp) {
      // Senders are at home on the page where they are.
      void dispatch(loadPerson());
    } else {
      await dispatch(setCitizenRecipient());
      dispatch(goHome());
    }
    if (screenToNavigate) await dispatch(goBackTo(screenToNavigate));
    return undefined;
  };

/** Leaves nothing of a sign-in that came to nothing, neither on the phone nor on the pages. */
export const takeBackSignIn = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().loginReducer.isLeavingPortal) return;
  dispatch(leavePortal(true));
  await dispatch(logout());
};

/** What a person may do is good to know before the first screen, but nobody waits long for it. */
const patienceMs = 8000;

/**
 * Signs a person in whom a portal's page has signed in. When the services don't take them, or when they have left the
 * page meanwhile, nothing of them stays on the phone. Without a reply the same token can be tried again.
 */
export const pickUpToken =
  (token: string): AppThunk<Promise<WebSignIn>> =>
  async (dispatch) => {
    const isSameSession = authorizationManager.watchSession();
    const answer = await loginWithWeb(token);
    if (answer === 'noReply') return answer;
    if (!isSameSession()) return 'failed';
    const keep = () => authorizationManager.setToken(StorageKeys.JWT, token);
    if (answer !== 'signedIn' || !(await attempt('PORTAL', keep))) {
      await dispatch(takeBackSignIn());
      return 'failed';
    }
    const facts = [dispatch(loadPermissions()), featureManager.IsVynApp && dispatch(getContactId())];
    await withTimeout(Promise.all(facts), patienceMs).catch(() => undefined);
    return isSameSession() ? 'signedIn' : 'failed';
  };
