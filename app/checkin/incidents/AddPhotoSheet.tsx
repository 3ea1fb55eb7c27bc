import { StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { BottomModal } from '../../components/sheets/BottomModal';
import { Colors } from '../../components/styles/Colors';
import { automationText, testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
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
      <Text kind="heading" style={styles.title}>
        {localeStrings.selectOption}
      </Text>
      <Button
        automationId="FromCamera"
        look="plain"
        text={localeStrings.fromCamera}
        handlePress={() => onChoose('takePhoto')}
      />
      <Button
        automationId="FromLibrary"
        look="plain"
        text={localeStrings.fromLibrary}
        handlePress={() => onChoose('choosePhotos')}
      />
      <Button
        automationId={automationText.cancel}
        look="quiet"
        text={localeStrings.cancel}
        handlePress={onClose}
      />
    </View>
  </BottomModal>
);

const styles = StyleSheet.create({
  sheet: { width: '100%', padding: 16, borderRadius: 15, backgroundColor: Colors.offWhite },
  title: { textAlign: 'center' },
});
