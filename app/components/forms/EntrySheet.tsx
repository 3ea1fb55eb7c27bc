import { useState } from 'react';
import { FlatList, Text, TouchableOpacity, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { CustomSearchBar } from '../search/CustomSearchBar';
import { ResultsNotFound } from '../search/ResultsNotFound';
import { CustomModalV2 } from '../sheets/CustomModalV2';
import { Colors } from '../styles/Colors';
import { commonLayoutStyle } from '../styles/commonLayoutStyle';
import { locationSearchStyle, locationSearchStyle as styles } from '../styles/locationSearchStyle';
import { Height } from '../styles/sizes';
import { type DisplayKey, entryText, secondText } from './entryText';

interface EntryListProps<Entry> {
  entries: readonly Entry[];
  displayKey: DisplayKey;
  multiLine: boolean;
  onPress: (entry: Entry) => void;
}

const NoEntries = () => (
  <ResultsNotFound
    automationId="LocationSearchEmpty"
    title={localeStrings.noResultTitleText}
    description={localeStrings.resultNotFoundDescriptionText}
    style={styles.noResultsFound}
  />
);

const EntryList = <Entry,>({ entries, displayKey, multiLine, onPress }: EntryListProps<Entry>) => (
  <View style={styles.searchResultsContainer}>
    <FlatList
      data={entries}
      keyExtractor={(_entry, index) => String(index)}
      keyboardShouldPersistTaps="handled"
      ListEmptyComponent={NoEntries}
      ListFooterComponent={<View style={styles.flatListFooter} />}
      renderItem={({ item }) => (
        <TouchableOpacity role="button" style={styles.searchResultsCol} onPress={() => onPress(item)}>
          <Text numberOfLines={1} style={styles.searchResultsText}>
            {entryText(item, displayKey, multiLine)}
          </Text>
          {multiLine && (
            <Text numberOfLines={1} style={styles.searchResultsMultiText}>
              {secondText(item, displayKey)}
            </Text>
          )}
        </TouchableOpacity>
      )}
    />
  </View>
);

const hasSameEntries = (a: readonly unknown[], b: readonly unknown[]): boolean =>
  a === b || (a.length === b.length && a.every((entry, index) => entry === b[index]));

/**
 * The search in a list of entries. Entries that the caller exchanges are shown whole: they answer his own
 * search, which may know more than the text that they show.
 */
const useEntrySearch = <Entry,>(dataSource: readonly Entry[], field: string) => {
  const [searchText, setSearchText] = useState('');
  const [filter, setFilter] = useState({ text: '', of: dataSource });
  if (!hasSameEntries(filter.of, dataSource)) setFilter({ text: '', of: dataSource });
  const search = (text: string) => {
    setSearchText(text);
    setFilter({ text: text.toLowerCase(), of: dataSource });
  };
  const shownEntries = filter.text
    ? dataSource.filter((entry) => entryText(entry, [field]).toLowerCase().includes(filter.text))
    : dataSource;
  return { searchText, search, shownEntries };
};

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
