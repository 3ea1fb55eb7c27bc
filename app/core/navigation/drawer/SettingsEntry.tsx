/*
 * Draws the drawer row for the app's settings, highlighted while that screen is the current route.
 * A press navigates first and then calls onOpened, leaving it to the parent to react.
 */
import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { localeStrings } from '../../../localization/localeStrings';
import { navigation } from '../navigation';
import { screenNames } from '../screenNames';
import { useCurrentRouteName } from '../useCurrentRouteName';
import { DrawerMenuItem } from './DrawerMenuItem';

export const SettingsEntry = ({ onOpened }: { onOpened: () => void }) => {
  const open = () => {
    // The screen receives its title as a parameter, in the language in use at the moment of the
    // press.
    navigation.navigate(screenNames.Settings, { title: localeStrings.settingsText });
    onOpened();
  };
  return (
    <DrawerMenuItem
      id="AppSettings"
      icon={SVGImageAssets.BottomDrawer.AppSettings}
      text={localeStrings.appSettingsTextNavMenu.toUpperCase()}
      isActive={useCurrentRouteName() === screenNames.Settings}
      onPress={open}
    />
  );
};
