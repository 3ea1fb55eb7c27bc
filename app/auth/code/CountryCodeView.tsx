import { memo, useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { ChoiceRow } from '../../components/pickers/ChoiceRow';
import { PickerPage } from '../../components/pickers/PickerPage';
import { PageHeader } from '../../components/screen/PageHeader';
import { ResultsNotFound } from '../../components/search/ResultsNotFound';
import { SearchBar } from '../../components/search/SearchBar';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import type { ScreenNavigation, ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { listDialCodes } from '../shared/listDialCodes';
import {
  type CountryChoice,
  doneCountryCode,
  loadCountryCodes,
  searchCountryCode,
  selectCountryCode,
} from '../state/countryCodeReducer';
import type { DialCode } from '../types';

/** The ISO code of the marked country. */
const selectCountryCodeItem = (choice?: CountryChoice): string =>
  (typeof choice === 'string' ? choice : choice?.code) || Constants.DEFAULT_COUNTRY_CODE;

/** A country of the list; a press only marks it. */
const CountryCodeItem = memo(function CountryCodeItem({ item }: { item: DialCode }) {
  const { code, name, dial_code: dialCode } = item;
  const dispatch = useAppDispatch();
  const isMarked = useAppSelector(
    ({ countryCodeReducer }) => selectCountryCodeItem(countryCodeReducer.codeToSelect) === code,
  );
  return (
    <ChoiceRow
      id={`btn${code}`}
      markId={`optCountry${code}`}
      isChosen={isMarked}
      onPress={() => dispatch(selectCountryCode(item))}
    >
      <Text kind="label" id={`txtCountry${code}`} numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Text kind="detail" id={`txtCode${code}`}>
        {dialCode}
      </Text>
    </ChoiceRow>
  );
});

/** The countries whose name and dial code, written one after the other, hold the search text. */
const filteredCountryCode = (list: DialCode[], query: string): DialCode[] => {
  if (!query) return list;
  const wanted = query.toUpperCase();
  return list.filter((entry) => `${entry.name} ${entry.dial_code}`.toUpperCase().includes(wanted));
};

/** The list of countries as it is searched, with the country in use marked at first. */
const useCountryCodes = (navigation: ScreenNavigation) => {
  const dispatch = useAppDispatch();
  const slice = useAppSelector((state) => state.countryCodeReducer);
  const { countryCodes, searchQuery, codeToSelect, selectedCode, dialCode } = slice;

  useEffect(() => {
    dispatch(loadCountryCodes(listDialCodes()));
    return () => void dispatch(searchCountryCode(''));
  }, [dispatch]);
  useEffect(() => {
    dispatch(selectCountryCode({ code: selectedCode, dial_code: dialCode }));
  }, [dispatch, selectedCode, dialCode]);

  const save = (): void => {
    if (typeof codeToSelect !== 'string')
      dispatch(doneCountryCode(codeToSelect.code, codeToSelect.dial_code));
    navigation.goBack();
  };
  return {
    countries: filteredCountryCode(Array.isArray(countryCodes) ? countryCodes : [], searchQuery),
    searchQuery,
    search: (text: string) => void dispatch(searchCountryCode(text)),
    save,
  };
};

const renderRow = ({ item }: { item: DialCode }) => <CountryCodeItem item={item} />;
const keyOf = ({ name }: DialCode, index: number): string => `${index}${name}`;

/** The country whose dial code comes before a phone number. Only SAVE changes the one in use. */
export const CountryCodeView = ({ navigation }: ScreenProps<'CountryCode'>) => {
  const { countries, searchQuery, search, save } = useCountryCodes(navigation);
  const isEmpty = countries.length === 0;
  return (
    <PickerPage
      items={countries}
      renderItem={renderRow}
      keyOf={keyOf}
      nothingFound={
        isEmpty &&
        searchQuery !== '' && (
          <ResultsNotFound
            automationId="CountryCode"
            title={localeStrings.noResultTitleText}
            description={localeStrings.resultNotFoundDescriptionText}
          />
        )
      }
      done={{
        automationId: 'DoneButton',
        text: localeStrings.saveButtonText,
        isDisabled: isEmpty,
        handlePress: save,
      }}
    >
      <PageHeader
        automationId="CountryCode"
        titleId="HeaderTitleWithSubtitle"
        title={localeStrings.countryCode}
        onBack={navigation.goBack}
      />
      <SearchBar automationId="CountryCodeSearchBar" text={searchQuery} onChangeText={search} />
    </PickerPage>
  );
};

const styles = StyleSheet.create({ name: { flex: 1 } });
