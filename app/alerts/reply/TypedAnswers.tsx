import { useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { Touchable } from '../../components/buttons/Touchable';
import { inputBase, noOutline } from '../../components/forms/inputBase';
import { KeyboardType } from '../../components/forms/KeyboardType';
import { focusedFrame, focusedLine, useFocus } from '../../components/forms/useFocus';
import { useIsHere } from '../../components/screen/useIsHere';
import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text, textKinds } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { formatMilitaryTime } from '../../core/utils/dateTimeUtils';
import { toPlainDigits } from '../../core/utils/plainDigits';
import { bringsDialCode, readPhoneNumber } from '../../core/utils/readPhoneNumber';
import { localeStrings } from '../../localization/localeStrings';
import { deviceLocale } from '../../platform/device/deviceLocale';
import { LeftToRightView } from '../../platform/views/LeftToRightView';
import { typeReply } from '../shared/alertDetailReducer';
import { onPressFollowUpSubmit, showCountryCodeScreen } from './replySteps';
import { TimeWheel } from './TimeWheel';

/** What the person types to the question asked last. It outlives the dialog, and belongs to that question alone. */
const useTypedAnswer = (untouched = '') => {
  const dispatch = useAppDispatch();
  const question = useAppSelector((state) => state.alertDetailReducer.question);
  const questionId = String(question?.freeForm?.optionHistoryId ?? question?.text);
  const text = useAppSelector((state) => state.alertDetailReducer.typed[questionId]) ?? untouched;
  const next = question?.freeForm?.followup;
  return {
    question: question?.text,
    text,
    hasNext: Boolean(next),
    type: (value: string) => void dispatch(typeReply(questionId, value)),
    submit: (answer = text) => void dispatch(onPressFollowUpSubmit({ freeForm: answer }, next)),
  };
};

interface SubmitButtonProps {
  /** Another question follows. */
  hasNext: boolean;
  isEnabled?: boolean;
  isBusy?: boolean;
  onPress: () => void;
}

const SubmitButton = ({ hasNext, isEnabled = true, isBusy, onPress }: SubmitButtonProps) => (
  <Button
    automationId={hasNext ? 'NextResponse' : 'SubmitResponse'}
    text={hasNext ? localeStrings.nextCapsText : localeStrings.sendResponse}
    isDisabled={!isEnabled}
    isBusy={isBusy}
    buttonStyle={styles.submit}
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
  const [isFocused, focusHandlers] = useFocus();
  return (
    <>
      <View {...testProperties('conFreeFormText', true)} style={[styles.freeForm, isFocused && focusedFrame]}>
        <TextInput
          {...testProperties('inpFreeFormText', { label: question })}
          {...focusHandlers}
          style={[textKinds.body, inputBase, styles.freeFormInput]}
          value={text}
          multiline
          numberOfLines={3}
          maxLength={longest}
          autoCapitalize="none"
          returnKeyType="done"
          placeholder={localeStrings.freeformPlaceholderText}
          placeholderTextColor={Colors.hint}
          onChangeText={type}
        />
        <Text kind="caption" id="txtFreeFormTextCounter" style={styles.counter}>
          {countOf(text)}
        </Text>
      </View>
      <SubmitButton hasNext={hasNext} isEnabled={text.trim() !== ''} onPress={() => submit()} />
    </>
  );
};

/** The country whose dial code comes before the number. */
const CountryCode = () => {
  const dispatch = useAppDispatch();
  const { followUpSelectedCode, followUpDialCode } = useAppSelector((state) => state.alertDetailReducer);
  return (
    <>
      <Touchable
        {...testProperties('btnDetailsCountryCode', true)}
        role="button"
        style={styles.countryCode}
        onPress={() => dispatch(showCountryCodeScreen())}
      >
        <Text id="txtDetailsCountryCode">{`(${followUpSelectedCode})`}</Text>
        <SVGImageAssets.DropdownArrow {...testProperties('imgDetailsCountryCode')} width={16} height={16} />
      </Touchable>
      <Text id="txtDetailsDialCode">{followUpDialCode}</Text>
    </>
  );
};

/** Reads what was typed as a number that can be called from anywhere, and tells when it is none. */
const useCallableNumber = (text: string, take: (number: string) => void) => {
  const dialCode = useAppSelector((state) => state.alertDetailReducer.followUpDialCode);
  const [wrongText, setWrongText] = useState<string>();
  const isHere = useIsHere();
  const readNumber = async () => {
    const number = await readPhoneNumber(text, dialCode);
    if (!isHere()) return undefined;
    setWrongText(number ? undefined : text);
    return number;
  };
  const [submit, isBusy] = useSingleRun(async () => {
    const number = await readNumber();
    if (number) take(number.dialCode + number.digits);
  });
  /** The keyboard stays for a number that is still to be corrected. */
  const leaveKeyboard = async () => {
    if (await readNumber()) Keyboard.dismiss();
  };
  return { submit, leaveKeyboard, isBusy, isWrong: text !== '' && text === wrongText };
};

/** A phone number with the dial code of the chosen country, unless it brings its own. */
export const PhoneAnswer = () => {
  const { text, hasNext, type, submit: take } = useTypedAnswer();
  const { submit, leaveKeyboard, isBusy, isWrong } = useCallableNumber(text, take);
  const label = localeStrings.mobilePhoneNumberText;
  const [isFocused, focusHandlers] = useFocus();
  return (
    <>
      <Text kind="caption" id="txtPhoneNumberLabel">
        {label}
      </Text>
      <LeftToRightView style={[styles.phone, isFocused && focusedLine]}>
        {!bringsDialCode(text) && <CountryCode />}
        <TextInput
          {...testProperties('inpDetailsPhoneNumber', { label })}
          {...focusHandlers}
          style={[textKinds.body, styles.phoneInput]}
          value={text}
          keyboardType={KeyboardType.PhonePad}
          returnKeyType="done"
          submitBehavior="submit"
          placeholder={localeStrings.phonePlaceholder}
          placeholderTextColor={Colors.hint}
          onChangeText={(typed) => type(toPlainDigits(typed))}
          onSubmitEditing={() => void leaveKeyboard()}
        />
      </LeftToRightView>
      {isWrong && (
        <Text kind="error" id="txtPhoneNumberError" role="alert">
          {localeStrings.invalidPhoneNumberError}
        </Text>
      )}
      <SubmitButton
        hasNext={hasNext}
        isEnabled={text.trim() !== ''}
        isBusy={isBusy}
        onPress={() => void submit()}
      />
    </>
  );
};

/** Shows the current time first, so that a wheel left alone sends what it shows. */
export const TimeAnswer = () => {
  const [now] = useState(() => formatMilitaryTime(new Date()));
  const { question, text, hasNext, type, submit } = useTypedAnswer(now);
  return (
    <>
      <View {...testProperties('conTimeSelector', true)}>
        <TimeWheel label={question} value={text} onChange={type} />
      </View>
      <SubmitButton hasNext={hasNext} onPress={() => submit()} />
    </>
  );
};

const styles = StyleSheet.create({
  submit: { minHeight: 50 },
  freeForm: { padding: Padding.Small, borderWidth: 1, borderRadius: 10, borderColor: Colors.gray },
  freeFormInput: { height: 85, textAlignVertical: 'top' },
  counter: { alignSelf: 'flex-end' },
  phone: {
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
