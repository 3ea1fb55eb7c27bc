/*
 * Draws the title bar of the country code page, with a cross that calls onBack.
 */
import { StyleSheet, Text, View } from 'react-native';

import { CrossBackButton } from '../../components/common/CrossBackButton';
import { AssetConstants } from '../../components/styles/AssetConstants';
import { Colors } from '../../components/styles/Colors';
import { commonLayoutStyle } from '../../components/styles/commonLayoutStyle';
import { Height } from '../../components/styles/Height';
import { localeStrings } from '../../localization/localeStrings';

interface Props {
  onBack: () => void;
}

export const CountryCodeHeader = ({ onBack }: Props) => (
  <View style={styles.header}>
    <CrossBackButton automationId="CountryCode" icon={AssetConstants.CrossIcon} onPress={onBack} />
    <Text style={commonLayoutStyle.CountryCodeHeaderTitle}>{localeStrings.countryCodeTitle}</Text>
  </View>
);

/**
 * The zIndex lifts the bar over the content that follows, which would otherwise cover its shadow.
 * The height is a minimum, so that a title in large type can stretch the bar.
 */
const styles = StyleSheet.create({
  header: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Height.HeaderContainer,
    backgroundColor: Colors.dashboardBackground,
    boxShadow: `0px 1px 4px ${Colors.navBarShadow}`,
  },
});
