/*
 * Draws the accounts as a list with a thin line above and below and a separator between the rows.
 * It keeps no state: the parent hands in the accounts and the selected one, and hears of a tap
 * through onSelect. The choice therefore changes on screen only when the parent renders again with
 * another selectedAccount.
 */
import { FlatList, View } from 'react-native';

import type { LoginAccount } from '../../auth/types';
import { AccountListItem } from '../../components/common/AccountListItem';
import { selectAccountStyle } from '../../components/common/selectAccountStyle';
import { radioButtonStyles } from '../../components/styles/radioButtonStyles';
import { testProperties } from '../../components/styles/testProperties';
import { switchAccountStyle as styles } from './switchAccountStyle';

interface Props {
  accounts: LoginAccount[];
  /**
   * Compared with the rows by reference, so it has to be an element of accounts; an equal copy
   * matches no row.
   */
  selectedAccount: LoginAccount | null;
  onSelect: (account: LoginAccount) => void;
}

const Line = () => <View style={styles.line} />;
const Separator = () => (
  <View style={styles.row}>
    <View style={selectAccountStyle.listSeperatorStyle} />
  </View>
);

export const AccountList = ({ accounts, selectedAccount, onSelect }: Props) => (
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
