/*
 * Leads from the chosen region to the next step of signing in. With `IsVynApp` set, that region's
 * info goes into the store and into storage, and the tab bar is reset to a web page for the
 * invitation code; otherwise the screen that asks for a verification code opens. The page's
 * address comes from `globalBaseUrls` and not from the argument, so the region has to be in force
 * before this is dispatched.
 */
import { Constants } from '../../core/config/Constants';
import { Environment } from '../../core/config/Environment';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { WebViewConstants } from '../../core/config/WebViewConstants';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { setVynInfo } from '../shared/vynReducer';
import type { ScreenToNavigate } from '../types';

/** A traveller's code is valid in both regions: from here on it means what the chosen one says. */
const openAccountPortal =
  (environment: Environment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { prodInfo, prodEUInfo, invitationCode } = getState().vynReducer;
    // Every environment but ProdEU gets `prodInfo`.
    const info = environment === Environment.ProdEU ? prodEUInfo : prodInfo;
    dispatch(setVynInfo(info));
    // Awaited, so the page opens only once the info is stored; if the write fails, the thunk
    // rejects and the page stays closed.
    await keyValueStorage.set(Constants.INVITATION_CODE_INFO, JSON.stringify(info));
    // Encoding keeps the code within one path segment: "a/b" becomes "a%2Fb".
    const page = `${globalBaseUrls.currentAccountPortalEnvironment}/${encodeURIComponent(invitationCode)}`;
    navigation.resetRootToTabBar(screenNames.SenderDashboardWeb, {
      [Constants.WEBVIEW_NAVIGATION]: localeStrings.exitText,
      [Constants.URL_KEY]: page,
      [WebViewConstants.WV_LOGIN]: true,
      [WebViewConstants.WV_SIGNIN]: true,
    });
  };

/** Goes on with the brand's way to sign in, in the region that is in force now. */
export const openNextSignIn =
  (environment: Environment, screenToNavigate?: ScreenToNavigate): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (featureManager.IsVynApp) return dispatch(openAccountPortal(environment));
    return navigation.navigate(screenNames.RequestVerificationCode, { screenToNavigate });
  };
