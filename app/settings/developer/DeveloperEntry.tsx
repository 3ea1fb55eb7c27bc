/*
 * A text field for the developer screens that its parent controls: each change goes out through
 * onChange, and the text stays only if the parent hands it back as value.
 */
import { StyleSheet, TextInput } from 'react-native';

import { inputBase } from '../../components/forms/inputBase';
import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';

interface Props {
  /**
   * Gets inp in front to form the test id, so DownloadLink becomes inpDownloadLink.
   */
  id: string;
  /**
   * Doubles as the accessibility label; without it the id is used for that.
   */
  placeholder?: string;
  value: string;
  onChange: (text: string) => void;
}

/** Takes a text as it is typed: names of hosts and addresses. */
export const DeveloperEntry = ({ id, placeholder, value, onChange }: Props) => (
  <TextInput
    {...testProperties(`inp${id}`, { label: placeholder ?? id })}
    style={styles.input}
    placeholder={placeholder}
    placeholderTextColor={Colors.hint}
    autoCapitalize="none"
    autoCorrect={false}
    value={value}
    onChangeText={onChange}
  />
);

const styles = StyleSheet.create({
  input: {
    ...inputBase,
    minHeight: 40,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayEntryBase,
  },
});
