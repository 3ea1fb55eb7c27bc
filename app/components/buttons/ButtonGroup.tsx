/*
 * Draws one pressable box for each option and hands the whole chosen option, not just its key,
 * back to the caller. It keeps no record of a choice: a second press reports again, and what
 * follows is up to `onSelected`. The boxes come back as a bare array without a view around them,
 * so the parent's layout places them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../styles/Colors';
import { testProperties } from '../styles/testProperties';
import { Text } from '../text/Text';
import { Touchable } from './Touchable';

/**
 * `key` has to be unique within one list, as React tells the boxes apart by it; the automation ids
 * go by position instead, from 0.
 */
interface Option {
  key: string;
  text: string;
}

interface Props<Choice extends Option> {
  /** Taken once; later changes are not followed. */
  options: readonly Choice[];
  automationId: string;
  onSelected: (option: Choice) => void;
}

/** The answers of an alert, one button each. */
export const ButtonGroup = <Choice extends Option>(props: Props<Choice>) => {
  const { automationId, onSelected } = props;
  // State without a setter keeps the first array for as long as the group is mounted. A caller
  // with new options has to mount it anew, for instance under another `key`.
  const [options] = useState(props.options);
  return options.map((option, index) => (
    <Touchable
      {...testProperties(`grp${automationId}${index}`, true)}
      key={option.key}
      role="button"
      style={buttonGroupStyle.buttonContainer}
      onPress={() => onSelected(option)}
    >
      <View style={buttonGroupStyle.textContainer}>
        <Text
          kind="answer"
          id={`txt${automationId}${index}`}
          style={buttonGroupStyle.textOption}
          numberOfLines={4}
          adjustsFontSizeToFit
          minimumFontScale={0.5}
        >
          {option.text}
        </Text>
      </View>
    </Touchable>
  ));
};

const buttonGroupStyle = StyleSheet.create({
  buttonContainer: {
    width: '100%',
    minHeight: 50,
    marginVertical: 7,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: Colors.optionButtonShadow,
    backgroundColor: Colors.primary,
    boxShadow: `0px 2px 4px ${Colors.shadowColor}`,
  },
  textContainer: { flexGrow: 1, width: '100%', justifyContent: 'center' },
  // No padding: the line after the last one would look out in it.
  textOption: { marginVertical: 10, marginHorizontal: 5 },
});
