/*
 * Mounts the navigation container and, inside it, a root stack that holds the sign-in stack, the
 * tab shell and the offline screen as siblings. The sign-in stack opens first. Moves from
 * elsewhere reach the container through navigationRef, which is ready only after this tree has
 * mounted, and each state change is passed to onStateChanged.
 */
import { DefaultTheme, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useMemo } from 'react';
import { BackHandler } from 'react-native';

import { deviceLocale } from '../../platform/deviceLocale';
import { createScreen, createStack } from './createStack';
import { navigationRef } from './dispatchNavigation';
import { LazyScreen } from './LazyScreen';
import { screenNames } from './screenNames';
import { onStateChanged } from './screenTracking';
import { tabShell } from './tabShell';

/**
 * Created outside the component: calling createStack during a render would give a new component
 * type each time, remount the whole sign-in side and lose the state of its screens.
 */
const LoginNavigator = createStack(
  [
    screenNames.ArdenixRegisterSuccess,
    screenNames.ArdenixRegistration,
    screenNames.ArdenixRequestRegistrationCode,
    screenNames.ArdenixSignin,
    screenNames.ArdenixUserNamePassword,
    screenNames.CountryCode,
    screenNames.EnterVerificationCode,
    screenNames.LanguageCode,
    screenNames.OnboardingLocation,
    screenNames.OnboardingNotifications,
    screenNames.RequestVerificationCode,
    screenNames.SelectAccount,
    screenNames.WorkSpace,
    screenNames.ArdenixMap,
    screenNames.LoadingScreen,
    screenNames.DevelopmentMenu,
    screenNames.ArdenixHubMenu,
    screenNames.Web,
    screenNames.ArdenixWebChannel,
    screenNames.RegionSelector,
    screenNames.InvitationCode,
    screenNames.ViewView,
    screenNames.EditProfile,
  ],
  screenNames.LoadingScreen,
);

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: '#fff' } };
const Root = createNativeStackNavigator<ParamListBase>();
const TabShell = () => <LazyScreen entry={tabShell} />;

/** Screens go back only through their own controls: the hardware button never closes one. */
const useHandledBackButton = (): void =>
  useEffect(() => {
    // Returning true ends the handling of the press. The newest listener is asked first, and a
    // parent's effects run after its children's, so on mounting this one gets ahead of the
    // container's own, which would go back.
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => subscription.remove();
  }, []);

export const RootNavigator = () => {
  useHandledBackButton();
  // Memoised because createScreen builds a new component on each call; a fresh one per render
  // would remount the offline screen.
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
