import { StatusBar, View } from 'react-native';

import { useWindowInsets } from '../components/screen/useWindowInsets';
import { Colors } from '../components/styles/Colors';
import { screenNames } from '../core/navigation/screenNames';
import { useCurrentRouteName } from '../core/navigation/screenTracking';
import { isSignedIn } from '../core/session/sessionReducer';
import type { RootState } from '../core/store/types';
import { useAppSelector } from '../core/store/useAppSelector';

/** An SOS timer or a panic is running. */
const isInEmergency = (state: RootState): boolean =>
  isSignedIn(state) &&
  (state.sosTimerReducer.isRun ||
    (state.panicAlertsRIReducer.isPanic === true && state.featuresReducer.isRIPanicNumber));

/** Android draws the application under its status bar: the strip gives the bar its colour, and keeps banners clear. */
export const ScreenStatusBar = () => {
  const screen = useCurrentRouteName();
  const style = useAppSelector(isInEmergency) ? emergency : getStatusBarStyle(screen);
  const { top } = useWindowInsets();
  return (
    <>
      <StatusBar hidden={style.hidden} barStyle={style.barStyle} />
      <View style={{ height: top, backgroundColor: style.backgroundColor }} />
    </>
  );
};

interface StatusBarStyle {
  hidden: boolean;
  backgroundColor: string;
  barStyle: 'light-content' | 'dark-content';
}

/** Time, battery and signal show on every screen then. */
const emergency: StatusBarStyle = {
  hidden: false,
  backgroundColor: Colors.offlineBannerBackground,
  barStyle: 'light-content',
};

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

/** The look of the status bar on a screen. Banners lie over its strip and bring a look of their own. */
const getStatusBarStyle = (screenName: string): StatusBarStyle => ({
  hidden: false,
  backgroundColor: Colors.dashboardBackground,
  barStyle: 'dark-content',
  ...changes[screenName],
});
