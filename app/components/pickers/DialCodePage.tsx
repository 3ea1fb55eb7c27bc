import { memo, type ReactElement, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { DialCodeEntry } from '../../auth/types';
import { isolate } from '../../core/utils/isolate';
import { searchFor } from '../../core/utils/plainText';
import type { BottomButtonProps } from '../buttons/BottomButton';
import { SearchBar } from '../search/SearchBar';
import { Text } from '../text/Text';
import { ChoiceRow } from './ChoiceRow';
import { PickerPage } from './PickerPage';

interface RowProps {
  item: DialCodeEntry;
  /** The beginning of the rows' automation names. */
  name: string;
  isMarked: boolean;
  onMark: (country: DialCodeEntry) => unknown;
}

/** A country of the list; a press only marks it. */
const DialCodeRow = memo(function DialCodeRow({ item, name, isMarked, onMark }: RowProps) {
  const { code } = item;
  return (
    <ChoiceRow
      id={`btn${code}`}
      markId={`opt${name}Country${code}`}
      isChosen={isMarked}
      onPress={() => onMark(item)}
    >
      <Text kind="label" id={`txt${name}Country${code}`} style={styles.country}>
        {item.name}
      </Text>
      <Text kind="detail" id={`txt${name}Code${code}`}>
        {isolate(item.dial_code)}
      </Text>
    </ChoiceRow>
  );
});

/** The countries whose name and dial code, written one after the other, or other names hold the search text. */
const filterCountries = (countries: readonly DialCodeEntry[], search: string): readonly DialCodeEntry[] => {
  const isMeant = searchFor(search);
  return countries.filter(({ name, dial_code, words }) => isMeant(`${name} ${dial_code}`, words));
};

const keyOf = ({ code }: DialCodeEntry, index: number): string => `${index}${code}`;

interface Props extends Pick<RowProps, 'onMark'> {
  name?: string;
  /** Title and way back. */
  header: ReactNode;
  /** Empty until they are loaded. */
  countries: readonly DialCodeEntry[] | Record<string, never>;
  search: string;
  onSearch: (text: string) => unknown;
  /** The ISO code of the marked country. */
  marked?: string;
  /** Takes the place of the list when a search finds nothing. */
  nothingFound: ReactElement;
  done: (isNothingFound: boolean) => BottomButtonProps | false;
}

/** The country whose dial code comes before a phone number: to search, to mark and to take over. */
export const DialCodePage = (props: Props) => {
  const { name = '', header, countries, search, marked, nothingFound, onMark, onSearch, done } = props;
  const found = filterCountries(Array.isArray(countries) ? countries : [], search);
  const isNothingFound = search !== '' && found.length === 0;
  return (
    <PickerPage
      items={found}
      renderItem={({ item }) => (
        <DialCodeRow item={item} name={name} isMarked={item.code === marked} onMark={onMark} />
      )}
      keyOf={keyOf}
      nothingFound={isNothingFound && nothingFound}
      done={done(isNothingFound)}
    >
      {header}
      <SearchBar automationId="CountryCodeSearchBar" text={search} onChangeText={onSearch} />
    </PickerPage>
  );
};

const styles = StyleSheet.create({ country: { flex: 1 } });
