/*
 * Shows options as rows with a round mark, of which one at a time is marked. The group holds the
 * key of the chosen option in its own state, and each row gets its look from a comparison with
 * that key, so a press marks the new row and unmarks the former in one go. The caller hears of the
 * choice through `onSelected` but has no prop to set it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../styles/Colors';
import { testProperties } from '../styles/testProperties';
import { letterSpacing } from '../text/FontFamily';
import { Text } from '../text/Text';
import { Touchable } from './Touchable';

interface Option {
  /**
   * Has to be unique: two options with the same key would be marked together.
   */
  key: string;
  text: string;
}

interface RowProps {
  /** The end of the row's automation ids. */
  id: string;
  text: string;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * Draws its state and holds none. The whole row takes the press and carries the checked state; the
 * circle only shows it. The dot's id has no row number, which is enough because it is drawn in the
 * selected row alone.
 */
const RadioRow = ({ id, text, isSelected, onPress }: RowProps) => (
  <Touchable
    {...testProperties(`grp${id}`, true)}
    role="radio"
    aria-checked={isSelected}
    style={[styles.row, isSelected && styles.selectedRow]}
    onPress={onPress}
  >
    <View {...testProperties(`opt${id}`, true)} style={[styles.circle, isSelected && styles.checkedCircle]}>
      {isSelected && <View {...testProperties('optSelectedResponse')} style={styles.dot} />}
    </View>
    <Text kind="strong" id={`txt${id}`} color="primary" style={styles.text}>
      {text}
    </Text>
  </Touchable>
);

interface Props<Choice extends Option> {
  /** Taken once; later changes are not followed. */
  options: readonly Choice[];
  automationId: string;
  onSelected: (option: Choice) => void;
}

/** Options of which one can be chosen, and none given up again. */
export const RadioButtonGroup = <Choice extends Option>(props: Props<Choice>) => {
  const { automationId, onSelected } = props;
  const [options] = useState(props.options);
  // Lives as long as the group is mounted; a group that is mounted anew has forgotten the choice.
  const [selectedOption, setSelectedOption] = useState('');
  // Reports each press, also one on the row that is already chosen, so `onSelected` has to bear
  // repeats. It runs before the mark moves: if it throws, the mark stays where it was.
  const select = (option: Choice) => {
    onSelected(option);
    setSelectedOption(option.key);
  };
  return (
    <View role="radiogroup">
      {options.map((option, index) => (
        <RadioRow
          key={option.key}
          id={`${automationId}${index}`}
          text={option.text}
          isSelected={option.key === selectedOption}
          onPress={() => select(option)}
        />
      ))}
    </View>
  );
};

/**
 * Circle and dot are round because their radius is half their width: 10 of 20, and 3.5 of 7.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '98%',
    marginBottom: 15.5,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.optionButtonShadow,
    backgroundColor: Colors.white,
    boxShadow: `2px 2px 3px ${Colors.optionButtonShadow}`,
  },
  selectedRow: { borderColor: Colors.primary },
  circle: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 16,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: Colors.grayEntryBase,
  },
  checkedCircle: { borderColor: Colors.primary, backgroundColor: Colors.primary },
  dot: { width: 7, height: 7, borderRadius: 3.5, backgroundColor: Colors.white },
  /** A word that is longer than the row breaks. */
  text: { flexShrink: 1, minWidth: 0, marginVertical: 22.5, marginEnd: 60, letterSpacing: letterSpacing(1) },
});
