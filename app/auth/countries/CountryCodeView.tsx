import { memo, useEffect } from 'react';
import { FlatList, KeyboardAvoidingView, Text, TouchableOpacity, View } from 'react-native';

import { Button, buttonStyles } from '../../components/buttons/Button';
import { radioButtonStyles } from '../../components/buttons/RadioButtonGroup';
import { ResultsNotFound } from '../../components/search/ResultsNotFound';
import { SearchBar } from '../../components/search/SearchBar';
import { followUpCountryCodeStyles as styles } from '../../components/styles/followUpCountryCodeStyles';
import { ListItemsRenderring } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { Constants } from '../../core/config/Constants';
import type { ScreenNavigation, ScreenProps } from '../../core/navigation/ScreenEntry';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { PickerHeader } from '../kit/PickerHeader';
import {
  type CountryChoice,
  doneCountryCode,
  loadCountryCodes,
  searchCountryCode,
  selectCountryCode,
} from '../shared/countryCodeReducer';
import { listDialCodes } from '../shared/listDialCodes';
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
    <TouchableOpacity
      {...testProperties(`btn${code}`, true)}
      role="button"
      style={[styles.flexRowCenterStyle, styles.itemContainer]}
      onPress={() => dispatch(selectCountryCode(item))}
    >
      <View
        {...testProperties(`optCountry${code}`)}
        style={isMarked ? radioButtonStyles.radioDefault : radioButtonStyles.radioSelected}
      />
      <View style={styles.itemWidth}>
        <Text
          {...testProperties(`txtCountry${code}`)}
          numberOfLines={1}
          style={[styles.textBold14, styles.itemTitle]}
        >
          {name}
        </Text>
      </View>
      <View style={styles.itemCodeContainer}>
        <Text {...testProperties(`txtCode${code}`)} style={styles.textRegular14}>
          {dialCode}
        </Text>
      </View>
    </TouchableOpacity>
  );
});

const getCountryCodes = (): AppThunk => (dispatch) => {
  dispatch(loadCountryCodes(listDialCodes()));
};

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
    dispatch(getCountryCodes());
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

const Divider = () => <View style={styles.listItemDivider} />;
const renderRow = ({ item }: { item: DialCode }) => <CountryCodeItem item={item} />;
const keyOf = ({ name }: DialCode, index: number): string => `${index}${name}`;

const CountryList = ({ countries }: { countries: DialCode[] }) => (
  <FlatList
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
    <KeyboardAvoidingView behavior="padding" style={styles.countryCodeContainer}>
      <PickerHeader title={localeStrings.countryCode} onBack={navigation.goBack} />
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
      <View style={styles.CountryCodeDoneButtonContainer}>
        <Button
          automationId="DoneButton"
          text={localeStrings.saveButtonText}
          isDisabled={isEmpty}
          buttonStyle={[
            buttonStyles.doneButton,
            buttonStyles.countryCodeDoneButton,
            isEmpty && buttonStyles.disableButtonStyle,
          ]}
          textStyle={buttonStyles.doneButtonText}
          handlePress={save}
        />
      </View>
    </KeyboardAvoidingView>
  );
};
