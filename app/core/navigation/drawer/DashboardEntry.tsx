/*
 * Draws the drawer row that leads home and picks the target by the side the menu shows. Senders go
 * to a tab of the web console, everyone else to the native dashboard screen, and the label follows
 * the same flag. Once the navigation has been asked for, onOpened tells the parent, which decides
 * what happens to the drawer.
 */
import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { localeStrings } from '../../../localization/localeStrings';
import { WebViewConstants } from '../../config/WebViewConstants';
import { navigation } from '../navigation';
import { screenNames } from '../screenNames';
import { useCurrentRouteName } from '../useCurrentRouteName';
import { DrawerMenuItem } from './DrawerMenuItem';
import { drawerStyles } from './drawerStyles';

interface Props {
  isSenderMode: boolean;
  onOpened: () => void;
}

/** The way home: to the console for senders. */
export const DashboardEntry = ({ isSenderMode, onOpened }: Props) => {
  const { controlCenterTextNavMenu, dashboardTextNavMenu } = localeStrings;
  const open = () => {
    // The console's home is a web tab with no screen name of its own here, so it needs the other
    // navigation call.
    if (isSenderMode) navigation.navigateWebTab(WebViewConstants.WV_TAB_DASHBOARD);
    else navigation.navigate(screenNames.Dashboard);
    onOpened();
  };
  return (
    <DrawerMenuItem
      id="Dashboard"
      icon={SVGImageAssets.BottomDrawer.Dashboard}
      text={(isSenderMode ? controlCenterTextNavMenu : dashboardTextNavMenu).toUpperCase()}
      style={drawerStyles.first}
      isActive={useCurrentRouteName() === screenNames.Dashboard}
      onPress={open}
    />
  );
};
