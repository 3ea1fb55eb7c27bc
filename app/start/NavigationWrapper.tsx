import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';

import { DismissibleAlertDialog } from '../components/dialogs/AlertDialog';
import { OfflineBanner } from '../components/dialogs/OfflineBanner';
import { TempPopup } from '../components/dialogs/TempPopup';
import { PortalHost } from '../components/screen/Portal';
import { WindowInsetsContext } from '../components/screen/useWindowInsets';
import { Colors } from '../components/styles/Colors';
import { navigationWrapper } from '../components/styles/navigationWrapper';
import { CustomToast } from '../components/toast/CustomToast';
import { appStateManager } from '../core/managers/appStateManager';
import { connectionManager } from '../core/managers/connectionManager';
import { LazyScreen } from '../core/navigation/LazyScreen';
import { prefetchScreens } from '../core/navigation/prefetchScreens';
import { RootNavigator } from '../core/navigation/RootNavigator';
import { drawer } from '../core/navigation/tabShell';
import { ports } from '../core/ports';
import type { RootState } from '../core/store/types';
import { useAppSelector } from '../core/store/useAppSelector';
import { log } from '../core/utils/log';
import { splashScreen } from '../platform/splashScreen';
import { ScreenStatusBar } from './ScreenStatusBar';
import { startUp } from './startUp';
import { installTimerWrapper } from './timerWrapper';

/** What lies above every screen, lowest first. */
const Overlays = ({ hasSOSBanner }: { hasSOSBanner: boolean }) => {
  const modal = useAppSelector((state) => state.modalReducer);
  const isLoggedIn = useAppSelector((state) => state.loginReducer.isLoggedIn === true);
  return (
    <>
      {modal.shouldUIModalBeShown ? <DismissibleAlertDialog {...modal.uiModalConfig} /> : null}
      {isLoggedIn ? <LazyScreen entry={drawer} placeholder={null} /> : null}
      <OfflineBanner sosTimer={hasSOSBanner} />
      {modal.shouldTempModalBeShown ? <TempPopup /> : null}
    </>
  );
};

/**
 * The room between the system's bars, which Android draws over the application. No screen has to keep clear of
 * them: the strip of the status bar stands above this area, and the ground of the buttons belongs to it.
 */
const ScreenArea = ({ children }: { children: ReactNode }) => {
  const insets = useSafeAreaInsets();
  const hasTabBar = useAppSelector(
    ({ loginReducer, appReducer }) => loginReducer.isLoggedIn === true && !appReducer.isHideToolbar,
  );
  const backgroundColor = hasTabBar ? Colors.white : Colors.dashboardBackground;
  return (
    <WindowInsetsContext value={insets}>
      <SafeAreaInsetsContext value={{ ...insets, top: 0, bottom: 0 }}>
        <View style={[screenAreaStyles.area, { paddingBottom: insets.bottom, backgroundColor }]}>
          {children}
        </View>
      </SafeAreaInsetsContext>
    </WindowInsetsContext>
  );
};

const screenAreaStyles = StyleSheet.create({ area: { flex: 1 } });

export const isSOSBannerShown = (state: RootState): boolean => {
  const { isSOSTimerOn } = state.permissionsReducer.featurePermissions;
  const isTimerRunning =
    isSOSTimerOn && state.loginReducer.isLoggedIn === true && state.sosTimerReducer.isRun;
  return isTimerRunning || (state.panicAlertsRIReducer.isPanic && state.featuresReducer.isRIPanicNumber);
};

const useIsSOSBannerShown = (): boolean => useAppSelector(isSOSBannerShown);

const splashMs = 1500;

const failed = (step: string) => () => log('START-UP', step, 'failed');

const useStart = (): void =>
  useEffect(() => {
    setTimeout(() => void splashScreen.hide().catch(failed('splash screen')), splashMs);
    installTimerWrapper();
    appStateManager.subscribe();
    connectionManager.subscribe();
    const stopPrefetching = prefetchScreens();
    startUp().catch(failed('sequence'));
    return () => {
      stopPrefetching();
      ports.unSubscribeNotifications();
      appStateManager.unSubscribe();
      connectionManager.unSubscribe();
    };
  }, []);

/** The root: the navigator, and above it everything that no single screen owns. */
export const NavigationWrapper = () => {
  useStart();
  const hasBanner = useIsSOSBannerShown();
  return (
    <SafeAreaProvider style={styles.root}>
      <ScreenStatusBar />
      <PortalHost>
        <View style={[navigationWrapper.wrapper, hasBanner && navigationWrapper.sosTimerBanner]}>
          <ScreenArea>
            <RootNavigator />
          </ScreenArea>
        </View>
        <Overlays hasSOSBanner={hasBanner} />
      </PortalHost>
      <CustomToast />
    </SafeAreaProvider>
  );
};

const styles = StyleSheet.create({ root: { flex: 1 } });
