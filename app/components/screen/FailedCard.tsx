import { StyleSheet, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { Button } from '../buttons/Button';
import { Colors } from '../styles/Colors';
import { LoadFailed } from './LoadFailed';

interface Props {
  onRetry: () => void;
  onClose?: () => void;
}

/** Takes the place of a card or dialog that can't be drawn. */
export const FailedCard = ({ onRetry, onClose }: Props) => (
  <View style={styles.card}>
    <LoadFailed isInCard onRetry={onRetry} />
    {onClose && (
      <Button
        automationId="FailedCardClose"
        look="plain"
        text={localeStrings.inCapitals(localeStrings.closeText)}
        buttonStyle={styles.close}
        handlePress={onClose}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  card: { borderRadius: 10, backgroundColor: Colors.white },
  close: { margin: 16, marginTop: 0 },
});
