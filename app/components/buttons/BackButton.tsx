import { type ComponentProps, memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { localeStrings } from '../../localization/localeStrings';
import { Padding } from '../styles/sizes';
import { type Drawing, SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { FontAwesomeSize } from '../text/FontFamily';
import { Touchable } from './Touchable';

/** How far a touch reaches beyond a header's icon. */
export const aroundHeaderIcon = { top: 20, bottom: 20, left: 20, right: 20 };

interface Props {
  /** A white arrow, for dark headers. */
  lightArrow?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  automationId?: string;
}

const styles = StyleSheet.create({ inset: { padding: Padding.Medium } });

export const BackButton = ({ lightArrow = false, onPress, style, automationId = 'Common' }: Props) => {
  const Icon = lightArrow ? SVGImageAssets.NavBackIconWhite : SVGImageAssets.NavBackIcon;
  return (
    <Touchable
      {...testProperties(`btn${automationId}Back`, { isGroup: true, label: localeStrings.back })}
      role="button"
      hitSlop={aroundHeaderIcon}
      style={[styles.inset, style]}
      onPress={() => onPress?.()}
    >
      <Icon {...testProperties(`img${automationId}Back`)} />
    </Touchable>
  );
};

interface CrossBackButtonProps {
  /** One of the glyphs of `AssetConstants`. */
  icon: Drawing;
  onPress?: () => void;
  automationId?: string;
}

export const CrossBackButton = ({ icon: Icon, onPress, automationId = '' }: CrossBackButtonProps) => (
  <Touchable
    {...testProperties(`btn${automationId}Back`, { isGroup: true, label: localeStrings.closeText })}
    role="button"
    hitSlop={aroundHeaderIcon}
    onPress={() => onPress?.()}
  >
    <Icon
      {...testProperties(`img${automationId}Back`)}
      width={FontAwesomeSize.Default}
      height={FontAwesomeSize.Default}
      style={{ marginStart: Padding.Medium }}
    />
  </Touchable>
);

const settingsIconStyles = StyleSheet.create({ icon: { width: 18, height: 18 } });
const hitSlop = { top: 10, bottom: 10, left: 10, right: 10 };

const openSettings = () => navigation.navigate(screenNames.Settings, { title: localeStrings.settingsText });

/** The map's way to the settings. */
export const SettingsIcon = memo(function SettingsIcon(props: ComponentProps<typeof Touchable>) {
  return (
    <Touchable
      {...props}
      {...testProperties('btnDashboardSettingsIcon', { label: localeStrings.settingsText })}
      role="button"
      hitSlop={hitSlop}
      onPress={openSettings}
    >
      <View style={settingsIconStyles.icon}>
        <SVGImageAssets.DashSettingsIcon {...testProperties('imgDashboardSettingsIcon')} />
      </View>
    </Touchable>
  );
});
