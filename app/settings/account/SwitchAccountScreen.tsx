/*
 * Lets a person move to another account of the same sign-in. On mounting, the view reads the
 * accounts and preselects the one that owns the current session; a tap on a row replaces that
 * choice in the state. The button leads to switchTo, either directly or, when something is
 * unfinished, by way of a dialog. A successful switch goes home, while a failed one shows the
 * generic error and leaves the choice as it was.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { connect, type ConnectedProps } from 'react-redux';

import { getAccountList, switchAccount } from '../../auth/shared/enterAccount';
import { goHome } from '../../auth/shared/goHome';
import { SignOutDialog } from '../../auth/shared/SignOutDialog';
import { useUnfinished } from '../../auth/shared/useUnfinished';
import type { LoginAccount } from '../../auth/types';
import { Button } from '../../components/buttons/Button';
import { AccountListItem } from '../../components/pickers/AccountListItem';
import { BaseComponent, type BaseProps } from '../../components/screen/BaseComponent';
import { PageHeader } from '../../components/screen/PageHeader';
import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { session } from '../../core/session/session';
import { ownerOf } from '../../core/session/sessionReducer';
import type { RootState } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';

interface AccountListProps {
  accounts: LoginAccount[];
  /**
   * Missing until the accounts are read, and also when none of them owns the session; then no row
   * is marked.
   */
  selectedAccount?: LoginAccount;
  onSelect: (account: LoginAccount) => void;
}

const Line = () => <View style={styles.line} />;

/**
 * The mark goes by reference, so selectedAccount has to be an element of accounts. The view sees
 * to that: loadAccounts takes it from the list with find, and select gets the very item that was
 * tapped.
 */
const AccountList = ({ accounts, selectedAccount, onSelect }: AccountListProps) => (
  <FlatList
    {...testProperties('conSwitchAccount', true)}
    role="radiogroup"
    style={styles.list}
    data={accounts}
    keyExtractor={(_account, index) => String(index)}
    ListHeaderComponent={Line}
    ListFooterComponent={Line}
    ItemSeparatorComponent={Line}
    renderItem={({ item, index }) => (
      <AccountListItem
        item={item}
        index={index}
        isChosen={item === selectedAccount}
        onSelect={() => onSelect(item)}
      />
    )}
  />
);

interface SwitchButtonProps {
  isDisabled: boolean;
  isBusy: boolean;
  onPress: () => void;
}

/** Says what is still unfinished in the former account before the change. */
const SwitchButton = ({ isDisabled, isBusy, onPress }: SwitchButtonProps) => {
  // Any value but undefined means that something is left behind, and the button then opens the
  // dialog instead of calling onPress.
  const isUnfinished = useUnfinished() !== undefined;
  const [isAsked, setIsAsked] = useState(false);
  const goOn = () => {
    // Closed before the switch begins, so the question doesn't stay open over the busy button or
    // over an error.
    setIsAsked(false);
    onPress();
  };
  return (
    <>
      <Button
        automationId="SwitchAccount"
        text={localeStrings.switchAccountText}
        isDisabled={isDisabled}
        isBusy={isBusy}
        buttonStyle={styles.button}
        handlePress={isUnfinished ? () => setIsAsked(true) : onPress}
      />
      {isAsked && <SignOutDialog isChange onConfirm={goOn} onCancel={() => setIsAsked(false)} />}
    </>
  );
};

/**
 * Nothing but a plain true counts as connected; null or undefined disables the button just as
 * false does.
 */
const fromStore = ({ networkReducer }: RootState) => ({ isConnected: networkReducer.isConnected === true });
/**
 * The connected props dispatch the thunks and pass on their results, which is why switchTo can
 * await switchAccount.
 */
const connector = connect(fromStore, { goHome, switchAccount });

type Props = BaseProps & ScreenProps<'SwitchAccount'> & ConnectedProps<typeof connector>;

interface State {
  accounts: LoginAccount[];
  selectedAccount?: LoginAccount;
  isSwitching: boolean;
  /**
   * Holds the outcome of the last switch and is cleared when the person closes the message.
   */
  hasFailed: boolean;
}

/** For people who receive the alerts of several organisations. */
class SwitchAccountView extends BaseComponent<Props, State> {
  override state: State = { accounts: [], isSwitching: false, hasFailed: false };

  override componentDidMount(): void {
    // A failed read is logged and not shown: accounts stays empty and nothing is selected, so the
    // button remains disabled.
    this.loadAccounts().catch(() => log('SWITCH ACCOUNT', 'the accounts could not be read'));
  }

  loadAccounts = async (): Promise<void> => {
    // A missing list becomes an empty one, because both find and the list below need an array.
    const accounts = (await getAccountList()) ?? [];
    // List and selection are set together, so no render sees one without the other. If no id
    // matches, find gives undefined and the person has to tap a row first.
    this.setState({
      accounts,
      selectedAccount: accounts.find((account) => account.profile.id === ownerOf(session.current)),
    });
  };

  /**
   * Changes the mark on the screen and nothing else; the session stays as it is until switchTo
   * runs.
   */
  select = (selectedAccount: LoginAccount): void => this.setState({ selectedAccount });
  closeProblem = (): void => this.setState({ hasFailed: false });

  /**
   * Works on the account passed in at the press, so a tap on another row during the switch doesn't
   * change where it leads.
   */
  switchTo = async (account?: LoginAccount): Promise<void> => {
    if (!account) return;
    this.setState({ isSwitching: true });
    // A rejection is turned into false, so it ends like a refusal: the busy sign goes and the
    // error appears. Without the catch, isSwitching would stay true.
    const isSwitched = await this.props.switchAccount(account).catch(() => false);
    this.setState({ isSwitching: false, hasFailed: !isSwitched });
    // Comes after the state is settled, since going home may take this screen away.
    if (isSwitched) this.props.goHome();
  };

  override render() {
    const { accounts, selectedAccount, isSwitching, hasFailed } = this.state;
    // With an account selected but no connection this is false || true, so the button is disabled;
    // both conditions have to be met.
    const isDisabled = !selectedAccount || !this.props.isConnected;
    return (
      <View style={styles.page}>
        <PageHeader
          automationId="SwitchAccount"
          title={localeStrings.selectAccountText}
          onBack={this.props.navigation.goBack}
        />
        <Text kind="label" id="txtSwitchAccountTitle" style={styles.sectionHeader}>
          {localeStrings.accountsText}
        </Text>
        <AccountList accounts={accounts} selectedAccount={selectedAccount} onSelect={this.select} />
        <SwitchButton
          isDisabled={isDisabled}
          isBusy={isSwitching}
          onPress={() => void this.switchTo(selectedAccount)}
        />
        {this.showHideGenericError(hasFailed, this.closeProblem)}
      </View>
    );
  }
}

export const SwitchAccountScreen = connector(SwitchAccountView);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  sectionHeader: { paddingHorizontal: 16, lineHeight: 48 },
  list: { flexGrow: 0, backgroundColor: Colors.white },
  line: { height: 1, backgroundColor: Colors.dividerGray },
  button: { marginTop: 24, marginHorizontal: 16 },
});
