import { StyleSheet, View } from 'react-native';

import { BackButton } from '../buttons/BackButton';
import { Height } from '../styles/sizes';
import { Text } from '../text/Text';

interface Props {
  title: string;
  /** The middle of the back button's automation ids. */
  automationId: string;
  titleId?: string;
  onBack: () => void;
}

/** Back arrow and title above a plain page. */
export const PageHeader = ({ title, automationId, titleId, onBack }: Props) => (
  <View style={styles.row}>
    <BackButton automationId={automationId} onPress={onBack} />
    <Text kind="heading" id={titleId} numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    <View style={styles.balance} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: Height.HeaderContainer },
  title: { flex: 1, textAlign: 'center' },
  /** As wide as the back button, so that the title stands in the middle. */
  balance: { width: 56 },
});
