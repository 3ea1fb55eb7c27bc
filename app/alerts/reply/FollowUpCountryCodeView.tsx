/*
 * Lets the user choose the country of a phone number in a reply. Mounting loads the countries and
 * sets the mark, searching and marking go through the alert detail in the store, and DONE takes
 * the marked country into use. Unmounting keeps the mark in the screen memory and hands back to
 * the reply.
 */
import { connect, type ConnectedProps } from 'react-redux';

import { getCountryCodes } from '../../auth/shared/getCountryCodes';
import type { DialCodeEntry } from '../../auth/types';
import { CrossBackButton } from '../../components/buttons/BackButton';
import { DialCodePage } from '../../components/pickers/DialCodePage';
import { BaseComponent, type BaseProps } from '../../components/screen/BaseComponent';
import { HeaderRow } from '../../components/screen/HeaderRow';
import { AssetConstants } from '../../components/styles/SVGImageAssets';
import { Text } from '../../components/text/Text';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { type KeptValue, useScreenMemory } from '../../core/navigation/screenMemory';
import type { AppThunk, RootState } from '../../core/store/types';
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
  <HeaderRow
    start={<CrossBackButton automationId="CountryCode" icon={AssetConstants.CrossIcon} onPress={onBack} />}
  >
    <Text kind="heading">{localeStrings.countryCodeTitle}</Text>
  </HeaderRow>
);

/** Fills the country picker, with the names in the current language. */
const getFollowUpCountryCodes = (): AppThunk => (dispatch) => {
  dispatch(loadFollowUpCountryCodes(getCountryCodes()));
};

/** The end of the country picker: the reply that it was opened from goes on. */
const returnToPhoneNumber = (): AppThunk => (dispatch, getState) => {
  // The search text lives in the store and would outlast the screen; cleared, it lets the next
  // visit start with the whole list.
  dispatch(searchFollowUpCountryCode(''));
  // The phone number dialog opens again only if a question is still waiting for its answer.
  if (getState().alertDetailReducer.question) dispatch(togglePhoneNumberModal(true));
};

const fromStore = ({ alertDetailReducer: slice }: RootState) => ({
  codesInUse: slice.followUpCountryCodes,
  followUpSearchString: slice.followUpSearchQuery,
  followUpSelectedCode: slice.followUpSelectedCode,
  followUpDialCode: slice.followUpDialCode,
  followUpItemToSelect: slice.followUpCodeToSelect,
});

/**
 * connect wraps each of these in dispatch, so the class calls them as plain props.
 */
const operations = {
  getFollowUpCountryCodes,
  returnToPhoneNumber,
  doneFollowUpCodeSelection: doneFollowUpCountryCode,
  onFollowUpSearching: searchFollowUpCountryCode,
  onFollowUpItemSelect: selectFollowUpCountryCode,
};

const connector = connect(fromStore, operations);

interface OwnProps extends ScreenProps<'AlertFollowUpCountryCode'> {
  /** The marked country, while another alert covers the list. */
  mark: KeptValue<DialCodeEntry>;
}

type Props = BaseProps & OwnProps & ConnectedProps<typeof connector>;

/** The country of the phone number in a reply. Only DONE changes the one in use. */
class CountryCodeView extends BaseComponent<Props> {
  override componentDidMount(): void {
    const { followUpSelectedCode: code, followUpDialCode, mark } = this.props;
    this.props.getFollowUpCountryCodes();
    // A mark kept from before goes first; otherwise the country in use is marked. Its name is left
    // empty, because the store supplies only the code and the dial code, and done needs no more
    // than these.
    this.props.onFollowUpItemSelect(mark.recall() ?? { code, dial_code: followUpDialCode, name: '' });
  }

  override componentWillUnmount(): void {
    // Runs however the screen closes. The store's null for no mark becomes undefined here, the
    // value for which recall falls back to the country in use.
    this.props.mark.keep(this.props.followUpItemToSelect ?? undefined);
    this.props.returnToPhoneNumber();
  }

  /**
   * An arrow function, since it is handed to the header as a callback and must keep its this.
   */
  goBack = (): void => this.props.navigation.goBack();

  done = (): void => {
    const { followUpItemToSelect: marked } = this.props;
    // Comes before goBack, so that the new code is in the store when unmounting opens the phone
    // number dialog again. Without a mark the code in use stays.
    if (marked) this.props.doneFollowUpCodeSelection(marked.code, marked.dial_code);
    this.goBack();
  };

  override render() {
    // The button for DONE is left out when the search finds nothing, so a mark that is out of
    // sight cannot be confirmed.
    const { codesInUse, followUpSearchString, followUpItemToSelect } = this.props;
    return (
      <DialCodePage
        name="FollowUp"
        header={<CountryCodeHeader onBack={this.goBack} />}
        countries={codesInUse}
        search={followUpSearchString}
        onSearch={this.props.onFollowUpSearching}
        marked={followUpItemToSelect?.code}
        onMark={this.props.onFollowUpItemSelect}
        nothingFound={this.displayNoResultFound()}
        done={(isNothingFound) =>
          !isNothingFound && {
            automationId: 'DoneButton',
            text: localeStrings.doneButtonText,
            handlePress: this.done,
          }
        }
      />
    );
  }
}

const ConnectedView = connector(CountryCodeView);

/**
 * The screen memory is a hook, which a class cannot call; this function calls it and passes the
 * result on as mark.
 */
export const FollowUpCountryCodeView = (props: ScreenProps<'AlertFollowUpCountryCode'>) => (
  <ConnectedView {...props} mark={useScreenMemory('mark')} />
);
