import { type StyleProp, Text, type TextStyle, TouchableOpacity, type ViewStyle } from 'react-native';

import { testProperties } from '../styles/testProperties';
import { dialogStyle } from './dialogStyle';
import type { DialogButton } from './UIModalConfig';

interface Props {
  button: DialogButton;
  position: number;
  style: StyleProp<ViewStyle>;
  labelStyle: StyleProp<TextStyle>;
}

export const DialogAction = ({ button, position, style, labelStyle }: Props) => {
  const id = button.autoText ?? String(position);
  return (
    <TouchableOpacity
      {...testProperties(`btn${id}`, true)}
      role="button"
      style={[dialogStyle.button, style, button.disabled && dialogStyle.disabledButton]}
      disabled={button.disabled}
      onPress={() => button.onPressButton?.()}
    >
      <Text {...testProperties(`txt${id}`)} style={labelStyle}>
        {button.text}
      </Text>
    </TouchableOpacity>
  );
};
