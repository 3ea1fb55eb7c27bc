import { StatusBar, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { shallowEqual } from 'react-redux';

import { Colors } from '../components/styles/Colors';
import { screenNames } from '../core/navigation/screenNames';
import { useCurrentRouteName } from '../core/navigation/screenTracking';
import type { RootState } from '../core/store/types';
import { useAppSelector } from '../core/store/useAppSelector';

/** Android draws the application under its status bar: the strip gives the bar its colour. */
export const ScreenStatusBar = () => {
  const screen = useCurrentRouteName();
  const style = useAppSelector((state) => getStatusBarStyle(state, screen), shallowEqual);
  const { top } = useSafeAreaInsets();
  return (
    <>
      <StatusBar hidden={style.hidden} barStyle={style.barStyle} />
      <View style={{ height: top, backgroundColor: style.backgroundColor }} />
    </>
  );
};

export interface StatusBarStyle {
  hidden: boolean;
  backgroundColor: string;
  barStyle: 'light-content' | 'dark-content';
}

const dark = { backgroundColor: Colors.statusBarDarkBackground, barStyle: 'light-content' } as const;
const consoleGround = { backgroundColor: Colors.backgroundGray };

const changes: Readonly<Record<string, Partial<StatusBarStyle>>> = {
  [screenNames.CountryCode]: { backgroundColor: Colors.lightBlueColor },
  [screenNames.AlertDetail]: dark,
  [screenNames.AlertList]: dark,
  [screenNames.EventFeed]: dark,
  [screenNames.Travel]: dark,
  [screenNames.SOSTimer]: dark,
  [screenNames.SenderDashboardWeb]: consoleGround,
  [screenNames.ArdenixWebChannel]: consoleGround,
  [screenNames.ArdenixMap]: { hidden: true },
  [screenNames.Dashboard]: { hidden: true },
};

const offline = { backgroundColor: Colors.offlineBannerBackground, barStyle: 'light-content' } as const;

const changeFor = (state: RootState, screenName: string): Partial<StatusBarStyle> | undefined =>
  screenName === screenNames.Offline && !state.networkReducer.isConnected ? offline : changes[screenName];

const isEmergencyRunning = (state: RootState): boolean =>
  state.sosTimerReducer.isRun ||
  (state.panicAlertsRIReducer.isPanic && state.featuresReducer.isRIPanicNumber);

/** The look of the status bar on a screen; one colour everywhere while a timer or a panic runs. */
const getStatusBarStyle = (state: RootState, screenName: string): StatusBarStyle =>
  isEmergencyRunning(state) && state.loginReducer.isLoggedIn
    ? { hidden: false, backgroundColor: Colors.offlineBannerBackground, barStyle: 'light-content' }
    : {
        hidden: false,
        backgroundColor: Colors.dashboardBackground,
        barStyle: 'dark-content',
        ...changeFor(state, screenName),
      };
