import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { testProperties } from '../../../components/styles/testProperties';
import { Text } from '../../../components/text/Text';
import { severityText } from '../../shared/severityText';

interface Props {
  /** As the report has it; without a word nobody has rated the risk. */
  level?: string | null;
  color?: string;
  /** The ends of the automation ids. */
  id: string;
  /** Of the word, where it is another one. */
  textId?: string;
  isLarge?: boolean;
  /** Stands at the end of a large one. */
  children?: ReactNode;
}

const unrated = '#bdbdbd';

/** White can be read on the darkest red alone. */
export const isDarkLevel = (level?: string | null): boolean => /^(extreme|emergency)$/i.test(level ?? '');

/** How high a risk is: in a word, on its colour. */
export const RiskPill = ({ level, color = unrated, id, textId = id, isLarge, children }: Props) => (
  <View
    {...testProperties(`con${id}`, true)}
    style={[styles.pill, isLarge && styles.large, { backgroundColor: color }]}
  >
    <Text
      kind={isLarge ? 'heading' : 'badge'}
      id={`txt${textId}`}
      color={isDarkLevel(level) ? 'white' : 'blackBoldText'}
      isInCapitals
      style={styles.text}
    >
      {severityText(level ?? '') ?? (level || '---')}
    </Text>
    {!!children && <View style={styles.end}>{children}</View>}
  </View>
);

const styles = StyleSheet.create({
  /** Equally wide, they stand in a column. */
  pill: { minWidth: 67, minHeight: 20, justifyContent: 'center', paddingHorizontal: 6, borderRadius: 10 },
  large: { minHeight: 35, borderRadius: 10 },
  end: { position: 'absolute', end: 12 },
  text: { textAlign: 'center' },
});
