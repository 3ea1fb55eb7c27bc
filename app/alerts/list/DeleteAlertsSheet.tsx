import { Text } from 'react-native';

import { BottomModal } from '../../components/dialogs/BottomModal';
import { formatString } from '../../core/utils/formatString';
import { localeStrings } from '../../localization/localeStrings';
import { alertListStyle as styles } from '../styles/alertListStyle';

interface Props {
  isVisible: boolean;
  count: number;
  onConfirm: () => void;
  onClose: () => void;
}

/** Asks before alerts are deleted. */
export const DeleteAlertsSheet = ({ isVisible, count, onConfirm, onClose }: Props) => (
  <BottomModal
    isVisible={isVisible}
    automationId="deleteAlert"
    title={`${localeStrings.deleteAlertButtonText.toUpperCase()} ?`}
    body={
      <Text style={styles.confirmation}>{formatString(localeStrings.confirmDeleteAlertMessage, count)}</Text>
    }
    buttons={[
      { label: localeStrings.confirm, automationId: 'Submit', onPress: onConfirm },
      { label: localeStrings.cancel, automationId: 'Cancel', onPress: onClose },
    ]}
    backgroundPress={onClose}
  />
);
