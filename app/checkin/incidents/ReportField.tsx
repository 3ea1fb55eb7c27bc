import { StyleSheet, TextInput, View } from 'react-native';

import { inputBase } from '../../components/forms/inputBase';
import { focusedFrame, useFocus } from '../../components/forms/useFocus';
import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { Text, textKinds } from '../../components/text/Text';

interface LabelProps {
  /** The middle of the automation ids. */
  id: string;
  label: string;
  count: number;
  maximum: number;
}

/** What a part of the report is called, and how much of its room is taken. */
export const CountedLabel = ({ id, label, count, maximum }: LabelProps) => (
  <View style={styles.label}>
    <Text kind="strong" id={`txtSentrel${id}Label`} style={styles.name}>
      {label}
    </Text>
    <Text kind="caption" id={`txtSentrel${id}Counter`}>{`${count}/${maximum}`}</Text>
  </View>
);

interface Props {
  automationId: string;
  /** What a screen reader calls it, where that isn't the placeholder. */
  label?: string;
  value: string;
  placeholder: string;
  maximum: number;
  isMultiline?: boolean;
  onChange: (text: string) => void;
}

export const ReportField = ({ automationId, placeholder, label = placeholder, ...props }: Props) => {
  const [isFocused, focusHandlers] = useFocus();
  return (
    <TextInput
      {...testProperties(automationId, { label })}
      {...focusHandlers}
      style={[styles.input, props.isMultiline && styles.multiline, isFocused && focusedFrame]}
      value={props.value}
      placeholder={placeholder}
      placeholderTextColor={Colors.hint}
      maxLength={props.maximum}
      multiline={props.isMultiline}
      onChangeText={props.onChange}
    />
  );
};

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'baseline', gap: 12, marginTop: 20, marginBottom: 8 },
  name: { flex: 1 },
  input: {
    ...textKinds.body,
    ...inputBase,
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: Colors.checkInBorderColor,
    backgroundColor: Colors.white,
  },
  multiline: { height: 160, textAlignVertical: 'top' },
});
