import { type StyleProp, TextInput, TouchableOpacity, View, type ViewStyle } from 'react-native';

import { SVGImageAssets } from '../styles/SVGImageAssets';
import type { AutomationProperties } from '../styles/testProperties';
import { componentStyle } from './componentStyle';

interface Props {
  text: string;
  readonly: boolean;
  automation: AutomationProperties;
  iconSize?: number;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A value that can't be typed, and the button that opens its picker. */
export const PickedValue = ({ text, readonly, automation, iconSize, style, onPress }: Props) => (
  <View style={[componentStyle.inputContainer(readonly), style]}>
    <TextInput editable={false} value={text} style={componentStyle.textInput} />
    <TouchableOpacity
      {...automation}
      role="button"
      disabled={readonly}
      style={componentStyle.datePickerIcon}
      onPress={onPress}
    >
      {!readonly && <SVGImageAssets.Calendar width={iconSize} height={iconSize} />}
    </TouchableOpacity>
  </View>
);
