import { memo } from 'react';
import { Text, View } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { featureManager } from '../../core/store/featureManager';
import { formatTimeWithYear } from '../../core/utils/shownTimes';
import { getInitiatorColor } from '../shared/getInitiatorColor';
import { alertListStyle as styles } from '../styles/alertListStyle';
import type { AlertListItem } from '../types';

interface Props {
  data: AlertListItem;
  /** Unread alerts are bold. */
  readStatusOn?: boolean;
  isEditOn?: boolean;
}

const Initials = ({ initiatorInitials = '', initiatorColor }: AlertListItem) => (
  <View
    {...testProperties('imgAlertSenderInitials', true)}
    style={[styles.initials, { backgroundColor: initiatorColor || getInitiatorColor(initiatorInitials) }]}
  >
    <Text {...testProperties('txtAlertSenderInitials')} style={styles.initialsText}>
      {initiatorInitials.charAt(0).toUpperCase()}
    </Text>
  </View>
);

/** An alert in the inbox. */
export const AlertItem = memo(function AlertItem({ data, readStatusOn = false, isEditOn = false }: Props) {
  const weight = readStatusOn && !data.read && styles.unread;
  return (
    <View style={styles.row}>
      {featureManager.IsHVApp && !isEditOn && <Initials {...data} />}
      <View style={styles.texts}>
        <Text {...testProperties('txtAlertSenderName')} numberOfLines={1} style={[styles.sender, weight]}>
          {data.initiator}
        </Text>
        <Text {...testProperties('txtAlertDescription')} numberOfLines={2} style={[styles.message, weight]}>
          {data.message?.trim()}
        </Text>
      </View>
      <View style={styles.end}>
        {data.hasVaultelAttachments && (
          <SVGImageAssets.Attachment {...testProperties('imgAttachment')} style={styles.attachment} />
        )}
        <Text {...testProperties('txtAlertSendTime')} style={styles.time}>
          {data.sentOn !== undefined && formatTimeWithYear(data.sentOn)}
        </Text>
      </View>
    </View>
  );
});
