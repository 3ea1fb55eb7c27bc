import { StyleSheet, View } from 'react-native';
import { connect, type ConnectedProps } from 'react-redux';

import { loadAccountsCount } from '../../auth/shared/enterAccount';
import { logout } from '../../auth/shared/logout';
import { SignOutDialog } from '../../auth/shared/SignOutDialog';
import type { UserDetails } from '../../auth/types';
import { Button } from '../../components/buttons/Button';
import { BaseComponent, type BaseProps } from '../../components/screen/BaseComponent';
import { KeptScrollView } from '../../components/screen/KeptScrollView';
import { Loader } from '../../components/screen/Loading';
import { Colors } from '../../components/styles/Colors';
import { Margin, spaceBelowPage } from '../../components/styles/sizes';
import { StorageKeys } from '../../core/config/StorageKeys';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { getSavedUserDetails } from '../../core/settings/readStoredJson';
import { hideToolbar } from '../../core/store/appReducer';
import { dispatchCloseCurrentModalPopup } from '../../core/store/modalActions';
import type { RootState } from '../../core/store/types';
import { logFault } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { AboutSection, GeneralSection, SupportSection } from './GeneralSection';
import { RangeSheet, UnitsSheet } from './RangeSheet';
import { SafetyFeaturesSection, SubscriptionsSection } from './SafetyFeaturesSection';
import { UserDetailsCard } from './UserDetailsCard';

const { MEASUREMENT, MEASUREMENT_DISTANCES } = StorageKeys;

const fromStore = (state: RootState) => ({
  forceClose: state.notificationReducer.forceClose,
});
const connector = connect(fromStore, { hideToolbar, loadAccountsCount, logout });

type Props = BaseProps & ScreenProps<'Settings'> & ConnectedProps<typeof connector>;
type Popup = typeof MEASUREMENT | typeof MEASUREMENT_DISTANCES;

interface State {
  userDetails: Partial<UserDetails>;
  showSignOutConfirmDialog: boolean;
  spinner: boolean;
  openPopup?: Popup;
}

const logFailure = (error: unknown): void => logFault('SETTINGS failed', error);

/** The person's settings, and the way out. */
class SettingsView extends BaseComponent<Props, State> {
  override state: State = { userDetails: {}, showSignOutConfirmDialog: false, spinner: false };

  private stopListening = (): void => undefined;

  override componentDidMount(): void {
    const load = (): void => void this.loadUserDetails().catch(logFailure);
    load();
    // The name may have been changed in the profile.
    this.stopListening = this.props.navigation.addListener('focus', load);
    this.props.loadAccountsCount().catch(logFailure);
  }

  override componentWillUnmount(): void {
    this.stopListening();
  }

  override componentDidUpdate(previous: Props): void {
    super.componentDidUpdate();
    if (!this.props.forceClose || previous.forceClose) return;
    this.closeSignOutDialog();
    dispatchCloseCurrentModalPopup(false);
  }

  loadUserDetails = async (): Promise<void> => {
    const userDetails = JSON.parse(await getSavedUserDetails()) as UserDetails | null;
    this.setState({ userDetails: userDetails ?? {} });
  };

  openSignOutDialog = (): void => this.setState({ showSignOutConfirmDialog: true });
  closeSignOutDialog = (): void => this.setState({ showSignOutConfirmDialog: false });
  openUnits = (): void => this.setState({ openPopup: MEASUREMENT });
  handlerMeasurement = (openPopup: Popup): void => this.setState({ openPopup });
  closePopup = (): void => this.setState({ openPopup: undefined });

  signOut = async (): Promise<void> => {
    this.setState({ showSignOutConfirmDialog: false, spinner: true });
    await this.props.logout();
    this.setState({ spinner: false });
    this.props.hideToolbar();
    this.props.navigation.resetRootToLogin();
  };

  override render() {
    const { userDetails, showSignOutConfirmDialog, spinner, openPopup } = this.state;
    return (
      <View style={styles.page}>
        <KeptScrollView>
          <UserDetailsCard userDetails={userDetails} />
          <GeneralSection organization={userDetails.organization} openUnits={this.openUnits} />
          <SafetyFeaturesSection />
          <SubscriptionsSection handlerMeasurement={this.handlerMeasurement} />
          <SupportSection />
          <AboutSection />
          <Button
            automationId="SignOut"
            look="destructive"
            text={localeStrings.signOutText}
            isBusy={spinner}
            buttonStyle={styles.signOutButton}
            handlePress={this.openSignOutDialog}
          />
          <View style={styles.footer} />
        </KeptScrollView>
        {showSignOutConfirmDialog && (
          <SignOutDialog onConfirm={() => void this.signOut()} onCancel={this.closeSignOutDialog} />
        )}
        <Loader visible={spinner} />
        <UnitsSheet isVisible={openPopup === MEASUREMENT} onClose={this.closePopup} />
        <RangeSheet isVisible={openPopup === MEASUREMENT_DISTANCES} onClose={this.closePopup} />
      </View>
    );
  }
}

export const SettingsScreen = connector(SettingsView);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  signOutButton: { marginTop: Margin.XLarge, marginHorizontal: Margin.Medium },
  /** The last button ends above the raised button of the tab bar. */
  footer: { height: spaceBelowPage },
});
