import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect, type ConnectedProps } from 'react-redux';

import { listDialCodes } from '../../auth/shared/listDialCodes';
import type { DialCode } from '../../auth/types';
import { CrossBackButton } from '../../components/buttons/BackButton';
import { ChoiceRow } from '../../components/pickers/ChoiceRow';
import { PickerPage } from '../../components/pickers/PickerPage';
import { BaseComponent, type BaseProps } from '../../components/screen/BaseComponent';
import { SearchBar } from '../../components/search/SearchBar';
import { Colors } from '../../components/styles/Colors';
import { Height } from '../../components/styles/sizes';
import { AssetConstants } from '../../components/styles/SVGImageAssets';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import type { AppThunk, RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import {
  doneFollowUpCountryCode,
  loadFollowUpCountryCodes,
  searchFollowUpCountryCode,
  selectFollowUpCountryCode,
  togglePhoneNumberModal,
} from '../shared/alertDetailReducer';

interface CountryCodeHeaderProps {
  onBack: () => void;
}

const CountryCodeHeader = ({ onBack }: CountryCodeHeaderProps) => (
  <View style={styles.header}>
    <CrossBackButton automationId="CountryCode" icon={AssetConstants.CrossIcon} onPress={onBack} />
    <Text kind="heading" style={styles.title}>
      {localeStrings.countryCodeTitle}
    </Text>
  </View>
);

/** The countries whose name and dial code, written one after the other, hold the search text. */
const filteredFollowUpCountryCode = (list: DialCode[], query: string): DialCode[] => {
  if (!query) return list;
  const wanted = query.toUpperCase();
  return list.filter((entry) => `${entry.name} ${entry.dial_code}`.toUpperCase().includes(wanted));
};

/** The marked country; the United States while none is. */
const selectFollowUpCountryCodeItem = (code: string | undefined): string =>
  code || Constants.DEFAULT_COUNTRY_CODE;

interface FollowUpCountryCodeItemProps {
  item: DialCode;
}

/** A country of the list; a press only marks it. */
const FollowUpCountryCodeItem = memo(function FollowUpCountryCodeItem({
  item,
}: FollowUpCountryCodeItemProps) {
  const { code, name, dial_code: dialCode } = item;
  const dispatch = useAppDispatch();
  const isMarked = useAppSelector(
    ({ alertDetailReducer }) =>
      selectFollowUpCountryCodeItem(alertDetailReducer.followUpCodeToSelect?.code) === code,
  );
  return (
    <ChoiceRow
      id={`btn${code}`}
      markId={`optFollowUpCountry${code}`}
      isChosen={isMarked}
      onPress={() => dispatch(selectFollowUpCountryCode(item))}
    >
      <Text kind="label" id={`txtFollowUpCountry${code}`} style={styles.country}>
        {name}
      </Text>
      <Text kind="detail" id={`txtFollowUpCode${code}`}>
        {dialCode}
      </Text>
    </ChoiceRow>
  );
});

/** Fills the country picker, with the names in the present language. */
const getFollowUpCountryCodes = (): AppThunk => (dispatch) => {
  dispatch(loadFollowUpCountryCodes(listDialCodes()));
};

/** The end of the country picker: the reply that it was opened from goes on. */
const returnToPhoneNumber = (): AppThunk => (dispatch, getState) => {
  dispatch(searchFollowUpCountryCode(''));
  if (getState().replyReducer.question) dispatch(togglePhoneNumberModal(true));
};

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

type Props = BaseProps & ScreenProps<'AlertFollowUpCountryCode'> & ConnectedProps<typeof connector>;

const renderRow = ({ item }: { item: DialCode }) => <FollowUpCountryCodeItem item={item} />;
const keyOf = ({ code }: DialCode, index: number): string => `${index}${code}`;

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

  override render() {
    const { codesInUse, followUpSearchString, onFollowUpSearching } = this.props;
    const all = Array.isArray(codesInUse) ? codesInUse : [];
    const countries = filteredFollowUpCountryCode(all, followUpSearchString);
    const isNothingFound = Boolean(followUpSearchString) && !countries.length;
    return (
      <PickerPage
        items={countries}
        renderItem={renderRow}
        keyOf={keyOf}
        nothingFound={isNothingFound && this.displayNoResultFound()}
        done={
          !isNothingFound && {
            automationId: 'DoneButton',
            text: localeStrings.doneButtonText,
            handlePress: this.done,
          }
        }
      >
        <CountryCodeHeader onBack={this.goBack} />
        <SearchBar
          automationId="CountryCodeSearchBar"
          text={followUpSearchString}
          onChangeText={onFollowUpSearching}
        />
      </PickerPage>
    );
  }
}

export const FollowUpCountryCodeView = connector(CountryCodeView);

const styles = StyleSheet.create({
  header: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Height.HeaderContainer,
    backgroundColor: Colors.dashboardBackground,
    boxShadow: `0px 1px 4px ${Colors.navBarShadow}`,
  },
  title: { flex: 1, marginEnd: 40, textAlign: 'center' },
  country: { flex: 1 },
});
