import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { loadNewAlerts } from '../../alerts/shared/loadNewAlerts';
import { useInbox } from '../../alerts/shared/useInbox';
import type { AlertListItem } from '../../alerts/types';
import { Touchable } from '../../components/buttons/Touchable';
import { WhenKnown } from '../../components/screen/WhenKnown';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { useClock } from '../../core/utils/clock';
import { formatTimestamp } from '../../core/utils/dateTimeUtils';
import { localeStrings } from '../../localization/localeStrings';
import { deviceLocale } from '../../platform/device/deviceLocale';
import { LinearGradient } from '../../platform/views/LinearGradient';
import { useOpenAlert } from './useOpenAlert';

interface Props {
  alert: AlertListItem;
}

const NewAlertCard = memo(function NewAlertCard({ alert }: Props) {
  useClock();
  const openAlert = useOpenAlert();
  return (
    <LinearGradient colors={newAlertColors} style={styles.card}>
      <Touchable
        {...testProperties('conDashboardNewAlertCard', true)}
        role="button"
        style={styles.press}
        onPress={() => openAlert(alert)}
      >
        <View style={styles.line}>
          <SVGImageAssets.NewAlertIcon {...testProperties('imgNewAlertCardIcon')} style={styles.icon} />
          <Text kind="strong" id="txtNewAlertCardHeading" color="white" style={styles.heading}>
            {localeStrings.newAlert}
          </Text>
          <Text
            kind="caption"
            id="txtNewAlertCardSentTime"
            color="white"
            numberOfLines={2}
            style={styles.time}
          >
            {alert.sentOn && formatTimestamp(alert.sentOn)}
          </Text>
        </View>
        <Text id="txtNewAlertCardTitle" color="white" numberOfLines={1}>
          {alert.title}
        </Text>
      </Touchable>
    </LinearGradient>
  );
});

const corner = { x: 0, y: 0 };
const oppositeCorner = { x: 1, y: 1 };

const NoAlertCard = () => {
  const mirrored = deviceLocale.isRTL && styles.mirrored;
  return (
    <LinearGradient colors={noAlertColors} start={corner} end={oppositeCorner} style={styles.card}>
      <View {...testProperties('conDashboardNoAlertsCard', true)} style={[styles.press, styles.noAlerts]}>
        <SVGImageAssets.AlertCardNoAlertLeft style={[styles.left, mirrored]} />
        <SVGImageAssets.AlertCardNoAlertCenter style={[styles.center, mirrored]} />
        <SVGImageAssets.AlertCardNoAlertRight style={[styles.right, mirrored]} />
        <Text kind="heading" id="txtNoAlertsCardHeading" color="white">
          {localeStrings.noAlertCardHeader}
        </Text>
        <Text
          kind="detail"
          id="txtNoAlertsCardText"
          color="white"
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
};

/** The newest unread alert, or the good news that there is none. */
export const MostRecentAlertCard = () => {
  const dispatch = useAppDispatch();
  const unread = useInbox(useAppSelector((state) => state.alertListReducer.unreadAlerts));
  return (
    <View style={styles.frame}>
      <WhenKnown isInCard of={unread} none={<NoAlertCard />} onRetry={() => dispatch(loadNewAlerts())}>
        {([newest]) => newest && <NewAlertCard alert={newest} />}
      </WhenKnown>
    </View>
  );
};

// White can be read on every one of them.
const newAlertColors = ['#0A5C89', '#127DB0'] as const;
const noAlertColors = ['#1A5269', '#2E8257'] as const;

const card = { width: '100%', minHeight: 85, borderRadius: 10 } as const;

const styles = StyleSheet.create({
  /** Shows while there is nothing to tell yet. */
  frame: { ...card, justifyContent: 'center', backgroundColor: Colors.white },
  card: { ...card, overflow: 'hidden' },
  press: { flex: 1, alignItems: 'flex-start', justifyContent: 'center', paddingHorizontal: 16 },
  line: { width: '100%', flexDirection: 'row', alignItems: 'center', marginBottom: 6 },
  icon: { width: 24, height: 24, marginEnd: 8 },
  heading: { flexShrink: 0, marginEnd: 12 },
  time: { flexShrink: 1, marginStart: 'auto' },
  noAlerts: { alignItems: 'center', gap: 4, paddingHorizontal: 40 },
  noAlertsText: { textAlign: 'center' },
  left: { position: 'absolute', top: 0, start: 0 },
  center: { position: 'absolute', top: 6, end: 12 },
  right: { position: 'absolute', bottom: 0, end: 0 },
  mirrored: { transform: [{ scaleX: -1 }] },
});
