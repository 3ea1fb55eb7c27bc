import {
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';

import { applicationInfo } from '../../platform/applicationInfo';
import { Colors } from '../styles/Colors';
import { Padding } from '../styles/sizes';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import type { AutomationProperties } from '../styles/testProperties';
import { face, FontSize } from '../text/FontFamily';
import { inputBase } from './inputBase';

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

interface FieldLabelProps {
  label?: string;
  isMandatory?: boolean;
}

export const FieldLabel = ({ label = '', isMandatory = false }: FieldLabelProps) => (
  <View style={genLabelStyle.labelView}>
    <Text style={genLabelStyle.labelText}>{isMandatory ? `${label} *` : label}</Text>
  </View>
);

/**
 * What every labelled control takes. A control keeps no value of its own: the form hands it in, stores what
 * the callbacks give back under the field's `uniqueId`, and hands in the result of its validation.
 */
export interface LabeledFieldProps<Value> {
  /** The caption above the value. */
  label?: string;
  /** The first argument of every callback. */
  uniqueId: string;
  defaultValue?: Value;
  readonly?: boolean;
  /** Shown in red under the field unless empty. */
  errorMessage?: string;
}

export const genLabelStyle = StyleSheet.create({
  labelView: { flexDirection: 'row', paddingTop: Padding.XSmall },
  labelText: {
    color: Colors.labelBlackRegular,
    ...face.bold,
    fontSize: FontSize.Small,
  },
});

const textInput = {
  flex: 1,
  minWidth: 0,
  paddingVertical: applicationInfo.os === 'ios' ? 8 : 0,
  color: Colors.blackBoldText,
  ...face.regular,
  fontSize: FontSize.Medium,
  ...inputBase,
} as const;

/** The date field. */
export const componentStyle = {
  inputContainer: (isReadonly: boolean): ViewStyle => ({
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 10,
    borderBottomWidth: 1,
    borderBottomColor: isReadonly ? Colors.white : Colors.grayEntryBase,
  }),
  ...StyleSheet.create({
    root: { justifyContent: 'center' },
    labelText: genLabelStyle.labelText,
    textInput,
    textInputError: { ...textInput, color: Colors.red },
    datePickerIcon: { marginHorizontal: 8 },
  }),
};
