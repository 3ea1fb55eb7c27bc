/*
 * Sends a code to the phone number or e-mail address of the person who registers. The fields write
 * to the store, `useCodeRequest` runs the request, and `requestCode` turns the service's reply
 * into an `Answer` that picks the dialog. Only closing the dialog of a code that was sent leads on
 * to the code's entry. Who is registered already can go to the sign-in from the dialog, which
 * drops the registration.
 */
import { StyleSheet } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { renderAlertPopup } from '../../components/dialogs/renderPopup';
import { Margin } from '../../components/styles/sizes';
import { Text } from '../../components/text/Text';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { isolate } from '../../core/utils/isolate';
import { text } from '../../core/utils/readers';
import { isRecord, recordsOf } from '../../core/utils/readRecord';
import { localeStrings } from '../../localization/localeStrings';
import { faultOf } from '../api/problemOf';
import { SignupApiService } from '../api/SignupApiService';
import { EmailField, PhoneField } from '../code/AddressField';
import { forgetRequestedCode, keepRequestedCode } from '../code/requestedCode';
import { type AddressTexts, useCodeRequest } from '../code/useCodeRequest';
import { ProblemDialog } from '../kit/ProblemDialog';
import { SignInCard, SignInPage } from '../kit/SignInPage';
import { clearRegistrationInfo, registerEmail, registerPhone } from '../state/ardenixReducer';
import { ArdenixReturnUrlWebView } from './ArdenixReturnUrlWebView';
import { openSignInOfRegistered } from './leaveRegistration';
import { deviceOf } from './userSignup';

/**
 * `words` comes with "refused" only; the other kinds have texts of the app's own.
 */
interface Answer {
  kind: 'sent' | 'registeredAlready' | 'refused' | 'failed' | 'noReply';
  /** The service's own words. */
  words?: string;
}

/** One line for each reason that has words. */
const readReasons = (refusal: unknown): string =>
  recordsOf(isRecord(refusal) ? refusal.errors : undefined)
    .flatMap(({ Message }) => text(Message) ?? [])
    .join('\n')
    .trim();

/**
 * An empty e-mail in the store is the sign that `address` is a phone number. That holds because
 * the fields below empty one when the other is typed.
 */
const requestCode =
  (address: string): AppThunk<Promise<Answer>> =>
  async (dispatch, getState) => {
    // The number stays as it was read: the registration itself sends it once more.
    if (!getState().ardenixReducer.email) dispatch(registerPhone(address));
    // The state is read anew here, so that it contains the number registered just above.
    const reply = await SignupApiService.deviceVerification(deviceOf(getState()));
    if (reply.fate === 'taken') {
      // Read again after the wait, as the state may have changed meanwhile. The copy that is kept
      // has no password in it.
      const { firstName, lastName, username, phone, email, redirectUrl } = getState().ardenixReducer;
      // Awaited before "sent" is returned: by the time the dialog lets the person go on, the
      // code's request has been kept.
      await keepRequestedCode(address, { firstName, lastName, username, phone, email, redirectUrl });
      return { kind: 'sent' };
    }
    // No verdict came from the service; `faultOf` tells a failure from a missing reply.
    if (reply.fate === 'unknown') return { kind: faultOf(reply) };
    if (reply.reason === 'conflict') return { kind: 'registeredAlready' };
    // Only this reason has its words read. Two errors with the messages "A" and "B" become two
    // lines; entries without a readable message are left out.
    const words = reply.reason === 'notAllowed' ? readReasons(reply.words) : '';
    // A refusal without words would open an empty dialog, so it counts as a plain failure.
    return words ? { kind: 'refused', words } : { kind: 'failed' };
  };

interface AnswerDialogProps {
  answer?: Answer;
  isByEmail: boolean;
  sentTo: string;
  onClose: () => void;
  onSignIn: () => void;
}

/**
 * Picks one dialog by the kind of answer. "sent" and "refused" return early with a popup; the
 * rest, no answer included, share the last return, where each dialog's props decide whether it is
 * seen.
 */
const AnswerDialog = ({ answer, isByEmail, sentTo, onClose, onSignIn }: AnswerDialogProps) => {
  const { emailVerificationCodeSentMessage, phoneVerificationCodeSentMessage } = localeStrings;
  const sent = isByEmail ? emailVerificationCodeSentMessage : phoneVerificationCodeSentMessage;
  const sentText = `${sent}\n${isolate(sentTo)}`;
  // Closing this one also moves on to the code's entry, which `closeAnswer` decides by the same
  // kind.
  if (answer?.kind === 'sent')
    return renderAlertPopup(true, localeStrings.verificationCodeSentText, sentText, onClose);
  if (answer?.kind === 'refused')
    return renderAlertPopup(true, localeStrings.error, answer.words ?? '', onClose);
  return (
    <>
      <ProblemDialog problem={answer?.kind} onClose={onClose} />
      <AlertDialog
        visible={answer?.kind === 'registeredAlready'}
        isHorizontal
        title={localeStrings.deviceAlreadyExistsText}
        description={localeStrings.deviceAlreadyRegisteredText}
        listButtons={[
          { text: localeStrings.cancelText, autoText: 'Cancel', onPressButton: onClose },
          { text: localeStrings.signInText, autoText: 'SignIn', isDefault: true, onPressButton: onSignIn },
        ]}
      />
    </>
  );
};

