import { Text, TouchableOpacity, View } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { localeStrings } from '../../localization/localeStrings';
import { RecentAlertList } from './RecentAlertList';
import { RecentAlertsStyles as styles } from './RecentAlertsStyles';

/** The newest alerts, read or not, and the way to all of them. */
export const RecentAlertsCard = () => (
  <View {...testProperties('conDashboardRecentAlertsCard', true)} style={styles.recentAlertSection}>
    <View {...testProperties('conRecentAlertsCardHeading', true)} style={styles.recentAlertHeader}>
      <SVGImageAssets.HalvernCardIcon
        {...testProperties('imgRecentAlertsIcon')}
        style={styles.recentAlertHeaderIcon}
      />
      <Text {...testProperties('txtRecentAlertsHeading')} style={styles.recentAlertHeaderTitle}>
        {localeStrings.recentAlertHeaderTitle}
      </Text>
    </View>
    <View {...testProperties('conRecentAlertsList', true)} style={styles.recentAlertList}>
      <RecentAlertList />
    </View>
    <TouchableOpacity
      {...testProperties('btnRecentAlertsViewAll', true)}
      role="button"
      style={styles.recentAlertFooter}
      onPress={() => navigation.navigate(screenNames.AlertList)}
    >
      <Text {...testProperties('txtRecentAlertsViewAll')} style={styles.recentAlertFooterText}>
        {localeStrings.recentAlertViewAll}
      </Text>
    </TouchableOpacity>
  </View>
);
