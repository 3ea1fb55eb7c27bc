import { useEffect, useRef, useState } from 'react';

import { Button } from '../../components/buttons/Button';
import { KeyboardType } from '../../components/forms/KeyboardType';
import { Loader } from '../../components/screen/Loading';
import { useIsOffline } from '../../components/screen/OfflineBanner';
import { useIsHere } from '../../components/screen/useIsHere';
import { Constants } from '../../core/config/Constants';
import type { ScreenNavigation, ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { toPlainDigits } from '../../core/utils/plainDigits';
import { localeStrings } from '../../localization/localeStrings';
import { Entry } from '../kit/Entry';
import { ProblemDialog } from '../kit/ProblemDialog';
import { SignInCard, SignInPage } from '../kit/SignInPage';
import { type SignUpOutcome, userSignup } from '../registration/userSignup';
import { goHome } from '../shared/goHome';
import { disableValidateBtn } from '../shared/loginReducer';
import { loginWithCode, type SignInOutcome } from './loginWithCode';

/** A new member of the community is done; a traveller's profile is still to be completed. */
const openAfterRegistration = ({ navigate }: ScreenNavigation): void => {
  if (featureManager.IsVynApp)
    navigate(screenNames.EditProfile, { fromScreen: Constants.REGISTRATION_SCREEN });
  else navigate(screenNames.ArdenixRegisterSuccess);
};

/** Many mails print it as "123 456", and many keyboards type digits of their own. */
const readCode = (text: string): string =>
  toPlainDigits(text).replace(/\D/g, '').slice(0, Constants.MAX_CODE_INPUT_LENGTH);

/** The code that a person types, and what the service makes of it. */
const useEnterCode = (navigation: ScreenNavigation) => {
  const dispatch = useAppDispatch();
  const isOffline = useIsOffline();
  const isDisabled = useAppSelector((state) => state.loginReducer.isValidateBtnDisabled);
  const isLoading = useAppSelector((state) => state.appReducer.isLoading);
  // A person who has just chosen a user name is about to register.
  const isRegistration = useAppSelector((state) => state.ardenixReducer.username !== '');
  const [code, setCode] = useState('');
  const [outcome, setOutcome] = useState<SignInOutcome | SignUpOutcome | 'usedUp'>();
  const isHere = useIsHere();
  /** A code works once, and a try that came to nothing may have used it. */
  const lostCode = useRef<string>(undefined);

  useEffect(() => {
    dispatch(disableValidateBtn(true));
  }, [dispatch]);

  const changeCode = (text: string): void => {
    const digits = readCode(text);
    setCode(digits);
    setOutcome(undefined);
    dispatch(disableValidateBtn(digits.length < Constants.MAX_CODE_INPUT_LENGTH));
  };
  const submit = async (): Promise<void> => {
    if (isDisabled || isLoading) return;
    if (isOffline) return setOutcome('noReply');
    setOutcome(undefined);
    dispatch(disableValidateBtn(true));
    const result = isRegistration
      ? await dispatch(userSignup(code))
      : await dispatch(loginWithCode(code, isHere));
    if (result === 'signedIn') return void dispatch(goHome());
    if (!isHere()) return;
    if (result === 'noReply' || result === 'failed') lostCode.current = code;
    setOutcome(result === 'refused' && code === lostCode.current ? 'usedUp' : result);
    if (result === 'registered') openAfterRegistration(navigation);
  };
  const forgetOutcome = () => {
    setOutcome(undefined);
    // There the next code can be asked for.
    if (outcome === 'usedUp') navigation.goBack();
  };
  return { code, changeCode, submit, isDisabled, isLoading, outcome, forgetOutcome, isRegistration };
};

/** Travellers get their code by e-mail only. */
const instruction = (): string =>
  featureManager.IsVynApp ? localeStrings.enterVerificationTextVyn : localeStrings.enterVerificationText;

/** What is said in a dialog. Anything else stands at the field. */
const dialogs: Partial<Record<string, 'noReply' | 'failed'>> = { noReply: 'noReply', usedUp: 'failed' };

/** Signs a person in by the code that was sent to them. */
export const EnterVerificationCodeScreen = ({ navigation }: ScreenProps<'EnterVerificationCode'>) => {
  const { code, changeCode, submit, isDisabled, isLoading, outcome, forgetOutcome, isRegistration } =
    useEnterCode(navigation);
  const { invalidVerificationCodeError, genericErrorMessage } = localeStrings;
  return (
    <SignInPage
      instruction={{ id: 'txtEnterVerificationText', text: instruction() }}
      onBackPress={navigation.goBack}
    >
      <SignInCard>
        <Entry
          automationId="EnterVerificationCode"
          labelId="txtVerificationCode"
          label={localeStrings.verificationCodeText}
          value={code}
          placeholder={localeStrings.enterVerificationPlaceholderText}
          keyboardType={KeyboardType.Numeric}
          error={outcome === 'refused' ? invalidVerificationCodeError : genericErrorMessage}
          isError={outcome === 'refused' || outcome === 'failed'}
          onChangeText={changeCode}
          onSubmitEditing={submit}
        />
      </SignInCard>
      <Button
        automationId="NextButton"
        text={isRegistration ? localeStrings.nextText : localeStrings.validateCapsText}
        isDisabled={isDisabled}
        isBusy={isLoading}
        handlePress={submit}
      />
      <Loader visible={isLoading} />
      <ProblemDialog problem={dialogs[outcome ?? '']} onClose={forgetOutcome} />
    </SignInPage>
  );
};
