import { useState } from 'react';
import { StyleSheet, Text, TextInput, TouchableOpacity, View } from 'react-native';

import { IsValidEmail, IsValidPhone } from '../../components/forms/inputValidators';
import { KeyboardType } from '../../components/forms/KeyboardType';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { useAppSelector } from '../../core/store/useAppSelector';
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

interface PhoneFieldProps {
  value: string;
  onChangeText: (text: string) => void;
  onSubmitEditing: () => void;
  onOpenCountries: () => void;
}

/** A phone number with the dial code of the chosen country. */
export const PhoneField = ({ value, onChangeText, onSubmitEditing, onOpenCountries }: PhoneFieldProps) => {
  const { selectedCode, dialCode } = useAppSelector((state) => state.countryCodeReducer);
  return (
    <View style={styles.row}>
      <TouchableOpacity
        {...testProperties('btnCountryCodeScreen', true)}
        role="button"
        style={styles.country}
        onPress={onOpenCountries}
      >
        <Text {...testProperties('txtCountryCodeScreenBtn')} style={signInStyles.text}>
          ({selectedCode})
        </Text>
        <SVGImageAssets.DropdownArrow {...testProperties('iconCountryCodePicker')} />
      </TouchableOpacity>
      <Text {...testProperties('txtDialCodeText')} style={signInStyles.text}>
        {dialCode}
      </Text>
      <TextInput
        {...testProperties('inpMobileNumberVerify')}
        style={[signInStyles.field, styles.number]}
        value={value}
        keyboardType={KeyboardType.PhonePad}
        placeholder={localeStrings.enterMobileNumberText}
        placeholderTextColor={Colors.entryPlaceHolder}
        returnKeyLabel={localeStrings.nextText}
        submitBehavior="submit"
        onChangeText={onChangeText}
        onSubmitEditing={onSubmitEditing}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  // A phone number reads the same way everywhere.
  row: { direction: 'ltr', flexDirection: 'row', alignItems: 'center', gap: 6 },
  country: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 40 },
  number: { flex: 1, textAlign: 'left' },
});

/** A phone number or an e-mail address: typing one of them empties the other. */
export const useAddress = (given: { phone?: string; email?: string }) => {
  const dialCode = useAppSelector((state) => state.countryCodeReducer.dialCode);
  const [{ phone, email }, setTexts] = useState({ phone: given.phone ?? '', email: given.email ?? '' });
  const isByEmail = IsValidEmail(email);
  return {
    phone,
    email,
    isByEmail,
    isValid: isByEmail || IsValidPhone(phone),
    address: isByEmail ? email : dialCode + phone,
    setPhone: (text: string) => setTexts({ phone: text, email: '' }),
    setEmail: (text: string) => setTexts({ phone: '', email: text }),
  };
};
