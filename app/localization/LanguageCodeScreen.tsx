import { FlatList, KeyboardAvoidingView, TouchableOpacity, View } from 'react-native';
import { connect, type ConnectedProps } from 'react-redux';

import { Button } from '../components/common/Button';
import { buttonStyles } from '../components/common/buttonStyles';
import { BaseComponent, type BaseProps } from '../components/dialogs/BaseComponent';
import { commonLayoutStyle } from '../components/styles/commonLayoutStyle';
import { ListItemsRenderring } from '../components/styles/ListItemsRenderring';
import { testProperties } from '../components/styles/testProperties';
import type { ScreenProps } from '../core/navigation/ScreenEntry';
import { screenNames } from '../core/navigation/screenNames';
import type { RootState } from '../core/store/types';
import { log } from '../core/utils/log';
import { acceptLanguage } from './acceptLanguage';
import { filteredLanguages } from './filteredLanguages';
import { getLanguageCodes } from './getLanguageCodes';
import { LanguageCodeHeader } from './LanguageCodeHeader';
import { LanguageCodeItem } from './LanguageCodeItem';
import { searchLanguageCode, selectLanguageCode } from './languageCodeReducer';
import { localeStrings } from './localeStrings';
import type { LanguageEntry } from './types';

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

type Props = BaseProps & ScreenProps & ConnectedProps<typeof connector>;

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
