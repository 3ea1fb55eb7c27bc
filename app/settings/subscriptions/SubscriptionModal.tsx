import { StyleSheet } from 'react-native';

import { BottomModal } from '../../components/sheets/BottomModal';
import { Text } from '../../components/text/Text';
import { localeStrings } from '../../localization/localeStrings';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  onToggle: (isOn: boolean) => void;
}

/** All warnings at once, or none. */
export const SubscriptionModal = ({ isVisible, onClose, onToggle }: Props) => {
  const choose = (isOn: boolean) => {
    onToggle(isOn);
    onClose();
  };
  return (
    <BottomModal
      isVisible={isVisible}
      automationId="Subscriptions"
      title={localeStrings.optionsTextCaps}
      body={
        <Text id="txtModalDescription" style={styles.question}>
          {localeStrings.makeSelectionText}
        </Text>
      }
      buttons={[
        {
          automationId: 'SelectAll',
          label: localeStrings.selectAllTextCaps,
          look: 'filled',
          onPress: () => choose(true),
        },
        {
          automationId: 'DeselectAll',
          label: localeStrings.deselectAllTextCaps,
          look: 'plain',
          onPress: () => choose(false),
        },
        { automationId: 'Cancel', label: localeStrings.cancel, onPress: onClose },
      ]}
      backgroundPress={onClose}
    />
  );
};

const styles = StyleSheet.create({ question: { textAlign: 'center' } });
