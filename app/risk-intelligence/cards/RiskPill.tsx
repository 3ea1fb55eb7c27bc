import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { severityText } from '../../dashboard/shared/severityText';

interface Props {
  /** As the report has it; without a word nobody has rated the risk. */
  level?: string | null;
  color?: string;
  /** The ends of the automation ids. */
  id: string;
  isLarge?: boolean;
  style?: StyleProp<ViewStyle>;
}

const unrated = '#bdbdbd';

/** White can be read on the darkest red alone. */
const isDark = (level?: string | null): boolean => /^(extreme|emergency)$/i.test(level ?? '');

/** How high a risk is: in a word, on its colour. */
export const RiskPill = ({ level, color = unrated, id, isLarge, style }: Props) => (
  <View
    {...testProperties(`con${id}`, true)}
    style={[styles.pill, isLarge && styles.large, { backgroundColor: color }, style]}
  >
    <Text
      kind={isLarge ? 'heading' : 'badge'}
      id={`txt${id}`}
      color={isDark(level) ? 'white' : 'blackBoldText'}
      style={styles.text}
    >
      {severityText(level ?? '') ?? (level || '---')}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  pill: { minHeight: 24, justifyContent: 'center', paddingHorizontal: 10, borderRadius: 12 },
  large: { minHeight: 35, borderRadius: 10 },
  text: { textAlign: 'center', textTransform: 'uppercase' },
});
