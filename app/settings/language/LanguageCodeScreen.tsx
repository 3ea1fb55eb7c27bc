import { memo } from 'react';
import { connect, type ConnectedProps } from 'react-redux';

import { ChoiceRow } from '../../components/pickers/ChoiceRow';
import { PickerPage } from '../../components/pickers/PickerPage';
import { BaseComponent, type BaseProps } from '../../components/screen/BaseComponent';
import { PageHeader } from '../../components/screen/PageHeader';
import { PickerSearchBar } from '../../components/search/PickerSearchBar';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { WebViewConstants } from '../../core/config/WebViewConstants';
import { navigation } from '../../core/navigation/navigation';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { type KeptValue, useScreenMemory } from '../../core/navigation/screenMemory';
import { screenNames } from '../../core/navigation/screenNames';
import { isAtConsole } from '../../core/session/sessionReducer';
import type { AppThunk, RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { logFault } from '../../core/utils/log';
import { searchFor } from '../../core/utils/plainText';
import { searchLanguageCode, selectLanguageCode } from '../../localization/languageCodeReducer';
import { isArabic } from '../../localization/languageList';
import { doneCodeSelection, getLanguageCodes } from '../../localization/languageService';
import { localeStrings } from '../../localization/localeStrings';
import type { LanguageEntry } from '../../localization/types';
import { deviceLocale } from '../../platform/device/deviceLocale';

const openDashboard = (state: RootState): void => {
  if (isAtConsole(state)) navigation.navigateWebTab(WebViewConstants.WV_TAB_DASHBOARD, true);
  else navigation.navigate(screenNames.Dashboard);
};

/** Puts the picker's choice in force and leaves for the dashboard, unless the application starts anew. */
const acceptLanguage = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { languageToSelect, selectedLanguage } = getState().languageCodeReducer;
  const staysHere =
    deviceLocale.isRTL || isArabic(languageToSelect?.localeCode) || isArabic(selectedLanguage.localeCode);
  await dispatch(doneCodeSelection(languageToSelect));
  if (!staysHere) openDashboard(getState());
};

/** The rows whose name or region code contains the text. */
const filteredLanguages = (languages: readonly LanguageEntry[], query: string): readonly LanguageEntry[] => {
  if (!query) return languages;
  const isMeant = searchFor(query);
  return languages.filter(({ name, code }) => isMeant(`${name} ${code}`));
};

/** The region code of the row that is marked. */
const selectLanguageCodeItem = (code?: string): string => code || Constants.DEFAULT_COUNTRY_CODE;

/** A language of the list; a press only marks it. */
const LanguageCodeItem = memo(function LanguageCodeItem({ language }: { language: LanguageEntry }) {
  const { code, name } = language;
  const dispatch = useAppDispatch();
  const isChosen = useAppSelector(
    ({ languageCodeReducer }) => selectLanguageCodeItem(languageCodeReducer.languageToSelect?.code) === code,
  );
  return (
    <ChoiceRow
      id={`btnLanguage${code}`}
      markId={`optLanguage${code}`}
      isChosen={isChosen}
      onPress={() => dispatch(selectLanguageCode(language))}
    >
      <Text kind="label" id={`txtLanguage${code}`}>
        {name}
      </Text>
    </ChoiceRow>
  );
});

const renderRow = ({ item }: { item: LanguageEntry }) => <LanguageCodeItem language={item} />;
const keyOf = ({ code }: LanguageEntry): string => code;

const fromStore = ({ languageCodeReducer: slice }: RootState) => ({
  languageCodes: filteredLanguages(slice.languageCodes, slice.searchQuery),
  searchString: slice.searchQuery,
  selectedLanguage: slice.selectedLanguage,
  languageToSelect: slice.languageToSelect,
});

const operations = {
  getLanguageCodes,
  acceptLanguage,
  onSearching: (text: string) => searchLanguageCode(text),
  onItemSelect: (language: LanguageEntry) => selectLanguageCode(language),
};

const connector = connect(fromStore, operations);

interface OwnProps extends ScreenProps<'LanguageCode'> {
  /** The marked row, while an alert covers the list. */
  mark: KeptValue<LanguageEntry>;
}

type Props = BaseProps & OwnProps & ConnectedProps<typeof connector>;

/** The choice of the language. Nothing changes before SAVE. */
class LanguageCodeView extends BaseComponent<Props> {
  override componentDidMount(): void {
    this.props.getLanguageCodes();
    this.props.onItemSelect(this.props.mark.recall() ?? this.props.selectedLanguage);
  }

  override componentWillUnmount(): void {
    this.props.mark.keep(this.props.languageToSelect);
    this.props.onSearching('');
  }

  save = (): void => {
    this.props.acceptLanguage().catch((error: unknown) => logFault('LANGUAGE not saved', error));
  };

  override render() {
    const { languageCodes, searchString, onSearching } = this.props;
    return (
      <PickerPage
        items={languageCodes}
        renderItem={renderRow}
        keyOf={keyOf}
        nothingFound={languageCodes.length === 0 && this.displayNoResultFound()}
        done={{
          automationId: 'LanguageDoneButton',
          text: localeStrings.saveButtonText,
          handlePress: this.save,
        }}
      >
        <PageHeader
          automationId="LanguageSelect"
          title={localeStrings.languageCodeTitle}
          onBack={this.props.navigation.goBack}
        />
        <PickerSearchBar automationId="LanguageSelectSearch" text={searchString} onChangeText={onSearching} />
      </PickerPage>
    );
  }
}

const ConnectedView = connector(LanguageCodeView);

export const LanguageCodeScreen = (props: ScreenProps<'LanguageCode'>) => (
  <ConnectedView {...props} mark={useScreenMemory('mark')} />
);
