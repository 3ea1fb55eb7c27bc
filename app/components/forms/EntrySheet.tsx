import { View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { CustomModalV2 } from '../common/CustomModalV2';
import { CustomSearchBar } from '../common/CustomSearchBar';
import { Colors } from '../styles/Colors';
import { commonLayoutStyle } from '../styles/commonLayoutStyle';
import { Height } from '../styles/Height';
import { locationSearchStyle } from '../styles/locationSearchStyle';
import { EntryList } from './EntryList';
import type { DisplayKey } from './entryText';
import { useEntrySearch } from './useEntrySearch';

interface Props<Entry> {
  title: string;
  dataSource: readonly Entry[];
  displayKey: DisplayKey;
  multiLine: boolean;
  /** Gets the text as it was typed. */
  onSearch: (typed: string) => void;
  onClear: () => void;
  onClose: () => void;
  onChoose: (entry: Entry) => void;
}

/** The entries of a field, with a search above them. */
export const EntrySheet = <Entry,>(props: Props<Entry>) => {
  const { title, dataSource, displayKey, multiLine, onSearch, onClear, onClose, onChoose } = props;
  const { searchText, search, shownEntries } = useEntrySearch(dataSource, displayKey[0]);
  const body = (
    <View style={[locationSearchStyle.searchBarContainer, commonLayoutStyle.flexContainer]}>
      <CustomSearchBar
        searchText={searchText}
        placeholder={localeStrings.searchPlaceholderText}
        placeholderTextColor={Colors.grayPlaceholderText}
        customSearchStyle={commonLayoutStyle.searchBarContainerStyle}
        backgroundColor={Colors.white}
        outerColor="transparent"
        showFilterIcon={false}
        showMyCurrentLocationButton={false}
        showDivider={false}
        onChangeSearchText={(typed) => {
          search(typed.trim());
          onSearch(typed);
        }}
        onClear={() => {
          search('');
          onClear();
        }}
      />
      <EntryList entries={shownEntries} displayKey={displayKey} multiLine={multiLine} onPress={onChoose} />
    </View>
  );
  return (
    <CustomModalV2
      isCancelVisible
      headerTitle={title}
      handlerClose={onClose}
      flyUpHeight={Height.flyUpHeight}
      flyUpBody={body}
    />
  );
};
