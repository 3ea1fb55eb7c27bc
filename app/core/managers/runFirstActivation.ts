import { keyValueStorage } from '../../platform/keyValueStorage';
import { Constants } from '../config/Constants';
import { globalBaseUrls } from '../config/globalBaseUrls';
import { WebViewConstants } from '../config/WebViewConstants';
import { navigation } from '../navigation/navigation';
import { ports } from '../ports';
import { restoreSettings } from '../settings/restoreSettings';
import { currentStore } from '../store/currentStore';
import { featureManager } from '../store/featureManager';
import type { RootState } from '../store/types';
import { checkOnboardingStatus } from './checkOnboardingStatus';

const later = (move: () => void): void => void setTimeout(move, Constants.WEBVIEW_NAVIGATION_TIMEOUT);

const becomeRecipient = async (): Promise<void> => {
  ports.setUserType(Constants.RECIPIENT, Constants.RECIPIENT);
  await keyValueStorage.set(Constants.LOGIN_TYPE, Constants.RECIPIENT);
  await keyValueStorage.set(Constants.USER_TYPE, Constants.RECIPIENT);
};

/** A sender signs in again on the console; whoever only receives alerts goes on without it. */
const routeExpiredSession = async ({ loginType, userType }: RootState['loginReducer']): Promise<void> => {
  if (loginType === Constants.INITIATOR) {
    if (userType !== Constants.INITIATOR) return becomeRecipient();
    return later(() => navigation.navigateWebTab(WebViewConstants.WV_TAB_DASHBOARD));
  }
  if (featureManager.IsArdenixApp)
    await keyValueStorage.set(Constants.URL_KEY, globalBaseUrls.currentArdenixLoginEnvironment);
  if (featureManager.IsArdenixApp || featureManager.IsVynApp) later(() => navigation.resetRootToTabBar());
  return undefined;
};

/** The work of the first time that the application comes to the front. */
export const runFirstActivation = async (): Promise<void> => {
  // As it was on coming to the front: a start that is still restoring the session routes by itself.
  const login = currentStore.getState().loginReducer;
  await currentStore.dispatch(restoreSettings());
  await checkOnboardingStatus();
  if (login.isSessionExpired && login.isLoggedIn) await routeExpiredSession(login);
};
