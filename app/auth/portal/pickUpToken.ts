import { registerToken } from '../../alerts/shared/PushService';
import { Constants } from '../../core/config/Constants';
import { navigation } from '../../core/navigation/navigation';
import type { ScreenName } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import { ports } from '../../core/ports';
import { readStoredJson, storedFlag } from '../../core/settings/readStoredJson';
import { restoreUsersSettings } from '../../core/settings/restoreSettings';
import { featureManager } from '../../core/store/featureManager';
import { loadPermissions } from '../../core/store/loadPermissions';
import type { AppThunk } from '../../core/store/types';
import { attemptEach } from '../../core/utils/attempt';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { becomeRecipient } from '../shared/becomeRecipient';
import { leavePortal, setAuthView, setUserType } from '../shared/loginReducer';
import { logout } from '../shared/logout';
import type { ScreenToNavigate, UserDetails } from '../types';
import { getContactId } from './getContactId';
import { loginWithWeb } from './loginWithWeb';

/** Leads back to where the same person was before they had to sign in again. Somebody else's way is their own. */
const goBackTo =
  ({ screenName, id, props }: ScreenToNavigate): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const profile = await readStoredJson<UserDetails>(Constants.USER_DETAILS);
    if (profile?.id !== id) return;
    dispatch(setUserType(Constants.INITIATOR, Constants.RECIPIENT));
    await keyValueStorage.set(Constants.USER_TYPE, Constants.RECIPIENT);
    navigation.navigate(screenName as ScreenName, { ...props, lockoutReauthorization: true });
  };

const openHome =
  (screenToNavigate?: ScreenToNavigate): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!featureManager.IsHVApp) {
      await dispatch(becomeRecipient());
      navigation.resetRootToTabBar();
    }
    if (screenToNavigate) await dispatch(goBackTo(screenToNavigate));
  };

/** A new traveller has to complete the profile first. */
const isRegistrationOpen = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  await dispatch(getContactId());
  return getState().vynReducer.registrationIncomplete;
};

/**
 * Signs a person in whom a portal's page has signed in, and leads on. Answers false when the services don't take
 * them; then nothing of them stays on the phone.
 */
export const pickUpToken =
  (token: string, screenToNavigate?: ScreenToNavigate): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isSignedIn = (await loginWithWeb(token)) && (await registerToken());
    if (!isSignedIn) {
      await dispatch(logout());
      dispatch(leavePortal(true));
      return false;
    }
    await authorizationManager.setToken(Constants.JWT, token);
    await dispatch(loadPermissions());
    if (featureManager.IsVynApp && (await dispatch(isRegistrationOpen()))) {
      await dispatch(becomeRecipient());
      navigation.navigate('EditProfile', { fromScreen: Constants.REGISTRATION_SCREEN });
      return true;
    }
    dispatch(setAuthView(true));
    await storedFlag.write(Constants.IS_AUTH_VIEW, true);
    await dispatch(openHome(screenToNavigate));
    void attemptEach('PORTAL', [
      () => dispatch(ports.getProfileRI()),
      () => dispatch(restoreUsersSettings()),
    ]);
    return true;
  };
