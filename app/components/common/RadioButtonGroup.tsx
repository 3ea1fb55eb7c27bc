/*
 * Draws a list of radio buttons and remembers the key of the chosen one. A press on a row tells
 * the caller the whole option and then marks the row. The choice lives here alone: the caller
 * hears of it but can't set or reset it through props.
 */
import { useState } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';

import { testProperties } from '../styles/testProperties';
import { radioButtonGroupStyle } from './radioButtonGroupStyle';

interface Option {
  /**
   * Has to be unique within the group, as it is both the React key and what marks a row as chosen;
   * two rows with one key would be ticked together.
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

const RadioRow = ({ id, text, isSelected, onPress }: RowProps) => (
  <TouchableOpacity
    {...testProperties(`grp${id}`, true)}
    role="radio"
    aria-checked={isSelected}
    onPress={onPress}
  >
    <View
      style={
        isSelected ? radioButtonGroupStyle.selectedButtonContainer : radioButtonGroupStyle.buttonContainer
      }
    >
      <View
        {...testProperties(`opt${id}`, true)}
        style={isSelected ? radioButtonGroupStyle.circleAfterChecked : radioButtonGroupStyle.circle}
      >
        {isSelected && (
          <View {...testProperties('optSelectedResponse')} style={radioButtonGroupStyle.checkedCircle} />
        )}
      </View>
      <Text {...testProperties(`txt${id}`)} style={radioButtonGroupStyle.textOption}>
        {text}
      </Text>
    </View>
  </TouchableOpacity>
);

interface Props<Choice extends Option> {
  /** Taken once; later changes are not followed. */
  options: readonly Choice[];
  /**
   * Gets the index of the row added: "Size" gives `grpSize0`, `optSize0` and `txtSize0` for the
   * first row.
   */
  automationId: string;
  onSelected: (option: Choice) => void;
}

/** Options of which one can be chosen, and none given up again. */
export const RadioButtonGroup = <Choice extends Option>(props: Props<Choice>) => {
  const { automationId, onSelected } = props;
  const [options] = useState(props.options);
  const [selectedOption, setSelectedOption] = useState('');
  // Pressing the chosen row again calls `onSelected` again, though the mark doesn't change. If the
  // callback throws, the mark stays where it was.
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
