import { Text, View } from 'react-native';

import { Loading } from '../../components/common/Loading';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { RecentAlertRow } from './RecentAlertRow';
import { RecentAlertsStyles as styles } from './RecentAlertsStyles';
import { useAlertsLoad } from './useAlertsLoad';
import { useOpenAlert } from './useOpenAlert';

const EmptyList = () => (
  <View style={styles.emptyContainer}>
    <SVGImageAssets.EmptyAlertIcon {...testProperties('imgRecentAlertsEmpty')} />
    <Text {...testProperties('txtRecentAlertsEmpty')} style={styles.emptyContainerText}>
      {localeStrings.recentAlertNoAlertsText}
    </Text>
  </View>
);

export const RecentAlertList = () => {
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
