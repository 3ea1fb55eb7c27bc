import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Touchable } from '../buttons/Touchable';
import { Colors } from '../styles/Colors';
import { Height } from '../styles/sizes';
import { testProperties } from '../styles/testProperties';

interface Props {
  /** The automation ids of the row and of its mark. */
  id: string;
  markId?: string;
  isChosen: boolean;
  onPress: () => void;
  /** What the row offers. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A row of a list in which one can be chosen. A press only marks it. */
export const ChoiceRow = ({ id, markId = '', isChosen, onPress, children, style }: Props) => (
  <Touchable
    {...testProperties(id, true)}
    role="radio"
    aria-checked={isChosen}
    style={[styles.row, style]}
    onPress={onPress}
  >
    <View {...testProperties(markId)} style={[styles.mark, isChosen && styles.chosenMark]} />
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: Height.Regular,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  mark: { width: 24, height: 24, borderWidth: 1, borderRadius: 12, borderColor: Colors.grayEntryBase },
  chosenMark: { borderWidth: 8, borderColor: Colors.primary },
});
