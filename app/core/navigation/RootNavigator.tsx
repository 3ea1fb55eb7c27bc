import { DefaultTheme, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useMemo } from 'react';
import { BackHandler } from 'react-native';

import { deviceLocale } from '../../platform/deviceLocale';
import { createScreen } from './createScreen';
import { LazyScreen } from './LazyScreen';
import { LoginNavigator } from './LoginNavigator';
import { navigationRef } from './navigationRef';
import { onStateChanged } from './onStateChanged';
import { screenNames } from './screenNames';
import { tabShell } from './tabShell';

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: '#fff' } };
const Root = createNativeStackNavigator<ParamListBase>();
const TabShell = () => <LazyScreen entry={tabShell} />;

/** Screens go back only through their own controls: the hardware button never closes one. */
const useHandledBackButton = (): void =>
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => subscription.remove();
  }, []);

export const RootNavigator = () => {
  useHandledBackButton();
  const offline = useMemo(() => createScreen(screenNames.Offline), []);
  return (
    <NavigationContainer
      theme={theme}
      ref={navigationRef}
      direction={deviceLocale.isRTL ? 'rtl' : 'ltr'}
      onStateChange={onStateChanged}
    >
      <Root.Navigator
        initialRouteName={screenNames.LoginNavigator}
        screenOptions={{ headerShown: false, headerTitleAlign: 'center', gestureEnabled: false }}
      >
        <Root.Screen name={screenNames.LoginNavigator} component={LoginNavigator} />
        <Root.Screen name={screenNames.BottomTabNavigator} component={TabShell} />
        {offline ? <Root.Screen {...offline} /> : null}
      </Root.Navigator>
    </NavigationContainer>
  );
};
