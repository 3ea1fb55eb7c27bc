import { Constants } from '../../core/config/Constants';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { WebViewConstants } from '../../core/config/WebViewConstants';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { hideToolbar } from '../../core/store/appReducer';
import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { attemptEach } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { endLocalSession, forgetAlerts, tellServiceOfLogout } from '../session/endLocalSession';
import { fillWorkspace } from '../session/fillWorkspace';
import { authView } from './authView';
import { setInitiatorSessionTimeout, showSessionTimeoutDialog } from './loginReducer';
import { clearSenderSessionTimeout } from './setSenderSessionTimeout';

/** Signs the person out, here and at the service. Where it leads is up to the caller. */
export const logout = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { whenAnswered } = await tellServiceOfLogout();
  await endLocalSession(dispatch);
  await whenAnswered;
};

const openPage = (screen: 'ArdenixWebChannel' | 'SenderDashboardWeb', address: string): void =>
  navigation.reset(screen, {
    [Constants.WEBVIEW_NAVIGATION]: localeStrings.exitText,
    [Constants.URL_KEY]: address,
    [WebViewConstants.WV_LOGIN]: true,
    [WebViewConstants.WV_SIGNIN]: true,
    [WebViewConstants.WV_HIDE_LOADER]: true,
  });

/** The brand's sign-in page; the usual entry for a person without a workspace. */
const openWebSignIn = (): void => {
  const { currentArdenixLoginEnvironment, currentWorkspaceLoginEnvironment } = globalBaseUrls;
  if (featureManager.IsArdenixApp)
    return openPage(screenNames.ArdenixWebChannel, currentArdenixLoginEnvironment);
  const { workSpaceName } = currentStore.getState().loginReducer;
  const address = fillWorkspace(currentWorkspaceLoginEnvironment, workSpaceName);
  return address ? openPage(screenNames.SenderDashboardWeb, address) : navigation.resetRootToLogin();
};

/** Signs a sender out and leads back to the sign-in page, which then finds nothing of the old session. */
export const senderLogout = async (): Promise<void> => {
  const { dispatch } = currentStore;
  await tellServiceOfLogout();
  await endLocalSession(dispatch);
  await attemptEach('LOGOUT', [
    forgetAlerts,
    () => dispatch(hideToolbar()),
    () => dispatch(clearSenderSessionTimeout()),
    () => dispatch(setInitiatorSessionTimeout(true)),
    () => dispatch(showSessionTimeoutDialog(false)),
    () => dispatch(authView()),
  ]);
  openWebSignIn();
};
