/*
 * Draws the bottom bar with its three buttons and decides when it shows. The name of the current
 * route and isAuthView give a decision, a short timer turns that into a store flag, and the bar is
 * drawn from the flag, not from the decision. The buttons read the user type, brand and
 * permissions for themselves and lead to a screen, a web tab or the drawer.
 */
import { useEffect, useRef } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, Text, View } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { AppConfig } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { WebViewConstants } from '../config/WebViewConstants';
import { setShowToolbar } from '../store/appReducer';
import type { RootState } from '../store/types';
import { useAppDispatch, useAppSelector } from '../store/useAppSelector';
import { bottomDrawerController, navigation } from './navigation';
import { screenNames } from './screenNames';
import { useCurrentRouteName } from './screenTracking';

const HamburgerTab = () => (
  <Pressable
    {...testProperties('imgBottomNavHamburger')}
    accessibilityRole="button"
    style={({ pressed }) => [tabButtonStyles.tab, tabButtonStyles.last, pressed && tabButtonStyles.pressed]}
    onPress={bottomDrawerController.slideUp}
  >
    <SVGImageAssets.HamburgerIcon style={{ width: 20, height: 20 }} />
  </Pressable>
);

const HomeTab = () => {
  const isSender = useAppSelector((state) => state.loginReducer.userType === Constants.INITIATOR);
  const goHome = () =>
    isSender
      ? navigation.navigateWebTab(WebViewConstants.WV_TAB_DASHBOARD)
      : navigation.navigate(screenNames.Dashboard);
  return (
    <Pressable
      {...testProperties('imgBottomNavHome')}
      accessibilityRole="button"
      style={({ pressed }) => [tabButtonStyles.tab, tabButtonStyles.home, pressed && tabButtonStyles.pressed]}
      onPress={goHome}
    >
      <SVGImageAssets.HomeIcon style={{ width: 30, height: 40 }} />
    </Pressable>
  );
};

const iconSize = { width: 20, height: 20 };

const isSenderOf = (state: RootState) => state.loginReducer.userType === Constants.INITIATOR;

const openInbox = (isSender: boolean, isCommunity: boolean): void => {
  if (isSender) navigation.navigateWebTab(WebViewConstants.WV_TAB_INBOX);
  else navigation.navigate(isCommunity ? screenNames.EventFeed : screenNames.AlertList);
};

const UnreadBadge = () => {
  // Selecting the length instead of the list redraws the badge only when the number changes.
  const count = useAppSelector((state) => state.alertListReducer.unreadAlerts.length);
  if (count === 0) return null;
  return (
    <View style={tabButtonStyles.badge}>
      <Text
        {...testProperties('txtNumberOfAlerts')}
        numberOfLines={1}
        style={{ color: '#fff', fontSize: 12 }}
      >
        {count}
      </Text>
    </View>
  );
};

const InboxTab = () => {
  const isSender = useAppSelector(isSenderOf);
  // The comparison with true keeps the button disabled for a sender whose permission is missing;
  // for others the first half settles it.
  const hasInbox = useAppSelector(
    (state) => !isSender || state.permissionsReducer.permissions.Inbox === true,
  );
  const isCommunity = AppConfig.Brand === Constants.ARDENIX && !isSender;
  const OwnIcon = hasInbox ? SVGImageAssets.InboxIcon : SVGImageAssets.InboxIconDisabled;
  const Icon = isCommunity ? SVGImageAssets.EventFeedDashboard : OwnIcon;
  return (
    <Pressable
      {...testProperties('imgBottomNavInbox')}
      accessibilityRole="button"
      disabled={!hasInbox}
      style={({ pressed }) => [
        tabButtonStyles.tab,
        tabButtonStyles.first,
        pressed && tabButtonStyles.pressed,
      ]}
      onPress={() => openInbox(isSender, isCommunity)}
    >
      <Icon style={iconSize} />
      {isSender || isCommunity ? null : <UnreadBadge />}
    </Pressable>
  );
};

