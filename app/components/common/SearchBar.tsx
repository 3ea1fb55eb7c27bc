/*
 * Draws a search icon and a text field in a band. Unlike a field with its own state, it shows just
 * the `text` it is given, so the caller has to store what `onChangeText` reports and pass it back.
 */
import { TextInput, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { AssetConstants } from '../styles/AssetConstants';
import { Colors } from '../styles/Colors';
import { commonLayoutStyle } from '../styles/commonLayoutStyle';
import { FontAwesomeSize } from '../styles/FontAwesomeSize';
import { testProperties } from '../styles/testProperties';
import { searchBarStyle } from './searchBarStyle';

interface Props {
  /**
   * Marks the frame as it is and gets a prefix for the parts: "Country" gives `iconCountry` and
   * `inpCountry`.
   */
  automationId: string;
  /**
   * If this doesn't follow the typing, the field falls back to the old text.
   */
  text: string;
  onChangeText: (text: string) => void;
}

/** The search field of the picker lists. */
export const SearchBar = ({ automationId, text, onChangeText }: Props) => (
  <View style={searchBarStyle.band}>
    <View {...testProperties(automationId, true)} style={searchBarStyle.field}>
      <AssetConstants.SearchIcon
        {...testProperties(`icon${automationId}`)}
        width={FontAwesomeSize.Medium}
        height={FontAwesomeSize.Medium}
        style={searchBarStyle.icon}
      />
      <TextInput
        {...testProperties(`inp${automationId}`)}
        style={[commonLayoutStyle.textRegular14, searchBarStyle.input]}
        value={text}
        placeholder={localeStrings.searchPlaceholderText}
        placeholderTextColor={Colors.grayPlaceholderText}
        autoComplete="off"
        autoCorrect={false}
        onChangeText={onChangeText}
      />
    </View>
  </View>
);
