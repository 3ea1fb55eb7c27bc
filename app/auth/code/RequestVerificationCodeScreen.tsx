/*
 * Asks for a phone number or an e-mail address and has a sign-in code sent there. The screen holds
 * both texts in one state and hands them with requestCode to useCodeRequest, which reads the
 * address, sends the request and keeps the answer. CodeAnswerDialog shows that answer, and closing
 * it moves on to the code page if the code was sent. An address that was accepted is also stored
 * through keepRequestedCode, so that findRequestedCode can bring the person back to these pages
 * after a restart.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { renderAlertPopup } from '../../components/dialogs/renderPopup';
import { Margin } from '../../components/styles/sizes';
import { Text } from '../../components/text/Text';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { dispatchInPlace, navigateTo } from '../../core/navigation/dispatchNavigation';
import { navigation } from '../../core/navigation/navigation';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { useSurvival } from '../../core/navigation/useSurvival';
import { useAppSelector } from '../../core/store/useAppSelector';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { LoginApiService } from '../api/LoginApiService';
import { faultOf } from '../api/problemOf';
import { ProblemDialog } from '../kit/ProblemDialog';
import { SignInFooter } from '../kit/SignInFooter';
import { SignInCard, SignInPage } from '../kit/SignInPage';
import { fillWorkspace, portalPage } from '../portal/portalPage';
import type { ScreenToNavigate } from '../types';
import { EmailField, PhoneField } from './AddressField';
import { keepRequestedCode } from './requestedCode';
import { type AddressTexts, useCodeRequest } from './useCodeRequest';

interface CodeAnswer {
  kind: 'sent' | 'tooManyTries' | 'refused' | 'noReply';
}

/**
 * Handed to useCodeRequest, which calls it with the address as read, for a phone number the dial
 * code plus the digits. Offline it is not called at all: the hook then sets 'noReply' itself.
 */
const requestCode = async (address: string): Promise<CodeAnswer> => {
  const reply = await LoginApiService.requestVerificationCode(address);
  if (reply.fate === 'taken') {
    // Stored before the dialog shows, since the person may leave the application at once to look
    // for the code. The boolean result is ignored: the request was accepted even if the address
    // could not be kept.
    await keepRequestedCode(address);
    return { kind: 'sent' };
  }
  if (reply.fate === 'refused') return { kind: reply.reason === 'notNow' ? 'tooManyTries' : 'refused' };
  // Of the remaining faults just 'noReply' keeps its own kind; the others share the general error
  // text of 'refused'.
  return { kind: faultOf(reply) === 'noReply' ? 'noReply' : 'refused' };
};

interface CodeAnswerDialogProps {
  answer?: CodeAnswer;
  isByEmail: boolean;
  sentTo: string;
  onClose: () => void;
}

/** Title and text for what the service has said. */
const textsOf = ({ answer, isByEmail, sentTo }: CodeAnswerDialogProps): [string, string] | undefined => {
  const kind = answer?.kind;
  const { verificationCodeSentText, verificationCodeFailedText } = localeStrings;
  const { emailVerificationCodeSentIfRegisteredMessage, phoneVerificationCodeSentIfRegisteredMessage } =
    localeStrings;
  const sentText = isByEmail
    ? emailVerificationCodeSentIfRegisteredMessage
    : phoneVerificationCodeSentIfRegisteredMessage;
  if (kind === 'sent') return [verificationCodeSentText, `${sentText}\n${isolate(sentTo)}`];
  if (kind === 'refused') return [verificationCodeFailedText, localeStrings.genericErrorMessage];
  if (kind === 'tooManyTries') return [verificationCodeFailedText, localeStrings.RetryAttemptsExceededText];
  // Reached with no answer yet and with 'noReply'; CodeAnswerDialog then passes the kind, possibly
  // undefined, to ProblemDialog.
  return undefined;
};

/** Tells what came of the request for a code. */
const CodeAnswerDialog = (props: CodeAnswerDialogProps) => {
  const { answer, onClose } = props;
  const texts = textsOf(props);
  return texts ? (
    renderAlertPopup(true, ...texts, onClose)
  ) : (
    <ProblemDialog problem={answer?.kind} onClose={onClose} />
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
    <Text kind="badge" id="lnkUserName" color="primary" isInCapitals style={styles.link} onPress={open}>
      {localeStrings.haveCredentials}
    </Text>
  );
};

const styles = StyleSheet.create({
  link: { alignSelf: 'center', padding: 12, textAlign: 'center' },
  or: { marginVertical: Margin.Medium, textAlign: 'center' },
});

type Props = ScreenProps<'RequestVerificationCode'>;

/** Sends a code to the phone number or e-mail address by which the organisation knows the person. */
export const RequestVerificationCodeScreen = (props: Props) => {
  // The empty defaults matter: useCodeRequest compares with '', so an undefined email would count
  // as typed and make isByEmail true.
  const { navigation, screenToNavigate, phone = '', email = '' } = props;
  const [texts, setTexts] = useState<AddressTexts>({ phone, email });
  useSurvival(props, texts);
  const { answer, forgetAnswer, isByEmail, sentTo, send, ...request } = useCodeRequest(texts, requestCode);
  // Submitting from the keyboard bypasses the button's isDisabled, so it relies on send returning
  // early when both texts are empty.
  const field = { isBusy: request.isBusy, onSubmitEditing: send };
  // answer is the value of this render, so the check still sees 'sent' after forgetAnswer. With
  // other answers the person stays here with the text as typed.
  const closeAnswer = () => {
    forgetAnswer();
    if (answer?.kind === 'sent') navigation.navigate(screenNames.EnterVerificationCode);
  };
  // isWrong belongs to the text as it was sent, and isByEmail picks the field that shows it.
  // Changing the text clears the mark, as it no longer equals the one that failed.
  return (
    <SignInPage
      instruction={{ id: 'txtMobileEmailInstructions', text: localeStrings.mobileEmailInstructionsText }}
      onBackPress={() => dispatchInPlace(navigateTo(screenNames.WorkSpace))}
      footer={<SignInFooter navigation={navigation} automationId="RequestCode" />}
    >
      <SignInCard>
        <PhoneField
          {...field}
          value={texts.phone}
          isWrong={request.isWrong && !isByEmail}
          onChangeText={(text) => setTexts({ phone: text, email: '' })}
          onOpenCountries={() => navigation.navigate(screenNames.CountryCode)}
        />
        <Text kind="detail" id="txtOrText" style={styles.or}>
          {localeStrings.orText}
        </Text>
        <EmailField
          {...field}
          value={texts.email}
          isWrong={request.isWrong && isByEmail}
          onChangeText={(text) => setTexts({ phone: '', email: text })}
        />
      </SignInCard>
      <ConsoleLink screenToNavigate={screenToNavigate} />
      <Button
        automationId="RequestCode"
        text={localeStrings.nextText}
        isDisabled={!request.canSend}
        isBusy={request.isBusy}
        handlePress={send}
      />
      <CodeAnswerDialog answer={answer} isByEmail={isByEmail} sentTo={sentTo} onClose={closeAnswer} />
    </SignInPage>
  );
};
