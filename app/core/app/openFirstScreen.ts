import { loginUser, setAuthView } from '../../auth/shared/loginReducer';
import { localeStrings } from '../../localization/localeStrings';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { Constants } from '../config/Constants';
import { globalBaseUrls } from '../config/globalBaseUrls';
import { StorageKeys } from '../config/StorageKeys';
import { WebViewConstants } from '../config/WebViewConstants';
import { navigation } from '../navigation/navigation';
import { screenNames } from '../navigation/screenNames';
import { preloadTabShell } from '../navigation/tabShell';
import { authorizationManager } from '../network/authorizationManager';
import { ports } from '../ports';
import { readStoredJson } from '../settings/readStoredJson';
import { restoreUsersSettings } from '../settings/restoreUsersSettings';
import { currentStore } from '../store/currentStore';
import { featureManager } from '../store/featureManager';
import { loadPermissions } from '../store/loadPermissions';
import { withTimeout } from '../utils/withTimeout';
import { attempt } from './attempt';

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
  await attempt('menu permissions', () => currentStore.dispatch(loadPermissions()));
  await attempt('features', () => ports.checkPermissions());
  await attempt('risk intelligence', loadProfileRI);
};

/** Somebody who opens an alert can't wait for slow services: what they say later still counts. */
const goOnWithStoredRights = (): Promise<void> =>
  attempt('stored features', async () =>
    ports.checkPermissions(await readStoredJson(StorageKeys.USER_DETAILS)),
  );

/** Loads what a signed-in person may do, then opens the console for senders and the home tab for everyone else. */
export const openFirstScreen = async (): Promise<void> => {
  currentStore.dispatch(loginUser(true));
  // The code of the first screen comes while the person's rights are loaded; a failed fetch is made up for later.
  preloadTabShell().catch(() => undefined);
  await withTimeout(loadRights(), patienceMs).catch(goOnWithStoredRights);
  await attempt('personal settings', () => currentStore.dispatch(restoreUsersSettings()));
  const userType = await keyValueStorage.get(StorageKeys.USER_TYPE).catch(() => null);
  // A service has refused the stored tokens: the way leads to the sign-in, not to a screen without rights.
  if (!currentStore.getState().loginReducer.isLoggedIn) return ports.checkForExpireSession();
  if (!featureManager.IsArdenixApp && userType === Constants.INITIATOR) openSenderConsole();
  else navigation.resetRootToTabBar();
  return undefined;
};
