import { StyleSheet, View } from 'react-native';

import { BackButton } from '../components/buttons/BackButton';
import { LoadFailed } from '../components/screen/LoadFailed';
import { Colors } from '../components/styles/Colors';
import { navigation } from '../core/navigation/navigation';

interface Props {
  onRetry: () => void;
  /** A screen lies below this one. */
  canGoBack: boolean;
}

/** Takes the place of a screen that can't be drawn; menu and tab bar stay as they are. */
export const FailedScreen = ({ onRetry, canGoBack }: Props) => (
  <View style={styles.screen}>
    {canGoBack && <BackButton automationId="FailedScreen" style={styles.back} onPress={navigation.goBack} />}
    <LoadFailed onRetry={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.dashboardBackground },
  back: { alignSelf: 'flex-start' },
});
