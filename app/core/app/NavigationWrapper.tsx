import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { CustomToast } from '../../components/common/CustomToast';
import { PortalHost } from '../../components/common/PortalHost';
import { navigationWrapper } from '../../components/styles/navigationWrapper';
import { splashScreen } from '../../platform/splashScreen';
import { appStateManager } from '../managers/appStateManager';
import { connectionManager } from '../managers/connectionManager';
import { prefetchScreens } from '../navigation/prefetchScreens';
import { RootNavigator } from '../navigation/RootNavigator';
import { ports } from '../ports';
import { log } from '../utils/log';
import { Overlays } from './Overlays';
import { ScreenArea } from './ScreenArea';
import { ScreenStatusBar } from './ScreenStatusBar';
import { startUp } from './startUp';
import { installTimerWrapper } from './timerWrapper';
import { useIsSOSBannerShown } from './useIsSOSBannerShown';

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
