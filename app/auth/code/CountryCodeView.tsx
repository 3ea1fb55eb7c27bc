import { memo, useEffect } from 'react';
import { FlatList, KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { Button, buttonStyles } from '../../components/buttons/Button';
import { ChoiceRow } from '../../components/pickers/ChoiceRow';
import { PageHeader } from '../../components/screen/PageHeader';
import { ResultsNotFound } from '../../components/search/ResultsNotFound';
import { SearchBar } from '../../components/search/SearchBar';
import { Colors } from '../../components/styles/Colors';
import { ListItemsRenderring } from '../../components/styles/sizes';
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

const Divider = () => <View style={styles.divider} />;
const renderRow = ({ item }: { item: DialCode }) => <CountryCodeItem item={item} />;
const keyOf = ({ name }: DialCode, index: number): string => `${index}${name}`;

const CountryList = ({ countries }: { countries: DialCode[] }) => (
  <FlatList
    role="radiogroup"
    data={countries}
    renderItem={renderRow}
    keyExtractor={keyOf}
    ItemSeparatorComponent={Divider}
    initialNumToRender={ListItemsRenderring.InitialNumberToLoad}
    maxToRenderPerBatch={ListItemsRenderring.MaxToRendere}
    windowSize={ListItemsRenderring.MaxToRendere}
    keyboardShouldPersistTaps="handled"
  />
);

/** The country whose dial code comes before a phone number. Only SAVE changes the one in use. */
export const CountryCodeView = ({ navigation }: ScreenProps<'CountryCode'>) => {
  const { countries, searchQuery, search, save } = useCountryCodes(navigation);
  const isEmpty = countries.length === 0;
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.page}>
      <PageHeader
        automationId="CountryCode"
        titleId="HeaderTitleWithSubtitle"
        title={localeStrings.countryCode}
        onBack={navigation.goBack}
      />
      <SearchBar automationId="CountryCodeSearchBar" text={searchQuery} onChangeText={search} />
      {isEmpty && searchQuery ? (
        <ResultsNotFound
          automationId="CountryCode"
          title={localeStrings.noResultTitleText}
          description={localeStrings.resultNotFoundDescriptionText}
        />
      ) : (
        <CountryList countries={countries} />
      )}
      <View style={styles.bar}>
        <Button
          automationId="DoneButton"
          text={localeStrings.saveButtonText}
          isDisabled={isEmpty}
          buttonStyle={[styles.save, isEmpty && buttonStyles.disableButtonStyle]}
          handlePress={save}
        />
      </View>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  name: { flex: 1 },
  divider: { height: StyleSheet.hairlineWidth, marginStart: 16, backgroundColor: Colors.dividerGray },
  bar: {
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: Colors.white,
    boxShadow: '0px -7px 5px rgba(0,0,0,0.1)',
  },
  save: { margin: 16 },
});
