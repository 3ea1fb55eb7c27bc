import { Constants } from '../core/config/Constants';
import { WebViewConstants } from '../core/config/WebViewConstants';
import { navigation } from '../core/navigation/navigation';
import { screenNames } from '../core/navigation/screenNames';
import type { AppThunk } from '../core/store/types';
import { deviceLocale } from '../platform/deviceLocale';
import { doneCodeSelection } from './doneCodeSelection';
import { isArabic } from './isArabic';

const openDashboard = (userType?: string | null): void => {
  if (userType === Constants.INITIATOR) navigation.navigateWebTab(WebViewConstants.WV_TAB_DASHBOARD, true);
  else navigation.navigate(screenNames.Dashboard);
};

/** Puts the picker's choice in force and leaves for the dashboard, unless the application starts anew. */
export const acceptLanguage = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { languageToSelect, selectedLanguage } = getState().languageCodeReducer;
  const staysHere =
    deviceLocale.isRTL || isArabic(languageToSelect?.localeCode) || isArabic(selectedLanguage.localeCode);
  await dispatch(doneCodeSelection(languageToSelect));
  if (!staysHere) openDashboard(getState().loginReducer.userType);
};
