import { FlatList, Text, TouchableOpacity, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { ResultsNotFound } from '../common/ResultsNotFound';
import { locationSearchStyle as styles } from '../styles/locationSearchStyle';
import { type DisplayKey, entryText, secondText } from './entryText';

interface Props<Entry> {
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

export const EntryList = <Entry,>({ entries, displayKey, multiLine, onPress }: Props<Entry>) => (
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
