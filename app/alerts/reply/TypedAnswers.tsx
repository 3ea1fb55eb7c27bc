import { useState } from 'react';
import { Keyboard, StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';

import { Button, buttonStyles } from '../../components/buttons/Button';
import { inputBase, noOutline } from '../../components/forms/inputBase';
import { IsValidPhone } from '../../components/forms/inputValidators';
import { KeyboardType } from '../../components/forms/KeyboardType';
import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text, textKinds } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { formatMilitaryTime } from '../../core/utils/shownTimes';
import { localeStrings } from '../../localization/localeStrings';
import { deviceLocale } from '../../platform/deviceLocale';
import { typeReply } from './replyReducer';
import { onPressFollowUpSubmit, showCountryCodeScreen } from './replySteps';
import { TimeWheel } from './TimeWheel';

/** What the person types to the question asked last. It outlives the dialog, and belongs to that question alone. */
const useTypedAnswer = (untouched = '') => {
  const dispatch = useAppDispatch();
  const question = useAppSelector((state) => state.replyReducer.question);
  const questionId = String(question?.freeForm?.optionHistoryId ?? question?.text);
  const text = useAppSelector((state) => state.replyReducer.typed[questionId]) ?? untouched;
  const next = question?.freeForm?.followup;
  return {
    question: question?.text,
    text,
    hasNext: Boolean(next),
    type: (value: string) => void dispatch(typeReply(questionId, value)),
    submit: () => dispatch(onPressFollowUpSubmit({ freeForm: text }, next)),
  };
};

interface SubmitButtonProps {
  /** Another question follows. */
  hasNext: boolean;
  isEnabled?: boolean;
  onPress: () => void;
}

const SubmitButton = ({ hasNext, isEnabled = true, onPress }: SubmitButtonProps) => (
  <Button
    automationId={hasNext ? 'NextResponse' : 'SubmitResponse'}
    text={hasNext ? localeStrings.nextCapsText : localeStrings.sendResponse}
    isDisabled={!isEnabled}
    buttonStyle={!isEnabled && buttonStyles.disableButtonStyle}
    handlePress={onPress}
  />
);

const { MAX_LENGTH_FREE_FORM: longest } = Constants;

const countOf = (text: string): string => {
  const parts = [text.length, longest];
  return (deviceLocale.isRTL ? parts.reverse() : parts).join(' / ');
};

export const FreeTextAnswer = () => {
  const { question, text, hasNext, type, submit } = useTypedAnswer();
  return (
    <>
      <View {...testProperties('conFreeFormText', true)} style={styles.freeForm}>
        <TextInput
          {...testProperties('inpFreeFormText', { label: question })}
          style={[textKinds.body, inputBase, styles.freeFormInput]}
          value={text}
          multiline
          numberOfLines={3}
          maxLength={longest}
          autoCapitalize="none"
          returnKeyType="done"
          placeholder={localeStrings.freeformPlaceholderText}
          placeholderTextColor={Colors.entryPlaceHolder}
          onChangeText={type}
        />
        <Text kind="caption" id="txtFreeFormTextCounter" style={styles.counter}>
          {countOf(text)}
        </Text>
      </View>
      <SubmitButton hasNext={hasNext} isEnabled={text.length > 0} onPress={submit} />
    </>
  );
};

const CountryCodeButton = () => {
  const dispatch = useAppDispatch();
  const code = useAppSelector((state) => state.alertDetailReducer.followUpSelectedCode);
  return (
    <TouchableOpacity
      {...testProperties('btnDetailsCountryCode', true)}
      role="button"
      style={styles.countryCode}
      onPress={() => dispatch(showCountryCodeScreen())}
    >
      <Text id="txtDetailsCountryCode">{`(${code})`}</Text>
      <SVGImageAssets.DropdownArrow {...testProperties('imgDetailsCountryCode')} width={16} height={16} />
    </TouchableOpacity>
  );
};

/** The country and its dial code stand beside the number; the answer holds the number alone. */
export const PhoneAnswer = () => {
  const dialCode = useAppSelector((state) => state.alertDetailReducer.followUpDialCode);
  const { text, hasNext, type, submit } = useTypedAnswer();
  const label = localeStrings.mobilePhoneNumberText;
  return (
    <>
      <Text kind="caption" id="txtPhoneNumberLabel">
        {label}
      </Text>
      <View style={styles.phone}>
        <CountryCodeButton />
        <Text id="txtDetailsDialCode">{dialCode}</Text>
        <TextInput
          {...testProperties('inpDetailsPhoneNumber', { label })}
          style={[textKinds.body, styles.phoneInput]}
          value={text}
          keyboardType={KeyboardType.PhonePad}
          returnKeyType="done"
          submitBehavior="submit"
          placeholder={localeStrings.phonePlaceholder}
          placeholderTextColor={Colors.entryPlaceHolder}
          onChangeText={type}
          onSubmitEditing={() => IsValidPhone(text) && Keyboard.dismiss()}
        />
      </View>
      <SubmitButton hasNext={hasNext} isEnabled={IsValidPhone(text)} onPress={submit} />
    </>
  );
};

/** Shows the present time first, so that a wheel left alone answers what it shows. */
export const TimeAnswer = () => {
  const [now] = useState(() => formatMilitaryTime(new Date()));
  const { question, text, hasNext, type, submit } = useTypedAnswer(now);
  return (
    <>
      <View {...testProperties('conTimeSelector', true)}>
        <TimeWheel label={question} value={text} onChange={type} />
      </View>
      <SubmitButton hasNext={hasNext} onPress={submit} />
    </>
  );
};

const styles = StyleSheet.create({
  freeForm: { padding: Padding.Small, borderWidth: 1, borderRadius: 10, borderColor: Colors.gray },
  freeFormInput: { height: 85, padding: 0, textAlignVertical: 'top' },
  counter: { alignSelf: 'flex-end' },
  /** A phone number reads the same way everywhere. */
  phone: {
    direction: 'ltr',
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Padding.Small,
    borderBottomWidth: 1,
    borderBottomColor: Colors.gray,
  },
  countryCode: { minWidth: 48, height: 48, flexDirection: 'row', alignItems: 'center', gap: 4 },
  phoneInput: { flex: 1, height: '100%', textAlign: 'left', ...noOutline },
});
