import { useCallback, useState } from 'react';
import { Animated, ScrollView, StatusBar, View } from 'react-native';

import { Colors } from '../../../components/styles/Colors';
import { SOS_BANNER_HEIGHT } from '../../../components/styles/navigationWrapper';
import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { localeStrings } from '../../../localization/localeStrings';
import { keyValueStorage } from '../../../platform/keyValueStorage';
import { Constants } from '../../config/Constants';
import { StorageKeys } from '../../config/StorageKeys';
import { WebViewConstants } from '../../config/WebViewConstants';
import { ports } from '../../ports';
import { useAppSelector } from '../../store/useAppSelector';
import { log } from '../../utils/log';
import { navigation } from '../navigation';
import { screenNames } from '../screenNames';
import { screenRegistry } from '../screenRegistry';
import { useCurrentRouteName } from '../useCurrentRouteName';
import { DrawerHeader } from './DrawerHeader';
import { DrawerMenuItem } from './DrawerMenuItem';
import { DrawerSeparator } from './DrawerSeparator';
import { drawerStyles } from './drawerStyles';
import { DrawerSupportLine } from './DrawerSupportLine';
import { InitiatorDrawerMenu } from './InitiatorDrawerMenu';
import { InitiatorTabs } from './InitiatorTabs';
import { RecipientDrawerMenu } from './RecipientDrawerMenu';
import { useDrawerSlide } from './useDrawerSlide';
import { useSidebarPermissions } from './useSidebarPermissions';

const icons = SVGImageAssets.BottomDrawer;

const useDrawerState = () => {
  const { loginType, userType } = useAppSelector((state) => state.loginReducer);
  const { isSOSTimerOn, isTravelItineraryOn } = useAppSelector(
    (state) => state.permissionsReducer.featurePermissions,
  );
  const isPanic = useAppSelector(
    (state) => state.featuresReducer.isRIPanicNumber && state.panicAlertsRIReducer.isPanic,
  );
  const isTimerRunning = useAppSelector((state) => state.sosTimerReducer.isRun);
  // A flip counts only for the stored side that it started from.
  const [flip, setFlip] = useState({ from: userType, to: userType });
  const pendingMode = flip.from === userType ? flip.to : userType;
  const isInitiator = loginType === Constants.INITIATOR;
  return {
    loginType,
    userType,
    pendingMode,
    setPendingMode: (mode: string) => setFlip({ from: userType, to: mode }),
    isSenderMode: isInitiator && pendingMode === Constants.INITIATOR,
    hasTimer: isInitiator && (isSOSTimerOn === true || isPanic),
    hasTravel: isTravelItineraryOn === true,
    isBannerUp: (isSOSTimerOn === true && isTimerRunning) || isPanic,
  };
};

/** The main menu: a panel that slides up over every screen and stays mounted below the edge. */
export const BottomDrawer = () => {
  const state = useDrawerState();
  const { isSenderMode, loginType } = state;
  const [areSubEntriesOpen, setSubEntriesOpen] = useState(false);
  const closeSubEntries = useCallback(() => setSubEntriesOpen(false), []);
  const { offset, isVisible, slideDown } = useDrawerSlide(
    state.isBannerUp ? SOS_BANNER_HEIGHT : 0,
    closeSubEntries,
  );
  const loadSidebar = useSidebarPermissions(isVisible && isSenderMode);
  const currentRoute = useCurrentRouteName();

  const commit = () => {
    const mode = isSenderMode ? Constants.INITIATOR : Constants.RECIPIENT;
    ports.setUserType(loginType, mode);
    keyValueStorage
      .set(StorageKeys.USER_TYPE, mode)
      .then(() => (isSenderMode ? undefined : loadSidebar()))
      .catch(() => log('DRAWER', 'the chosen side could not be kept'));
  };
  const openDashboard = () => {
    if (isSenderMode) navigation.navigateWebTab(WebViewConstants.WV_TAB_DASHBOARD);
    else navigation.navigate(screenNames.Dashboard);
    slideDown();
    commit();
  };
  const openSettings = () => {
    navigation.navigate(screenNames.Settings, { title: localeStrings.settingsText });
    slideDown();
    commit();
  };
  const dismiss = () => {
    slideDown();
    state.setPendingMode(state.userType);
  };
  const dashboardText = isSenderMode
    ? localeStrings.controlCenterTextNavMenu
    : localeStrings.dashboardTextNavMenu;

  return (
    <Animated.View
      pointerEvents={isVisible ? 'auto' : 'none'}
      aria-hidden={!isVisible}
      style={[drawerStyles.panel, { transform: [{ translateY: offset }] }]}
    >
      {isVisible ? (
        <StatusBar barStyle="light-content" backgroundColor={Colors.alertDescriptionColor} />
      ) : null}
      <DrawerHeader onClose={dismiss} />
      <ScrollView contentContainerStyle={drawerStyles.content}>
        <InitiatorTabs {...state} />
        <DrawerMenuItem
          id="Dashboard"
          icon={icons.Dashboard}
          text={dashboardText.toUpperCase()}
          style={drawerStyles.first}
          isActive={currentRoute === screenNames.Dashboard}
          onPress={openDashboard}
        />
        <DrawerSeparator />
        {isSenderMode ? (
          <InitiatorDrawerMenu {...{ areSubEntriesOpen, setSubEntriesOpen, commit, slideDown }} />
        ) : (
          <RecipientDrawerMenu
            {...{ currentRoute, commit, slideDown }}
            hasTimer={state.hasTimer}
            hasTravel={state.hasTravel}
          />
        )}
        {screenRegistry.find(screenNames.Settings) ? (
          <View>
            <DrawerSeparator />
            <DrawerMenuItem
              id="AppSettings"
              icon={icons.AppSettings}
              text={localeStrings.appSettingsTextNavMenu.toUpperCase()}
              isActive={currentRoute === screenNames.Settings}
              onPress={openSettings}
            />
          </View>
        ) : null}
      </ScrollView>
      <DrawerSupportLine />
    </Animated.View>
  );
};
