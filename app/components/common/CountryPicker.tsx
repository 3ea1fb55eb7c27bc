/*
 * One button with a fixed, localized text; it holds no list itself and leaves the opening of one
 * to its caller.
 */
import { Text, TouchableOpacity } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { testProperties } from '../styles/testProperties';
import { locationPermissionReminderStyle as styles } from './locationPermissionReminderStyle';

interface Props {
  /**
   * Called without arguments: it reports the press, not a country. Left out, a press does nothing.
   */
  onCountrySelect?: () => void;
}

/** The way to the list of countries, for a person whose position isn't known. */
export const CountryPicker = ({ onCountrySelect }: Props) => (
  <TouchableOpacity
    {...testProperties('btnShowCountryCodes', true)}
    role="button"
    style={styles.countryButton}
    onPress={() => onCountrySelect?.()}
  >
    <Text {...testProperties('txtShowCountryCodes')} style={styles.countryText}>
      {localeStrings.sosViewCountryListText}
    </Text>
  </TouchableOpacity>
);
