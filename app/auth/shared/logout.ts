import { StorageKeys } from '../../core/config/StorageKeys';
import { keptFacts } from '../../core/known/keptFacts';
import { setupLocationTracking } from '../../core/location/setupLocationTracking';
import { navigation } from '../../core/navigation/navigation';
import { authorizationManager } from '../../core/network/authorizationManager';
import { ports } from '../../core/ports';
import { storedFlag } from '../../core/settings/readStoredJson';
import { hideToolbar } from '../../core/store/appReducer';
import { makeActionCreator } from '../../core/store/createReducer';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { attempt, attemptEach } from '../../core/utils/attempt';
import { cookies } from '../../platform/storage/cookies';
import { files } from '../../platform/storage/files';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { secureStorage } from '../../platform/storage/secureStorage';
import { endSOSTimer } from '../../safety/shared/endSOSTimer';
import { LogoutApiService } from '../api/LogoutApiService';
import { portalPage, signInPage } from '../portal/portalPage';
import { noteSignOut, reportSignOuts } from '../session/reportSignOuts';
import { clearGlobalSessionTimeout, clearSenderSessionTimeout } from '../session/sessionTimers';
import type { ScreenToNavigate } from '../types';
import {
  leavePortal,
  leaveTimer,
  loginUser,
  setAuthView,
  setInitiatorSessionTimeout,
  showSessionTimeoutDialog,
} from './loginReducer';

const action = makeActionCreator<{ LOGOUT_SUCCESS: { isLoggedIn: boolean; token: null } }>();

/** Every slice that holds something of a person starts anew on it. */
export const logoutSuccess = action('LOGOUT_SUCCESS', 'isLoggedIn', 'token');

/**
 * Takes off the phone what it holds for the last person: alerts that wait for an area, the tray, a running timer. What
 * still comes isn't shown, until somebody signs in.
 */
export const forgetAlerts = (): Promise<void> =>
  attemptEach('LOGOUT', [
    () => storedFlag.write(StorageKeys.HAS_SIGNED_OUT, true),
    keptFacts.forget,
    () => secureStorage.remove(StorageKeys.TOLD_PHONE),
    () => ports.clearGeofences(),
    () => ports.clearTray(),
    endSOSTimer,
  ]);

/** What one organisation says of the person is nothing to the next. */
const forgetOrganisation = (): Promise<void> =>
  attemptEach('LOGOUT', [
    () => keyValueStorage.remove(StorageKeys.CHECKIN_ADDRESS),
    () => keyValueStorage.remove(StorageKeys.CUSTOM_EMERGENCY_NUMBER),
    () => keyValueStorage.remove(StorageKeys.VYN_USER_CONTACT_ID),
  ]);

/** Leaves nothing of the last account to the one that is signed in now. */
export const forgetLastAccount = (): Promise<void> =>
  attemptEach('LOGOUT', [forgetAlerts, forgetOrganisation]);

/** The console no longer shows a signed-in sender. */
export const authView = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setAuthView(false));
  await attempt('LOGOUT', () => storedFlag.write(StorageKeys.IS_AUTH_VIEW, false));
};

/** Ends what only a session on the console has. */
const endSenderSession = (): AppThunk<Promise<void>> => (dispatch) =>
  attemptEach('LOGOUT', [
    () => dispatch(clearSenderSessionTimeout()),
    () => dispatch(setInitiatorSessionTimeout(true)),
    () => dispatch(showSessionTimeoutDialog(false)),
    () => dispatch(authView()),
  ]);

/**
 * Signs the person out. Where it leads is up to the caller. A session that has expired isn't the person's wish: their
 * alerts go on coming and wait for them, as what they have sent does in any case. Somebody else's sign-in takes it away.
 */
export const logout = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { appReducer, loginReducer, sosTimerReducer } = getState();
  const { isAuthView, isLeavingPortal } = loginReducer;
  const isAtPortal = isAuthView || isLeavingPortal || authorizationManager.jwtToken !== undefined;
  await attemptEach('LOGOUT', [
    noteSignOut,
    LogoutApiService.removeAsyncCredentials,
    () => secureStorage.remove(StorageKeys.ACCOUNT_LIST),
    () => appReducer.isSessionExpired || forgetAlerts(),
    forgetOrganisation,
    // The portal knows whose registration isn't complete, and says so after the next sign-in.
    () => keyValueStorage.remove(StorageKeys.IS_REGISTRATION_IN_PROGRESS),
    () => dispatch(leaveTimer(sosTimerReducer.isRun ? sosTimerReducer : undefined)),
    () => dispatch(logoutSuccess(false, null)),
    () => files.close(),
    () => dispatch(loginUser(false)),
    () => setupLocationTracking(false),
    () => ports.setBadgeCount(0),
    clearGlobalSessionTimeout,
    () => isAuthView && dispatch(endSenderSession()),
    // The portals know by their cookies whose session they are to end: theirs go when that is done.
    () => (isAtPortal ? dispatch(leavePortal(true)) : cookies.clearAll()),
  ]);
  // Nobody waits for the service: the phone has forgotten the session, and goes on telling until it is heard.
  void reportSignOuts();
};

/** The page on which the person has signed in. Where there is no workspace, the brand's entry leads on. */
const openWebSignIn = (screenToNavigate?: ScreenToNavigate): void => {
  const address = signInPage(currentStore.getState(), 'account');
  if (!address || featureManager.IsArdenixApp) navigation.resetRootToLogin(undefined, { screenToNavigate });
  else navigation.resetRootToTabBar('SenderDashboardWeb', portalPage(address, { screenToNavigate }));
};

/**
 * Signs a person out and leads to the portal's sign-in page, which then finds nothing of the old session. After
 * a new sign-in there, the person goes on where the record says.
 */
export const senderLogout = async (screenToNavigate?: ScreenToNavigate): Promise<void> => {
  const { dispatch } = currentStore;
  await dispatch(logout());
  await forgetAlerts();
  await dispatch(endSenderSession());
  dispatch(hideToolbar());
  openWebSignIn(screenToNavigate);
};
