import { FlatList, StyleSheet, Text, View } from 'react-native';
import { connect, type ConnectedProps } from 'react-redux';

import { getAccountList } from '../../auth/shared/getAccountList';
import { keepUserType } from '../../auth/shared/keepUserType';
import { loginUser } from '../../auth/shared/loginReducer';
import { logoutSuccess } from '../../auth/shared/logoutSuccess';
import { storeLoginData } from '../../auth/shared/storeLoginData';
import type { LoginAccount, UserDetails } from '../../auth/types';
import { Button } from '../../components/buttons/Button';
import { radioButtonStyles } from '../../components/buttons/RadioButtonGroup';
import { AccountListItem } from '../../components/pickers/AccountListItem';
import { selectAccountStyle } from '../../components/pickers/selectAccountStyle';
import { BaseComponent, type BaseProps } from '../../components/screen/BaseComponent';
import { Colors } from '../../components/styles/Colors';
import { commonLayoutStyle } from '../../components/styles/commonLayoutStyle';
import { testProperties } from '../../components/styles/testProperties';
import { face, FontSize } from '../../components/text/FontFamily';
import { Constants } from '../../core/config/Constants';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { authorizationManager } from '../../core/network/authorizationManager';
import { getSavedUserDetails } from '../../core/settings/readStoredJson';
import type { AppThunk, RootState } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { PageHeader } from '../kit/CardContainer';

interface AccountListProps {
  accounts: LoginAccount[];
  selectedAccount: LoginAccount | null;
  onSelect: (account: LoginAccount) => void;
}

const Line = () => <View style={styles.line} />;
const Separator = () => (
  <View style={styles.row}>
    <View style={selectAccountStyle.listSeperatorStyle} />
  </View>
);

const AccountList = ({ accounts, selectedAccount, onSelect }: AccountListProps) => (
  <FlatList
    {...testProperties('conSwitchAccount', true)}
    style={styles.list}
    data={accounts}
    keyExtractor={(_account, index) => String(index)}
    ListHeaderComponent={Line}
    ListFooterComponent={Line}
    ItemSeparatorComponent={Separator}
    renderItem={({ item, index }) => (
      <AccountListItem
        item={item}
        index={index}
        itemStyle={styles.row}
        radioStyle={
          item === selectedAccount ? radioButtonStyles.radioDefault : radioButtonStyles.radioSelected
        }
        onSelect={() => onSelect(item)}
      />
    )}
  />
);

/**
 * Goes on with another account of the same sign-in; the service isn't asked. Answers whether the phone could
 * keep it. Alerts of the organisation that the person leaves must not show up in the other one, so the slices
 * start anew and late replies to the former account are dropped.
 */
const switchAccount =
  (account: LoginAccount): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    await authorizationManager.clearAll();
    dispatch(logoutSuccess(false, null));
    if (!(await storeLoginData(account))) return false;
    await dispatch(keepUserType(Constants.RECIPIENT));
    dispatch(loginUser(true));
    return true;
  };

const fromStore = ({ networkReducer }: RootState) => ({ isConnected: networkReducer.isConnected === true });
const connector = connect(fromStore, { switchAccount });

type Props = BaseProps & ScreenProps<'SwitchAccount'> & ConnectedProps<typeof connector>;

interface State {
  accounts: LoginAccount[];
  selectedAccount: LoginAccount | null;
  isSwitching: boolean;
  hasFailed: boolean;
}

const logFailure = (error: unknown): void => log('SWITCH ACCOUNT', 'failed', String(error));

/** For people who receive the alerts of several organisations. */
class SwitchAccountView extends BaseComponent<Props, State> {
  override state: State = { accounts: [], selectedAccount: null, isSwitching: false, hasFailed: false };

  override componentDidMount(): void {
    this.loadAccounts().catch(logFailure);
  }

  loadAccounts = async (): Promise<void> => {
    const accounts = (await getAccountList()) ?? [];
    this.setState({ accounts });
    const profile = JSON.parse(await getSavedUserDetails()) as UserDetails | null;
    const isPresent = (account: LoginAccount): boolean => account.profile.id === profile?.id;
    this.setState({ selectedAccount: accounts.find(isPresent) ?? null });
  };

  select = (selectedAccount: LoginAccount): void => this.setState({ selectedAccount });
  closeProblem = (): void => this.setState({ hasFailed: false });

  switchTo = async (account: LoginAccount): Promise<void> => {
    this.setState({ isSwitching: true });
    const isSwitched = await this.props.switchAccount(account).catch(() => false);
    this.setState({ isSwitching: false, hasFailed: !isSwitched });
    if (isSwitched) this.props.navigation.resetRootToTabBar();
  };

  override render() {
    const { accounts, selectedAccount, isSwitching, hasFailed } = this.state;
    const isDisabled = !selectedAccount || !this.props.isConnected || isSwitching;
    return (
      <View style={commonLayoutStyle.switchAccountContainer}>
        <PageHeader
          automationId="SwitchAccount"
          title={localeStrings.selectAccountText}
          onBack={this.props.navigation.goBack}
        />
        <Text {...testProperties('txtSwitchAccountTitle')} style={styles.sectionHeader}>
          {localeStrings.accountsText}
        </Text>
        <AccountList accounts={accounts} selectedAccount={selectedAccount} onSelect={this.select} />
        <Button
          automationId="SwitchAccount"
          text={localeStrings.switchAccountText}
          isDisabled={isDisabled}
          buttonStyle={isDisabled ? styles.disabledButton : styles.button}
          handlePress={() => selectedAccount && void this.switchTo(selectedAccount)}
        />
        {this.showHideGenericError(hasFailed, this.closeProblem)}
      </View>
    );
  }
}

export const SwitchAccountScreen = connector(SwitchAccountView);

const button = { marginTop: 24, marginHorizontal: 16 };

const styles = StyleSheet.create({
  sectionHeader: {
    height: 48,
    paddingHorizontal: 16,
    color: Colors.blackBoldText,
    ...face.bold,
    fontSize: FontSize.Regular,
    lineHeight: 48,
  },
  list: { flexGrow: 0 },
  line: { height: 1, backgroundColor: Colors.dividerGray },
  row: { backgroundColor: Colors.white },
  button,
  disabledButton: { ...button, opacity: 0.4 },
});
