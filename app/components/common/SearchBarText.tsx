import { Text, TextInput } from 'react-native';

import { Colors } from '../styles/Colors';
import { testProperties } from '../styles/testProperties';
import type { CustomSearchBarProps } from './CustomSearchBarProps';
import { customSearchBarStyle } from './customSearchBarStyle';

interface Props extends CustomSearchBarProps {
  id: string;
  text: string;
  onChange: (text: string) => void;
}

/** The text of a search bar: a field to type in, or a button that leads to one. */
export const SearchBarText = ({ id, text, onChange, searchEditable, ...props }: Props) => {
  const { placeholder, placeholderTextColor = Colors.grayPlaceholderText } = props;
  const { textStyle, searchAutoFocus = false } = props;
  if (!searchEditable)
    return (
      <Text
        {...testProperties(`inp${id}Default`)}
        numberOfLines={1}
        style={[customSearchBarStyle.tappable, textStyle, !text && customSearchBarStyle.dimmed]}
        onPress={() => props.onSearchBarPress?.()}
      >
        {text || placeholder}
      </Text>
    );
  return (
    <TextInput
      {...testProperties(`inp${id}`)}
      style={[customSearchBarStyle.input, textStyle]}
      underlineColorAndroid="transparent"
      value={text}
      placeholder={placeholder}
      placeholderTextColor={placeholderTextColor}
      autoFocus={searchAutoFocus}
      onPressIn={() => props.onPressIn?.()}
      onChangeText={onChange}
      onSubmitEditing={() => props.onSubmitEditing?.()}
    />
  );
};
