import { type ReactNode, useEffect, useState } from 'react';
import {
  Animated,
  Pressable,
  ScrollView,
  StatusBar,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';

import { useWindowInsets } from '../../components/screen/useWindowInsets';
import { spring } from '../../components/sheets/spring';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { AppConfig, getApplicationName } from '../../core/config/AppConfig';
import { WebViewConstants } from '../../core/config/WebViewConstants';
import { bottomDrawerController, navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useCurrentRouteName } from '../../core/navigation/screenTracking';
import { ports } from '../../core/ports';
import { featureManager } from '../../core/store/featureManager';
import { useAppSelector } from '../../core/store/useAppSelector';
import { useObservable } from '../../core/utils/observable';
import { localeStrings } from '../../localization/localeStrings';
import { FocusArea } from '../../platform/views/FocusArea';
import { DrawerGroup, DrawerMenuItem } from './DrawerMenuItem';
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
    onOpened();
  };
  return (
    <DrawerMenuItem
      id="Dashboard"
      icon={SVGImageAssets.BottomDrawer.Dashboard}
      text={localeStrings.inCapitals(isSenderMode ? controlCenterTextNavMenu : dashboardTextNavMenu)}
      style={styles.first}
      isActive={useCurrentRouteName() === screenNames.Dashboard}
      onPress={open}
    />
  );
};

const DrawerHeader = ({ onClose }: { onClose: () => void }) => (
  <View style={styles.header}>
    <SVGImageAssets.BottomDrawer.Logo style={styles.logo} />
    <Text
      kind="monogram"
      role="heading"
      id="mnuHeading"
      numberOfLines={1}
      adjustsFontSizeToFit
      style={styles.heading}
    >
      {getApplicationName(AppConfig.Brand)}
    </Text>
    <Pressable
      {...testProperties('mnuCloseButton', { label: localeStrings.closeText })}
      role="button"
      hitSlop={16}
      style={styles.closeButton}
      onPress={onClose}
    >
      <SVGImageAssets.BottomDrawer.Close style={styles.close} />
    </Pressable>
  </View>
);

/** The travellers' line to their assistance, where their organisation has one. */
const DrawerSupportLine = () => {
  const supportNumber = useAppSelector((state) => state.vynReducer.supportNumber);
  if (!featureManager.IsVynApp || !supportNumber) return null;
  return (
    <Pressable role="button" style={styles.support} onPress={() => ports.callSupport(supportNumber)}>
      <SVGImageAssets.PhoneCallIcon style={styles.supportIcon} />
      <Text kind="badge" color="white">
        {localeStrings.callSupport}
      </Text>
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
      text={localeStrings.inCapitals(localeStrings.appSettingsTextNavMenu)}
      isActive={useCurrentRouteName() === screenNames.Settings}
      onPress={open}
    />
  );
};

/** Far enough down that nothing of the panel shows, on a tablet too. */
const least = 1100;
const bounciness = { up: 3, down: 6 };

/** The way between the panel's place below the edge and the top of the window. */
const useDrawerSlide = (isOpen: boolean): Animated.Value => {
  const offscreen = Math.max(least, useWindowDimensions().height);
  const [offset] = useState(() => new Animated.Value(offscreen));
  useEffect(() => {
    const way = isOpen
      ? { toValue: 0, bounciness: bounciness.up }
      : { toValue: offscreen, bounciness: bounciness.down };
    Animated.spring(offset, { ...way, ...spring }).start();
  }, [offset, isOpen, offscreen]);
  return offset;
};

interface PanelProps {
  isOpen: boolean;
  onEscape: () => void;
  children: ReactNode;
}

/** The dark ground over the whole window, status bar included; it ends below the banners. */
const DrawerPanel = ({ isOpen, onEscape, children }: PanelProps) => {
  const { top, bottom } = useWindowInsets();
  const transform = [{ translateY: useDrawerSlide(isOpen) }];
  return (
    <Animated.View pointerEvents={isOpen ? 'auto' : 'none'} style={[styles.panel, { transform }]}>
      {isOpen ? <StatusBar barStyle="light-content" /> : null}
      <FocusArea
        isDialog
        isClosed={!isOpen}
        onEscape={onEscape}
        style={[styles.content, { paddingTop: top, paddingBottom: bottom }]}
      >
        {children}
      </FocusArea>
    </Animated.View>
  );
};

/** Which entries are unfolded; a closed menu forgets it. */
const useSubEntries = (isOpen: boolean) => {
  const [areSubEntriesOpen, setSubEntriesOpen] = useState(false);
  if (!isOpen && areSubEntriesOpen) setSubEntriesOpen(false);
  return { areSubEntriesOpen, setSubEntriesOpen };
};

/** The main menu: a panel that slides up over every screen and stays mounted below the edge. */
export const BottomDrawer = () => {
  const mode = useDrawerMode();
  const isOpen = useObservable(bottomDrawerController.isOpen);
  const subEntries = useSubEntries(isOpen);
  const commit = useDrawerCommit(mode, isOpen);
  const { slideDown } = bottomDrawerController;
  const onOpened = () => {
    slideDown();
    commit();
  };
  const dismiss = () => {
    slideDown();
    mode.dropFlip();
  };
  return (
    <DrawerPanel isOpen={isOpen} onEscape={dismiss}>
      <DrawerHeader onClose={dismiss} />
      <ScrollView contentContainerStyle={styles.entries}>
        <InitiatorTabs {...mode} />
        <DashboardEntry isSenderMode={mode.isSenderMode} onOpened={onOpened} />
        {mode.isSenderMode ? (
          <InitiatorDrawerMenu {...subEntries} commit={commit} slideDown={slideDown} />
        ) : (
          <RecipientDrawerMenu commit={commit} slideDown={slideDown} />
        )}
        <DrawerGroup>
          <SettingsEntry onOpened={onOpened} />
        </DrawerGroup>
      </ScrollView>
      <DrawerSupportLine />
    </DrawerPanel>
  );
};

/** The panel springs up past its place for a moment: its ground reaches further down than the window. */
const reserve = 60;

const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, bottom: -reserve, backgroundColor: Colors.drawerGround },
  content: { flex: 1, marginBottom: reserve },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 36,
    marginHorizontal: 16,
    paddingBottom: 16,
    borderBottomWidth: 1,
    borderBottomColor: '#54585c',
  },
  logo: { width: 24, height: 24 },
  heading: { flexShrink: 1, maxWidth: 300 },
  closeButton: { marginStart: 'auto' },
  close: { width: 18, height: 18 },
  entries: { paddingBottom: 60 },
  first: { marginTop: 32 },
  support: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, height: 45 },
  supportIcon: { width: 16, height: 16 },
});
