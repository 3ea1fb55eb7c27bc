import { Text, TouchableOpacity, View } from 'react-native';

import type { AlertListItem } from '../../alerts/types';
import { Loading } from '../../components/screen/Loading';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppSelector } from '../../core/store/useAppSelector';
import { formatTimestamp } from '../../core/utils/shownTimes';
import { localeStrings } from '../../localization/localeStrings';
import { RecentAlertsStyles as styles } from './RecentAlertsStyles';
import { useAlertsLoad, useOpenAlert } from './useOpenAlert';

interface Props {
  alert: AlertListItem;
  index: number;
  onPress: (alert: AlertListItem) => void;
}

const RecentAlertRow = ({ alert, index, onPress }: Props) => (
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

const EmptyList = () => (
  <View style={styles.emptyContainer}>
    <SVGImageAssets.EmptyAlertIcon {...testProperties('imgRecentAlertsEmpty')} />
    <Text {...testProperties('txtRecentAlertsEmpty')} style={styles.emptyContainerText}>
      {localeStrings.recentAlertNoAlertsText}
    </Text>
  </View>
);

const RecentAlertList = () => {
  const load = useAlertsLoad();
  const recentAlerts = useAppSelector((state) => state.alertListReducer.recentAlerts);
  const openAlert = useOpenAlert();
  if (load !== 'done')
    return <View style={styles.loadingAlertContainer}>{load === 'running' && <Loading />}</View>;
  if (!recentAlerts.length) return <EmptyList />;
  return (
    <View style={styles.alertListSection}>
      {recentAlerts.map((alert, index) => (
        <RecentAlertRow key={alert.id} alert={alert} index={index} onPress={openAlert} />
      ))}
    </View>
  );
};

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
