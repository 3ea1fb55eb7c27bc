import { StyleSheet, View } from 'react-native';

import type { AlertListItem } from '../../alerts/types';
import { Touchable } from '../../components/buttons/Touchable';
import { Loading } from '../../components/screen/Loading';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppSelector } from '../../core/store/useAppSelector';
import { formatTimestamp } from '../../core/utils/shownTimes';
import { localeStrings } from '../../localization/localeStrings';
import { useInboxLoad, useOpenAlert } from './useOpenAlert';

interface Props {
  alert: AlertListItem;
  index: number;
  onPress: (alert: AlertListItem) => void;
}

const RecentAlertRow = ({ alert, index, onPress }: Props) => (
  <Touchable
    {...testProperties(`conRecentAlert${index}`, true)}
    role="button"
    style={styles.row}
    onPress={() => onPress(alert)}
  >
    <View style={styles.texts}>
      <Text kind="label" id={`txtRecentAlert${index}Title`} numberOfLines={1} style={styles.title}>
        {alert.title}
      </Text>
      <Text kind="detail" id={`txtRecentAlert${index}SentTime`} numberOfLines={1} style={styles.date}>
        {alert.sentOn && formatTimestamp(alert.sentOn)}
      </Text>
    </View>
    <View style={styles.arrow}>
      <SVGImageAssets.Chevron {...testProperties(`imgRecentAlert${index}Chevron`)} />
    </View>
  </Touchable>
);

const EmptyList = () => (
  <View style={styles.empty}>
    <SVGImageAssets.EmptyAlertIcon {...testProperties('imgRecentAlertsEmpty')} />
    <Text kind="badge" id="txtRecentAlertsEmpty" style={styles.emptyText}>
      {localeStrings.recentAlertNoAlertsText}
    </Text>
  </View>
);

/** When the alerts could not be loaded, the card above this one says so. */
const RecentAlertList = () => {
  const load = useInboxLoad();
  const recentAlerts = useAppSelector((state) => state.alertListReducer.recentAlerts);
  const openAlert = useOpenAlert();
  if (recentAlerts.length > 0)
    return recentAlerts.map((alert, index) => (
      <RecentAlertRow key={alert.id} alert={alert} index={index} onPress={openAlert} />
    ));
  if (load === 'done') return <EmptyList />;
  if (load === 'running') return <Loading />;
  return (
    <View aria-hidden style={styles.empty}>
      <SVGImageAssets.LoadFailed />
    </View>
  );
};

/** The newest alerts, read or not, and the way to all of them. */
export const RecentAlertsCard = () => (
  <View {...testProperties('conDashboardRecentAlertsCard', true)} style={styles.card}>
    <View {...testProperties('conRecentAlertsCardHeading', true)} style={styles.header}>
      <SVGImageAssets.HalvernCardIcon {...testProperties('imgRecentAlertsIcon')} style={styles.icon} />
      <Text kind="band" id="txtRecentAlertsHeading">
        {localeStrings.recentAlertHeaderTitle}
      </Text>
    </View>
    <View {...testProperties('conRecentAlertsList', true)} style={styles.list}>
      <RecentAlertList />
    </View>
    <Touchable
      {...testProperties('btnRecentAlertsViewAll', true)}
      role="button"
      style={styles.footer}
      onPress={() => navigation.navigate(screenNames.AlertList)}
    >
      <Text kind="button" id="txtRecentAlertsViewAll">
        {localeStrings.recentAlertViewAll}
      </Text>
    </Touchable>
  </View>
);

const rowHeight = 60;
const bar = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  card: {
    margin: 16,
    marginBottom: 0,
    overflow: 'hidden',
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 5px 8px rgba(0,0,0,0.4)',
  },
  header: { ...bar, flexDirection: 'row', height: 40, backgroundColor: Colors.modalHeaderBackground },
  icon: { width: 20, height: 20, marginEnd: 8 },
  footer: { ...bar, height: 48, backgroundColor: Colors.primary },
  /** As high as five alerts, however many there are. */
  list: { height: 5 * rowHeight },
  row: { height: rowHeight, flexDirection: 'row', alignItems: 'center', paddingStart: 16 },
  /** In a mirrored layout a foreign title stands where the others begin. */
  texts: { flex: 1, alignItems: 'flex-start' },
  title: { lineHeight: 22 },
  date: { lineHeight: 20 },
  arrow: { width: 48, alignItems: 'center' },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'space-evenly' },
  emptyText: { textAlign: 'center' },
});
