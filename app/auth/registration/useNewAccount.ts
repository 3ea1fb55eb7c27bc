import { useState } from 'react';

import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { useIsHere } from '../../components/screen/useIsHere';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { faultOf } from '../api/problemOf';
import { SignupApiService } from '../api/SignupApiService';
import { registerConfirmPassword, registerPassword, registerUsername } from '../state/ardenixReducer';
import { passwordRules } from './passwordRules';

type Availability = 'free' | 'taken' | 'failed' | 'noReply';

const checkUsername = async (username: string, returnUrl: string): Promise<Availability> => {
  const reply = await SignupApiService.userUniqueness({ username, returnUrl });
  // The one success that means a free name; another one names whose it is.
  if (reply.fate === 'taken')
    return reply.status === HttpStatusCode.SUCCESS_WITH_NO_RESPONSE ? 'free' : 'taken';
  return reply.fate === 'refused' && reply.reason === 'conflict' ? 'taken' : faultOf(reply);
};

const untouched = { username: false, password: false, confirmation: false };

/** A user name that nobody has yet, and a password that keeps the rules. The passwords leave the screen only when both
 * are right. */
export const useNewAccount = (openNext: () => void) => {
  const dispatch = useAppDispatch();
  const isHere = useIsHere();
  const { username, ...kept } = useAppSelector((state) => state.ardenixReducer);
  const minLength = useAppSelector(
    (state) => state.vynReducer.clientContext.passwordValidationRules?.minLength,
  );
  const [{ password, confirmation }, setPasswords] = useState({
    password: kept.password,
    confirmation: kept.confirmPassword,
  });
  const [touched, setTouched] = useState(untouched);
  const [answer, setAnswer] = useState<Availability>();
  const rules = passwordRules(password, username, minLength);
  const isValid =
    Boolean(username.trim() && password) && password === confirmation && rules.every(({ isMet }) => isMet);

  const submit = async (): Promise<void> => {
    setTouched({ username: true, password: true, confirmation: true });
    if (!isValid) return;
    const name = username.trim();
    dispatch(registerUsername(name));
    const availability = await checkUsername(name, kept.redirectUrl);
    setAnswer(availability);
    // A late answer leads nobody away from the page that they have opened meanwhile.
    if (availability !== 'free' || !isHere()) return;
    dispatch(registerPassword(password));
    dispatch(registerConfirmPassword(confirmation));
    openNext();
  };
  const [submitOnce, isBusy] = useSingleRun(submit);
  return {
    username,
    password,
    confirmation,
    rules,
    isValid,
    isBusy,
    answer,
    isUsernameMissing: touched.username && !username.trim(),
    isPasswordMissing: touched.password && !password,
    isConfirmationMissing: touched.confirmation && !confirmation,
    isDifferent: Boolean(confirmation) && confirmation !== password,
    changeUsername: (text: string) => {
      dispatch(registerUsername(text));
      setTouched((former) => ({ ...former, username: true }));
      setAnswer(undefined);
    },
    // A password manager fills both fields at once: each changes its own.
    changePassword: (text: string) => {
      setPasswords((typed) => ({ ...typed, password: text }));
      setTouched((former) => ({ ...former, password: true }));
    },
    changeConfirmation: (text: string) => {
      setPasswords((typed) => ({ ...typed, confirmation: text }));
      setTouched((former) => ({ ...former, confirmation: true }));
    },
    submit: submitOnce,
    forgetAnswer: () => setAnswer(undefined),
  };
};
