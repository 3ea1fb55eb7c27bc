import { loginUser, setAuthView } from '../auth/shared/loginReducer';
import { Constants } from '../core/config/Constants';
import { globalBaseUrls } from '../core/config/HostUrl';
import { StorageKeys } from '../core/config/StorageKeys';
import { WebViewConstants } from '../core/config/WebViewConstants';
import { navigation } from '../core/navigation/navigation';
import { screenNames } from '../core/navigation/screenNames';
import { preloadTabShell } from '../core/navigation/tabShell';
import { authorizationManager } from '../core/network/authorizationManager';
import { ports } from '../core/ports';
import { readStoredJson } from '../core/settings/readStoredJson';
import { restoreUsersSettings } from '../core/settings/restoreSettings';
import { currentStore } from '../core/store/currentStore';
import { featureManager } from '../core/store/featureManager';
import { loadPermissions } from '../core/store/loadPermissions';
import { attempt } from '../core/utils/attempt';
import { withTimeout } from '../core/utils/withTimeout';
import { localeStrings } from '../localization/localeStrings';
import { keyValueStorage } from '../platform/keyValueStorage';

const patienceMs = 4000;

const openSenderConsole = (): void => {
  currentStore.dispatch(setAuthView(true));
  navigation.resetRootToTabBar(screenNames.SenderDashboardWeb, {
    [Constants.WEBVIEW_NAVIGATION]: localeStrings.exitText,
    [Constants.URL_KEY]: globalBaseUrls.currentWorkspaceLoginEnvironment,
    hideHeader: true,
    [WebViewConstants.WV_LOGIN]: true,
    [WebViewConstants.WV_HIDE_HTML]: true,
    [WebViewConstants.WV_TAB]: WebViewConstants.WV_TAB_DASHBOARD,
  });
};

const loadProfileRI = async (): Promise<void> => {
  if (authorizationManager.jwtToken) await currentStore.dispatch(ports.getProfileRI());
};

const loadRights = async (): Promise<void> => {
  await attempt('START-UP: menu permissions', () => currentStore.dispatch(loadPermissions()));
  await attempt('START-UP: features', () => ports.checkPermissions());
  await attempt('START-UP: risk intelligence', loadProfileRI);
};

/** Somebody who opens an alert can't wait for slow services: what they say later still counts. */
const goOnWithStoredRights = (): Promise<boolean> =>
  attempt('START-UP: stored features', async () =>
    ports.checkPermissions(await readStoredJson(StorageKeys.USER_DETAILS)),
  );

/** Loads what a signed-in person may do, then opens the console for senders and the home tab for everyone else. */
export const openFirstScreen = async (): Promise<void> => {
  currentStore.dispatch(loginUser(true));
  // The code of the first screen comes while the person's rights are loaded; a failed fetch is made up for later.
  preloadTabShell().catch(() => undefined);
  await withTimeout(loadRights(), patienceMs).catch(goOnWithStoredRights);
  await attempt('START-UP: personal settings', () => currentStore.dispatch(restoreUsersSettings()));
  const userType = await keyValueStorage.get(StorageKeys.USER_TYPE).catch(() => null);
  // A service has refused the stored tokens: the way leads to the sign-in, not to a screen without rights.
  if (!currentStore.getState().loginReducer.isLoggedIn) return ports.checkForExpireSession();
  if (!featureManager.IsArdenixApp && userType === Constants.INITIATOR) openSenderConsole();
  else navigation.resetRootToTabBar();
  return undefined;
};
