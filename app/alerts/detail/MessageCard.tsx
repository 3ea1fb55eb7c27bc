import { View } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { ReplyButton } from '../reply/ReplyButton';
import { RequireReplyText } from '../reply/RequireReplyText';
import { alertDetailStyle as styles } from '../styles/alertDetailStyle';
import type { AlertDetailRecord } from '../types';
import { AlertMessage } from './AlertMessage';

interface Props {
  alert: AlertDetailRecord;
  isReplySubmitted: boolean;
  onReply: () => void;
  /** In the panel of the map, which is a card itself. */
  isPlain?: boolean;
}

/** The message and, while the alert takes answers or has one, the way to reply. */
export const MessageCard = ({ alert, isReplySubmitted, onReply, isPlain = false }: Props) => {
  const canReply = Boolean(alert.options?.length) && (Boolean(alert.responded) || !alert.closed);
  return (
    <View {...testProperties('conAlertDetailsCard', true)} style={!isPlain && styles.card}>
      <View {...testProperties('conAlertDetailsContent', true)}>
        <AlertMessage message={alert.message} />
        {canReply && (
          <>
            <ReplyButton isSubmitted={isReplySubmitted} onPress={onReply} />
            <RequireReplyText isSubmitted={isReplySubmitted} />
          </>
        )}
      </View>
    </View>
  );
};
