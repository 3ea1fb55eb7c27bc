/*
 * Holds the typed code and the outcome of signing in with it. Opening the page marks the person as
 * signed out and disables submitting; changeCode enables it once the code is long enough, and
 * submit then runs loginWithCode and leaves the page on 'signedIn'.
 */
import { useEffect, useState } from 'react';

import { Constants } from '../../core/config/Constants';
import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { storedFlag } from '../../core/settings/storedFlag';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { useIsOffline } from '../kit/useIsOffline';
import { disableValidateBtn, loginUser } from '../shared/loginReducer';
import { loginWithCode } from '../signIn/loginWithCode';
import type { SignInOutcome } from '../signIn/SignInOutcome';

const markSignedOut = (): AppThunk<Promise<void>> => async (dispatch) => {
  // The store is updated first, so it is right even if the write fails, a failure that the effect
  // below swallows.
  dispatch(loginUser(false));
  await storedFlag.write(Constants.IS_LOGGED_IN, false);
};

/** The code that a person types, and what the service makes of it. */
export const useEnterCode = (navigation: ScreenNavigation) => {
  const dispatch = useAppDispatch();
  const isOffline = useIsOffline();
  const isDisabled = useAppSelector((state) => state.loginReducer.isValidateBtnDisabled);
  const [code, setCode] = useState('');
  const [outcome, setOutcome] = useState<SignInOutcome>();

  useEffect(() => {
    dispatch(disableValidateBtn(true));
    void dispatch(markSignedOut()).catch(() => undefined);
  }, [dispatch]);

  const changeCode = (text: string): void => {
    setCode(text);
    setOutcome(undefined);
    dispatch(disableValidateBtn(text.length < Constants.MAX_CODE_INPUT_LENGTH));
  };
  const submit = async (): Promise<void> => {
    if (isDisabled) return;
    if (isOffline) return setOutcome('noReply');
    setOutcome(undefined);
    // Blocks a second submit while this one runs, because isDisabled is checked at the top.
    dispatch(disableValidateBtn(true));
    const result = await dispatch(loginWithCode(code));
    setOutcome(result);
    // Other outcomes stay to be shown until the code changes, another submit starts or
    // forgetOutcome is called.
    if (result === 'signedIn') navigation.resetRootToTabBar();
  };
  return { code, changeCode, submit, isDisabled, outcome, forgetOutcome: () => setOutcome(undefined) };
};
