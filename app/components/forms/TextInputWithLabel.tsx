import { StyleSheet, Text, TextInput, type TextInputProps, View, type ViewStyle } from 'react-native';

import { Colors } from '../styles/Colors';
import { Margin } from '../styles/sizes';
import { testProperties } from '../styles/testProperties';
import { face, FontSize } from '../text/FontFamily';
import { inputBase } from './inputBase';
import { InputValidationErrorMessage } from './InputValidationErrorMessage';
import { KeyboardType } from './KeyboardType';
import { genLabelStyle, type LabeledFieldProps } from './PickedValue';

interface Props
  extends
    LabeledFieldProps<string>,
    Pick<TextInputProps, 'placeholderTextColor' | 'returnKeyLabel' | 'returnKeyType'> {
  onChangeText: (uniqueId: string, text: string) => void;
  onSubmitEditing?: () => void;
  isMandatoryField?: boolean;
  isMultiline?: boolean;
  password?: boolean;
  placeHolder?: string;
  keyboardType?: KeyboardType;
}

/** A line of text under its caption. It shows `defaultValue` only: an edit that isn't stored is undone. */
export const TextInputWithLabel = (props: Props) => {
  const { label = '', uniqueId, defaultValue = '', readonly = false, placeHolder = '' } = props;
  const { onChangeText, onSubmitEditing, keyboardType = KeyboardType.Default } = props;
  return (
    <>
      <View style={styles.root(readonly)}>
        <View style={styles.labelView}>
          <Text style={styles.labelText}>{props.isMandatoryField ? `${label} *` : label}</Text>
        </View>
        <View style={styles.textInputContainer}>
          <TextInput
            {...testProperties('TextInputTextInputWithLabel')}
            style={styles.textInput}
            value={defaultValue}
            placeholder={readonly ? undefined : placeHolder}
            placeholderTextColor={props.placeholderTextColor ?? Colors.entryPlaceHolder}
            editable={!readonly}
            caretHidden={readonly}
            showSoftInputOnFocus={!readonly}
            multiline={props.isMultiline}
            secureTextEntry={props.password}
            keyboardType={keyboardType}
            returnKeyLabel={props.returnKeyLabel}
            returnKeyType={props.returnKeyType ?? 'default'}
            onChangeText={(text) => onChangeText(uniqueId, text)}
            onSubmitEditing={() => onSubmitEditing?.()}
          />
        </View>
      </View>
      <InputValidationErrorMessage errorMessage={props.errorMessage} />
    </>
  );
};

const styles = {
  root: (isReadonly: boolean): ViewStyle => ({
    marginBottom: Margin.Regular,
    borderBottomWidth: 1,
    borderBottomColor: isReadonly ? Colors.white : Colors.grayEntryBase,
  }),
  ...StyleSheet.create({
    labelView: { flexDirection: 'row', alignItems: 'center', marginTop: Margin.Tiny },
    labelText: genLabelStyle.labelText,
    textInputContainer: { marginTop: Margin.Small },
    textInput: {
      color: Colors.blackBoldText,
      ...face.regular,
      fontSize: FontSize.Medium,
      ...inputBase,
    },
  }),
};
