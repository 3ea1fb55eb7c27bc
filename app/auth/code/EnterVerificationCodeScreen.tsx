import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';

import { renderOfflinePopup } from '../../components/dialogs/renderPopup';
import { KeyboardType } from '../../components/forms/KeyboardType';
import { Loader } from '../../components/screen/Loading';
import { testProperties } from '../../components/styles/testProperties';
import { Constants } from '../../core/config/Constants';
import type { ScreenNavigation, ScreenProps } from '../../core/navigation/ScreenEntry';
import { storedFlag } from '../../core/settings/readStoredJson';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { Entry } from '../kit/Entry';
import { SignInButton, SignInPage } from '../kit/SignInPage';
import { signInStyles } from '../kit/signInStyles';
import { useIsOffline } from '../kit/useIsOffline';
import { disableValidateBtn, loginUser } from '../shared/loginReducer';
import { loginWithCode, type SignInOutcome } from '../signIn/loginWithCode';

const markSignedOut = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(loginUser(false));
  await storedFlag.write(Constants.IS_LOGGED_IN, false);
};

/** The code that a person types, and what the service makes of it. */
const useEnterCode = (navigation: ScreenNavigation) => {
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
    dispatch(disableValidateBtn(true));
    const result = await dispatch(loginWithCode(code));
    setOutcome(result);
    if (result === 'signedIn') navigation.resetRootToTabBar();
  };
  return { code, changeCode, submit, isDisabled, outcome, forgetOutcome: () => setOutcome(undefined) };
};

/** Travellers get their code by e-mail only. */
const instruction = (): string =>
  featureManager.IsVynApp ? localeStrings.enterVerificationTextVyn : localeStrings.enterVerificationText;

/** Signs a person in by the code that was sent to them. */
export const EnterVerificationCodeScreen = ({ navigation }: ScreenProps<'EnterVerificationCode'>) => {
  const isLoading = useAppSelector((state) => state.appReducer.isLoading);
  const { code, changeCode, submit, isDisabled, outcome, forgetOutcome } = useEnterCode(navigation);
  return (
    <SignInPage onBackPress={navigation.goBack}>
      <Text {...testProperties('txtEnterVerificationText')} style={signInStyles.instruction}>
        {instruction()}
      </Text>
      <View style={signInStyles.card}>
        <Text {...testProperties('txtVerificationCode')} style={signInStyles.label}>
          {localeStrings.verificationCodeText}
        </Text>
        <Entry
          automationId="EnterVerificationCode"
          value={code}
          placeholder={localeStrings.enterVerificationPlaceholderText}
          keyboardType={KeyboardType.Numeric}
          maxLength={Constants.MAX_CODE_INPUT_LENGTH}
          error={
            outcome === 'refused'
              ? localeStrings.invalidVerificationCodeError
              : localeStrings.genericErrorMessage
          }
          isError={outcome === 'refused' || outcome === 'failed'}
          onChangeText={changeCode}
          onSubmitEditing={() => void submit()}
        />
      </View>
      <SignInButton
        automationId="NextButton"
        text={localeStrings.validateCapsText}
        isDisabled={isDisabled}
        handlePress={() => void submit()}
      />
      <Loader visible={isLoading} />
      {renderOfflinePopup(outcome === 'noReply', forgetOutcome)}
    </SignInPage>
  );
};
