/*
 * Draws the home tab button, whose press leads senders to the dashboard as a web tab and others to
 * the native Dashboard screen.
 */
import { Pressable } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Constants } from '../config/Constants';
import { WebViewConstants } from '../config/WebViewConstants';
import { useAppSelector } from '../store/useAppSelector';
import { navigation } from './navigation';
import { screenNames } from './screenNames';
import { tabButtonStyles } from './tabButtonStyles';

export const HomeTab = () => {
  const isSender = useAppSelector((state) => state.loginReducer.userType === Constants.INITIATOR);
  // The closure holds the user type of the latest render. The selector subscribes to that type, so
  // when it changes the button is redrawn and the next press takes the other way.
  const goHome = () =>
    isSender
      ? navigation.navigateWebTab(WebViewConstants.WV_TAB_DASHBOARD)
      : navigation.navigate(screenNames.Dashboard);
  return (
    <Pressable
      {...testProperties('imgBottomNavHome')}
      accessibilityRole="button"
      style={({ pressed }) => [tabButtonStyles.tab, tabButtonStyles.home, pressed && tabButtonStyles.pressed]}
      onPress={goHome}
    >
      <SVGImageAssets.HomeIcon style={{ width: 30, height: 40 }} />
    </Pressable>
  );
};
