import { StyleSheet, View } from 'react-native';

import { BackButton } from '../components/buttons/BackButton';
import { LoadFailed } from '../components/screen/LoadFailed';
import { Colors } from '../components/styles/Colors';

interface Props {
  onRetry: () => void;
  /** Leads to what lies below, where there is something. */
  onBack?: () => void;
}

/** Takes the place of a screen, or of the menu, that can't be drawn; everything else stays as it is. */
export const FailedScreen = ({ onRetry, onBack }: Props) => (
  <View style={styles.screen}>
    {onBack && <BackButton automationId="FailedScreen" style={styles.back} onPress={onBack} />}
    <LoadFailed onRetry={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.dashboardBackground },
  back: { alignSelf: 'flex-start' },
});