/**
 * Milliseconds a decision has to last before it is written. Passing through a screen faster than
 * this leaves the bar as it was.
 */
const settleMs = 100;

const screensWithoutBar: ReadonlySet<string> = new Set([
  screenNames.AlertFollowUpCountryCode,
  screenNames.CheckIn,
  screenNames.SelectCheckOutDate,
  screenNames.LanguageCode,
  screenNames.SearchLocation,
  screenNames.Sentrel,
  screenNames.SentrelHistory,
  screenNames.SentrelNewIncident,
  screenNames.SentrelConfirmation,
  screenNames.SentrelIncidentDetail,
  screenNames.EditProfile,
  screenNames.ArdenixRegisterSuccess,
]);

const consoleScreens: ReadonlySet<string> = new Set([
  screenNames.SenderDashboardWeb,
  screenNames.ArdenixWebChannel,
]);

/**
 * CheckIn gives true whatever isAuthView is. SenderDashboardWeb gives true while isAuthView is
 * false, and false once it is true. Dashboard, in neither set, gives false.
 */
export const isTabBarHiddenOn = (screen: string, isAuthView: boolean): boolean =>
  screensWithoutBar.has(screen) || (consoleScreens.has(screen) && !isAuthView);

/**
 * Hides and shows the bar by the screen on top, a moment after it has changed. The flag is written only when
 * this decision changes, so that screens can hide the bar themselves. Answers whether the bar is hidden.
 */
const useTabBarVisibility = (): boolean => {
  const dispatch = useAppDispatch();
  const isAuthView = useAppSelector((state) => state.loginReducer.isAuthView);
  const isHidden = useAppSelector((state) => state.appReducer.isHideToolbar);
  const screen = useCurrentRouteName();
  // The last decision written, kept in a ref so that changing it draws nothing. It starts as
  // hidden: a first screen without a bar writes nothing, one with a bar writes false after 100 ms.
  const applied = useRef(true);
  const decision = isTabBarHiddenOn(screen, isAuthView);
  useEffect(() => {
    if (decision === applied.current) return undefined;
    // The ref changes only inside the timer. If the decision goes from true to false and back
    // within 60 ms, the cleanup cancels the write, the ref still holds true and the second run
    // stops at the check above.
    const timer = setTimeout(() => {
      applied.current = decision;
      // Has to precede the dispatch: it animates the next layout change, which is the one the
      // dispatch causes.
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      // True stands for hidden here, as in the decision, although the action is named for showing.
      dispatch(setShowToolbar(decision));
    }, settleMs);
    return () => clearTimeout(timer);
  }, [decision, dispatch]);
  return isHidden;
};

export const TabBar = () => {
  // The hook runs before the early return, and TabBar stays mounted while it draws nothing, so the
  // effect can still bring the bar back.
  const isHidden = useTabBarVisibility();
  if (isHidden) return null;
  return (
    <View style={styles.bar}>
      <InboxTab />
      <HomeTab />
      <HamburgerTab />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 55, backgroundColor: '#fff' },
});

const edge = { borderTopWidth: 1, borderColor: '#dbdbdb' };

/**
 * The home button is 152% of the bar's 55, about 84, and is aligned to its lower end, so some 29
 * stick out above the bar.
 */
const tabButtonStyles = StyleSheet.create({
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  first: { ...edge, borderStartWidth: 1, borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  last: { ...edge, borderEndWidth: 1, borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  home: {
    alignSelf: 'flex-end',
    height: '152%',
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
    elevation: 4,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: -2 },
    shadowOpacity: 0.15,
    shadowRadius: 4,
  },
  pressed: { backgroundColor: '#fff', opacity: 0.6 },
  badge: {
    position: 'absolute',
    top: -15,
    right: 42,
    width: 25,
    height: 25,
    borderRadius: 12.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#AD0034',
  },
});
