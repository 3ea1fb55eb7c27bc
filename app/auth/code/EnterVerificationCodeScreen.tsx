import { Text, View } from 'react-native';

import { Loader } from '../../components/common/Loader';
import { renderOfflinePopup } from '../../components/dialogs/renderOfflinePopup';
import { testProperties } from '../../components/styles/testProperties';
import { Constants } from '../../core/config/Constants';
import { KeyboardType } from '../../core/config/KeyboardType';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { featureManager } from '../../core/store/featureManager';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { Entry } from '../kit/Entry';
import { SignInButton } from '../kit/SignInButton';
import { SignInPage } from '../kit/SignInPage';
import { signInStyles } from '../kit/signInStyles';
import { useEnterCode } from './useEnterCode';

/** Travellers get their code by e-mail only. */
const instruction = (): string =>
  featureManager.IsVynApp ? localeStrings.enterVerificationTextVyn : localeStrings.enterVerificationText;

/** Signs a person in by the code that was sent to them. */
export const EnterVerificationCodeScreen = ({ navigation }: ScreenProps) => {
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
