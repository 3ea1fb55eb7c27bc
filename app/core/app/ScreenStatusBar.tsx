import { StatusBar, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { shallowEqual } from 'react-redux';

import { getStatusBarStyle } from '../navigation/getStatusBarStyle';
import { useCurrentRouteName } from '../navigation/useCurrentRouteName';
import { useAppSelector } from '../store/useAppSelector';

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
