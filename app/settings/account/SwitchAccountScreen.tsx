import { Text, View } from 'react-native';
import { connect, type ConnectedProps } from 'react-redux';

import { getAccountList } from '../../auth/shared/getAccountList';
import type { LoginAccount, UserDetails } from '../../auth/types';
import { Button } from '../../components/common/Button';
import { BaseComponent, type BaseProps } from '../../components/dialogs/BaseComponent';
import { commonLayoutStyle } from '../../components/styles/commonLayoutStyle';
import { testProperties } from '../../components/styles/testProperties';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { getSavedUserDetails } from '../../core/settings/getSavedUserDetails';
import type { RootState } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { PageHeader } from '../kit/PageHeader';
import { AccountList } from './AccountList';
import { switchAccount } from './switchAccount';
import { switchAccountStyle as styles } from './switchAccountStyle';

const fromStore = ({ networkReducer }: RootState) => ({ isConnected: networkReducer.isConnected === true });
const connector = connect(fromStore, { switchAccount });

type Props = BaseProps & ScreenProps & ConnectedProps<typeof connector>;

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
