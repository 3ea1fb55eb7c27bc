import { Text, TouchableOpacity, View } from 'react-native';

import type { AlertListItem } from '../../alerts/types';
import { Loading } from '../../components/screen/Loading';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { useAppSelector } from '../../core/store/useAppSelector';
import { formatTimestamp } from '../../core/utils/shownTimes';
import { localeStrings } from '../../localization/localeStrings';
import { deviceLocale } from '../../platform/deviceLocale';
import { LinearGradient } from '../../platform/LinearGradient';
import { mostRecentAlertStyles as styles } from './mostRecentAlertStyles';
import { useAlertsLoad, useOpenAlert } from './useOpenAlert';

interface Props {
  alert: AlertListItem;
}

const NewAlertCard = ({ alert }: Props) => {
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

const corner = { x: 0, y: 0 };
const oppositeCorner = { x: 1, y: 1 };
const mirrored = deviceLocale.isRTL && styles.mirrored;

const NoAlertCard = () => (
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

/** The newest unread alert, or the good news that there is none. */
export const MostRecentAlertCard = () => {
  const load = useAlertsLoad();
  const newest = useAppSelector((state) => state.alertListReducer.unreadAlerts[0]);
  if (load === 'done') return newest ? <NewAlertCard alert={newest} /> : <NoAlertCard />;
  return (
    <View style={styles.neutral}>
      {load === 'running' ? (
        <Loading />
      ) : (
        <Text style={styles.failure}>{localeStrings.genericErrorMessage}</Text>
      )}
    </View>
  );
};
