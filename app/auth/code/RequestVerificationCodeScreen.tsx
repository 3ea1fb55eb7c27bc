import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { renderAlertPopup } from '../../components/dialogs/renderPopup';
import { Loader } from '../../components/screen/Loading';
import { useIsOffline } from '../../components/screen/OfflineBanner';
import { Margin } from '../../components/styles/sizes';
import { Text } from '../../components/text/Text';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { navigateTo } from '../../core/navigation/dispatchNavigation';
import { navigation } from '../../core/navigation/navigation';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { LoginApiService } from '../api/LoginApiService';
import { ProblemDialog } from '../kit/ProblemDialog';
import { SignInFooter } from '../kit/SignInFooter';
import { SignInCard, SignInPage } from '../kit/SignInPage';
import { fillWorkspace, portalPage } from '../portal/portalPage';
import type { ScreenToNavigate } from '../types';
import { EmailField, PhoneField, useAddress } from './AddressField';

type CodeAnswer = 'sent' | 'tooManyTries' | 'refused' | 'noReply';

const requestCode = async (address: string): Promise<CodeAnswer> => {
  const reply = await LoginApiService.requestVerificationCode(address);
  if (!reply) return 'noReply';
  if (reply.status === HttpStatusCode.SUCCESS && reply.data?.success) return 'sent';
  return reply.status === HttpStatusCode.TOO_MANY_REQUEST ? 'tooManyTries' : 'refused';
};

/** Has a code sent, and keeps what came of it until the person has read it. */
const useRequestCode = () => {
  const isOffline = useIsOffline();
  const [isLoading, setIsLoading] = useState(false);
  const [answer, setAnswer] = useState<CodeAnswer>();
  const send = async (address: string): Promise<void> => {
    if (isOffline) return setAnswer('noReply');
    setIsLoading(true);
    setAnswer(await requestCode(address));
    return setIsLoading(false);
  };
  return { isLoading, answer, send, forgetAnswer: () => setAnswer(undefined) };
};

interface CodeAnswerDialogProps {
  answer?: CodeAnswer;
  isByEmail: boolean;
  onClose: () => void;
}

/** Title and text for what the service has said. */
const textsOf = (answer: CodeAnswer | undefined, isByEmail: boolean): [string, string] | undefined => {
  const { verificationCodeSentText, verificationCodeFailedText } = localeStrings;
  const { emailVerificationCodeSentIfRegisteredMessage, phoneVerificationCodeSentIfRegisteredMessage } =
    localeStrings;
  const sentText = isByEmail
    ? emailVerificationCodeSentIfRegisteredMessage
    : phoneVerificationCodeSentIfRegisteredMessage;
  if (answer === 'sent') return [verificationCodeSentText, sentText];
  if (answer === 'refused') return [verificationCodeFailedText, localeStrings.genericErrorMessage];
  if (answer === 'tooManyTries') return [verificationCodeFailedText, localeStrings.RetryAttemptsExceededText];
  return undefined;
};

/** Tells what came of the request for a code. */
const CodeAnswerDialog = ({ answer, isByEmail, onClose }: CodeAnswerDialogProps) => {
  const texts = textsOf(answer, isByEmail);
  return texts ? (
    renderAlertPopup(true, ...texts, onClose)
  ) : (
    <ProblemDialog problem={answer} onClose={onClose} />
  );
};

/** Senders sign in on the page of their workspace's console. */
const ConsoleLink = ({ screenToNavigate }: { screenToNavigate?: ScreenToNavigate }) => {
  const workspace = useAppSelector((state) => state.loginReducer.workSpaceName);
  const address = fillWorkspace(globalBaseUrls.currentWorkspaceLoginEnvironment, workspace);
  if (!address) return null;
  const open = () =>
    navigation.resetRootToTabBar(screenNames.SenderDashboardWeb, portalPage(address, { screenToNavigate }));
  return (
    <Text kind="badge" id="lnkUserName" color="primary" style={styles.link} onPress={open}>
      {localeStrings.haveCredentials}
    </Text>
  );
};

const styles = StyleSheet.create({
  link: { alignSelf: 'center', padding: 12, textAlign: 'center', textTransform: 'uppercase' },
  or: { marginVertical: Margin.Medium, textAlign: 'center' },
});

type Props = ScreenProps<'RequestVerificationCode'>;

/** Sends a code to the phone number or e-mail address by which the organisation knows the person. */
export const RequestVerificationCodeScreen = ({ navigation, screenToNavigate, ...typed }: Props) => {
  const { phone, email, isByEmail, isValid, address, setPhone, setEmail } = useAddress(typed);
  const request = useRequestCode();
  const send = () => {
    if (isValid) void request.send(address);
  };
  const openNext = (screen: 'EnterVerificationCode' | 'CountryCode') => {
    navigation.setParams({ phone, email });
    navigation.navigate(screen);
  };
  const closeAnswer = () => {
    request.forgetAnswer();
    if (request.answer === 'sent') openNext(screenNames.EnterVerificationCode);
  };
  return (
    <SignInPage
      instruction={{ id: 'txtMobileEmailInstructions', text: localeStrings.mobileEmailInstructionsText }}
      onBackPress={() => navigation.dispatch(navigateTo(screenNames.WorkSpace))}
      footer={<SignInFooter navigation={navigation} automationId="RequestCode" />}
    >
      <SignInCard>
        <PhoneField
          value={phone}
          onChangeText={setPhone}
          onSubmitEditing={send}
          onOpenCountries={() => openNext(screenNames.CountryCode)}
        />
        <Text kind="detail" id="txtOrText" style={styles.or}>
          {localeStrings.orText}
        </Text>
        <EmailField value={email} onChangeText={setEmail} onSubmitEditing={send} />
      </SignInCard>
      <ConsoleLink screenToNavigate={screenToNavigate} />
      <Button
        automationId="RequestCode"
        text={localeStrings.nextText}
        isDisabled={!isValid}
        handlePress={send}
      />
      <Loader visible={request.isLoading} />
      <CodeAnswerDialog answer={request.answer} isByEmail={isByEmail} onClose={closeAnswer} />
    </SignInPage>
  );
};
