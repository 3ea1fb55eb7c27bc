import { TextInput } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { KeyboardType } from '../../core/config/KeyboardType';
import { localeStrings } from '../../localization/localeStrings';
import { signInStyles } from '../kit/signInStyles';

interface Props {
  value: string;
  onChangeText: (text: string) => void;
  onSubmitEditing: () => void;
}

/** An e-mail address holds no blanks: those that come with a pasted one are dropped. */
export const EmailField = ({ value, onChangeText, onSubmitEditing }: Props) => (
  <TextInput
    {...testProperties('inpEmailAddressVerify')}
    style={signInStyles.field}
    value={value}
    keyboardType={KeyboardType.Email}
    autoCapitalize="none"
    autoCorrect={false}
    placeholder={localeStrings.enterEmailAddressText}
    placeholderTextColor={Colors.entryPlaceHolder}
    returnKeyLabel={localeStrings.nextText}
    submitBehavior="submit"
    onChangeText={(text) => onChangeText(text.replace(/\s/g, ''))}
    onSubmitEditing={onSubmitEditing}
  />
);
