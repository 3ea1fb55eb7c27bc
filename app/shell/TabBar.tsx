import { type ComponentProps, type ReactNode, useEffect, useRef } from 'react';
import {
  LayoutAnimation,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import { ErrorBoundary } from '../components/screen/ErrorBoundary';
import { Colors } from '../components/styles/Colors';
import { Height } from '../components/styles/sizes';
import { SVGImageAssets } from '../components/styles/SVGImageAssets';
import { testProperties } from '../components/styles/testProperties';
import { Text } from '../components/text/Text';
import { WebViewConstants } from '../core/config/WebViewConstants';
import { bottomDrawerController, navigation } from '../core/navigation/navigation';
import { screenNames } from '../core/navigation/screenNames';
import { useCurrentRouteName } from '../core/navigation/screenTracking';
import { isAtConsole, isSignedIn } from '../core/session/sessionReducer';
import { setShowToolbar } from '../core/store/appReducer';
import { featureManager } from '../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../core/store/useAppSelector';
import { localeStrings } from '../localization/localeStrings';

type PressableStyle = ComponentProps<typeof Pressable>['style'];

interface TabProps {
  id: string;
  /** What a screen reader calls it. */
  label: string;
  /** Unset for a button that is no tab. */
  isChosen?: boolean;
  isDisabled?: boolean;
  style: ViewStyle | ViewStyle[];
  onPress: () => void;
  children: ReactNode;
}

const Tab = ({ id, label, isChosen, isDisabled, style, onPress, children }: TabProps) => {
  const look: PressableStyle = ({ pressed }) => [styles.tab, style, pressed && styles.pressed];
  return (
    <Pressable
      {...testProperties(id, { label })}
      role={isChosen === undefined ? 'button' : 'tab'}
      aria-selected={isChosen}
      disabled={isDisabled}
      style={look}
      onPress={onPress}
    >
      {children}
    </Pressable>
  );
};

const HamburgerTab = () => (
  <Tab
    id="imgBottomNavHamburger"
    label={localeStrings.menuText}
    style={styles.last}
    onPress={bottomDrawerController.slideUp}
  >
    <SVGImageAssets.HamburgerIcon style={styles.icon} />
  </Tab>
);

const HomeTab = () => {
  const isSender = useAppSelector(isAtConsole);
  const goHome = () =>
    isSender
      ? navigation.navigateWebTab(WebViewConstants.WV_TAB_DASHBOARD)
      : navigation.navigate(screenNames.Dashboard);
  return (
    <Tab
      id="imgBottomNavHome"
      label={localeStrings.dashboardTextNavMenu}
      isChosen={useCurrentRouteName() === screenNames.Dashboard}
      style={styles.home}
      onPress={goHome}
    >
      <SVGImageAssets.HomeIcon style={styles.homeIcon} />
    </Tab>
  );
};

/** On a phone it has its place above the tab. In a wider window it stays as near to the icon. */
const UnreadBadge = ({ count }: { count: number }) => {
  const middle = useWindowDimensions().width / 6;
  return (
    <View style={[styles.badge, { right: Math.max(42, middle - 27) }]}>
      <Text kind="caption" id="txtNumberOfAlerts" color="white" numberOfLines={1}>
        {count}
      </Text>
    </View>
  );
};

/** The inbox; for a community the event feed stands in its place. */
const useInbox = () => {
  const isSender = useAppSelector(isAtConsole);
  const isAllowed = useAppSelector(
    // Until the menu is known, the console says by itself what it doesn't show.
    ({ permissionsReducer, knownReducer }) =>
      !isSender || permissionsReducer.permissions.Inbox === true || knownReducer.senderMenu?.isKnown !== true,
  );
  const unread = useAppSelector((state) => state.alertListReducer.unreadAlerts.length);
  const isCommunity = featureManager.IsArdenixApp && !isSender;
  const screen = isCommunity ? screenNames.EventFeed : screenNames.AlertList;
  return {
    isAllowed,
    isCommunity,
    screen,
    unread: isSender || isCommunity ? 0 : unread,
    open: () =>
      isSender ? navigation.navigateWebTab(WebViewConstants.WV_TAB_INBOX) : navigation.navigate(screen),
  };
};

const InboxTab = () => {
  const { isAllowed, isCommunity, screen, unread, open } = useInbox();
  const OwnIcon = isAllowed ? SVGImageAssets.InboxIcon : SVGImageAssets.InboxIconDisabled;
  const Icon = isCommunity ? SVGImageAssets.EventFeedDashboard : OwnIcon;
  const name = isCommunity ? localeStrings.eventFeedText : localeStrings.inboxTitleText;
  return (
    <Tab
      id="imgBottomNavInbox"
      label={unread ? `${name} ${unread}` : name}
      isChosen={useCurrentRouteName() === screen}
      isDisabled={!isAllowed}
      style={styles.first}
      onPress={open}
    >
      <Icon style={styles.icon} />
      {unread > 0 && <UnreadBadge count={unread} />}
    </Tab>
  );
};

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
  screenNames.CreateItinerary,
  screenNames.ArdenixRegisterSuccess,
]);

