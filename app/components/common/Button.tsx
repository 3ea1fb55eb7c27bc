/*
 * A pressable with an optional icon before its words. The caller's styles stand after the shared
 * ones and win where both set the same thing.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, TouchableOpacity, type ViewStyle } from 'react-native';

import { testProperties } from '../styles/testProperties';
import { buttonStyles } from './buttonStyles';

interface Props {
  /**
   * One name makes two ids: `Save` gives `btnSave` for the button and `txtSave` for the words.
   */
  automationId?: string;
  text?: string;
  /**
   * Called without the press event, and may be left out; a press then does nothing.
   */
  handlePress?: () => void;
  /** Takes no presses. The look is the caller's: `buttonStyles.disableButtonStyle` in `buttonStyle`. */
  isDisabled?: boolean;
  svgIcon?: ReactNode;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export const Button = (props: Props) => {
  const { automationId = '', text, handlePress, isDisabled = false, svgIcon, buttonStyle, textStyle } = props;
  return (
    <TouchableOpacity
      {...testProperties(`btn${automationId}`, true)}
      role="button"
      style={[buttonStyles.button, buttonStyle]}
      disabled={isDisabled}
      onPress={() => handlePress?.()}
    >
      {svgIcon}
      <Text {...testProperties(`txt${automationId}`)} style={[buttonStyles.buttonText, textStyle]}>
        {text}
      </Text>
    </TouchableOpacity>
  );
};
