/*
 * Draws one row for entering a phone number: a button with the chosen country's code, the dial
 * code as plain text, and the input. The country comes from the store's countryCodeReducer, while
 * the typed text belongs to the caller, who gets each change through onChangeText and must hand it
 * back as value. Pressing the button just calls onOpenCountries; the choice itself is made outside
 * this component.
 */
import { StyleSheet, Text, TextInput, TouchableOpacity, View } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { KeyboardType } from '../../core/config/KeyboardType';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { signInStyles } from '../kit/signInStyles';

interface Props {
  value: string;
  onChangeText: (text: string) => void;
  onSubmitEditing: () => void;
  onOpenCountries: () => void;
}

/** A phone number with the dial code of the chosen country. */
export const PhoneField = ({ value, onChangeText, onSubmitEditing, onOpenCountries }: Props) => {
  // Read from the store, so a newly chosen country shows here without any prop changing. The dial
  // code is shown beside the input and is not added to the text given to onChangeText.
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

/**
 * number takes the width that the country button and the dial code leave.
 */
const styles = StyleSheet.create({
  // A phone number reads the same way everywhere.
  row: { direction: 'ltr', flexDirection: 'row', alignItems: 'center', gap: 6 },
  country: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 40 },
  number: { flex: 1, textAlign: 'left' },
});
