import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { WindowInsetsContext } from '../../components/common/WindowInsetsContext';
import { Colors } from '../../components/styles/Colors';
import { useAppSelector } from '../store/useAppSelector';

/**
 * The room between the system's bars, which Android draws over the application. No screen has to keep clear of
 * them: the strip of the status bar stands above this area, and the ground of the buttons belongs to it.
 */
export const ScreenArea = ({ children }: { children: ReactNode }) => {
  const insets = useSafeAreaInsets();
  const hasTabBar = useAppSelector(
    ({ loginReducer, appReducer }) => loginReducer.isLoggedIn === true && !appReducer.isHideToolbar,
  );
  const backgroundColor = hasTabBar ? Colors.white : Colors.dashboardBackground;
  return (
    <WindowInsetsContext value={insets}>
      <SafeAreaInsetsContext value={{ ...insets, top: 0, bottom: 0 }}>
        <View style={[styles.area, { paddingBottom: insets.bottom, backgroundColor }]}>{children}</View>
      </SafeAreaInsetsContext>
    </WindowInsetsContext>
  );
};

const styles = StyleSheet.create({ area: { flex: 1 } });
