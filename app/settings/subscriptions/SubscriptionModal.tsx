import { StyleSheet } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { CustomModal } from '../../components/dialogs/CustomModal';
import { ModalContainer } from '../../components/sheets/ModalContainer';
import { Text } from '../../components/text/Text';
import { localeStrings } from '../../localization/localeStrings';

interface Props {
  onClose: () => void;
  onToggle: (isOn: boolean) => void;
}

/** All warnings at once, or none. */
export const SubscriptionModal = ({ onClose, onToggle }: Props) => {
  const choose = (isOn: boolean) => {
    onToggle(isOn);
    onClose();
  };
  return (
    <CustomModal automationId="Subscriptions" onClose={onClose}>
      <ModalContainer automationId="Subscriptions" title={localeStrings.optionsTextCaps}>
        <Text id="txtModalDescription" style={styles.question}>
          {localeStrings.makeSelectionText}
        </Text>
        <Button
          automationId="SelectAll"
          text={localeStrings.selectAllTextCaps}
          handlePress={() => choose(true)}
        />
        <Button
          automationId="DeselectAll"
          text={localeStrings.deselectAllTextCaps}
          look="plain"
          handlePress={() => choose(false)}
        />
        <Button automationId="Cancel" text={localeStrings.cancel} look="quiet" handlePress={onClose} />
      </ModalContainer>
    </CustomModal>
  );
};

const styles = StyleSheet.create({ question: { paddingTop: 12, textAlign: 'center' } });
