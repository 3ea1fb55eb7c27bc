import { Text, View } from 'react-native';

import { Loader } from '../../components/common/Loader';
import { testProperties } from '../../components/styles/testProperties';
import { navigateTo } from '../../core/navigation/navigationActions';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { localeStrings } from '../../localization/localeStrings';
import { DividerView } from '../kit/DividerView';
import { FooterPrivacyView } from '../kit/FooterPrivacyView';
import { SignInButton } from '../kit/SignInButton';
import { SignInPage } from '../kit/SignInPage';
import { signInStyles } from '../kit/signInStyles';
import { VersionView } from '../kit/VersionView';
import type { ScreenToNavigate } from '../types';
import { CodeAnswerDialog } from './CodeAnswerDialog';
import { ConsoleLink } from './ConsoleLink';
import { EmailField } from './EmailField';
import { PhoneField } from './PhoneField';
import { useAddress } from './useAddress';
import { useRequestCode } from './useRequestCode';

type Props = ScreenProps<{
  screenToNavigate?: ScreenToNavigate;
  /** What was typed before another screen covered this one. */
  phone?: string;
  email?: string;
}>;

/** Sends a code to the phone number or e-mail address by which the organisation knows the person. */
export const RequestVerificationCodeScreen = ({ navigation, screenToNavigate, ...typed }: Props) => {
  const { phone, email, isByEmail, isValid, address, setPhone, setEmail } = useAddress(typed);
  const request = useRequestCode();
  const send = () => {
    if (isValid) void request.send(address);
  };
  const openNext = (screen: string) => {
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
