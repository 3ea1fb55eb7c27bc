import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { KeyboardType } from '../../components/forms/KeyboardType';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { useAppSelector } from '../../core/store/useAppSelector';
import { toPlainDigits } from '../../core/utils/plainDigits';
import { bringsDialCode } from '../../core/utils/readPhoneNumber';
import { localeStrings } from '../../localization/localeStrings';
import { Entry } from '../kit/Entry';

interface Props extends Partial<Pick<ComponentProps<typeof Entry>, 'label' | 'placeholder'>> {
  value: string;
  /** No code can go there. */
  isWrong: boolean;
  /** A code is on its way there: the address stays as it is. */
  isBusy: boolean;
  onChangeText: (text: string) => void;
  onSubmitEditing: () => void;
}

/** An e-mail address holds no blanks: those that come with a pasted one are dropped. */
export const EmailField = ({ isWrong, isBusy, onChangeText, ...field }: Props) => (
  <Entry
    automationId="EmailAddressVerify"
    labelId="txtEmailAddress"
    label={localeStrings.emailAddressText}
    placeholder={localeStrings.enterEmailAddressText}
    keyboardType={KeyboardType.Email}
    autoCorrect={false}
    editable={!isBusy}
    error={isWrong ? localeStrings.invalidEmailAddressError : undefined}
    isError={isWrong}
    onChangeText={(text) => onChangeText(text.replace(/\s/g, ''))}
    {...field}
  />
);

/** The country whose dial code comes before the number. */
const CountryButton = ({ isBusy, onPress }: { isBusy: boolean; onPress: () => void }) => {
  const { selectedCode, dialCode } = useAppSelector((state) => state.countryCodeReducer);
  const label = `${localeStrings.countryCode} ${selectedCode} ${dialCode}`;
  return (
    <>
      <Touchable
        {...testProperties('btnCountryCodeScreen', { isGroup: true, label })}
        role="button"
        disabled={isBusy}
        style={styles.country}
        onPress={onPress}
      >
        <Text id="txtCountryCodeScreenBtn" color="labelBlackRegular">
          ({selectedCode})
        </Text>
        <SVGImageAssets.DropdownArrow {...testProperties('iconCountryCodePicker')} />
      </Touchable>
      <Text id="txtDialCodeText" color="labelBlackRegular">
        {dialCode}
      </Text>
    </>
  );
};

/** A phone number with the dial code of the chosen country, unless it brings its own. */
export const PhoneField = ({
  isWrong,
  isBusy,
  onOpenCountries,
  onChangeText,
  ...field
}: Props & { onOpenCountries: () => void }) => (
  <Entry
    automationId="MobileNumberVerify"
    labelId="txtMobilePhoneNumber"
    label={localeStrings.mobilePhoneNumberText}
    prefix={bringsDialCode(field.value) ? null : <CountryButton isBusy={isBusy} onPress={onOpenCountries} />}
    placeholder={localeStrings.enterMobileNumberText}
    keyboardType={KeyboardType.PhonePad}
    editable={!isBusy}
    error={isWrong ? localeStrings.invalidPhoneNumberError : undefined}
    isError={isWrong}
    onChangeText={(text) => onChangeText(toPlainDigits(text))}
    {...field}
  />
);

const styles = StyleSheet.create({
  country: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 40 },
});
