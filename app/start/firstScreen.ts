import { findRequestedCode } from '../auth/code/requestedCode';
import { leaveTimer } from '../auth/shared/loginReducer';
import { isIOS } from '../core/config/AppConfig';
import { Constants } from '../core/config/Constants';
import { globalBaseUrls } from '../core/config/HostUrl';
import { StorageKeys } from '../core/config/StorageKeys';
import { WebViewConstants } from '../core/config/WebViewConstants';
import { devicePermissionManager } from '../core/location/devicePermissionManager';
import { signInEntry } from '../core/navigation/navigation';
import type { ScreenRoute } from '../core/navigation/ScreenEntry';
import { screenNames } from '../core/navigation/screenNames';
import { loadScreen, screenRegistry } from '../core/navigation/screenRegistry';
import { connectionManager } from '../core/network/connectionManager';
import { loadTransport } from '../core/network/HttpClient';
import { ports } from '../core/ports';
import { session } from '../core/session/session';
import { isAtConsole } from '../core/session/sessionReducer';
import { wasSignedIn } from '../core/session/storedSession';
import { readStoredJson, storedFlag } from '../core/settings/readStoredJson';
import { currentStore } from '../core/store/currentStore';
import { featureManager } from '../core/store/featureManager';
import { attempt } from '../core/utils/attempt';
import { localeStrings } from '../localization/localeStrings';
import { keyValueStorage } from '../platform/storage/keyValueStorage';
import type { StorageKey } from '../platform/storage/keyValueStorage.types';
import type { EventTimer } from '../safety/types';
import type { Beginning } from '../shell/RootNavigator';
import { preloadTabShell } from '../shell/tabShell';

const { NOTIFICATION_ONBOARDING_DONE, LOCATION_ONBOARDING_DONE } = StorageKeys;

const isDone = async (key: StorageKey): Promise<boolean> => {
  const value = await keyValueStorage.get(key);
  return Boolean(value) && value !== 'undefined';
};

/** The page about a permission that the person hasn't been asked for. A new version asks for the position again. */
const findOnboardingPage = async (): Promise<ScreenRoute | undefined> => {
  await devicePermissionManager.noteAndroidsAnswer();
  if (!(await isDone(NOTIFICATION_ONBOARDING_DONE))) return { name: screenNames.OnboardingNotifications };
  const isNewVersion = !isIOS && currentStore.getState().appReducer.isFirstInstall === true;
  const isLocationDone = !isNewVersion && (await isDone(LOCATION_ONBOARDING_DONE));
  return isLocationDone ? undefined : { name: screenNames.OnboardingLocation };
};

/** Whose session has ended by itself reads of it, and of what runs on, until they sign in again. */
const findSignIn = async (): Promise<ScreenRoute> => {
  if (!currentStore.getState().appReducer.isSessionExpired) return { name: signInEntry() };
  const { VIZE_ZIDUV_TIMER: running, ENDED_TIMER: ended } = StorageKeys;
  const timer = (await readStoredJson<EventTimer>(running)) ?? (await readStoredJson<EventTimer>(ended));
  const { dispatch, getState } = currentStore;
  dispatch(leaveTimer(timer, getState().loginReducer.hasLeftPanic));
  return { name: signInEntry(), params: { sessionExpired: true } };
};

/** Above the sign-in: what somebody was about to do there when the phone closed the application. */
const findBegun = async (): Promise<ScreenRoute[]> => {
  const isNew = featureManager.IsVynApp && !currentStore.getState().appReducer.isSessionExpired;
  const isRegistered = isNew && (await storedFlag.read(StorageKeys.IS_REGISTRATION_IN_PROGRESS));
  return isRegistered ? [{ name: screenNames.ArdenixRegisterSuccess }] : findRequestedCode();
};

/** The sign-in of the brand, below a page of the onboarding that is still to be seen. */
const beginSignedOut = async (): Promise<Beginning> => {
  const page = await findOnboardingPage();
  const screens = [await findSignIn(), ...(await findBegun())];
  return { side: screenNames.LoginNavigator, screens: page ? [...screens, page] : screens };
};

const openConsole = (): ScreenRoute => ({
  name: screenNames.SenderDashboardWeb,
  params: {
    [Constants.WEBVIEW_NAVIGATION]: localeStrings.exitText,
    [Constants.URL_KEY]: globalBaseUrls.currentWorkspaceLoginEnvironment,
    hideHeader: true,
    [WebViewConstants.WV_LOGIN]: true,
    [WebViewConstants.WV_HIDE_HTML]: true,
    [WebViewConstants.WV_TAB]: WebViewConstants.WV_TAB_DASHBOARD,
  },
});

const findHome = async (): Promise<ScreenRoute> => {
  // Neither the portal's form nor the console shows anything without a network. Home still calls for help.
  if (!connectionManager.isNetworkConnected) return { name: screenNames.Dashboard };
  // A traveller's registration ends with the profile, also after a restart in the middle of it.
  if (await storedFlag.read(StorageKeys.IS_REGISTRATION_IN_PROGRESS))
    return { name: screenNames.EditProfile, params: { fromScreen: Constants.REGISTRATION_SCREEN } };
  return isAtConsole(currentStore.getState()) ? openConsole() : { name: screenNames.Dashboard };
};

/** The alert whose notification was tapped, above the screen that the person goes back to. */
const beginSignedIn = async (): Promise<Beginning> => {
  currentStore.dispatch(ports.tellFates());
  const home = await findHome();
  const tapped = await ports.screenOfTap().catch(() => undefined);
  const isInboxNext = featureManager.IsInbox && !tapped && home.name === screenNames.Dashboard;
  if (isInboxNext) void attempt('START-UP: inbox', () => ports.requestInbox());
  const top = tapped ?? (await ports.findInterruptedReport().catch(() => undefined));
  return { side: screenNames.BottomTabNavigator, screens: top ? [home, top] : [home] };
};

/** Without anything that can be read on the phone, the person signs in. */
const signInAgain = (): Beginning => ({
  side: screenNames.LoginNavigator,
  screens: [{ name: signInEntry() }],
});

/** Where the application begins: known before anything is drawn, so that nothing is drawn in vain. */
export const chooseFirstScreen = async (): Promise<Beginning> => {
  const choose = async () => (session.current.who === 'nobody' ? beginSignedOut() : beginSignedIn());
  const beginning = await choose().catch(signInAgain);
  const top = screenRegistry.find(beginning.screens.at(-1)?.name ?? signInEntry());
  // A screen whose code doesn't come shows that it waits.
  if (top) await loadScreen(top).catch(() => undefined);
  return beginning;
};

/** Fetches the likeliest code while the phone is still being read. */
export const fetchFirstCode = async (): Promise<void> => {
  if (await wasSignedIn()) await Promise.all([preloadTabShell(), loadTransport()]);
};
