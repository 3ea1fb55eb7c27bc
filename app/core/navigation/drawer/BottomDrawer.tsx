/*
 * Draws the main menu as one panel moved by an animated offset. Opening comes from outside:
 * useDrawerSlide registers its handlers with bottomDrawerController, and slideUp there sets
 * isVisible, from which an effect starts the spring. An entry navigates first, then slides the
 * panel down and calls commit; the close button slides it down and calls dropFlip on the mode
 * instead. The mode chooses between the sender's and the recipient's entries, and the banner of a
 * running emergency lowers the panel's top.
 */
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { Animated, Pressable, ScrollView, StatusBar, Text, View } from 'react-native';

import { useWindowInsets } from '../../../components/screen/useWindowInsets';
import { SOS_BANNER_HEIGHT } from '../../../components/styles/navigationWrapper';
import { ScreenDimension } from '../../../components/styles/sizes';
import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { testProperties } from '../../../components/styles/testProperties';
import { localeStrings } from '../../../localization/localeStrings';
import { animation } from '../../../platform/animation';
import { AppConfig, getApplicationName } from '../../config/AppConfig';
import { WebViewConstants } from '../../config/WebViewConstants';
import { ports } from '../../ports';
import { featureManager } from '../../store/featureManager';
import type { RootState } from '../../store/types';
import { useAppSelector } from '../../store/useAppSelector';
import { bottomDrawerController, navigation } from '../navigation';
import { screenNames } from '../screenNames';
import { useCurrentRouteName } from '../screenTracking';
import { DrawerMenuItem } from './DrawerMenuItem';
import { drawerStyles } from './drawerStyles';
import { InitiatorDrawerMenu, InitiatorTabs } from './InitiatorDrawerMenu';
import { RecipientDrawerMenu } from './RecipientDrawerMenu';
import { useDrawerCommit, useDrawerMode } from './useDrawerMode';

interface DashboardEntryProps {
  isSenderMode: boolean;
  onOpened: () => void;
}

/** The way home: to the console for senders. */
const DashboardEntry = ({ isSenderMode, onOpened }: DashboardEntryProps) => {
  const { controlCenterTextNavMenu, dashboardTextNavMenu } = localeStrings;
  const open = () => {
    if (isSenderMode) navigation.navigateWebTab(WebViewConstants.WV_TAB_DASHBOARD);
    else navigation.navigate(screenNames.Dashboard);
    // Runs last, so that the move has been requested before the panel closes and the mode is
    // committed.
    onOpened();
  };
  return (
    <DrawerMenuItem
      id="Dashboard"
      icon={SVGImageAssets.BottomDrawer.Dashboard}
      text={(isSenderMode ? controlCenterTextNavMenu : dashboardTextNavMenu).toUpperCase()}
      style={drawerStyles.first}
      isActive={useCurrentRouteName() === screenNames.Dashboard}
      onPress={open}
    />
  );
};

const DrawerHeader = ({ onClose }: { onClose: () => void }) => (
  <View style={drawerStyles.header}>
    <SVGImageAssets.BottomDrawer.Logo style={drawerStyles.logo} />
    <Text
      {...testProperties('mnuHeading')}
      numberOfLines={1}
      adjustsFontSizeToFit
      style={drawerStyles.heading}
    >
      {getApplicationName(AppConfig.Brand)}
    </Text>
    <Pressable
      {...testProperties('mnuCloseButton')}
      accessibilityRole="button"
      hitSlop={16}
      style={drawerStyles.closeButton}
      onPress={onClose}
    >
      <SVGImageAssets.BottomDrawer.Close style={drawerStyles.close} />
    </Pressable>
  </View>
);

/** The panel springs up past its place for a moment: its ground has to reach further down than the window. */
const reserve = 60;

interface Props {
  offset: Animated.Value;
  /** As much of the panel's end would lie below the edge. */
  topPosition: number;
  isVisible: boolean;
  children: ReactNode;
}

/** The dark ground over the whole window, status bar included. */
const DrawerPanel = ({ offset, topPosition, isVisible, children }: Props) => {
  const { bottom } = useWindowInsets();
  // The bottom value and the offset work together. With topPosition 100 the lower edge is laid out
  // 40 above its parent's end, and the shift of 100 puts it 60 below; padding of 60 plus the inset
  // keeps the content above that. A closed panel is still mounted, so touches and screen readers
  // have to be shut out.
  return (
    <Animated.View
      pointerEvents={isVisible ? 'auto' : 'none'}
      aria-hidden={!isVisible}
      style={[
        drawerStyles.panel,
        {
          bottom: topPosition - reserve,
          paddingBottom: bottom + reserve,
          transform: [{ translateY: offset }],
        },
      ]}
    >
      {isVisible ? <StatusBar barStyle="light-content" /> : null}
      {children}
    </Animated.View>
  );
};

const DrawerSeparator = () => <View style={drawerStyles.separator} />;

