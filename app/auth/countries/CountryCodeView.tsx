import { FlatList, KeyboardAvoidingView, View } from 'react-native';

import { Button } from '../../components/common/Button';
import { buttonStyles } from '../../components/common/buttonStyles';
import { ResultsNotFound } from '../../components/common/ResultsNotFound';
import { SearchBar } from '../../components/common/SearchBar';
import { followUpCountryCodeStyles as styles } from '../../components/styles/followUpCountryCodeStyles';
import { ListItemsRenderring } from '../../components/styles/ListItemsRenderring';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { localeStrings } from '../../localization/localeStrings';
import { PickerHeader } from '../kit/PickerHeader';
import type { DialCode } from '../types';
import { CountryCodeItem } from './CountryCodeItem';
import { useCountryCodes } from './useCountryCodes';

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
export const CountryCodeView = ({ navigation }: ScreenProps) => {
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
