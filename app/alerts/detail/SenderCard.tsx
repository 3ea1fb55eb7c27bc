import { Text, View } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import type { LoadedAlertDetail } from '../shared/alertDetailReducer';
import { alertDetailStyle as styles } from '../styles/alertDetailStyle';

interface Props {
  alertDetail?: LoadedAlertDetail | null;
}

export const SenderCard = ({ alertDetail }: Props) => {
  const { initiator, initiatorInitials, initiatorColor } = alertDetail?.data ?? {};
  return (
    <View {...testProperties('conSenderCard', true)} style={styles.card}>
      <Text {...testProperties('txtSenderCardHeading')} style={styles.cardHeading}>
        {localeStrings.senderCardTitle}
      </Text>
      <View style={styles.sender}>
        <View
          {...testProperties('imgSenderInitials', true)}
          style={[styles.senderInitials, { backgroundColor: initiatorColor }]}
        >
          <Text {...testProperties('txtSenderInitials')} style={styles.senderInitialsText}>
            {initiatorInitials?.charAt(0)}
          </Text>
        </View>
        <Text {...testProperties('txtSenderName')} style={styles.senderName}>
          {initiator}
        </Text>
      </View>
    </View>
  );
};