/** The travellers' line to their assistance, where their organisation has one. */
const DrawerSupportLine = () => {
  const supportNumber = useAppSelector((state) => state.vynReducer.supportNumber);
  // An empty number counts as none. The check has to follow the selector, as hooks must run in
  // every render.
  if (!featureManager.IsVynApp || !supportNumber) return null;
  return (
    <Pressable
      accessibilityRole="button"
      style={drawerStyles.support}
      onPress={() => ports.callSupport(supportNumber)}
    >
      <SVGImageAssets.PhoneCallIcon style={{ width: 16, height: 16 }} />
      <Text style={drawerStyles.supportText}>{localeStrings.callSupport}</Text>
    </Pressable>
  );
};

const SettingsEntry = ({ onOpened }: { onOpened: () => void }) => {
  const open = () => {
    navigation.navigate(screenNames.Settings, { title: localeStrings.settingsText });
    onOpened();
  };
  return (
    <DrawerMenuItem
      id="AppSettings"
      icon={SVGImageAssets.BottomDrawer.AppSettings}
      text={localeStrings.appSettingsTextNavMenu.toUpperCase()}
      isActive={useCurrentRouteName() === screenNames.Settings}
      onPress={open}
    />
  );
};

/** Far enough down that nothing of the panel shows, on a tablet too. */
const offscreen = Math.max(1100, ScreenDimension.ScreenHeight);
const bounciness = { up: 3, down: 6 };

/** Moves the panel between its place below the edge and `topPosition`, which can change while it is up. */
const useDrawerSlide = (topPosition: number, onClose: () => void) => {
  // One Animated.Value for the life of the component. It starts at offscreen, so the first run of
  // the spring has no way to go and the menu isn't seen at the start.
  const [offset] = useState(() => new Animated.Value(offscreen));
  const [isVisible, setIsVisible] = useState(false);
  const slideUp = useCallback(() => setIsVisible(true), []);
  const slideDown = useCallback(() => {
    setIsVisible(false);
    onClose();
  }, [onClose]);
  // Registers again only when a handler changes, which needs a stable onClose. A new registration
  // replaces the one before.
  useEffect(() => bottomDrawerController.setBottomDrawer({ slideUp, slideDown }), [slideUp, slideDown]);
  // With topPosition among the dependencies an open panel moves when the banner comes or goes; a
  // closed one gets offscreen as its target again. A new spring on the same value stops the one
  // still running, so a quick reversal starts from the current place.
  useEffect(() => {
    const way = isVisible
      ? { toValue: topPosition, bounciness: bounciness.up }
      : { toValue: offscreen, bounciness: bounciness.down };
    Animated.spring(offset, { ...way, ...animation }).start();
  }, [offset, isVisible, topPosition]);
  return { offset, isVisible, slideDown };
};

const isBannerUp = (state: RootState): boolean => {
  const { isSOSTimerOn } = state.permissionsReducer.featurePermissions;
  const isPanic = state.featuresReducer.isRIPanicNumber && state.panicAlertsRIReducer.isPanic;
  // The comparison with true turns a missing permission into a no. A panic counts by itself and
  // raises the banner even with the timer off.
  return (isSOSTimerOn === true && state.sosTimerReducer.isRun) || isPanic;
};

/** Where the open menu begins: at the very top, or under the banner of a running emergency. */
const useDrawerTop = (): number => {
  const { top } = useWindowInsets();
  // With an inset of 40 the open menu starts at 40 plus the banner's height; without an emergency
  // it starts at 0.
  return useAppSelector(isBannerUp) ? top + SOS_BANNER_HEIGHT : 0;
};

/** The main menu: a panel that slides up over every screen and stays mounted below the edge. */
export const BottomDrawer = () => {
  const mode = useDrawerMode();
  const topPosition = useDrawerTop();
  // Held here, not in the sender's menu, so that sliding down closes the sub-entries whichever way
  // it is started.
  const [areSubEntriesOpen, setSubEntriesOpen] = useState(false);
  // Has to be memoised: slideDown depends on it, and a new function per render would register the
  // drawer anew each time.
  const closeSubEntries = useCallback(() => setSubEntriesOpen(false), []);
  const { offset, isVisible, slideDown } = useDrawerSlide(topPosition, closeSubEntries);
  const commit = useDrawerCommit(mode, isVisible);
  const onOpened = () => {
    slideDown();
    commit();
  };
  // Leaving without a choice: dropFlip takes the place of commit. A slideDown through the
  // controller calls neither of them itself.
  const dismiss = () => {
    slideDown();
    mode.dropFlip();
  };
  return (
    <DrawerPanel {...{ offset, topPosition, isVisible }}>
      <DrawerHeader onClose={dismiss} />
      <ScrollView contentContainerStyle={drawerStyles.content}>
        <InitiatorTabs {...mode} />
        <DashboardEntry isSenderMode={mode.isSenderMode} onOpened={onOpened} />
        <DrawerSeparator />
        {mode.isSenderMode ? (
          <InitiatorDrawerMenu {...{ areSubEntriesOpen, setSubEntriesOpen, commit, slideDown }} />
        ) : (
          <RecipientDrawerMenu {...{ commit, slideDown }} />
        )}
        <DrawerSeparator />
        <SettingsEntry onOpened={onOpened} />
      </ScrollView>
      <DrawerSupportLine />
    </DrawerPanel>
  );
};
