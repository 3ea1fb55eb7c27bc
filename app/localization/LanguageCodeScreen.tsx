import { memo } from 'react';
import { FlatList, KeyboardAvoidingView, Text, TouchableOpacity, View } from 'react-native';
import { connect, type ConnectedProps } from 'react-redux';

import { BackButton } from '../components/buttons/BackButton';
import { Button, buttonStyles } from '../components/buttons/Button';
import { radioButtonStyles } from '../components/buttons/RadioButtonGroup';
import { BaseComponent, type BaseProps } from '../components/screen/BaseComponent';
import { CustomSearchBar } from '../components/search/CustomSearchBar';
import { Colors } from '../components/styles/Colors';
import { commonLayoutStyle } from '../components/styles/commonLayoutStyle';
import { followUpCountryCodeStyles as styles } from '../components/styles/followUpCountryCodeStyles';
import { ListItemsRenderring } from '../components/styles/sizes';
import { testProperties } from '../components/styles/testProperties';
import { Constants } from '../core/config/Constants';
import { WebViewConstants } from '../core/config/WebViewConstants';
import { navigation } from '../core/navigation/navigation';
import type { ScreenProps } from '../core/navigation/ScreenEntry';
import { screenNames } from '../core/navigation/screenNames';
import type { AppThunk, RootState } from '../core/store/types';
import { useAppSelector } from '../core/store/useAppSelector';
import { log } from '../core/utils/log';
import { deviceLocale } from '../platform/deviceLocale';
import { doneCodeSelection } from './doneCodeSelection';
import { getLanguageCodes } from './getLanguageCodes';
import { searchLanguageCode, selectLanguageCode } from './languageCodeReducer';
import { isArabic } from './languageList';
import { localeStrings } from './localeStrings';
import type { LanguageEntry } from './types';

const openDashboard = (userType?: string | null): void => {
  if (userType === Constants.INITIATOR) navigation.navigateWebTab(WebViewConstants.WV_TAB_DASHBOARD, true);
  else navigation.navigate(screenNames.Dashboard);
};

/** Puts the picker's choice in force and leaves for the dashboard, unless the application starts anew. */
const acceptLanguage = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { languageToSelect, selectedLanguage } = getState().languageCodeReducer;
  const staysHere =
    deviceLocale.isRTL || isArabic(languageToSelect?.localeCode) || isArabic(selectedLanguage.localeCode);
  await dispatch(doneCodeSelection(languageToSelect));
  if (!staysHere) openDashboard(getState().loginReducer.userType);
};

/** The rows whose name or region code contains the text. */
const filteredLanguages = (languages: readonly LanguageEntry[], query: string): readonly LanguageEntry[] => {
  if (!query) return languages;
  const wanted = query.toUpperCase();
  return languages.filter(({ name, code }) => `${name} ${code}`.toUpperCase().includes(wanted));
};

interface LanguageCodeHeaderProps {
  searchText: string;
  onSearching: (text: string) => void;
  onBack: () => void;
}

const LanguageCodeHeader = ({ searchText, onSearching, onBack }: LanguageCodeHeaderProps) => (
  <View style={commonLayoutStyle.languageHeader}>
    <View style={commonLayoutStyle.flexRowCenterStyle}>
      <BackButton automationId="LanguageSelect" onPress={onBack} />
      <Text style={commonLayoutStyle.CountryCodeHeaderTitle}>{localeStrings.languageCodeTitle}</Text>
    </View>
    <CustomSearchBar
      automationId="LanguageSelectSearch"
      searchText={searchText}
      placeholder={localeStrings.searchPlaceholderText}
      placeholderTextColor={Colors.entryPlaceHolder}
      backgroundColor={Colors.white}
      outerColor="transparent"
      showFilterIcon={false}
      showClearButton={false}
      showDivider={false}
      showMyCurrentLocationButton={false}
      onChangeSearchText={onSearching}
    />
  </View>
);

/** The region code of the row that is marked. */
const selectLanguageCodeItem = (code?: string): string => code || Constants.DEFAULT_COUNTRY_CODE;

interface LanguageCodeItemProps {
  language: LanguageEntry;
}

const LanguageCodeItem = memo(function LanguageCodeItem({ language: { code, name } }: LanguageCodeItemProps) {
  const isChosen = useAppSelector(
    ({ languageCodeReducer }) => selectLanguageCodeItem(languageCodeReducer.languageToSelect?.code) === code,
  );
  return (
    <View style={[styles.flexRowCenterStyle, styles.itemContainer]}>
      <View
        {...testProperties(`optLanguage${code}`)}
        style={isChosen ? radioButtonStyles.radioDefault : radioButtonStyles.radioSelected}
      />
      <Text {...testProperties(`txtLanguage${code}`)} style={[styles.textBold14, styles.itemTitle]}>
        {name}
      </Text>
    </View>
  );
});

const fromStore = ({ languageCodeReducer: { languageCodes, searchQuery, selectedLanguage } }: RootState) => ({
  languageCodes: filteredLanguages(languageCodes, searchQuery),
  searchString: searchQuery,
  selectedLanguage,
});

const operations = {
  getLanguageCodes,
  acceptLanguage,
  onSearching: (text: string) => searchLanguageCode(text),
  onItemSelect: (language: LanguageEntry) => selectLanguageCode(language),
};

const connector = connect(fromStore, operations);

type Props = BaseProps & ScreenProps<'LanguageCode'> & ConnectedProps<typeof connector>;

/** The choice of the language. Nothing changes before SAVE. */
class LanguageCodeView extends BaseComponent<Props> {
  override componentDidMount(): void {
    this.props.getLanguageCodes();
    this.props.onItemSelect(this.props.selectedLanguage);
  }

  override componentWillUnmount(): void {
    this.props.onSearching('');
  }

  save = (): void => {
    this.props.acceptLanguage().catch((error: unknown) => log('LANGUAGE', 'not saved', String(error)));
  };

  goBack = (): void => this.props.navigation.navigate(screenNames.Settings);

  renderRow = ({ item }: { item: LanguageEntry }) => (
    <TouchableOpacity
      {...testProperties(`btnLanguage${item.code}`, true)}
      role="button"
      onPress={() => this.props.onItemSelect(item)}
    >
      <LanguageCodeItem language={item} />
    </TouchableOpacity>
  );

  override render() {
    const { languageCodes, searchString, onSearching } = this.props;
    return (
      <KeyboardAvoidingView behavior="padding" style={commonLayoutStyle.languageFlatListContainer}>
        <FlatList
          data={languageCodes}
          renderItem={this.renderRow}
          keyExtractor={(_item, index) => String(index)}
          initialNumToRender={ListItemsRenderring.InitialNumberToLoad}
          keyboardShouldPersistTaps="handled"
          ListHeaderComponent={
            <LanguageCodeHeader searchText={searchString} onSearching={onSearching} onBack={this.goBack} />
          }
          ListEmptyComponent={this.displayNoResultFound()}
        />
        <View style={commonLayoutStyle.languageDoneContainer}>
          <Button
            automationId="LanguageDoneButton"
            text={localeStrings.saveButtonText}
            buttonStyle={buttonStyles.doneButton}
            textStyle={buttonStyles.doneButtonText}
            handlePress={this.save}
          />
        </View>
      </KeyboardAvoidingView>
    );
  }
}

export const LanguageCodeScreen = connector(LanguageCodeView);
