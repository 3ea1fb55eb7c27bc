import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';

import { DismissibleAlertDialog } from '../components/dialogs/AlertDialog';
import { PortalHost } from '../components/screen/Portal';
import { WindowInsetsContext } from '../components/screen/useWindowInsets';
import { Colors } from '../components/styles/Colors';
import { appStateManager } from '../core/managers/appStateManager';
import { connectionManager } from '../core/managers/connectionManager';
import { LazyScreen } from '../core/navigation/LazyScreen';
import { bottomDrawerController } from '../core/navigation/navigation';
import { prefetchScreens } from '../core/navigation/prefetchScreens';
import { RootNavigator } from '../core/navigation/RootNavigator';
import { drawer } from '../core/navigation/tabShell';
import { ports } from '../core/ports';
import { useAppSelector } from '../core/store/useAppSelector';
import { log } from '../core/utils/log';
import { useObservable } from '../core/utils/observable';
import { FocusArea } from '../platform/FocusArea';
import { splashScreen } from '../platform/splashScreen';
import { AreaOverlays, TopLayer } from './Overlays';
import { ScreenStatusBar } from './ScreenStatusBar';
import { startUp } from './startUp';
import { installTimerWrapper } from './timerWrapper';

/**
 * The screens have the room between the system's bars, which Android draws over the application. None of them has
 * to keep clear of bars or banners: the strip above this area does, and the ground of the buttons belongs to it.
 */
const Screens = () => {
  const insets = useSafeAreaInsets();
  const hasTabBar = useAppSelector(
    ({ loginReducer, appReducer }) => loginReducer.isLoggedIn === true && !appReducer.isHideToolbar,
  );
  const backgroundColor = hasTabBar ? Colors.white : Colors.dashboardBackground;
  return (
    <FocusArea isClosed={useObservable(bottomDrawerController.isOpen)} style={styles.fill}>
      <ScreenStatusBar />
      <SafeAreaInsetsContext value={{ ...insets, top: 0, bottom: 0 }}>
        <View role="main" style={[styles.fill, { paddingBottom: insets.bottom, backgroundColor }]}>
          <RootNavigator />
        </View>
      </SafeAreaInsetsContext>
    </FocusArea>
  );
};

const GlobalDialog = () => {
  const { shouldUIModalBeShown, uiModalConfig } = useAppSelector((state) => state.modalReducer);
  return shouldUIModalBeShown ? <DismissibleAlertDialog {...uiModalConfig} /> : null;
};

const Drawer = () =>
  useAppSelector((state) => state.loginReducer.isLoggedIn === true) ? (
    <LazyScreen entry={drawer} placeholder={null} />
  ) : null;

/**
 * The window from bottom to top: screens, menu, what the areas lay over them, dialogs and sheets as they open, and
 * above all else banners and toasts. Banners take their height from everything below them.
 */
const LayeredWindow = () => {
  const insets = useSafeAreaInsets();
  const [bannerHeight, setBannerHeight] = useState(0);
  const free = useMemo(
    () => ({ ...insets, top: Math.max(insets.top, bannerHeight) }),
    [insets, bannerHeight],
  );
  return (
    <WindowInsetsContext value={free}>
      <PortalHost above={<TopLayer onBannerHeight={setBannerHeight} />}>
        <Screens />
        <Drawer />
        <AreaOverlays place="cover" />
        <GlobalDialog />
      </PortalHost>
    </WindowInsetsContext>
  );
};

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
  return (
    <SafeAreaProvider style={styles.fill}>
      <LayeredWindow />
    </SafeAreaProvider>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
