import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import { globalBaseUrls } from '../../core/config/globalBaseUrls';
import { WebViewConstants } from '../../core/config/WebViewConstants';
import { navigation } from '../../core/navigation/navigation';
import { navigateTo } from '../../core/navigation/navigationActions';
import { screenNames } from '../../core/navigation/screenNames';

/** Leads to the entry of the brand's sign-in. */
export const goToWorkspace = (): void => {
  if (AppConfig.Brand === Constants.ARDENIX)
    return navigation.resetRootToTabBar(screenNames.ArdenixWebChannel, {
      [Constants.URL_KEY]: globalBaseUrls.currentArdenixLoginEnvironment,
      hideHeader: false,
      [WebViewConstants.WV_LOGIN]: true,
      [WebViewConstants.WV_SIGNIN]: true,
    });
  const isTraveller = AppConfig.Brand === Constants.FAROVIA;
  return navigation.dispatch(navigateTo(isTraveller ? screenNames.InvitationCode : screenNames.WorkSpace));
};
