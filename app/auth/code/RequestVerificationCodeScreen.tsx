import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { renderAlertPopup, renderOfflinePopup } from '../../components/dialogs/renderPopup';
import { Loader } from '../../components/screen/Loading';
import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { face, FontSize } from '../../components/text/FontFamily';
import { Constants } from '../../core/config/Constants';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { WebViewConstants } from '../../core/config/WebViewConstants';
import { navigateTo } from '../../core/navigation/dispatchNavigation';
import { navigation } from '../../core/navigation/navigation';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { LoginApiService } from '../api/LoginApiService';
import { DividerView } from '../kit/Entry';
import { FooterPrivacyView } from '../kit/FooterPrivacyView';
import { SignInButton, SignInPage } from '../kit/SignInPage';
import { signInStyles } from '../kit/signInStyles';
import { useIsOffline } from '../kit/useIsOffline';
import { VersionView } from '../kit/VersionView';
import { fillWorkspace } from '../session/fillWorkspace';
import { sessionExpiration } from '../shared/sessionExpiration';
import type { ScreenToNavigate } from '../types';
import { EmailField, PhoneField, useAddress } from './AddressField';

type CodeAnswer = 'sent' | 'tooManyTries' | 'failed' | 'offline';

const requestCode = async (address: string): Promise<CodeAnswer> => {
  const reply = await LoginApiService.requestVerificationCode(address);
  if (!reply) return 'offline';
  if (reply.status === HttpStatusCode.SUCCESS && reply.data?.success) return 'sent';
  // Nobody was signed in, so the person stays here.
  if (reply.status === HttpStatusCode.UNAUTHORIZED) sessionExpiration.setSessionExpiration(false);
  return reply.status === HttpStatusCode.TOO_MANY_REQUEST ? 'tooManyTries' : 'failed';
};

/** Has a code sent, and keeps what came of it until the person has read it. */
const useRequestCode = () => {
  const isOffline = useIsOffline();
  const [isLoading, setIsLoading] = useState(false);
  const [answer, setAnswer] = useState<CodeAnswer>();
  const send = async (address: string): Promise<void> => {
    if (isOffline) return setAnswer('offline');
    setIsLoading(true);
    try {
      setAnswer(await requestCode(address));
    } finally {
      setIsLoading(false);
    }
  };
  return { isLoading, answer, send, forgetAnswer: () => setAnswer(undefined) };
};

interface CodeAnswerDialogProps {
  answer?: CodeAnswer;
  isByEmail: boolean;
  onClose: () => void;
}

const sentText = (isByEmail: boolean): string =>
  isByEmail
    ? localeStrings.emailVerificationCodeSentIfRegisteredMessage
    : localeStrings.phoneVerificationCodeSentIfRegisteredMessage;

/** Tells what came of the request for a code. */
const CodeAnswerDialog = ({ answer, isByEmail, onClose }: CodeAnswerDialogProps) => {
  if (!answer) return null;
  if (answer === 'offline') return renderOfflinePopup(true, onClose);
  if (answer === 'sent')
    return renderAlertPopup(true, localeStrings.verificationCodeSentText, sentText(isByEmail), onClose);
  const reason =
    answer === 'tooManyTries' ? localeStrings.RetryAttemptsExceededText : localeStrings.genericErrorMessage;
  return renderAlertPopup(true, localeStrings.verificationCodeFailedText, reason, onClose);
};

/** Senders sign in on the page of their workspace's console. */
const ConsoleLink = ({ screenToNavigate }: { screenToNavigate?: ScreenToNavigate }) => {
  const workspace = useAppSelector((state) => state.loginReducer.workSpaceName);
  const address = fillWorkspace(globalBaseUrls.currentWorkspaceLoginEnvironment, workspace);
  if (!address || !screenRegistry.find(screenNames.SenderDashboardWeb)) return null;
  const open = () =>
    navigation.resetRootToTabBar(screenNames.SenderDashboardWeb, {
      [Constants.WEBVIEW_NAVIGATION]: localeStrings.exitText,
      [Constants.URL_KEY]: address,
      [WebViewConstants.WV_LOGIN]: true,
      [WebViewConstants.WV_SIGNIN]: true,
      screenToNavigate,
    });
  return (
    <Text {...testProperties('lnkUserName')} role="link" style={styles.link} onPress={open}>
      {localeStrings.haveCredentials}
    </Text>
  );
};

const styles = StyleSheet.create({
  link: {
    alignSelf: 'center',
    padding: 12,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: Colors.primary,
    ...face.bold,
    fontSize: FontSize.Small,
  },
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
      onBackPress={() => navigation.dispatch(navigateTo(screenNames.WorkSpace))}
      footer={
        <>
          <VersionView />
          <FooterPrivacyView navigation={navigation} automationId="RequestCode" />
        </>
      }
    >
      <Text {...testProperties('txtMobileEmailInstructions')} style={signInStyles.instruction}>
        {localeStrings.mobileEmailInstructionsText}
      </Text>
      <View style={signInStyles.card}>
        <Text {...testProperties('txtMobilePhoneNumber')} style={signInStyles.label}>
          {localeStrings.mobilePhoneNumberText}
        </Text>
        <PhoneField
          value={phone}
          onChangeText={setPhone}
          onSubmitEditing={send}
          onOpenCountries={() => openNext(screenNames.CountryCode)}
        />
        <DividerView />
        <Text {...testProperties('txtOrText')} style={signInStyles.or}>
          {localeStrings.orText}
        </Text>
        <Text {...testProperties('txtEmailAddress')} style={signInStyles.label}>
          {localeStrings.emailAddressText}
        </Text>
        <EmailField value={email} onChangeText={setEmail} onSubmitEditing={send} />
        <DividerView />
      </View>
      <ConsoleLink screenToNavigate={screenToNavigate} />
      <SignInButton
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
