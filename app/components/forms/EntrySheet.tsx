import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { formatString } from '../../core/utils/formatString';
import { searchFor } from '../../core/utils/plainText';
import { localeStrings } from '../../localization/localeStrings';
import { Touchable } from '../buttons/Touchable';
import { LoadFailed } from '../screen/LoadFailed';
import { Loading } from '../screen/Loading';
import { CustomSearchBar } from '../search/CustomSearchBar';
import { ResultsNotFound } from '../search/ResultsNotFound';
import { CustomModalV2 } from '../sheets/CustomModalV2';
import { Colors } from '../styles/Colors';
import { Height } from '../styles/sizes';
import { Text } from '../text/Text';
import { type DisplayKey, entryText, secondText } from './entryText';

/** A search that a service runs. */
export interface RemoteSearch {
  /** "none": too little is typed. */
  state: 'none' | 'running' | 'answered' | 'failed';
  /** So many letters it wants. */
  shortest: number;
  /** What the service doesn't know can be chosen as it was typed. */
  takesTyped?: boolean;
  onRetry: () => unknown;
  /** As `LoadFailed` has it. */
  goesOn?: boolean;
}

interface EntryListProps<Entry> {
  entries: readonly Entry[];
  typed: string;
  remoteSearch?: RemoteSearch;
  displayKey: DisplayKey;
  multiLine: boolean;
  onPress: (entry: Entry) => void;
}

const NoEntries = () => (
  <ResultsNotFound
    automationId="LocationSearchEmpty"
    title={localeStrings.noResultTitleText}
    description={localeStrings.resultNotFoundDescriptionText}
    style={styles.nothingFound}
  />
);

const MoreLetters = ({ count }: { count: number }) => (
  <Text color="labelBlackRegular" style={styles.hint}>
    {formatString(localeStrings.moreLettersText, count)}
  </Text>
);

/** Nothing was found only when somebody has looked. */
const NothingToShow = ({ remoteSearch }: { remoteSearch?: RemoteSearch }) => {
  switch (remoteSearch?.state) {
    case 'none':
      return remoteSearch.shortest > 1 && <MoreLetters count={remoteSearch.shortest} />;
    case 'running':
      return <Loading />;
    case 'failed':
      return <LoadFailed isInCard goesOn={remoteSearch.goesOn} onRetry={remoteSearch.onRetry} />;
    default:
      return <NoEntries />;
  }
};

/** The entries, and behind them the typed text where that is one, too. */
const withTyped = <Entry,>({ entries, typed, displayKey, remoteSearch }: EntryListProps<Entry>) => {
  const isOver = remoteSearch?.state === 'answered' || remoteSearch?.state === 'failed';
  const text = typed.trim();
  const isKnown = entries.some((entry) => entryText(entry, displayKey) === text);
  return remoteSearch?.takesTyped && isOver && text && !isKnown
    ? [...entries, { [displayKey[0]]: text } as Entry]
    : entries;
};

const EntryList = <Entry,>(props: EntryListProps<Entry>) => {
  const { displayKey, multiLine, remoteSearch, onPress } = props;
  const entries = withTyped(props);
  const hasFailed = entries.length > 0 && remoteSearch?.state === 'failed';
  return (
    <FlatList
      data={entries}
      keyExtractor={(_entry, index) => String(index)}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.entries}
      ListEmptyComponent={<NothingToShow remoteSearch={remoteSearch} />}
      ListFooterComponent={hasFailed ? <NothingToShow remoteSearch={remoteSearch} /> : null}
      renderItem={({ item }) => (
        <Touchable role="button" style={styles.entry} onPress={() => onPress(item)}>
          <Text kind="strong" numberOfLines={1}>
            {entryText(item, displayKey, multiLine)}
          </Text>
          {multiLine && (
            <Text kind="detail" numberOfLines={1}>
              {secondText(item, displayKey)}
            </Text>
          )}
        </Touchable>
      )}
    />
  );
};

const hasSameEntries = (a: readonly unknown[], b: readonly unknown[]): boolean =>
  a === b || (a.length === b.length && a.every((entry, index) => entry === b[index]));

/**
 * The search in a list of entries. Entries that the caller exchanges are shown whole: they match its own
 * search, which may know more than the text that they show. An entry can have `words` by which it is found, too.
 */
const useEntrySearch = <Entry,>(dataSource: readonly Entry[], field: string) => {
  const [searchText, setSearchText] = useState('');
  const [filter, setFilter] = useState({ text: '', of: dataSource });
  if (!hasSameEntries(filter.of, dataSource)) setFilter({ text: '', of: dataSource });
  const search = (text: string) => {
    setSearchText(text);
    setFilter({ text: text.trim(), of: dataSource });
  };
  const isMeant = searchFor(filter.text);
  const shownEntries = filter.text
    ? dataSource.filter((entry) => isMeant(entryText(entry, [field]), entryText(entry, ['words'])))
    : dataSource;
  return { searchText, search, shownEntries };
};

interface Props<Entry> {
  title: string;
  dataSource: readonly Entry[];
  displayKey: DisplayKey;
  multiLine: boolean;
  remoteSearch?: RemoteSearch;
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
    <>
      <CustomSearchBar
        searchText={searchText}
        // There is nothing to choose from before something is typed.
        searchAutoFocus={props.remoteSearch !== undefined}
        placeholder={localeStrings.searchPlaceholderText}
        customSearchStyle={styles.search}
        backgroundColor={Colors.white}
        showFilterIcon={false}
        showMyCurrentLocationButton={false}
        showDivider={false}
        onChangeSearchText={(typed) => {
          search(typed);
          onSearch(typed);
        }}
        onClear={() => {
          search('');
          onClear();
        }}
      />
      <EntryList
        entries={shownEntries}
        typed={searchText}
        displayKey={displayKey}
        multiLine={multiLine}
        remoteSearch={props.remoteSearch}
        onPress={onChoose}
      />
    </>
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

const styles = StyleSheet.create({
  search: { boxShadow: '2px 2px 4px rgba(0,0,0,0.15)' },
  /** The last entry can be scrolled above the keyboard. */
  entries: { flexGrow: 1, paddingBottom: 300 },
  entry: { padding: 12 },
  hint: { padding: 24, textAlign: 'center' },
  nothingFound: { paddingTop: '20%' },
});