interface AddressFieldsProps {
  texts: AddressTexts;
  isBusy: boolean;
  isWrong: boolean;
  onSubmit: () => void;
  onOpenCountries: () => void;
}

/** A phone number or an e-mail address: typing one of them empties the other. Travellers have an e-mail address. */
const AddressFields = ({ texts, isBusy, isWrong, onSubmit, onOpenCountries }: AddressFieldsProps) => {
  const dispatch = useAppDispatch();
  const change = ({ phone, email }: AddressTexts) => {
    dispatch(registerPhone(phone));
    dispatch(registerEmail(email));
  };
  const isTraveller = featureManager.IsVynApp;
  const field = { isBusy, onSubmitEditing: onSubmit };
  const { vynEmailLabelText, ardenixEmailLabelText } = localeStrings;
  const { enterWorkEmailAddressText, enterEmailAddressText } = localeStrings;
  // One `isWrong` serves two fields: the mark goes to the e-mail field if that has text, otherwise
  // to the phone field. The two are never marked together.
  return (
    <SignInCard>
      {!isTraveller && (
        <>
          <PhoneField
            {...field}
            label={`${localeStrings.mobilePhoneNumberText}*`}
            value={texts.phone}
            isWrong={isWrong && !texts.email}
            onChangeText={(text) => change({ phone: text, email: '' })}
            onOpenCountries={onOpenCountries}
          />
          <Text kind="detail" id="txtOrText" style={styles.or}>
            {localeStrings.orText}
          </Text>
        </>
      )}
      <EmailField
        {...field}
        label={isTraveller ? vynEmailLabelText : `${ardenixEmailLabelText}*`}
        placeholder={isTraveller ? enterWorkEmailAddressText : enterEmailAddressText}
        value={texts.email}
        isWrong={isWrong && texts.email !== ''}
        onChangeText={(text) => change({ phone: '', email: text })}
      />
    </SignInCard>
  );
};

/** Has the code sent that proves the new person's address. */
export const ArdenixRequestRegistrationCodeScreen = ({
  navigation,
}: ScreenProps<'ArdenixRequestRegistrationCode'>) => {
  const dispatch = useAppDispatch();
  const texts = useAppSelector((state) => state.ardenixReducer);
  // The hook passes on the address it has read from the texts, which may differ from what was
  // typed; `requestCode` puts that form of a phone number into the store.
  const request = useCodeRequest(texts, (address) => dispatch(requestCode(address)));
  const { isBusy, answer, send, forgetAnswer, isByEmail, sentTo } = request;
  // `answer` is the value of this render, so its kind can still be asked after `forgetAnswer`.
  // After any other answer the person stays here and can try again.
  const closeAnswer = () => {
    forgetAnswer();
    if (answer?.kind === 'sent') navigation.navigate(screenNames.EnterVerificationCode);
  };
  // The dialog is closed and the sign-in opened first; then the info and the requested code go,
  // since a registered person has no use for either.
  const signIn = () => {
    forgetAnswer();
    dispatch(openSignInOfRegistered());
    dispatch(clearRegistrationInfo());
    void forgetRequestedCode();
  };
  const { registerAccountVynText, registerAccountText } = localeStrings;
  return (
    <SignInPage
      instruction={{
        id: 'txtRegisterAccount',
        text: featureManager.IsVynApp ? registerAccountVynText : registerAccountText,
      }}
      onBackPress={navigation.goBack}
    >
      <AddressFields
        texts={texts}
        isBusy={isBusy}
        isWrong={request.isWrong}
        onSubmit={send}
        onOpenCountries={() => navigation.navigate(screenNames.CountryCode)}
      />
      <Button
        automationId="RequestRegistrationCode"
        text={localeStrings.nextText}
        isDisabled={!request.canSend}
        isBusy={isBusy}
        handlePress={send}
      />
      <AnswerDialog
        answer={answer}
        isByEmail={isByEmail}
        sentTo={sentTo}
        onClose={closeAnswer}
        onSignIn={signIn}
      />
      <ArdenixReturnUrlWebView />
    </SignInPage>
  );
};

const styles = StyleSheet.create({ or: { marginVertical: Margin.Medium, textAlign: 'center' } });
