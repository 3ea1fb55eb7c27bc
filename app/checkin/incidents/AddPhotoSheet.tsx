import { StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { BottomModal } from '../../components/sheets/BottomModal';
import { ModalContainer } from '../../components/sheets/ModalContainer';
import { automationText, testProperties } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import type { Pictures } from '../../platform/device/pictures.types';

interface Props {
  isVisible: boolean;
  onChoose: (source: keyof Pictures) => void;
  onClose: () => void;
}

/** Asks where new photos come from. */
export const AddPhotoSheet = ({ isVisible, onChoose, onClose }: Props) => (
  <BottomModal isVisible={isVisible} title={localeStrings.selectOption} backgroundPress={onClose}>
    <View {...testProperties('conSentrelPhotos', true)} style={styles.sheet}>
      <ModalContainer automationId="SentrelPhotos" title={localeStrings.selectOption}>
        <Button
          automationId="FromCamera"
          text={localeStrings.fromCamera}
          isInSheet
          handlePress={() => onChoose('takePhoto')}
        />
        <Button
          automationId="FromLibrary"
          text={localeStrings.fromLibrary}
          isInSheet
          handlePress={() => onChoose('choosePhotos')}
        />
        <Button
          automationId={automationText.cancel}
          look="quiet"
          text={localeStrings.cancel}
          isInSheet
          handlePress={onClose}
        />
      </ModalContainer>
    </View>
  </BottomModal>
);

const styles = StyleSheet.create({
  sheet: { width: '100%' },
});