const consoleScreens: ReadonlySet<string> = new Set([
  screenNames.SenderDashboardWeb,
  screenNames.ArdenixWebChannel,
]);

/** Somebody who is still to sign in on a portal's page has nowhere else to go. */
export const isTabBarHiddenOn = (screen: string, hasSession: boolean): boolean =>
  screensWithoutBar.has(screen) || (consoleScreens.has(screen) && !hasSession);

/**
 * Hides and shows the bar by the screen on top, a moment after it has changed. The flag is written only when
 * this decision changes, so that screens can hide the bar themselves. Returns whether the bar is hidden.
 */
const useTabBarVisibility = (): boolean => {
  const dispatch = useAppDispatch();
  const hasSession = useAppSelector(isSignedIn);
  const isHidden = useAppSelector((state) => state.appReducer.isHideToolbar);
  const screen = useCurrentRouteName();
  const applied = useRef(isHidden);
  const decision = isTabBarHiddenOn(screen, hasSession);
  useEffect(() => {
    if (decision === applied.current) return undefined;
    const timer = setTimeout(() => {
      applied.current = decision;
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      dispatch(setShowToolbar(decision));
    }, settleMs);
    return () => clearTimeout(timer);
  }, [decision, dispatch]);
  return isHidden;
};

export const TabBar = () => {
  const isHidden = useTabBarVisibility();
  if (isHidden) return null;
  return (
    <View style={styles.bar}>
      <View role="tablist" style={styles.tabs}>
        {/* Should it fail, the way home stays, to the SOS. */}
        <ErrorBoundary renderFailure={() => <View style={styles.tab} />}>
          <InboxTab />
        </ErrorBoundary>
        <HomeTab />
      </View>
      <HamburgerTab />
    </View>
  );
};

const edge = { borderTopWidth: 1, borderColor: '#dbdbdb' };
const round = { borderTopLeftRadius: 6, borderTopRightRadius: 6 };

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: Height.TabBar, backgroundColor: Colors.white },
  tabs: { flex: 2, flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.white, ...round },
  first: { ...edge, borderStartWidth: 1 },
  last: { ...edge, borderEndWidth: 1 },
  /** Stands out above the bar. */
  home: {
    alignSelf: 'flex-end',
    height: Height.TabBar + Height.RaisedHome,
    boxShadow: '0px -2px 4px rgba(0,0,0,0.15)',
  },
  pressed: { opacity: 0.6 },
  icon: { width: 20, height: 20 },
  homeIcon: { width: 30, height: 40 },
  badge: {
    position: 'absolute',
    top: -15,
    minWidth: 25,
    height: 25,
    paddingHorizontal: 5,
    borderRadius: 12.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.fireButtonColor,
  },
});
