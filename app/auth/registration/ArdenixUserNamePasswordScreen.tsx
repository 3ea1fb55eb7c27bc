/*
 * Lets the new person choose a username and a password before the address is proved.
 * `useNewAccount` holds the values, the checks and the request; the components here only turn its
 * state into fields, errors and a button. Once the account is accepted, its callback opens the
 * request for a code, and the code's entry on top of it if a code has been sent already.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { Colors } from '../../components/styles/Colors';
import { Margin } from '../../components/styles/sizes';
import { Text } from '../../components/text/Text';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { isRegistrationEnabled, setRedirectUrl } from '../invitation/openInvitationWebLogin';
import { Entry } from '../kit/Entry';
import { ProblemDialog } from '../kit/ProblemDialog';
import { SignInCard, SignInPage } from '../kit/SignInPage';
import { ArdenixReturnUrlWebView } from './ArdenixReturnUrlWebView';
import { useNewAccount } from './useNewAccount';

/**
 * Taken from the hook's return value, so a change there shows up as a type error in the fields
 * that use it.
 */
type Account = ReturnType<typeof useNewAccount>;

/** What is met is crossed out while the person types, and called checked to those who don't see it. */
const PasswordRules = ({ rules }: Pick<Account, 'rules'>) => (
  <View style={styles.rules}>
    <Text kind="field" id="txtPasswordRequirements">
      {localeStrings.passwordRequirementstext}
    </Text>
    {rules.map(({ id, text, isMet }) => (
      <Text
        key={id}
        kind="caption"
        id={`txtPassword${id}`}
        role="checkbox"
        aria-checked={isMet}
        style={isMet && styles.met}
      >
        • {text}
      </Text>
    ))}
  </View>
);

const UsernameField = (account: Account) => {
  // A taken name outranks a missing one in the error's text; either of them marks the field.
  const isTaken = account.answer === 'taken';
  return (
    <Entry
      automationId="Username"
      labelId="txtUsernameLabel"
      label={`${localeStrings.usernameText}*`}
      value={account.username}
      placeholder={localeStrings.enterUsernameText}
      maxLength={50}
      autoCorrect={false}
      editable={!account.isBusy}
      error={isTaken ? localeStrings.usernameNotAvailable : localeStrings.usernameRequired}
      isError={isTaken || account.isUsernameMissing}
      useIcon
      onChangeText={account.changeUsername}
      onSubmitEditing={account.submit}
    />
  );
};

/** The rules stand above their field: below it the keyboard would hide them. */
const PasswordFields = (account: Account) => {
  // Two passwords that differ mark both fields, but only the confirmation says why. With "abc" and
  // "abd" the upper field is marked with an empty text and the lower one shows
  // `confirmPasswordError`. An empty confirmation that is reported missing gets its own text
  // instead.
  const { isConfirmationMissing } = account;
  // Shared by both fields, so that neither shows its text and both are locked while the request
  // runs.
  const hidden = { secureTextEntry: true, autoCorrect: false, editable: !account.isBusy, useIcon: true };
  return (
    <>
      <PasswordRules rules={account.rules} />
      <Entry
        {...hidden}
        automationId="Password"
        labelId="txtPasswordLabel"
        label={`${localeStrings.passwordText}*`}
        value={account.password}
        placeholder={localeStrings.enterPasswordText}
        error={account.isPasswordMissing ? localeStrings.passwordRequired : ''}
        isError={account.isPasswordMissing || account.isDifferent}
        onChangeText={account.changePassword}
        onSubmitEditing={account.submit}
      />
      <Entry
        {...hidden}
        automationId="ConfirmPassword"
        labelId="txtConfirmPasswordLabel"
        label={`${localeStrings.confirmPasswordText}*`}
        value={account.confirmation}
        placeholder={localeStrings.enterConfirmPasswordText}
        error={
          isConfirmationMissing ? localeStrings.confirmPasswordRequired : localeStrings.confirmPasswordError
        }
        isError={isConfirmationMissing || account.isDifferent}
        onChangeText={account.changeConfirmation}
        onSubmitEditing={account.submit}
      />
    </>
  );
};

/** By what the new person will sign in. */
export const ArdenixUserNamePasswordScreen = ({
  navigation,
  isCodeSent = false,
}: ScreenProps<'ArdenixUserNamePassword'>) => {
  const dispatch = useAppDispatch();
  // With a code already sent, both screens are opened in turn: the person lands on the code's
  // entry, and going back from there leads to the request, where another code can be asked for.
  const account = useNewAccount(() => {
    navigation.navigate(screenNames.ArdenixRequestRegistrationCode);
    if (isCodeSent) navigation.navigate(screenNames.EnterVerificationCode);
  });
  // Runs on mount and again if `isCodeSent` changes.
  useEffect(() => {
    // The other brand needs nothing here: `ArdenixReturnUrlWebView` below gets the return address
    // for it, and shows nothing once there is one.
    if (!featureManager.IsVynApp) return;
    void attempt('REGISTRATION', () => dispatch(setRedirectUrl()));
    // How long a password must be has gone with the closed application.
    if (isCodeSent) void dispatch(isRegistrationEnabled());
  }, [dispatch, isCodeSent]);
  // The button is off while the form isn't valid or the last answer was "taken". The keyboard's
  // submit key in the fields isn't bound to that and can call `submit` at such a time, too.
  return (
    <SignInPage
      instruction={{ id: 'txtEnterUsernamePassword', text: localeStrings.setusernameAndPassword }}
      onBackPress={navigation.goBack}
    >
      <SignInCard>
        <UsernameField {...account} />
        <PasswordFields {...account} />
      </SignInCard>
      <Button
        automationId="UsernamePasswordNext"
        text={localeStrings.nextText}
        isDisabled={!account.isValid || account.answer === 'taken'}
        isBusy={account.isBusy}
        handlePress={account.submit}
      />
      <ProblemDialog problem={account.answer} onClose={account.forgetAnswer} />
      <ArdenixReturnUrlWebView />
    </SignInPage>
  );
};

/**
 * `met` strikes a rule through as well as colouring it, so the difference doesn't hang on colour
 * alone.
 */
const styles = StyleSheet.create({
  rules: { marginBottom: Margin.Medium, gap: 2 },
  met: { color: Colors.passwordValid, textDecorationLine: 'line-through' },
});
