import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { Colors } from '../styles/Colors';
import { testProperties } from '../styles/testProperties';
import { textKinds } from '../text/Text';
import { inputBase } from './inputBase';
import { KeyboardType } from './KeyboardType';
import { LabeledField, type LabeledFieldProps, valueHeight } from './LabeledField';
import { useFocus } from './useFocus';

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
  const { label, uniqueId, defaultValue = '', readonly = false, placeHolder = '' } = props;
  const { onChangeText, onSubmitEditing, keyboardType = KeyboardType.Default } = props;
  const [isFocused, focusHandlers] = useFocus();
  return (
    <LabeledField
      label={label}
      isMandatory={props.isMandatoryField}
      readonly={readonly}
      errorMessage={props.errorMessage}
      isFocused={isFocused && !readonly}
    >
      <TextInput
        {...testProperties('TextInputTextInputWithLabel', { label: label ?? props.spokenLabel })}
        {...focusHandlers}
        style={styles.input}
        value={defaultValue}
        placeholder={readonly ? undefined : placeHolder}
        placeholderTextColor={props.placeholderTextColor ?? Colors.hint}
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
    </LabeledField>
  );
};

const styles = StyleSheet.create({
  input: { ...textKinds.body, ...inputBase, minHeight: valueHeight, paddingVertical: 4 },
});
