import { StyleSheet, View } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { localeStrings } from '../../localization/localeStrings';
import type { AlertDetailRecord } from '../types';
import { AlertCard } from './AlertCard';

interface Props {
  alert: AlertDetailRecord;
  /** In the panel of the map, which is a card itself. */
  isPlain?: boolean;
}

/** Who has sent the alert. */
export const SenderCard = ({ alert, isPlain }: Props) => (
  <AlertCard name="Sender" isPlain={isPlain} heading={localeStrings.senderCardTitle}>
    <View style={styles.sender}>
      {/* The first letter of the name beside it: nobody wants to hear it. */}
      <View
        aria-hidden
        {...testProperties('imgSenderInitials', true)}
        style={[styles.initials, { backgroundColor: alert.initiatorColor ?? Colors.primary }]}
      >
        <Text kind="monogram" id="txtSenderInitials">
          {alert.initiatorInitials?.charAt(0)}
        </Text>
      </View>
      <Text kind="strong" id="txtSenderName" style={styles.senderName}>
        {alert.initiator}
      </Text>
    </View>
  </AlertCard>
);

const styles = StyleSheet.create({
  sender: { flexDirection: 'row', alignItems: 'center', gap: Padding.Regular },
  initials: {
    width: 62,
    height: 62,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 31,
  },
  senderName: { flexShrink: 1 },
});
