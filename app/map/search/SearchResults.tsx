import { memo } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { WhenKnown } from '../../components/screen/WhenKnown';
import { ResultsNotFound } from '../../components/search/ResultsNotFound';
import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import type { Known, LoadState } from '../../core/known/types';
import { useAppSelector } from '../../core/store/useAppSelector';
import { searchFor } from '../../core/utils/plainText';
import { localeStrings } from '../../localization/localeStrings';
import type { LocationSearchResult } from '../types';
import type { LocationSearchState } from './locationSearchReducer';
import { splitAtMatch } from './splitAtMatch';

interface RowProps {
  place: LocationSearchResult;
  text: string;
  index: number;
  onPick: (place: LocationSearchResult) => void;
}

const ResultRow = memo(function ResultRow({ place, text, index, onPick }: RowProps) {
  const [before, match, after] = splitAtMatch(place.name, text.trim());
  return (
    <Touchable
      {...testProperties(`conLocationSearchResult${index}`, true)}
      role="button"
      style={styles.row}
      onPress={() => onPick(place)}
    >
      <Text id={`txtLocationSearchResult${index}`} numberOfLines={1}>
        {before}
        <Text kind="part" color="primary" style={styles.match}>
          {match}
        </Text>
        {after}
      </Text>
    </Touchable>
  );
});

const NothingFound = () => (
  <ResultsNotFound
    automationId="LocationSearchEmpty"
    title={localeStrings.noResultTitleText}
    description={localeStrings.resultNotFoundDescriptionText}
    style={styles.nothing}
  />
);

interface Props {
  load: LoadState;
  onRetry: () => unknown;
  onPick: (place: LocationSearchResult) => void;
}

/** What was found for another text stays only as long as it matches this one, too. */
const readResults = (
  { filteredCountries: found, searchString: text }: LocationSearchState,
  load: LoadState,
): Known<LocationSearchResult[]> => {
  if (load === 'done') return { value: found, load };
  const isMeant = searchFor(text);
  const matching = load === 'failed' ? [] : found.filter(({ name }) => isMeant(name));
  return { value: matching.length > 0 ? matching : undefined, load };
};

/** What fits the typed text. */
export const SearchResults = ({ load, onRetry, onPick }: Props) => {
  const search = useAppSelector((state) => state.locationSearchReducer);
  const { searchString: text } = search;
  return (
    <WhenKnown goesOn of={readResults(search, load)} none={<NothingFound />} onRetry={onRetry}>
      {(places) => (
        <FlatList
          data={places}
          keyExtractor={({ name, code }, index) => `${code} ${name} ${index}`}
          renderItem={({ item, index }) => (
            <ResultRow place={item} index={index} text={text} onPick={onPick} />
          )}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.list}
        />
      )}
    </WhenKnown>
  );
};

const styles = StyleSheet.create({
  /** The last rows can be scrolled above the keyboard. */
  list: { paddingBottom: 400 },
  row: {
    justifyContent: 'center',
    minHeight: 52,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: Colors.searchBarBGColor,
  },
  match: { fontWeight: 'bold' },
  nothing: { paddingTop: 60 },
});
