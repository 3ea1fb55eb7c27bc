import { localeStrings } from '../../localization/localeStrings';
import { Colors } from '../styles/Colors';
import { CustomSearchBar } from './CustomSearchBar';
import { type SearchBarProps, useKeptSearch } from './SearchBar';

/** The search above a list to pick from: the field alone. */
export const PickerSearchBar = ({ automationId, text, onChangeText }: SearchBarProps) => (
  <CustomSearchBar
    automationId={automationId}
    searchText={text}
    placeholder={localeStrings.searchPlaceholderText}
    backgroundColor={Colors.white}
    outerColor="transparent"
    showFilterIcon={false}
    showClearButton={false}
    showDivider={false}
    showMyCurrentLocationButton={false}
    onChangeSearchText={useKeptSearch(onChangeText)}
  />
);
