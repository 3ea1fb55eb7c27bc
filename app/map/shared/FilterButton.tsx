import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { letterSpacing } from '../../components/text/FontFamily';
import { Text } from '../../components/text/Text';
import { localeStrings } from '../../localization/localeStrings';
import { mapboxStyles } from '../screen/mapboxStyles';

interface Props {
  onPress: () => void;
  disabled?: boolean;
  /** Of the icon. */
  width?: number;
  height?: number;
  btnStyle?: StyleProp<ViewStyle>;
}

const reach = { top: 14, bottom: 14, left: 14, right: 14 };

/** Opens the filter of the events; among the buttons of a map unless styled otherwise. */
export const FilterButton = ({ onPress, disabled = false, width = 26, height = 26, btnStyle }: Props) => (
  <Touchable
    {...testProperties('btnFilter', { label: localeStrings.filterCapsText })}
    role="button"
    hitSlop={reach}
    disabled={disabled}
    style={[btnStyle ?? mapboxStyles.button, disabled && mapboxStyles.disabled]}
    onPress={onPress}
  >
    <SVGImageAssets.FilterSquare width={width} height={height} />
  </Touchable>
);

interface SearchProps extends Pick<Props, 'onPress' | 'disabled' | 'btnStyle'> {
  /** Where the map looks. */
  btnText: string;
}

/** Opens the search for places. */
export const DashboardSearchButton = ({ onPress, disabled = false, btnStyle, btnText }: SearchProps) => (
  <Touchable
    {...testProperties('btnDashboardSearch', true)}
    role="button"
    disabled={disabled}
    style={[btnStyle ?? mapboxStyles.searchButton, disabled && mapboxStyles.disabled]}
    onPress={onPress}
  >
    <SVGImageAssets.SearchLocationIcon {...testProperties('imgDashboardSearch')} />
    <Text kind="badge" id="txtDashboardSearch" color="white" numberOfLines={1} style={styles.search}>
      {btnText}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  search: { flexShrink: 1, marginStart: 6, letterSpacing: letterSpacing(1) },
});
