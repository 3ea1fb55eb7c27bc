import { Text, TouchableOpacity, View } from 'react-native';

import type { AlertListItem } from '../../alerts/types';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { formatTimestamp } from '../../core/utils/shownTimes';
import { RecentAlertsStyles as styles } from './RecentAlertsStyles';

interface Props {
  alert: AlertListItem;
  index: number;
  onPress: (alert: AlertListItem) => void;
}

export const RecentAlertRow = ({ alert, index, onPress }: Props) => (
  <TouchableOpacity
    {...testProperties(`conRecentAlert${index}`, true)}
    role="button"
    style={styles.alertItemContainer}
    onPress={() => onPress(alert)}
  >
    <View style={styles.alertItemDetail}>
      <Text
        {...testProperties(`txtRecentAlert${index}Title`)}
        numberOfLines={1}
        style={styles.alertItemTitle}
      >
        {alert.title}
      </Text>
      <Text
        {...testProperties(`txtRecentAlert${index}SentTime`)}
        numberOfLines={1}
        style={styles.alertItemDate}
      >
        {alert.sentOn && formatTimestamp(alert.sentOn)}
      </Text>
    </View>
    <View style={styles.alertItemRightArrow}>
      <SVGImageAssets.Chevron {...testProperties(`imgRecentAlert${index}Chevron`)} />
    </View>
  </TouchableOpacity>
);
