/*
 * Lets a person choose one of several accounts and signs in with it. `useAccountChoice` holds the
 * choice, the sign-in and its problems; the screen only draws what the hook returns. A tap on a
 * row sets `chosen`, which enables the button; the button runs `enter`, which ends in the tab bar
 * or in one of two popups. When the screen goes, the accounts are cleared from the store, and the
 * stored list is deleted too unless the sign-in succeeded.
 */
import { useEffect, useRef, useState } from 'react';
import { FlatList, Text, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { radioButtonStyles } from '../../components/buttons/RadioButtonGroup';
import { renderAlertPopup, renderOfflinePopup } from '../../components/dialogs/renderPopup';
import { AccountListItem } from '../../components/pickers/AccountListItem';
import { selectAccountStyle as styles } from '../../components/pickers/selectAccountStyle';
import { useScreenInsets } from '../../components/screen/useWindowInsets';
import { testProperties } from '../../components/styles/testProperties';
import type { ScreenNavigation, ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { LoginHeaderView, LogoView } from '../kit/SignInPage';
import { signInStyles } from '../kit/signInStyles';
import { useIsOffline } from '../kit/useIsOffline';
import { deleteAccountList } from '../shared/getAccountList';
import { resetAccounts } from '../shared/selectAccountReducer';
import { enterAsRecipient } from '../signIn/loginWithCode';
import type { LoginAccount } from '../types';

/**
 * One value at a time, so the two popups are never open together.
 */
type Problem = 'offline' | 'failed';

const useAccountChoice = (navigation: ScreenNavigation) => {
  const dispatch = useAppDispatch();
  const isOffline = useIsOffline();
  // Without accounts in the store the list is simply empty, and with nothing to choose the button
  // stays disabled.
  const accounts = useAppSelector((state) => state.selectAccountReducer.accounts) ?? [];
  // Holds the account object itself. The rows compare it by identity to find the marked one, so
  // equal content in a new object does not count as chosen.
  const [chosen, choose] = useState<LoginAccount>();
  const [problem, setProblem] = useState<Problem>();
  // A ref, not a state: the clean-up below closes over the first render and would still see a
  // state's initial false, deleting the list even after a successful sign-in.
  const hasEntered = useRef(false);

  // Each account holds tokens: whoever leaves without choosing one leaves none of them behind.
  useEffect(
    () => () => {
      dispatch(resetAccounts());
      // A failed deletion is only logged, as the screen that could show it is gone by then.
      if (!hasEntered.current) deleteAccountList().catch(() => log('LOGIN', 'the accounts stay stored'));
    },
    [dispatch],
  );

  // Stops without a choice, and reports a missing network before any sign-in is tried.
  const enter = async (): Promise<void> => {
    if (!chosen) return;
    if (isOffline) return setProblem('offline');
    // Has to be set before the navigation is reset: that takes this screen away, and its clean-up
    // reads the flag to decide whether the stored accounts go.
    hasEntered.current = await dispatch(enterAsRecipient(chosen));
    if (hasEntered.current) navigation.resetRootToTabBar();
    else setProblem('failed');
  };
  // `isBusy` goes into `isDisabled`, so the button is off before a choice and during a run.
  const [enterOnce, isBusy] = useSingleRun(enter);
  return {
    accounts,
    chosen,
    choose,
    enter: enterOnce,
    isDisabled: !chosen || isBusy,
    problem,
    // Leaves `chosen` alone, so the person can try again with the same account.
    closeProblem: () => setProblem(undefined),
  };
};

/**
 * Defined outside the screen, so it stays the same component between renders and the list need not
 * mount its separators anew.
 */
const Divider = () => <View style={styles.listSeperatorStyle} />;

/** For people who belong to several organisations: one of their accounts is signed in. */
export const SelectAccountScreen = ({ navigation }: ScreenProps<'SelectAccount'>) => {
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
