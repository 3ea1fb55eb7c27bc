/*
 * Turns options into boxes that change their ground under the finger, and passes the pressed
 * option to the caller. Nothing is remembered of the choice, so each press is reported. The result
 * is an array without a view around it, which leaves the placing to the parent.
 */
import { useState } from 'react';
import { Text, TouchableHighlight, View } from 'react-native';

import { Colors } from '../styles/Colors';
import { testProperties } from '../styles/testProperties';
import { buttonGroupStyle } from './buttonGroupStyle';

interface Option {
  /**
   * Has to be unique among the options, as React knows the boxes by it.
   */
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
  // Holds the array of the first drawing; other options need a group mounted anew.
  const [options] = useState(props.options);
  return options.map((option, index) => (
    <TouchableHighlight
      {...testProperties(`grp${automationId}${index}`, true)}
      key={option.key}
      role="button"
      underlayColor={Colors.modalHeaderBackground}
      style={buttonGroupStyle.buttonContainer}
      onPress={() => onSelected(option)}
    >
      <View style={buttonGroupStyle.textContainer}>
        <Text
          {...testProperties(`txt${automationId}${index}`)}
          style={buttonGroupStyle.textOption}
          numberOfLines={4}
          adjustsFontSizeToFit
          minimumFontScale={0.5}
        >
          {option.text}
        </Text>
      </View>
    </TouchableHighlight>
  ));
};
