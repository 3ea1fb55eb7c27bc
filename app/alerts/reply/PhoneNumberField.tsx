/*
 * Lays out a country button, a dial code and a number input in one row that runs left to right
 * even in a right-to-left language. The country and the dial code are read from the alert detail
 * state, while the parent owns the number through value and onChange. Pressing the country button
 * dispatches showCountryCodeScreen and changes nothing in this field directly.
 */
import { Keyboard, StyleSheet, Text, TextInput, TouchableOpacity, View } from 'react-native';

import { noOutline } from '../../components/common/noOutline';
import { IsValidPhone } from '../../components/forms/inputValidators';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { KeyboardType } from '../../core/config/KeyboardType';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { responseModalStyle as styles } from '../styles/responseModalStyle';
import { showCountryCodeScreen } from './showCountryCodeScreen';

/** A phone number reads the same way everywhere. */
const own = StyleSheet.create({ row: { direction: 'ltr' }, number: { textAlign: 'left', ...noOutline } });

interface Props {
  value: string;
  /**
   * Gets the text on each change, before any check of whether it is a valid number.
   */
  onChange: (number: string) => void;
}

const CountryCodeButton = () => {
  const dispatch = useAppDispatch();
  // A code of "US" is shown as "(US)". It comes from the store, so the button follows when another
  // screen changes it.
  const code = useAppSelector((state) => state.alertDetailReducer.followUpSelectedCode);
  return (
    <TouchableOpacity
      {...testProperties('btnDetailsCountryCode', true)}
      role="button"
      style={styles.countryCode}
      onPress={() => dispatch(showCountryCodeScreen())}
    >
      <Text {...testProperties('txtDetailsCountryCode')} style={styles.phoneText}>
        {`(${code})`}
      </Text>
      <SVGImageAssets.DropdownArrow {...testProperties('imgDetailsCountryCode')} width={16} height={16} />
    </TouchableOpacity>
  );
};

/** The country and its dial code stand beside the number; the answer holds the number alone. */
export const PhoneNumberField = ({ value, onChange }: Props) => {
  // For display only: with "+1" in the store and "5550100" typed, onChange receives "5550100".
  const dialCode = useAppSelector((state) => state.alertDetailReducer.followUpDialCode);
  // With submitBehavior set to "submit" the done key leaves the input focused, so the keyboard
  // goes away only through Keyboard.dismiss, once IsValidPhone accepts the value.
  return (
    <View style={[styles.phone, own.row]}>
      <CountryCodeButton />
      <Text {...testProperties('txtDetailsDialCode')} style={styles.phoneText}>
        {dialCode}
      </Text>
      <TextInput
        {...testProperties('inpDetailsPhoneNumber')}
        style={[styles.phoneText, styles.phoneInput, own.number]}
        value={value}
        keyboardType={KeyboardType.PhonePad}
        returnKeyType="done"
        submitBehavior="submit"
        placeholder={localeStrings.phonePlaceholder}
        placeholderTextColor={Colors.entryPlaceHolder}
        onChangeText={onChange}
        onSubmitEditing={() => IsValidPhone(value) && Keyboard.dismiss()}
      />
    </View>
  );
};
