import { FlatList, KeyboardAvoidingView, TouchableOpacity, View } from 'react-native';
import { connect, type ConnectedProps } from 'react-redux';

import type { DialCode } from '../../auth/types';
import { Button } from '../../components/common/Button';
import { buttonStyles } from '../../components/common/buttonStyles';
import { SearchBar } from '../../components/common/SearchBar';
import { BaseComponent, type BaseProps } from '../../components/dialogs/BaseComponent';
import { followUpCountryCodeStyles as styles } from '../../components/styles/followUpCountryCodeStyles';
import { ListItemsRenderring } from '../../components/styles/ListItemsRenderring';
import { testProperties } from '../../components/styles/testProperties';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import type { RootState } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import {
  doneFollowUpCountryCode,
  searchFollowUpCountryCode,
  selectFollowUpCountryCode,
} from '../shared/alertDetailReducer';
import { CountryCodeHeader } from './CountryCodeHeader';
import { filteredFollowUpCountryCode } from './filteredFollowUpCountryCode';
import { FollowUpCountryCodeItem } from './FollowUpCountryCodeItem';
import { getFollowUpCountryCodes } from './getFollowUpCountryCodes';
import { returnToPhoneNumber } from './returnToPhoneNumber';

const fromStore = ({ alertDetailReducer: slice }: RootState) => ({
  codesInUse: slice.followUpCountryCodes,
  followUpSearchString: slice.followUpSearchQuery,
  followUpSelectedCode: slice.followUpSelectedCode,
  followUpDialCode: slice.followUpDialCode,
  followUpItemToSelect: slice.followUpCodeToSelect,
});

const operations = {
  getFollowUpCountryCodes,
  returnToPhoneNumber,
  doneFollowUpCodeSelection: doneFollowUpCountryCode,
  onFollowUpSearching: searchFollowUpCountryCode,
  onFollowUpItemSelect: selectFollowUpCountryCode,
};

const connector = connect(fromStore, operations);

type Props = BaseProps & ScreenProps & ConnectedProps<typeof connector>;

const Divider = () => <View style={styles.listItemDivider} />;

/** The country of the phone number in a reply. Only DONE changes the one in use. */
class CountryCodeView extends BaseComponent<Props> {
  override componentDidMount(): void {
    const { followUpSelectedCode: code, followUpDialCode } = this.props;
    this.props.getFollowUpCountryCodes();
    this.props.onFollowUpItemSelect({ code, dial_code: followUpDialCode, name: '' });
  }

  override componentWillUnmount(): void {
    this.props.returnToPhoneNumber();
  }

  goBack = (): void => this.props.navigation.goBack();

  done = (): void => {
    const { followUpItemToSelect: marked } = this.props;
    if (marked) this.props.doneFollowUpCodeSelection(marked.code, marked.dial_code);
    this.goBack();
  };

  renderRow = ({ item }: { item: DialCode }) => (
    <TouchableOpacity
      {...testProperties(`btn${item.code}`, true)}
      role="button"
      onPress={() => this.props.onFollowUpItemSelect(item)}
    >
      <FollowUpCountryCodeItem item={item} />
    </TouchableOpacity>
  );

  renderList(countries: DialCode[]) {
    return (
      <>
        <FlatList
          data={countries}
          renderItem={this.renderRow}
          keyExtractor={(_item, index) => String(index)}
          ItemSeparatorComponent={Divider}
          initialNumToRender={ListItemsRenderring.InitialNumberToLoad}
          maxToRenderPerBatch={ListItemsRenderring.MaxToRendere}
          windowSize={ListItemsRenderring.MaxToRendere}
          keyboardShouldPersistTaps="handled"
        />
        <View style={styles.CountryCodeDoneButtonContainer}>
          <Button
            automationId="DoneButton"
            text={localeStrings.doneButtonText}
            buttonStyle={[buttonStyles.doneButton, buttonStyles.countryCodeDoneButton]}
            textStyle={buttonStyles.doneButtonText}
            handlePress={this.done}
          />
        </View>
      </>
    );
  }

  override render() {
    const { codesInUse, followUpSearchString, onFollowUpSearching } = this.props;
    const all = Array.isArray(codesInUse) ? codesInUse : [];
    const countries = filteredFollowUpCountryCode(all, followUpSearchString);
    const isNothingFound = Boolean(followUpSearchString) && !countries.length;
    return (
      <KeyboardAvoidingView behavior="padding" style={styles.countryCodeContainer}>
        <CountryCodeHeader onBack={this.goBack} />
        <SearchBar
          automationId="CountryCodeSearchBar"
          text={followUpSearchString}
          onChangeText={onFollowUpSearching}
        />
        {isNothingFound ? this.displayNoResultFound() : this.renderList(countries)}
      </KeyboardAvoidingView>
    );
  }
}

export const FollowUpCountryCodeView = connector(CountryCodeView);
