import { useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { Colors } from '../styles/Colors';
import { testProperties } from '../styles/testProperties';
import { face, FontSize } from '../text/FontFamily';

interface Option {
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
  automationId: string;
  onSelected: (option: Choice) => void;
}

/** Options of which one can be chosen, and none given up again. */
export const RadioButtonGroup = <Choice extends Option>(props: Props<Choice>) => {
  const { automationId, onSelected } = props;
  const [options] = useState(props.options);
  const [selectedOption, setSelectedOption] = useState('');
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

const buttonContainer = {
  flexDirection: 'row',
  alignItems: 'center',
  maxWidth: '98%',
  marginBottom: 15.5,
  borderWidth: 1,
  borderRadius: 4,
  borderColor: Colors.optionButtonShadow,
  backgroundColor: Colors.white,
  boxShadow: `2px 2px 3px ${Colors.optionButtonShadow}`,
} as const;

const circle = { width: 20, height: 20, borderRadius: 10, marginHorizontal: 16 } as const;

const radioButtonGroupStyle = StyleSheet.create({
  buttonContainer,
  selectedButtonContainer: { ...buttonContainer, borderColor: Colors.primary },
  circle: { ...circle, borderWidth: 1, borderColor: Colors.grayEntryBase },
  circleAfterChecked: {
    ...circle,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 0.5,
    borderColor: Colors.primary,
    backgroundColor: Colors.primary,
  },
  checkedCircle: { width: 7, height: 7, borderRadius: 3.5, backgroundColor: Colors.white },
  textOption: {
    flexShrink: 1,
    // Lets a word break that is longer than the row.
    minWidth: 0,
    marginVertical: 22.5,
    marginEnd: 60,
    color: Colors.primary,
    ...face.regular,
    fontSize: FontSize.Medium,
    fontWeight: 'bold',
    lineHeight: 24,
    letterSpacing: 1,
  },
});

const mark = { width: 24, height: 24, borderRadius: 12 };

/** The marks of the picker lists. The names are the wrong way round and widely used so. */
export const radioButtonStyles = StyleSheet.create({
  /** The chosen row. */
  radioDefault: { ...mark, borderWidth: 8, borderColor: Colors.primary },
  /** Every other row. */
  radioSelected: { ...mark, borderWidth: 1, borderColor: Colors.grayEntryBase },
});
