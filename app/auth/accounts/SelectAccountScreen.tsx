import { FlatList, Text, View } from 'react-native';

import { AccountListItem } from '../../components/common/AccountListItem';
import { Button } from '../../components/common/Button';
import { selectAccountStyle as styles } from '../../components/common/selectAccountStyle';
import { useScreenInsets } from '../../components/common/useScreenInsets';
import { renderAlertPopup } from '../../components/dialogs/renderAlertPopup';
import { renderOfflinePopup } from '../../components/dialogs/renderOfflinePopup';
import { radioButtonStyles } from '../../components/styles/radioButtonStyles';
import { testProperties } from '../../components/styles/testProperties';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { localeStrings } from '../../localization/localeStrings';
import { LoginHeaderView } from '../kit/LoginHeaderView';
import { LogoView } from '../kit/LogoView';
import { signInStyles } from '../kit/signInStyles';
import { useAccountChoice } from './useAccountChoice';

const Divider = () => <View style={styles.listSeperatorStyle} />;

/** For people who belong to several organisations: one of their accounts is signed in. */
export const SelectAccountScreen = ({ navigation }: ScreenProps) => {
  const { bottom } = useScreenInsets();
  const { accounts, chosen, choose, enter, isDisabled, problem, closeProblem } = useAccountChoice(navigation);
  return (
    <View style={[signInStyles.page, { paddingBottom: bottom }]}>
      <LogoView />
      <Text {...testProperties('txtSelectAccountTitle')} style={styles.headerText}>
        {localeStrings.existingAccountText}
      </Text>
      <Text {...testProperties('txtSelectAccountDescription')} style={styles.headerDescription}>
        {localeStrings.selectAccountDescription}
      </Text>
      <FlatList
        {...testProperties('conSelectAccount', true)}
        style={[styles.listContainer, { flexGrow: 0 }]}
        data={accounts}
        keyExtractor={(_account, index) => String(index)}
        ItemSeparatorComponent={Divider}
        renderItem={({ item, index }) => (
          <AccountListItem
            item={item}
            index={index}
            radioStyle={item === chosen ? radioButtonStyles.radioDefault : radioButtonStyles.radioSelected}
            onSelect={() => choose(item)}
          />
        )}
      />
      <Button
        automationId="SelectAccount"
        text={localeStrings.nextCapsText}
        isDisabled={isDisabled}
        buttonStyle={isDisabled ? styles.disabledButton : styles.button}
        handlePress={enter}
      />
      <LoginHeaderView onBackPress={navigation.goBack} />
      {renderOfflinePopup(problem === 'offline', closeProblem)}
      {renderAlertPopup(
        problem === 'failed',
        localeStrings.error,
        localeStrings.genericErrorMessage,
        closeProblem,
      )}
    </View>
  );
};
