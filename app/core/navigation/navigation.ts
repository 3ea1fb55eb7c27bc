import { CommonActions, type NavigationAction } from '@react-navigation/native';

import { localeStrings } from '../../localization/localeStrings';
import { AppConfig } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { globalBaseUrls } from '../config/HostUrl';
import { WebViewConstants } from '../config/WebViewConstants';
import { connectionManager } from '../network/connectionManager';
import { ports } from '../ports';
import { featureManager } from '../store/featureManager';
import { createObservable } from '../utils/observable';
import {
  dispatchInPlace,
  dispatchNavigation,
  dispatchRootReset,
  navigationRef,
  nested,
  push,
  resetTo,
} from './dispatchNavigation';
import type { ParamsAfter } from './RouteParamKeys';
import type { AnyParams } from './ScreenEntry';
import { type ScreenName, screenNames } from './screenNames';
import { screenTracking } from './screenTracking';

let hasDrawer = false;
const isDrawerOpen = createObservable(false);

/** Opens and closes the one bottom drawer from anywhere; without a drawer nothing happens. */
export const bottomDrawerController = {
  isOpen: isDrawerOpen,
  /** The drawer has mounted. Returns what to do when it goes. */
  attach: (): (() => void) => {
    hasDrawer = true;
    return () => {
      hasDrawer = false;
      isDrawerOpen.set(false);
    };
  },
  slideUp: (): void => isDrawerOpen.set(hasDrawer),
  slideDown: (): void => isDrawerOpen.set(false),
};

const routesToReset: ReadonlySet<string> = new Set([
  screenNames.AlertList,
  screenNames.SOS,
  screenNames.SenderDashboardWeb,
  screenNames.ArdenixWebChannel,
  screenNames.Dashboard,
]);

/** Where a signed-out person of this brand begins. */
export const signInEntry = (): 'WorkSpace' | 'ArdenixWebChannel' | 'InvitationCode' => {
  if (featureManager.IsArdenixApp) return screenNames.ArdenixWebChannel;
  return featureManager.IsVynApp ? screenNames.InvitationCode : screenNames.WorkSpace;
};

/**
 * What they show lies on the phone, or is worth the way without the rest: home with its SOS, the numbers of other countries
 * for a call for help, the text of an alert, the dial codes for an answer, and the field for a code that was sent.
 */
const offlineScreens: ReadonlySet<string> = new Set([
  screenNames.Dashboard,
  screenNames.SOS,
  screenNames.SOSCountryCode,
  screenNames.AlertDetail,
  screenNames.AlertFollowUpCountryCode,
  screenNames.EnterVerificationCode,
  screenNames.Offline,
]);

/** Whether a screen opens without a network, too. */
export const worksOffline = (name = ''): boolean => offlineScreens.has(name);

const moveTo = (name: string) => (worksOffline(name) ? dispatchInPlace : dispatchNavigation);

const faded = (params?: object): AnyParams => ({ fadeAnimation: true, ...params });

const reset = <Name extends ScreenName>(name: Name, ...[params]: ParamsAfter<Name>): void => {
  ports.resetMapCamera(screenTracking.currentScreen === screenNames.Dashboard);
  if (name === screenNames.LoginNavigator) bottomDrawerController.slideDown();
  moveTo(name)(resetTo(name, faded(params)));
};

const navigate = <Name extends ScreenName>(name: Name, ...after: ParamsAfter<Name>): void => {
  if (routesToReset.has(name)) return reset(name, ...after);
  if (navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === name) return undefined;
  return moveTo(name)(push(name, after[0]));
};

/** Without a screen the dashboard opens. */
const resetRootToTabBar = <Name extends ScreenName = 'Dashboard'>(
  screen?: Name,
  ...[params]: ParamsAfter<Name>
): void => {
  const name = screen ?? screenNames.Dashboard;
  const target = nested(name, faded(params));
  dispatchRootReset(resetTo(screenNames.BottomTabNavigator, target), worksOffline(name));
};

/** Without a screen the entry of the brand opens. */
const resetRootToLogin = <Name extends ScreenName = ReturnType<typeof signInEntry>>(
  screen?: Name,
  ...[params]: ParamsAfter<Name>
): void => {
  const shown = featureManager.IsArdenixApp
    ? { ...params, hideHeader: false, [WebViewConstants.WV_HIDE_LOADER]: false }
    : params;
  dispatchRootReset(resetTo(screenNames.LoginNavigator, nested(screen ?? signInEntry(), faded(shown))));
};

const webTabParams = (tab: string, hideLoader?: boolean) => ({
  [WebViewConstants.WV_LOGIN]: true,
  [WebViewConstants.WV_HIDE_HTML]: true,
  [WebViewConstants.WV_TAB]: tab,
  [WebViewConstants.WV_HIDE_LOADER]: hideLoader,
});

const navigateWebTab = (tab: string, hideLoader?: boolean): void => {
  // The console shows nothing then, but home still calls for help.
  if (tab === WebViewConstants.WV_TAB_DASHBOARD && !connectionManager.isNetworkConnected)
    return navigate(screenNames.Dashboard);
  if (featureManager.IsHVApp)
    navigate(screenNames.SenderDashboardWeb, {
      [Constants.WEBVIEW_NAVIGATION]: localeStrings.exitText,
      [Constants.URL_KEY]: globalBaseUrls.currentWorkspaceLoginEnvironment,
      hideHeader: true,
      ...webTabParams(tab, hideLoader),
    });
  if (featureManager.IsArdenixApp)
    navigate(screenNames.ArdenixWebChannel, {
      [Constants.URL_KEY]: globalBaseUrls.currentArdenixLoginEnvironment,
      hideHeader: !AppConfig.DevBuild,
      ...webTabParams(tab, hideLoader),
    });
};

/** A parameter of the route in focus, also when it lies one or two `params` deeper. */
const getParam = <Value>(key = '', fallback?: Value): Value | undefined => {
  let level = navigationRef.isReady() ? (navigationRef.getCurrentRoute()?.params as AnyParams) : undefined;
  for (let depth = 0; level && depth < 3; depth += 1) {
    const value = level[key];
    if (value !== undefined && value !== null) return value as Value;
    level = level.params as AnyParams | undefined;
  }
  return fallback;
};

/** The one way from screen to screen. */
export const navigation = {
  navigate,
  reset,
  resetRootToTabBar,
  resetRootToLogin,
  navigateWebTab,
  getParam,
  /** Also without a network: what was there is there, and from every screen a way leads home to the SOS. */
  goBack: (): void => dispatchInPlace(CommonActions.goBack()),
  setParams: (params: object): void => dispatchInPlace(CommonActions.setParams(params)),
  dispatch: (action: NavigationAction): void => dispatchNavigation(action),
  get currentScreen(): string {
    return screenTracking.currentScreen;
  },
  get previousScreen(): string {
    return screenTracking.previousScreen;
  },
  subscribe: screenTracking.subscribe,
  unsubscribe: screenTracking.unsubscribe,
};
