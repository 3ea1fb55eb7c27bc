import { StyleSheet, Text, View } from 'react-native';

import { BackButton } from '../../components/common/BackButton';
import { commonLayoutStyle } from '../../components/styles/commonLayoutStyle';

interface Props {
  title: string;
  automationId: string;
  onBack: () => void;
}

/** The head of a page that the settings open. */
export const PageHeader = ({ title, automationId, onBack }: Props) => (
  <View style={[commonLayoutStyle.headerContainer, commonLayoutStyle.flexRowCenterStyle]}>
    <BackButton automationId={automationId} onPress={onBack} />
    <Text numberOfLines={1} style={[commonLayoutStyle.headerStyle, styles.title]}>
      {title}
    </Text>
    <View style={styles.balance} />
  </View>
);

const styles = StyleSheet.create({
  title: { flex: 1 },
  /** As wide as the back button, so that the title stands in the middle. */
  balance: { width: 56 },
});
