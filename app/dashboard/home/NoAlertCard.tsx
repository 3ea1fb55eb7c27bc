import { Text, View } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { deviceLocale } from '../../platform/deviceLocale';
import { LinearGradient } from '../../platform/LinearGradient';
import { mostRecentAlertStyles as styles } from './mostRecentAlertStyles';

const corner = { x: 0, y: 0 };
const oppositeCorner = { x: 1, y: 1 };
const mirrored = deviceLocale.isRTL && styles.mirrored;

export const NoAlertCard = () => (
  <LinearGradient colors={styles.noAlertColors} start={corner} end={oppositeCorner} style={styles.card}>
    <View {...testProperties('conDashboardNoAlertsCard', true)} style={[styles.press, styles.noAlerts]}>
      <SVGImageAssets.AlertCardNoAlertLeft style={[styles.left, mirrored]} />
      <SVGImageAssets.AlertCardNoAlertCenter style={[styles.center, mirrored]} />
      <SVGImageAssets.AlertCardNoAlertRight style={[styles.right, mirrored]} />
      <Text {...testProperties('txtNoAlertsCardHeading')} style={styles.noAlertsHeading}>
        {localeStrings.noAlertCardHeader}
      </Text>
      <Text
        {...testProperties('txtNoAlertsCardText')}
        numberOfLines={2}
        adjustsFontSizeToFit
        minimumFontScale={0.8}
        style={styles.noAlertsText}
      >
        {localeStrings.noAlertCardText}
      </Text>
    </View>
  </LinearGradient>
);
