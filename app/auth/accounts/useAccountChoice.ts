import { useEffect, useRef, useState } from 'react';

import { useSingleRun } from '../../components/common/useSingleRun';
import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';
import { useIsOffline } from '../kit/useIsOffline';
import { deleteAccountList } from '../shared/deleteAccountList';
import { resetAccounts } from '../shared/selectAccountReducer';
import { enterAsRecipient } from '../signIn/enterAsRecipient';
import type { LoginAccount } from '../types';

type Problem = 'offline' | 'failed';

export const useAccountChoice = (navigation: ScreenNavigation) => {
  const dispatch = useAppDispatch();
  const isOffline = useIsOffline();
  const accounts = useAppSelector((state) => state.selectAccountReducer.accounts) ?? [];
  const [chosen, choose] = useState<LoginAccount>();
  const [problem, setProblem] = useState<Problem>();
  const hasEntered = useRef(false);

  // Each account holds tokens: whoever leaves without choosing one leaves none of them behind.
  useEffect(
    () => () => {
      dispatch(resetAccounts());
      if (!hasEntered.current) deleteAccountList().catch(() => log('LOGIN', 'the accounts stay stored'));
    },
    [dispatch],
  );

  const enter = async (): Promise<void> => {
    if (!chosen) return;
    if (isOffline) return setProblem('offline');
    hasEntered.current = await dispatch(enterAsRecipient(chosen));
    if (hasEntered.current) navigation.resetRootToTabBar();
    else setProblem('failed');
  };
  const [enterOnce, isBusy] = useSingleRun(enter);
  return {
    accounts,
    chosen,
    choose,
    enter: enterOnce,
    isDisabled: !chosen || isBusy,
    problem,
    closeProblem: () => setProblem(undefined),
  };
};
