import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { Touchable } from '../../components/buttons/Touchable';
import { inputBase, noOutline } from '../../components/forms/inputBase';
import { IsValidPhone } from '../../components/forms/inputValidators';
import { KeyboardType } from '../../components/forms/KeyboardType';
import { focusedFrame, focusedLine, useFocus } from '../../components/forms/useFocus';
import { WheelPicker } from '../../components/pickers/WheelPicker';
import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text, textKinds } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { dayjs } from '../../core/utils/dayjs';
import { formatMilitaryTime } from '../../core/utils/shownTimes';
import { localeStrings } from '../../localization/localeStrings';
import { deviceLocale } from '../../platform/device/deviceLocale';
import { LeftToRightView } from '../../platform/views/LeftToRightView';
import { typeReply } from '../shared/alertDetailReducer';
import { onPressFollowUpSubmit, showCountryCodeScreen } from './replySteps';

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
    <Touchable
      {...testProperties('btnDetailsCountryCode', true)}
      role="button"
      style={styles.countryCode}
      onPress={() => dispatch(showCountryCodeScreen())}
    >
      <Text id="txtDetailsCountryCode">{`(${code})`}</Text>
      <SVGImageAssets.DropdownArrow {...testProperties('imgDetailsCountryCode')} width={16} height={16} />
    </Touchable>
  );
};

/** The country and its dial code stand beside the number; the answer holds the number alone. */
export const PhoneAnswer = () => {
  const dialCode = useAppSelector((state) => state.alertDetailReducer.followUpDialCode);
  const { text, hasNext, type, submit } = useTypedAnswer();
  const label = localeStrings.mobilePhoneNumberText;
  const [isFocused, focusHandlers] = useFocus();
  return (
    <>
      <Text kind="caption" id="txtPhoneNumberLabel">
        {label}
      </Text>
      <LeftToRightView style={[styles.phone, isFocused && focusedLine]}>
        <CountryCodeButton />
        <Text id="txtDetailsDialCode">{dialCode}</Text>
        <TextInput
          {...testProperties('inpDetailsPhoneNumber', { label })}
          {...focusHandlers}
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
      </LeftToRightView>
      <SubmitButton hasNext={hasNext} isEnabled={IsValidPhone(text)} onPress={submit} />
    </>
  );
};

const halfDay = 12;
const twoDigits = (number: number): string => String(number).padStart(2, '0');
const numbersBelow = (count: number, label: (number: number) => string = twoDigits) =>
  Array.from({ length: count }, (_, number) => ({ label: label(number), value: String(number) }));

const minutes = numbersBelow(60);
const hours = numbersBelow(24);
const hoursOfHalf = numbersBelow(halfDay, (hour) => String(hour || halfDay));

/** Whether times are written as 1:00 PM where the person lives, and not as 13:00. */
const hasHalves = (): boolean => !dayjs().hour(13).minute(0).format('LT').includes('13');
/** Where the language has a word for each part of the day, the words go with the hour. */
const halvesAt = (hour: number) =>
  numbersBelow(2, (half) =>
    dayjs()
      .hour((hour % halfDay) + half * halfDay)
      .format('A'),
  );

interface TimeWheelProps {
  /** What a screen reader calls the wheels. */
  label?: string;
  /** "HH:mm" */
  value: string;
  onChange: (time: string) => void;
}

/** The wheels may turn at the same time: each changes its own part of what the others have left. */
const useTime = ({ value, onChange }: TimeWheelProps) => {
  const [initialHour = 0, initialMinute = 0] = value.split(':').map(Number);
  const [hour, setHour] = useState(initialHour);
  const [minute, setMinute] = useState(initialMinute);
  const report = useEffectEvent((time: string) => {
    if (time !== value) onChange(time);
  });
  useEffect(() => report(`${twoDigits(hour)}:${twoDigits(minute)}`), [hour, minute]);
  return { hour, minute, setHour, setMinute };
};

/** The hour, the minute and, where the day has two halves, its half: a wheel for each. */
const TimeWheel = (props: TimeWheelProps) => {
  const { hour, minute, setHour, setMinute } = useTime(props);
  const isHalved = hasHalves();
  const hoursInRound = isHalved ? halfDay : 2 * halfDay;
  return (
    <LeftToRightView style={styles.wheels}>
      <View style={styles.wheel}>
        <WheelPicker
          label={`${props.label} ${localeStrings.hoursText}`}
          automationId="Hour"
          items={isHalved ? hoursOfHalf : hours}
          value={String(hour % hoursInRound)}
          itemPosition="flex-end"
          selectLineStyle={styles.first}
          onValueChange={(picked) => setHour((before) => before - (before % hoursInRound) + Number(picked))}
        />
      </View>
      <View style={styles.wheel}>
        <WheelPicker
          label={`${props.label} ${localeStrings.minutesText}`}
          automationId="Minute"
          items={minutes}
          value={String(minute)}
          itemPosition={isHalved ? 'center' : 'flex-start'}
          selectLineStyle={isHalved ? styles.middle : styles.last}
          onValueChange={(picked) => setMinute(Number(picked))}
        />
      </View>
      {isHalved && (
        <View style={styles.wheel}>
          <WheelPicker
            label={props.label}
            automationId="Half"
            items={halvesAt(hour)}
            value={String(Math.floor(hour / halfDay))}
            itemPosition="flex-start"
            selectLineStyle={styles.last}
            onValueChange={(picked) => setHour((before) => (before % halfDay) + Number(picked) * halfDay)}
          />
        </View>
      )}
    </LeftToRightView>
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
  wheels: { height: 200, flexDirection: 'row', justifyContent: 'center' },
  wheel: { flex: 1 },
  /** The marks of the wheels make one. */
  first: { borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  middle: { borderRadius: 0 },
  last: { borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
});
