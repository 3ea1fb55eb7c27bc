/*
 * Lets a person pick one of several accounts found for them and signs them in with it. The
 * accounts come from the store, where they must lie before the screen opens; useAccountChoice
 * copies them into its own state and tracks the choice, the running sign-in and the problem to
 * show. Choosing a row just marks it, and the button runs enter, which goes home on success. When
 * the screen goes away, the store's list is emptied and the accounts are passed to giveBack.
 */
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { AccountListItem } from '../../components/pickers/AccountListItem';
import { useIsOffline } from '../../components/screen/OfflineBanner';
import { useScreenInsets } from '../../components/screen/useWindowInsets';
import { Colors } from '../../components/styles/Colors';
import { Margin } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { currentStore } from '../../core/store/currentStore';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { ProblemDialog } from '../kit/ProblemDialog';
import { LoginHeaderView, LogoView } from '../kit/SignInPage';
import { giveBack } from '../session/reportSignOuts';
import { enterAccount } from '../shared/enterAccount';
import { goHome } from '../shared/goHome';
import { resetAccounts } from '../state/selectAccountReducer';
import type { LoginAccount } from '../types';

const useAccountChoice = () => {
  const dispatch = useAppDispatch();
  const isOffline = useIsOffline();
  // Read once, without subscribing: resetAccounts can't empty the list on screen, and the objects
  // stay the same, which the comparison item === chosen needs. A missing list counts as empty.
  const [accounts] = useState(() => currentStore.getState().selectAccountReducer.accounts ?? []);
  const [chosen, choose] = useState<LoginAccount>();
  const [problem, setProblem] = useState<'noReply' | 'failed'>();

  // Each account holds tokens: none stays without a choice.
  useEffect(
    () => () => {
      // Runs when the screen unmounts, as accounts has no setter and so doesn't change before.
      // giveBack gets the hook's own copy, since the store's list has just been reset.
      dispatch(resetAccounts());
      void attempt('LOGIN: accounts', () => giveBack(accounts));
    },
    [dispatch, accounts],
  );

  // Without a choice nothing happens, and offline the sign-in isn't even tried. goHome must wait
  // for enterAccount to succeed; on a false result 'failed' is shown and the choice stays, so the
  // person can press again.
  const enter = async (): Promise<void> => {
    if (!chosen) return;
    if (isOffline) return setProblem('noReply');
    if (await dispatch(enterAccount(chosen, { accounts }))) dispatch(goHome());
    else setProblem('failed');
  };
  const [enterOnce, isBusy] = useSingleRun(enter);
  return { accounts, chosen, choose, enter: enterOnce, isBusy, problem, setProblem };
};

/**
 * Defined outside the screen, so that FlatList gets the same component type on each render and
 * doesn't mount the dividers anew.
 */
const Divider = () => <View style={styles.divider} />;

/** For people who belong to several organisations: one of their accounts is signed in. */
export const SelectAccountScreen = ({ navigation }: ScreenProps<'SelectAccount'>) => {
  const { bottom } = useScreenInsets();
  const { accounts, chosen, choose, enter, isBusy, problem, setProblem } = useAccountChoice();
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <LoginHeaderView onBackPress={navigation.goBack} />
      <LogoView />
      <Text kind="heading" id="txtSelectAccountTitle" style={styles.centred}>
        {localeStrings.existingAccountText}
      </Text>
      <Text id="txtSelectAccountDescription" style={[styles.centred, styles.description]}>
        {localeStrings.selectAccountDescription}
      </Text>
      <FlatList
        {...testProperties('conSelectAccount', true)}
        role="radiogroup"
        style={styles.list}
        data={accounts}
        keyExtractor={(_account, index) => String(index)}
        ItemSeparatorComponent={Divider}
        renderItem={({ item, index }) => (
          <AccountListItem
            item={item}
            index={index}
            isChosen={item === chosen}
            onSelect={() => choose(item)}
          />
        )}
      />
      <View style={styles.next}>
        <Button
          automationId="SelectAccount"
          text={localeStrings.nextCapsText}
          isDisabled={!chosen}
          isBusy={isBusy}
          handlePress={enter}
        />
      </View>
      <ProblemDialog problem={problem} onClose={() => setProblem(undefined)} />
    </View>
  );
};

/**
 * flexGrow 0 on the list lets its border end below the last account instead of stretching over the
 * free height.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  centred: { textAlign: 'center' },
  description: { maxWidth: 300, alignSelf: 'center', marginTop: Margin.Tiny, lineHeight: 22 },
  list: {
    flexGrow: 0,
    margin: Margin.Medium,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.dividerGray,
    backgroundColor: Colors.white,
  },
  divider: { height: 1, marginStart: Margin.Medium, backgroundColor: Colors.dividerGray },
  next: { marginHorizontal: Margin.Medium, marginBottom: Margin.Medium },
});
