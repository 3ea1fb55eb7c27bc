import { StyleSheet, View } from 'react-native';

import { useInbox } from '../../alerts/shared/useInbox';
import { type AlertListItem, keyOf } from '../../alerts/types';
import { Touchable } from '../../components/buttons/Touchable';
import { ListCard, ListCardFooter } from '../../components/cards/ListCard';
import { Loading } from '../../components/screen/Loading';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppSelector } from '../../core/store/useAppSelector';
import { formatTimestamp } from '../../core/utils/dateTimeUtils';
import { localeStrings } from '../../localization/localeStrings';
import { useOpenAlert } from './useOpenAlert';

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
  const recentAlerts = useAppSelector((state) => state.alertListReducer.recentAlerts);
  const { value, load } = useInbox(recentAlerts);
  const openAlert = useOpenAlert();
  if (recentAlerts.length > 0)
    return recentAlerts.map((alert, index) => (
      <RecentAlertRow key={keyOf(alert)} alert={alert} index={index} onPress={openAlert} />
    ));
  if (load === 'failed')
    return (
      <View aria-hidden style={styles.empty}>
        <SVGImageAssets.LoadFailed />
      </View>
    );
  return value ? <EmptyList /> : <Loading />;
};

/** The newest alerts, read or not, and the way to all of them. */
export const RecentAlertsCard = () => (
  <ListCard
    id="conDashboardRecentAlertsCard"
    title={localeStrings.recentAlertHeaderTitle}
    icon={SVGImageAssets.HalvernCardIcon}
    ids={ids}
    footer={
      <ListCardFooter
        id="btnRecentAlertsViewAll"
        text={localeStrings.recentAlertViewAll}
        onPress={() => navigation.navigate(screenNames.AlertList)}
      />
    }
  >
    <RecentAlertList />
  </ListCard>
);

const ids = [
  'conRecentAlertsCardHeading',
  'imgRecentAlertsIcon',
  'txtRecentAlertsHeading',
  'conRecentAlertsList',
] as const;

const styles = StyleSheet.create({
  row: { height: 60, flexDirection: 'row', alignItems: 'center', paddingStart: 16 },
  /** In a mirrored layout a foreign title stands where the others begin. */
  texts: { flex: 1, alignItems: 'flex-start' },
  title: { lineHeight: 22 },
  date: { lineHeight: 20 },
  arrow: { width: 48, alignItems: 'center' },
  empty: { alignItems: 'center', gap: 12, padding: 16 },
  emptyText: { textAlign: 'center' },
});
