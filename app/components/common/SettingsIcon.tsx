import { memo } from 'react';
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps, View } from 'react-native';

import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { localeStrings } from '../../localization/localeStrings';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';

const styles = StyleSheet.create({ icon: { width: 18, height: 18 } });
const hitSlop = { top: 10, bottom: 10, left: 10, right: 10 };

const openSettings = () => navigation.navigate(screenNames.Settings, { title: localeStrings.settingsText });

/** The map's way to the settings. */
export const SettingsIcon = memo(function SettingsIcon(props: TouchableOpacityProps) {
  return (
    <TouchableOpacity
      {...props}
      {...testProperties('btnDashboardSettingsIcon')}
      role="button"
      hitSlop={hitSlop}
      onPress={openSettings}
    >
      <View style={styles.icon}>
        <SVGImageAssets.DashSettingsIcon {...testProperties('imgDashboardSettingsIcon')} />
      </View>
    </TouchableOpacity>
  );
});
