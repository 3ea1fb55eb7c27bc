import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';

import { LazyScreen } from '../components/screen/LazyScreen';
import { navigationRef, replayDroppedRootReset } from '../core/navigation/dispatchNavigation';
import { signInEntry, worksOffline } from '../core/navigation/navigation';
import type { ScreenRoute } from '../core/navigation/ScreenEntry';
import { screenNames } from '../core/navigation/screenNames';
import { onStateChanged } from '../core/navigation/screenTracking';
import { connectionManager } from '../core/network/connectionManager';
import { backButton } from '../platform/device/backButton';
import { deviceLocale } from '../platform/device/deviceLocale';
import { createScreenStack } from '../platform/views/screenStack';
import { createScreen, createStack, screenOptions } from './createStack';
import { tabShell } from './tabShell';

/** All screens of a signed-out person. */
const LoginNavigator = createStack('signedOut', signInEntry);

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: '#fff' } };
/** Screens have no addresses, so that nothing works one out for every screen that is drawn. */
const withoutAddresses = { enabled: false, prefixes: [] };
const Root = createScreenStack();
const TabShell = () => <LazyScreen entry={tabShell} />;
/** The SOS dialog also opens over the offline screen, and its list of countries has to open there. */
const lyingAbove = [screenNames.Offline, screenNames.SOSCountryCode];

/** Where the application begins: its side, and there the screens from the lowest to the one on top. */
export interface Beginning {
  side: 'LoginNavigator' | 'BottomTabNavigator';
  screens: readonly ScreenRoute[];
}

interface Route {
  name: string;
  params?: object;
  state?: Stack;
}

interface Stack {
  index: number;
  routes: Route[];
}

const stackOf = (...routes: Route[]): Stack => ({ index: routes.length - 1, routes });

/** Without a network the offline screen lies on top of what can't do without. */
const describe = ({ side, screens }: Beginning): Stack => {
  const route = { name: side, state: stackOf(...screens) };
  return connectionManager.isNetworkConnected || worksOffline(screens.at(-1)?.name)
    ? stackOf(route)
    : stackOf(route, { name: screenNames.Offline });
};

export interface RootProps {
  beginning: Beginning;
  /** The first screen is drawn. */
  onReady: () => void;
}

export const RootNavigator = ({ beginning, onReady }: RootProps) => {
  // Screens go back only through their own controls.
  useEffect(() => backButton.hold(), []);
  const [initialState] = useState(() => describe(beginning));
  const above = useMemo(() => lyingAbove.flatMap((name) => createScreen(name) ?? []), []);
  return (
    <NavigationContainer
      theme={theme}
      ref={navigationRef}
      initialState={initialState}
      linking={withoutAddresses}
      direction={deviceLocale.isRTL ? 'rtl' : 'ltr'}
      onReady={() => {
        onStateChanged(navigationRef.getRootState());
        replayDroppedRootReset();
        onReady();
      }}
      onStateChange={onStateChanged}
    >
      <Root.Navigator screenOptions={screenOptions}>
        <Root.Screen name={screenNames.LoginNavigator} component={LoginNavigator} />
        <Root.Screen name={screenNames.BottomTabNavigator} component={TabShell} />
        {above.map((screen) => (
          <Root.Screen key={screen.name} {...screen} />
        ))}
      </Root.Navigator>
    </NavigationContainer>
  );
};
