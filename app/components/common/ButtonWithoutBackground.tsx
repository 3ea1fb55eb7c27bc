/*
 * Words that can be pressed, with no ground or automation ids.
 */
import { type StyleProp, Text, type TextStyle, TouchableOpacity } from 'react-native';

import { headerStyle } from './headerStyle';

interface Props {
  onPress: () => void;
  label: string;
  /**
   * Replaces the default style altogether instead of adding to it.
   */
  style?: StyleProp<TextStyle>;
}

export const ButtonWithoutBackground = ({ onPress, label, style = headerStyle.rightText }: Props) => (
  <TouchableOpacity role="button" onPress={onPress}>
    <Text style={style}>{label}</Text>
  </TouchableOpacity>
);
