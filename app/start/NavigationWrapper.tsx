import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaInsetsContext,
  SafeAreaProvider,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';

import { GlobalDialog } from '../components/dialogs/GlobalDialog';
import { ErrorBoundary } from '../components/screen/ErrorBoundary';
import { LazyScreen } from '../components/screen/LazyScreen';
import { PortalHost } from '../components/screen/Portal';
import { WindowInsetsContext } from '../components/screen/useWindowInsets';
import { Colors } from '../components/styles/Colors';
import { bottomDrawerController } from '../core/navigation/navigation';
import { isSignedIn } from '../core/session/sessionReducer';
import { hasTabBar, setIsFirstInstall } from '../core/store/appReducer';
import { currentStore } from '../core/store/currentStore';
import { useAppSelector } from '../core/store/useAppSelector';
import { log } from '../core/utils/log';
import { useObservable } from '../core/utils/observable';
import { splashScreen } from '../platform/device/splashScreen';
import { FocusArea } from '../platform/views/FocusArea';
import { FailedScreen } from '../shell/FailedScreen';
import { prefetchScreens } from '../shell/prefetchScreens';
import { type Beginning, RootNavigator, type RootProps } from '../shell/RootNavigator';
import { drawer } from '../shell/tabShell';
import { AreaOverlays, TopLayer } from './Overlays';
import { ScreenStatusBar } from './ScreenStatusBar';
import { startUp } from './startUp';

/**
 * The screens have the room between the system's bars, which Android draws over the application. None of them has
 * to keep clear of bars or banners: the strip above this area does, and the ground of the buttons belongs to it.
 */
const Screens = (root: RootProps) => {
  const insets = useSafeAreaInsets();
  const isAboveTabBar = useAppSelector(hasTabBar);
  const backgroundColor = isAboveTabBar ? Colors.white : Colors.dashboardBackground;
  return (
    <FocusArea isClosed={useObservable(bottomDrawerController.isOpen)} style={styles.fill}>
      <ScreenStatusBar />
      <SafeAreaInsetsContext value={{ ...insets, top: 0, bottom: 0 }}>
        <View role="main" style={[styles.fill, { paddingBottom: insets.bottom, backgroundColor }]}>
          <RootNavigator {...root} />
        </View>
      </SafeAreaInsetsContext>
    </FocusArea>
  );
};

/** The menu is made when it is opened for the first time. */
const Drawer = () => {
  const hasSession = useAppSelector(isSignedIn);
  const isOpen = useObservable(bottomDrawerController.isOpen);
  const [isMade, setIsMade] = useState(false);
  useEffect(() => (hasSession ? bottomDrawerController.attach() : undefined), [hasSession]);
  if (isOpen && !isMade) setIsMade(true);
  const { slideDown } = bottomDrawerController;
  const drawFailure = (retry: () => void) =>
    isOpen && (
      <View style={StyleSheet.absoluteFill}>
        <FailedScreen onRetry={retry} onBack={slideDown} />
      </View>
    );
  return hasSession && isMade ? (
    <ErrorBoundary renderFailure={drawFailure}>
      <LazyScreen entry={drawer} placeholder={null} />
    </ErrorBoundary>
  ) : null;
};

/**
 * The window from bottom to top: screens, menu, what the areas lay over them, dialogs and sheets as they open, and
 * above all else banners and toasts. Banners take their height from everything below them.
 */
const LayeredWindow = (root: RootProps) => {
  const insets = useSafeAreaInsets();
  const [bannerHeight, setBannerHeight] = useState(0);
  const free = useMemo(
    () => ({ ...insets, top: Math.max(insets.top, bannerHeight) }),
    [insets, bannerHeight],
  );
  return (
    <WindowInsetsContext value={free}>
      <PortalHost above={<TopLayer onBannerHeight={setBannerHeight} />}>
        <Screens {...root} />
        <Drawer />
        <AreaOverlays place="cover" />
        <ErrorBoundary>
          <GlobalDialog />
        </ErrorBoundary>
      </PortalHost>
    </WindowInsetsContext>
  );
};

const failed = (step: string) => () => log('START-UP', step, 'failed');
const hideSplash = (): void => void splashScreen.hide().catch(failed('splash screen'));

/** Runs the start-up, and returns where the application begins as soon as that is known. */
const useStart = (): Beginning | undefined => {
  const [beginning, setBeginning] = useState<Beginning>();
  // A layout effect: the start doesn't wait until the empty first frame is drawn.
  useLayoutEffect(() => {
    const stopPrefetching = prefetchScreens();
    startUp(setBeginning).catch(failed('sequence')).finally(hideSplash);
    return () => {
      stopPrefetching();
      // The phone may have closed the screens alone: then the next start isn't the first one of this version any more.
      currentStore.dispatch(setIsFirstInstall(false));
    };
  }, []);
  return beginning;
};

/**
 * The root: the navigator, and above it everything that no single screen owns. Until the start knows the first screen
 * the phone shows its splash screen.
 */
export const NavigationWrapper = () => {
  const beginning = useStart();
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics} style={styles.fill}>
      {beginning && <LayeredWindow beginning={beginning} onReady={hideSplash} />}
    </SafeAreaProvider>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
