import { Text, View } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { localeStrings } from '../../localization/localeStrings';
import { dashboardStyles as styles } from './dashboardStyles';

export const DashboardGreeting = () => (
  <View style={styles.greeting}>
    <SVGImageAssets.BottomDrawer.Logo style={styles.mark} />
    <Text style={styles.welcome}>{localeStrings.dashboardWelcome}</Text>
  </View>
);
