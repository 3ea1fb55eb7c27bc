import { Text, TouchableOpacity, View } from 'react-native';

import type { AlertListItem } from '../../alerts/types';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { formatTimestamp } from '../../core/utils/shownTimes';
import { localeStrings } from '../../localization/localeStrings';
import { LinearGradient } from '../../platform/LinearGradient';
import { mostRecentAlertStyles as styles } from './mostRecentAlertStyles';
import { useOpenAlert } from './useOpenAlert';

interface Props {
  alert: AlertListItem;
}

export const NewAlertCard = ({ alert }: Props) => {
  const openAlert = useOpenAlert();
  return (
    <LinearGradient colors={styles.newAlertColors} style={styles.card}>
      <TouchableOpacity
        {...testProperties('conDashboardNewAlertCard', true)}
        role="button"
        style={styles.press}
        onPress={() => openAlert(alert)}
      >
        <View style={styles.line}>
          <SVGImageAssets.NewAlertIcon {...testProperties('imgNewAlertCardIcon')} style={styles.icon} />
          <Text {...testProperties('txtNewAlertCardHeading')} style={styles.heading}>
            {localeStrings.newAlert}
          </Text>
          <Text {...testProperties('txtNewAlertCardSentTime')} numberOfLines={2} style={styles.time}>
            {alert.sentOn && formatTimestamp(alert.sentOn)}
          </Text>
        </View>
        <Text {...testProperties('txtNewAlertCardTitle')} numberOfLines={1} style={styles.title}>
          {alert.title}
        </Text>
      </TouchableOpacity>
    </LinearGradient>
  );
};
